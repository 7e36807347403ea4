/*
 * Drags a BottomSheet with pointer events in a window 800 by 600 and reads from the root item
 * whether the sheet is still visible and how high it is. Motion is reduced before the sheet opens.
 * The drags in a test build on each other: the next one starts from where the last one left the
 * sheet or its content.
 */
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

TEST(BottomSheet, ClosesWhenDraggedDownButNotWhenItsContentScrolls)
{
    TestView view(R"(
        Item {
            property bool open: sheet.visible
            property alias rows: rows.model
            BottomSheet {
                id: sheet
                title: "Colours"
                Repeater {
                    id: rows
                    Rectangle { width: parent.width; height: 50; color: index % 2 ? "silver" : "tan" }
                }
            }
            function show(count: int) { rows.model = count; sheet.open() }
        })",
                  {800, 600});
    view.shared<Motion>().setReduced(true);
    const auto drag = [&](int from, int to) {
        view.press({400, from});
        for (int step = 1; step <= 5; ++step)
            view.move({400, from + (to - from) * step / 5});
        view.release({400, to});
        view.wait(50);
        return view.root()->property("open").toBool();
    };
    const auto show = [&](int rows) {
        QMetaObject::invokeMethod(view.root(), "show", Q_ARG(int, rows));
        view.wait(50);
    };

    // The sheet reaches from 363 to 600, so 400 lies on it. A drag of 40 is too short to close it,
    // one of 100 is enough.
    show(3); // 237 high
    EXPECT_TRUE(drag(400, 440));
    EXPECT_FALSE(drag(400, 500));

    show(20); // as high as it may be, from 108
    view.keepPicture("sheet");
    EXPECT_TRUE(drag(500, 200));
    // The rows were scrolled up by the drag before, so they take up this way down themselves and
    // the sheet stays.
    EXPECT_TRUE(drag(300, 500));
    // Begins 12 below the sheet's upper edge, where the drag takes hold of the sheet and not of
    // the rows.
    EXPECT_FALSE(drag(120, 500));
}

TEST(BottomSheet, GetsTheHeightThatTheUserDragsItTo)
{
    TestView view(R"(
        Item {
            property bool open: sheet.visible
            property real sheetHeight: sheet.height
            BottomSheet {
                id: sheet
                title: "Comments"
                maximumShare: 0.6
                lowestShare: 0.5
                highestShare: 0.9
                Rectangle { width: parent.width; height: 2000 }
            }
            function show() { sheet.open() }
        })",
                  {800, 600});
    view.shared<Motion>().setReduced(true);
    const auto height = [&] { return view.root()->property("sheetHeight").toReal(); };
    QMetaObject::invokeMethod(view.root(), "show");
    ASSERT_TRUE(TestView::waitUntil([&] { return height() == 360; }));
    const auto dragBy = [&](int distance) {
        // Takes hold 30 below the upper edge, wherever that is now: y 270 at a height of 360.
        const int from = 600 - int(height()) + 30;
        view.press({200, from});
        for (int step = 1; step <= 10; ++step)
            view.move({200, from + distance * step / 10});
        view.release({200, from + distance});
        view.wait(300);
    };
    dragBy(-100);
    EXPECT_NEAR(height(), 460, 1);
    // 460 + 300 would be 760; highestShare stops it at 0.9 * 600 = 540.
    dragBy(-300);
    EXPECT_EQ(height(), 540);
    // 540 - 300 would be 240, yet it rests at lowestShare, 300, and stays open. Another 150 from
    // there close it.
    dragBy(300);
    EXPECT_EQ(height(), 300);
    EXPECT_TRUE(view.root()->property("open").toBool());
    dragBy(150);
    EXPECT_FALSE(view.root()->property("open").toBool());
}
