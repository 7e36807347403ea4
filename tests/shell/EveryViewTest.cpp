#include "support/TestProgram.h"

#include <QDirIterator>
#include <QQmlComponent>
#include <gtest/gtest.h>

// A dialog that no test opens would otherwise fail before its first user.
TEST(EveryView, CanBeBuilt)
{
    TestProgram program({1280, 720});
    int views = 0;
    for (QDirIterator files(":/qt/qml/Tessellane", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories);
         files.hasNext(); ++views) {
        const QQmlComponent view(qmlEngine(&program.window()), QUrl("qrc" + files.next()));
        EXPECT_FALSE(view.isError()) << view.errorString().toStdString();
    }
    EXPECT_GT(views, 0);
}
