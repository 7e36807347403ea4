#include "components/motion/Motion.h"
#include "shell/routes/RouteTable.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

// An endless movement that nobody looks at keeps a core busy and empties batteries.
TEST(Idle, DrawsNothingWhileNothingHappens)
{
    TestProgram program({1280, 720});
    program.shared<Motion>().setReduced(false);
    program.signIn();
    int frames = 0;
    QObject::connect(&program.window(), &QQuickWindow::afterAnimating, &program.window(), [&] { ++frames; });
    const auto rests = [&] {
        frames = 0;
        QTest::qWait(400);
        return frames <= 2; // a caret may blink
    };
    QStringList locations{"/create-canvas"};
    for (const Route &section : sectionRoutes())
        locations << section.path;
    for (const QString &location : locations) {
        program.open(location);
        EXPECT_TRUE(QTest::qWaitFor(rests)) << location.toStdString() << " draws " << frames << " frames in 0.4 s";
    }
}
