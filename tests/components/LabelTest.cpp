/*
 * Builds labels from short pieces of QML and measures them: where their ink lies in a picture, how
 * high and wide they are, how they are aligned and when they show the focus. Neither the script
 * nor the leading may move letters out of the middle of their line.
 */
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

/// The middle of the rows that hold black letters.
static double middleOfInk(const QImage &picture)
{
    // Ascending, with a row entered once, since the search leaves it at its first dark pixel.
    std::vector<int> rows;
    for (int y = 0; y < picture.height(); ++y) {
        for (int x = 0; x < picture.width(); ++x) {
            if (qGray(picture.pixel(x, y)) < 128) {
                rows.push_back(y);
                break;
            }
        }
    }
    // A row ends one below its number, hence + 1: dark rows 57 to 66 give 62. A picture without
    // ink gives -1.
    return rows.empty() ? -1 : (rows.front() + rows.back() + 1) / 2.0;
}

TEST(Label, KeepsLettersOfEveryScriptInTheMiddleOfTheirLine)
{
    for (const char *leading : {"0", "1.2", "2"}) {
        for (const char *text : {"H", "中", "H中"}) {
            TestView view("Item { Label { objectName: 'label'; y: 50; size: 20; color: 'black'; text: '"
                          + QByteArray(text) + "'; leading: " + leading + " } }");
            const QQuickItem &label = *view.find("label");
            // At leading 1.2 the line is 24 high, so its middle is at 62.
            EXPECT_NEAR(middleOfInk(view.picture()), 50 + label.height() / 2, 2) << text << " " << leading;
        }
    }
}

TEST(Label, BeginsWhereOthersDoInEveryScript)
{
    TestView view("Label { width: 200; text: 'مريم' }");
    // The Arabic word runs from right to left, yet it is aligned to the left like other texts.
    EXPECT_EQ(view.root()->property("effectiveHorizontalAlignment").toInt(), Qt::AlignLeft);
}

TEST(Label, TakesTheHeightOfItsLines)
{
    TestView view("Label { text: 'one\\n二\\nthree'; size: 13; leading: 1.4 }");
    EXPECT_EQ(view.root()->implicitHeight(), 3 * 18) << "13 * 1.4, in whole pixels";
}

TEST(Label, KeepsANameInOneLineWhereItMayBeCut)
{
    const TestView one("Label { width: 200; elide: Text.ElideRight; text: 'one' }");
    const TestView three("Label { width: 200; elide: Text.ElideRight; text: 'one\\ntwo\\nthree' }");
    EXPECT_EQ(three.root()->implicitHeight(), one.root()->implicitHeight());
}

// Else the choices beside it move, and may need another line.
TEST(SteadyLabel, KeepsItsRoomWhenItTurnsBold)
{
    TestView view("ChoiceChip { text: 'Left–right symmetry' }");
    const double width = view.root()->implicitWidth();
    view.root()->setProperty("selected", true);
    EXPECT_EQ(view.root()->implicitWidth(), width);
}

TEST(SelectableLabel, ShowsThatOnlyTheTabKeyHasLedThere)
{
    TestView view("Column { SelectableLabel { objectName: 'text'; text: 'Cat' } TextButton { text: 'Next' } }");
    QQuickItem &text = *view.find("text");
    view.click(text);
    EXPECT_TRUE(text.hasActiveFocus());
    EXPECT_FALSE(text.property("visualFocus").toBool());
    // Leaves for the button and comes back by key: the focus is the same as after the click, but
    // now it must be visible.
    view.pressKey(Qt::Key_Tab);
    view.pressKey(Qt::Key_Backtab);
    EXPECT_TRUE(text.hasActiveFocus());
    EXPECT_TRUE(text.property("visualFocus").toBool());
}
