#pragma once

#include "core/sharing/SharedObjects.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"

#include <QImage>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTemporaryDir>

class Application;

/// Every text that can be seen in a window now, as the views and as their words.
QList<QQuickItem *> textsIn(const QQuickWindow &window);
QStringList wordsIn(const QQuickWindow &window);

/// The whole program in a window, with an empty profile and without motion. Several can share a server.
class TestProgram {
public:
    explicit TestProgram(QSize size, const QString &language = "en", int themeMode = 0);
    TestProgram(QSize size, StandInServer &server, const QString &language = "en", int themeMode = 0);
    /// Goes on with the profile of another process, which also tells the server.
    explicit TestProgram(const QDir &profile);
    ~TestProgram();

    /// Closes it and starts it again, for the same user.
    void restart();
    /// Lets the user go to another program, or come back.
    void setInFront(bool isInFront);

    /// The folder with the data of its user.
    QDir profile() const { return m_place; }

    /// What the application has once: `program.shared<Router>()`.
    template <class Type> Type &shared() const { return SharedObjects::of<Type>(*qmlEngine(&window())); }

    QQuickWindow &window() const { return m_program->window(); }
    /// What the system asks before it shuts down.
    bool letSessionEnd() const { return m_program->letSessionEnd(); }

    void signIn();
    void open(const QString &location);
    /// Opens the editor with "Rose", a pattern that the library does not know.
    void openUnsaved();

    /// Every control that a user can press now, in the order in which they lie in the window.
    QList<QQuickItem *> controls() const;
    /// Those in the dialogs and menus above the pages.
    QList<QQuickItem *> controlsInLayers() const;
    /// Those that a screen reader calls by this name now.
    QList<QQuickItem *> controlsNamed(const QString &name) const;
    /// Waits for the first one with this name, or a later one. When none comes, the test fails and ends.
    QQuickItem *control(const QString &name, int place = 0) const;

    void click(const QQuickItem &item);
    void click(const QString &name);
    /// Clicks a control, or presses it the way a screen reader does where no click can reach it.
    void press(QQuickItem &control);
    void press(const QString &name);
    /// Presses a control of the dialog on top, which may open soon.
    void answer(const QString &name);
    /// Closes whatever lies above the pages.
    void closeLayers();

    /// Every text that can be seen now.
    QList<QQuickItem *> texts() const { return textsIn(window()); }
    QStringList words() const { return wordsIn(window()); }
    /// These wait for what shall happen, and tell whether it did. What may be there or not is among the words().
    bool shows(const QString &text) const;
    bool hides(const QString &text) const;
    bool offers(const QString &control) const;
    bool comesTo(const QString &location) const;
    /// Waits for the next text that is shown for a moment only.
    std::string toast();

    QImage picture() const;

private:
    QTemporaryDir m_profile;
    const QDir m_place{m_profile.path()};
    std::unique_ptr<StandInServer> m_ownServer;

public:
    StandInServer &server;

private:
    void startNew(QSize size, const QString &language, int themeMode);
    void start(QSize size);
    void close();

    std::unique_ptr<Application> m_application;
    std::unique_ptr<ProgramWindow> m_program;
    QStringList m_toasts;
};
