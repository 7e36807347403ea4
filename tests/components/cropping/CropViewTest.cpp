/*
 * Drives a CropView with pointer, wheel, touch and key events and compares where its frame comes
 * to lie. Each test calls show first, because it builds the view that the other helpers work on.
 * Results are read in two measures: frameRect and pictureRect are in pixels of the view, while the
 * area of the frame is in shares of the picture from 0 to 1. The first tells what the user sees,
 * the second which part is cut out.
 */
#include "support/TestView.h"

#include "core/pictures/PictureFrame.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

/// A picture of 200 by 100 that lies in the view at 20, 70 with twice that size, under a frame of the given ratio.
class CropViewTest : public testing::Test {
protected:
    // The properties go into the QML as they are, so several need semicolons between them, and
    // none at all is fine. The focus is there for the key presses.
    void show(const QByteArray &properties, QSize size = {440, 340})
    {
        view = std::make_unique<TestView>("CropView { focus: true; " + properties + " }", size);
        QImage image(200, 100, QImage::Format_RGB32);
        image.fill(Qt::red);
        view->root()->setProperty("image", image);
    }

    void drag(QPoint from, QPoint way) const
    {
        view->press(from);
        // A stop halfway makes the pointer travel as in a real drag, and the goal is reached by a
        // move before the release.
        view->move(from + way / 2);
        view->move(from + way);
        view->release(from + way);
    }

    QRectF rect(const char *name) const { return view->root()->property(name).toRectF(); }
    PictureFrame frame() const { return view->root()->property("frame").value<PictureFrame>(); }

    std::unique_ptr<TestView> view;
};

// The same 0.01 is a hundredth of a pixel for a rectangle in the view, but a hundredth of the
// whole picture for an area.
void expectNear(const QRectF &rect, const QRectF &wanted)
{
    EXPECT_NEAR(rect.x(), wanted.x(), 0.01);
    EXPECT_NEAR(rect.y(), wanted.y(), 0.01);
    EXPECT_NEAR(rect.width(), wanted.width(), 0.01);
    EXPECT_NEAR(rect.height(), wanted.height(), 0.01);
}

} // namespace

TEST_F(CropViewTest, FrameFollowsThePointerButKeepsItsShapeAndThePicture)
{
    // At ratio 1 the frame starts as 200 by 200 at 120, 70, as high as the picture, so it can move
    // sideways only. The corner pulled by -60, -20 would leave 140 by 180, and the larger side
    // wins: 180 by 180. The edge pulled by -100 leaves a width of 100, and the height follows
    // around the middle at 170, from 120 to 220. Without a ratio the frame starts on the whole
    // picture and each side moves alone.
    const struct {
        const char *name, *properties;
        QPoint from, way;
        QRectF frame;
    } cases[] = {
        {"moved", "aspectRatio: 1", {220, 170}, {-30, 50}, {90, 70, 200, 200}},
        {"moved too far", "aspectRatio: 1", {220, 170}, {-300, 0}, {20, 70, 200, 200}},
        {"a corner", "aspectRatio: 1", {320, 270}, {-60, -20}, {120, 70, 180, 180}},
        {"a corner far outside", "aspectRatio: 1", {120, 70}, {-300, -300}, {120, 70, 200, 200}},
        {"an edge", "aspectRatio: 1", {320, 170}, {-100, 0}, {120, 120, 100, 100}},
        {"made too small", "aspectRatio: 2", {420, 270}, {-600, -600}, {20, 70, 80, 40}},
        {"a free corner", "", {420, 270}, {-100, -50}, {20, 70, 300, 150}},
        {"a free edge", "", {20, 170}, {100, 30}, {120, 70, 300, 200}},
        {"beside the frame", "initialSize: 0.5", {30, 80}, {50, 50}, {120, 120, 200, 100}},
    };
    for (const auto &[name, properties, from, way, wanted] : cases) {
        SCOPED_TRACE(name);
        show(properties);
        drag(from, way);
        expectNear(rect("frameRect"), wanted);
    }
}

TEST_F(CropViewTest, WheelEnlargesThePictureBelowTheFrame)
{
    show("aspectRatio: 1");
    const QRectF before = rect("frameRect");
    // Four notches of 120 double the picture to 800 by 400 around the pointer. The frame stays 200
    // by 200 on the screen and so covers 200 / 800 = 0.25 of the width and 200 / 400 = 0.5 of the
    // height.
    QWheelEvent wheel({220, 170}, {220, 170}, {}, {0, 480}, {}, {}, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(view->root()->window(), &wheel);
    expectNear(rect("frameRect"), before);
    expectNear(frame().area, {0.375, 0.25, 0.25, 0.5});

    drag({30, 170}, {50, 0}); // outside the frame
    expectNear(frame().area, {0.375 - 50 / 800.0, 0.25, 0.25, 0.5});

    // Far more notches back than forth: the picture stops at the size and place it had at first.
    QWheelEvent back({220, 170}, {220, 170}, {}, {0, -4800}, {}, {}, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(view->root()->window(), &back);
    expectNear(rect("pictureRect"), {20, 70, 400, 200});
    expectNear(rect("frameRect"), before);
}

TEST_F(CropViewTest, OneFingerMovesTheFrameAndTwoEnlargeThePicture)
{
    show("aspectRatio: 1");
    QQuickWindow *window = view->root()->window();
    static QPointingDevice *screen = QTest::createTouchDevice();
    const auto touch = [&] { return QTest::touchEvent(window, screen); };
    touch().press(1, {220, 170}, window);
    for (const int x : {235, 250, 265, 280})
        touch().move(1, {x, 170}, window);
    touch().release(1, {280, 170}, window);
    expectNear(rect("frameRect"), {180, 70, 200, 200});

    touch().press(1, {200, 170}, window).press(2, {240, 170}, window);
    for (const int way : {15, 30, 45, 60})
        touch().move(1, {200 - way, 170}, window).move(2, {240 + way, 170}, window);
    touch().release(1, {140, 170}, window).release(2, {300, 170}, window);
    // The fingers go from 40 to 160 apart, but the exact size is left open; the frame must not
    // move with them.
    EXPECT_GT(rect("pictureRect").width(), 600);
    expectNear(rect("frameRect"), {180, 70, 200, 200});
}

TEST_F(CropViewTest, KeysMoveAndResizeTheFrame)
{
    show("aspectRatio: 1; initialSize: 0.5");
    view->pressKey(Qt::Key_Left);
    view->pressKey(Qt::Key_Down);
    // The frame starts as 100 by 100 at 170, 120, and a key moves it by 8. With Shift the width
    // grows by 8 and the height follows around the middle at 178, so the top goes up by 4 to 124.
    expectNear(rect("frameRect"), {162, 128, 100, 100});
    view->pressKey(Qt::Key_Right, Qt::ShiftModifier);
    expectNear(rect("frameRect"), {162, 124, 108, 108});
}

TEST_F(CropViewTest, FrameStaysOverItsPartWhenTheWindowChanges)
{
    show("aspectRatio: 1");
    drag({320, 270}, {-60, -60});
    const PictureFrame framed = frame();
    for (const QSize size : {QSize(900, 300), QSize(240, 600), QSize(440, 340)}) {
        view->root()->window()->resize(size);
        ASSERT_TRUE(view->waitUntil([&] { return view->root()->size() == size; }));
        expectNear(frame().area, framed.area);
        EXPECT_TRUE(view->root()->boundingRect().contains(rect("frameRect")));
        EXPECT_NEAR(rect("frameRect").width(), rect("frameRect").height(), 0.01);
    }

    // A new ratio drops the frame that was dragged and takes the largest one in the middle.
    view->root()->setProperty("aspectRatio", 2);
    expectNear(frame().area, {0, 0, 1, 1});
    view->root()->setProperty("aspectRatio", 1);
    expectNear(frame().area, {0.25, 0, 0.5, 1});
}

TEST_F(CropViewTest, TurnsWithTheFrame)
{
    show("");
    drag({420, 270}, {-300, -100}); // leaves the upper left quarter
    const QRectF area = frame().area;
    expectNear(area, {0, 0, 0.25, 0.5});
    const auto call = [&](const char *change) { QMetaObject::invokeMethod(view->root(), change); };
    // A turn to the right brings the upper left part to the upper right: x becomes 1 - 0 - 0.5 =
    // 0.5, and width and height change places.
    call("turn");
    expectNear(frame().area, {0.5, 0, 0.5, 0.25});
    call("flip");
    expectNear(frame().area, {0, 0, 0.5, 0.25});
    call("turn");
    EXPECT_EQ(frame().quarterTurns, 0); // what is mirrored turns the other way below the mirror
    call("turn");
    call("turn");
    call("flip");
    call("turn");
    call("turn");
    // Three turns go forward and three below the mirror go back, so they cancel out. The area is
    // compared with itself here because rounding may alter it; the next line checks it with
    // tolerance.
    EXPECT_EQ(frame(), (PictureFrame{0, false, frame().area}));
    expectNear(frame().area, area);
}
