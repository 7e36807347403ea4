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

TEST(GivenFiles, OpenWhenTheyAreDroppedOnTheWindow)
{
    TestProgram program({1000, 700});
    const QString path = writePattern(program.profile());
    QMimeData dragged;
    dragged.setUrls({QUrl::fromLocalFile(path)});
    const auto actions = Qt::CopyAction | Qt::MoveAction;
    QDragEnterEvent enter({500, 300}, actions, &dragged, Qt::LeftButton, {});
    QCoreApplication::sendEvent(&program.window(), &enter);
    QDropEvent drop({500, 300}, actions, &dragged, Qt::LeftButton, {});
    drop.setDropAction(Qt::MoveAction);
    QCoreApplication::sendEvent(&program.window(), &drop);
    EXPECT_EQ(drop.dropAction(), Qt::CopyAction) << "the file would vanish from its folder";
    EXPECT_TRUE(program.comesTo("/editor/doc/cat"));
}
