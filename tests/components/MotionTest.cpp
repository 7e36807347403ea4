/*
 * Checks the endless animations of the view kit by what they draw: that they cause no frames while
 * out of sight, that they really move, and that blocks in one scope move together. Frames are
 * counted from the window's signal, and pixels and phases are sampled until they change.
 */
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <QQuickWindow>
#include <gtest/gtest.h>

/// Every endless movement of the view kit.
static const QByteArray movingViews = R"(
    Column {
        objectName: "views"
        ProgressRing {}
        LoadingAnimation { objectName: "loading"; size: 48; color: "red" }
        RefreshSpinIcon { spinning: true }
        GradientProgressBar { width: 100 }
        ImageLoadingIndicator {}
        SkeletonBlock { width: 100; height: 20 }
        ShimmerScope { width: 100; height: 20; SkeletonBlock { width: 100; height: 20 } }
    })";

TEST(Motion, DrawsNothingWhileNoMovingViewCanBeSeen)
{
    TestView view("Item {" + movingViews + "}");
    int frames = 0;
    // The signal may come from the render thread, so a direct connection counts each frame as it
    // is drawn instead of queueing it.
    QObject::connect(
        view.root()->window(), &QQuickWindow::afterRendering, view.root()->window(), [&] { ++frames; },
        Qt::DirectConnection);
    EXPECT_TRUE(TestView::waitUntil([&] { return frames > 5; }));

    // Two ways to be out of sight: hidden, and still visible but moved below the window.
    const struct {
        const char *property;
        QVariant away, back;
    } ways[] = {{"visible", false, true}, {"y", 1000, 0}};
    for (const auto &[property, away, back] : ways) {
        view.find("views")->setProperty(property, away);
        // Frames already under way may still finish, so counting starts after a pause.
        view.wait(100);
        frames = 0;
        view.wait(300);
        EXPECT_EQ(frames, 0) << property;

        view.find("views")->setProperty(property, back);
        EXPECT_TRUE(TestView::waitUntil([&] { return frames > 5; })) << property;
    }
}

TEST(LoadingAnimation, ShowsItsMovingBeadsInOneColour)
{
    TestView view("Rectangle { LoadingAnimation { size: 100; color: 'red' } }", {100, 100});
    const auto inkedPixels = [&] {
        QSet<int> places;
        const QImage picture = view.picture();
        // Counts through the picture row by row: 250 is x 50, y 2.
        for (int i = 0; i < 100 * 100; ++i) {
            const QColor color = picture.pixelColor(i % 100, i / 100);
            // Red drawn over white keeps the red channel at 255 and lowers green and blue equally,
            // even at soft edges. Green below 128 therefore means a pixel more than half covered.
            EXPECT_EQ(color.red(), 255);
            EXPECT_EQ(color.green(), color.blue());
            if (color.green() < 128)
                places << i;
        }
        return places;
    };
    const auto first = inkedPixels();
    EXPECT_GT(first.size(), 300);
    EXPECT_TRUE(TestView::waitUntil([&] { return inkedPixels() != first; }));
}

TEST(SkeletonBlock, ShimmersInStepWithItsScope)
{
    TestView view(R"(
        Item {
            ShimmerScope {
                id: scope
                objectName: "scope"
                width: 10; height: 10
                Item { SkeletonBlock { objectName: "inside" } }
            }
            SkeletonBlock { objectName: "outside"; width: 10; height: 10 }
        })");
    const auto phase = [&](const char *name) { return view.find(name)->property("phase").toReal(); };
    // Waits until both have left their start, or the comparison below could hold between two
    // animations at rest.
    EXPECT_TRUE(TestView::waitUntil([&] { return phase("scope") > 0.1 && phase("outside") > 0.1; }));
    EXPECT_EQ(phase("inside"), phase("scope"));
}
