/*
 * Scrolls a column to its end, clicks a button there that turns itself off, and checks that the
 * column has not moved.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(ScrollingColumn, StaysWhereItIsWhenThePressedButtonIsTurnedOff)
{
    TestView view(R"(
        ScrollingColumn {
            anchors.fill: parent
            bottomPadding: 80
            Loader {
                width: parent.width
                sourceComponent: Column {
                    Item { width: 1; height: 900 }
                    FilledButton { objectName: "button"; text: "Check in"; onClicked: loading = true }
                }
            }
        })");
    QQuickItem &column = *view.root();
    // The furthest contentY goes: the height of the content less the part in sight.
    const qreal end = column.property("contentHeight").toReal() - column.height();
    column.setProperty("contentY", end);
    view.click(*view.find("button"));
    ASSERT_FALSE(view.find("button")->isEnabled());
    EXPECT_EQ(column.property("contentY").toReal(), end);
}
