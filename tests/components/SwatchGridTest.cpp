/*
 * Walks through a SwatchGrid by keyboard and checks that focus lands on the right swatch and is
 * visible there.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(SwatchGrid, ShowsWhereTheArrowKeysLead)
{
    TestView view(R"(SwatchGrid {
        cellWidth: 50; cellHeight: 50; model: 20
        delegate: SwatchButton { width: 50; height: 50; text: index }
    })",
                  {200, 300});
    view.pressKey(Qt::Key_Tab);
    // Cells of 50 in a width of 200 make four columns, so Down leads from 1 to 5.
    for (const auto &[key, place] : {std::pair(Qt::Key_Right, 1), {Qt::Key_Down, 5}, {Qt::Key_Left, 4}}) {
        view.pressKey(key);
        const QQuickItem *focused = view.root()->window()->activeFocusItem();
        EXPECT_EQ(focused->property("index"), place);
        EXPECT_TRUE(focused->property("visualFocus").toBool()) << place;
    }
}
