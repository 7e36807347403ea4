/*
 * Sends wheel events to a window and checks how far the list under the pointer moves. Each test
 * turns the wheel in the middle of the window and then waits until the list rests at the expected
 * contentY. One notch, an angle of 120, is worth 96 pixels, and smaller angles count in
 * proportion.
 */
#include "components/lists/WheelScrolling.h"

#include "components/layers/Layers.h"
#include "support/TestView.h"

#include <QTest>
#include <QWheelEvent>
#include <gtest/gtest.h>

namespace {

class WheelScrollingTest : public testing::Test {
protected:
    WheelScrollingTest() { new WheelScrolling(*view.root()->window()); }

    /// In the middle of the window.
    void turn(int angle)
    {
        const QPointF place(250, 300);
        // Qt gives a negative angle when the wheel turns towards the user, so a positive argument
        // here scrolls down.
        QWheelEvent wheel(place, place, {}, {0, -angle}, {}, {}, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(view.root()->window(), &wheel);
    }
    static bool comesTo(const QObject &list, int position)
    {
        // The list must also have come to rest, so merely passing the position does not count.
        const auto isThere = [&] { return !list.property("moving").toBool() && list.property("contentY") == position; };
        return TestView::waitUntil(isThere, 2000);
    }

    TestView view{R"(
        Item {
            LayerHost {}
            ScrollingColumn { objectName: "page"; anchors.fill: parent; Item { width: 1; height: 3000 } }
        })",
                  {500, 600}};
    // Must stay below view, as members are made in the order of their declaration.
    const QObject &page = *view.find("page");
};

} // namespace

TEST_F(WheelScrollingTest, MovesAListByTheSameWayWithEachNotch)
{
    for (int notch = 0; notch < 3; ++notch)
        turn(120);
    ASSERT_TRUE(comesTo(page, 288));
    for (int notch = 2; notch >= 0; --notch) {
        turn(-120);
        EXPECT_TRUE(comesTo(page, 96 * notch));
    }
    // 15 × 10 = 150 is one and a quarter notches, and 1.25 × 96 = 120.
    for (int step = 0; step < 15; ++step) // as touchpads send them
        turn(10);
    EXPECT_TRUE(comesTo(page, 120));
    // 50 notches would be 4800 pixels, but the content of 3000 less the window's 600 ends at 2400.
    for (int notch = 0; notch < 50; ++notch)
        turn(120);
    EXPECT_TRUE(comesTo(page, 2400)) << "the end";
}

// Qt 6.4 keeps the wheel from all that lies above a modal popup.
TEST_F(WheelScrollingTest, ReachesTheDialogOnTop)
{
    QVariantList options;
    for (int option = 0; option < 50; ++option)
        options += QVariantMap{{"value", option}, {"icon", "home"}, {"label", QString::number(option)}};
    // The topmost list stands last: the wheel has to move that one alone.
    QList<const QObject *> lists{&page};
    for (int layer = 0; layer < 3; ++layer) {
        turn(120);
        EXPECT_TRUE(comesTo(*lists.last(), 96));
        for (const QObject *list : lists)
            EXPECT_EQ(list->property("contentY"), 96) << "what lies below stays";
        const QObject *dialog =
            view.shared<Layers>().open("Tessellane.Components/OptionPickerDialog", {{"options", options}});
        ASSERT_TRUE(TestView::waitUntil([&] { return dialog->property("opened").toBool(); }));
        for (const QObject *item : dialog->property("contentItem").value<QObject *>()->findChildren<QObject *>()) {
            if (item->inherits("QQuickFlickable"))
                lists += item;
        }
        // Each dialog must add exactly one list, or the next round would turn the wrong one.
        ASSERT_EQ(lists.size(), layer + 2);
    }
}
