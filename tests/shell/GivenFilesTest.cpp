#include "patterns/projectfile/ProjectFile.h"
#include "shell/start/Application.h"
#include "support/TestProgram.h"

#include <QMimeData>
#include <QTest>
#include <gtest/gtest.h>

static QString writePattern(const QDir &folder)
{
    QFile file(folder.filePath("小猫 1.pxa"));
    file.open(QIODevice::WriteOnly);
    file.write(encodeProjectFile({.id = "cat", .name = "Cat", .width = 8, .height = 8}));
    return file.fileName();
}

TEST(GivenFiles, OpenWithTheProgram)
{
    const QTemporaryDir profile;
    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    const ProgramWindow program(application);
    application.startUp.takeFile(writePattern(QDir(profile.path())));
    application.startUp.start();
    EXPECT_TRUE(QTest::qWaitFor([&] { return application.router.location() == "/editor/doc/cat"; }));
}

/// Returns what the program does with the file.
static Qt::DropAction drop(const QUrl &address, TestProgram &program)
{
    QMimeData dragged;
    dragged.setUrls({address});
    const auto actions = Qt::CopyAction | Qt::MoveAction;
    QDragEnterEvent enter({500, 300}, actions, &dragged, Qt::LeftButton, {});
    QCoreApplication::sendEvent(&program.window(), &enter);
    QDropEvent drop({500, 300}, actions, &dragged, Qt::LeftButton, {});
    drop.setDropAction(Qt::MoveAction);
    QCoreApplication::sendEvent(&program.window(), &drop);
    return drop.dropAction();
}

TEST(GivenFiles, OpenWhenTheyAreDroppedOnTheWindow)
{
    TestProgram program({1000, 700});
    const QUrl address = QUrl::fromLocalFile(writePattern(program.profile()));
    EXPECT_EQ(drop(address, program), Qt::CopyAction) << "the file would vanish from its folder";
    EXPECT_TRUE(program.comesTo("/editor/doc/cat"));
}

TEST(GivenFiles, OpenFromNoOtherComputerWhenTheyAreDropped)
{
    TestProgram program({1000, 700});
    drop(QUrl("file://elsewhere/cat.pxa"), program);
    EXPECT_EQ(program.toast(), "This file is on another computer. Copy it to this one first.");
}

TEST(GivenFiles, LeadPicturesToWhereTheyBecomePatterns)
{
    TestProgram program({1000, 700});
    QFile photo(program.profile().filePath("IMG_2034.JPG"));
    ASSERT_TRUE(photo.open(QIODevice::WriteOnly));
    photo.write("a photo");
    photo.close();
    drop(QUrl::fromLocalFile(photo.fileName()), program);
    EXPECT_EQ(program.toast(),
              "This is a picture. To turn it into a pattern, choose “Photo to pattern” on the home page.");
}
