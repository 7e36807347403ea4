#pragma once

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "components/files/FileDialogs.h"
#include "components/navigation/Router.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QQmlComponent>
#include <QTest>
#include <gtest/gtest.h>

/// The field with this hint, or none.
inline QQuickItem *fieldIn(const QQuickItem &view, const QString &placeholder)
{
    for (QQuickItem *item : view.childItems()) {
        QQuickItem *field = item->property("placeholderText") == placeholder ? item : fieldIn(*item, placeholder);
        if (field)
            return field;
    }
    return nullptr;
}

/// Signs in where the program has just asked for an account.
inline void signInWhenAsked(TestProgram &program, const Account &user)
{
    program.answer("Sign in");
    program.answer("Agree");
    ASSERT_TRUE(program.shows("Welcome back"));
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(user.username, user.password)));
    program.shared<Router>().back(true);
}

/// A program of one of several users, who are all known to the same server.
class CommunityProgram : public TestProgram {
public:
    CommunityProgram(StandInServer &server, const Account &user)
        : TestProgram({800, 700}, server)
    {
        EXPECT_TRUE(await(shared<AuthNotifier>().login(user.username, user.password)));
    }

    Artworks &artworks() const { return shared<Artworks>(); }

    /// Types into the field with this hint.
    void write(const QString &hint, const QByteArray &text)
    {
        ASSERT_TRUE(shows(hint));
        for (const QQuickItem *label : texts()) {
            if (label->property("text") == hint)
                click(*label);
        }
        for (const char letter : text)
            QTest::keyClick(&window(), letter);
    }
    /// One of the buttons in the row of a work.
    QQuickItem &button(const QString &work, const QString &text) const
    {
        for (auto *item : control(work)->findChildren<QQuickItem *>()) {
            if (item->property("text") == text)
                return *item;
        }
        throw std::runtime_error("no such button");
    }
    /// Sorts a list of works.
    void move(const QString &work, Qt::Key key) const
    {
        button(work, "Drag to change the order").forceActiveFocus();
        QTest::keyClick(&window(), key);
    }

    /// Shows a piece of QML above all else. It may use one more module.
    void show(const QByteArray &qml, const QByteArray &module = "Test")
    {
        QQmlComponent component(qmlEngine(&window()));
        component.setData("import QtQuick\nimport Tessellane.Artwork\nimport Tessellane.Components\n"
                          "import Tessellane.Community\nimport "
                              + module + "\nRectangle { anchors.fill: parent; " + qml + " }",
                          QUrl("qrc:/test/Test.qml"));
        QObject *view =
            component.createWithInitialProperties({{"parent", QVariant::fromValue(window().contentItem())}});
        if (!view)
            throw std::runtime_error(component.errorString().toStdString());
        view->setParent(&window());
    }

    /// Adds so many photos to the form that is open.
    void addPhotos(int count)
    {
        QStringList files;
        for (int number = 0; number < count; ++number) {
            QImage photo(40, 30, QImage::Format_RGB32);
            photo.fill(QColor::fromHsv(number * 37 % 360, 200, 220));
            files += m_folder.filePath(QString("photo%1.png").arg(number));
            EXPECT_TRUE(photo.save(files.last()));
        }
        shared<FileDialogs>().answerer = [files](const FileQuestion &) { return files; };
        press("Add a photo");
    }

private:
    QTemporaryDir m_folder;
};
