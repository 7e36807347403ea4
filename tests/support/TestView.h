#pragma once

#include "core/sharing/SharedObjects.h"

#include <QQuickItem>
#include <QQuickView>
#include <QTemporaryDir>

class Application;

/// A window with views of the program, on an application of its own with an empty profile.
class TestView {
public:
    /// Shows the given QML, which has QtQuick and the view kit imported already.
    explicit TestView(const QByteArray &qml, QSize size = {400, 300});
    ~TestView();

    /// What the application has once: `view.shared<Theme>()`.
    template <class Type> Type &shared() const { return SharedObjects::of<Type>(*m_window.engine()); }

    QQuickItem *root() const { return m_window.rootObject(); }

    /// The item with this objectName, which must exist.
    QQuickItem *find(const QString &name) const;

    /// The button with this text, once it has found its place somewhere in the window.
    QQuickItem *button(const QString &text);
    /// Lets a dialog close before whatever lies below it is pressed.
    void waitUntilGone(const QString &buttonText) const;

    void click(const QQuickItem &item);
    void press(QPoint position);
    void move(QPoint position);
    void release(QPoint position);
    void pressKey(Qt::Key key, Qt::KeyboardModifiers modifiers = {});

    /// Lets the program run, until the condition holds or the test fails.
    static void wait(int milliseconds);
    static bool waitUntil(const std::function<bool()> &condition, int milliseconds = 5000);

    /// What the window shows now.
    QImage picture();
    /// Writes the picture where a person can look at it: to the folder named by the variable PICTURES, if any.
    void keepPicture(const QString &name);

    static QPoint centreOf(const QQuickItem &item);

private:
    QTemporaryDir m_profile;
    std::unique_ptr<Application> m_application;
    QQuickView m_window;
};
