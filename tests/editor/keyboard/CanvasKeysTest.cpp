/*
 * Drives the editor's canvas by keyboard alone: getting to it and away from it, moving the mark,
 * and pressing Space or Return where a mouse would click. The first tests build an editor of their
 * own, while the later ones share a fixture that starts with the mark on the cell (4, 4). From
 * there each expected place can be counted in key presses. Several tests also check that no stroke
 * stays open when a dialog, another tool or another control takes over.
 */
#include "canvas/tools/ToolBox.h"
#include "editor/screen/EditorPanels.h"
#include "editor/support/TestEditor.h"
#include "support/ScreenReader.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

TEST(CanvasKeys, LeadBackToTheCanvasAndDrawOnIt)
{
    for (const char *mode : {"basic", "advanced"}) {
        TestEditor editor({1280, 800});
        editor.shared<EditorPanels>().setOpenMode(mode);
        editor.openNew();
        editor.shared<ToolBox>().setColor(Qt::red);
        const auto press = [&](Qt::Key key) { QTest::keyClick(&editor.window(), key); };
        // Presses the key until the canvas has the keyboard again. steps grows only when a press
        // ends outside the canvas, so 0 means that the key never led away from it, and 100 means
        // that the way round does not end.
        const auto comesBackWith = [&](Qt::Key key) {
            int steps = 0;
            do {
                press(key);
            } while (!qobject_cast<CanvasView *>(editor.window().activeFocusItem()) && ++steps < 100);
            return steps > 0 && steps < 100;
        };
        ASSERT_TRUE(comesBackWith(Qt::Key_Tab)) << mode;
        ASSERT_TRUE(comesBackWith(Qt::Key_Backtab)) << mode;

        // The mark need not be at a known cell here, so the expected cells are counted from
        // wherever it is.
        const QPoint marked = editor.window().activeFocusItem()->property("hoveredCell").toPoint();
        press(Qt::Key_Space);
        press(Qt::Key_Up);
        press(Qt::Key_Left);
        press(Qt::Key_Return);
        // Space paints the marked cell and Return the one reached by Up and Left. A count of 2
        // shows that moving the mark paints nothing on its way.
        EXPECT_EQ(editor.drawing().activeLayer()->pixels.count(), 2) << mode;
        EXPECT_EQ(editor.cell(marked.x(), marked.y()), 0xFFFF0000) << mode;
        EXPECT_EQ(editor.cell(marked.x() - 1, marked.y() - 1), 0xFFFF0000) << mode;
    }
}

TEST(CanvasKeys, AreTheCanvasAgainAfterAToolIsTakenOrEscape)
{
    TestEditor editor({1280, 800});
    editor.openNew();
    // B takes the bucket, so the focused control goes away together with the pen. Escape has to
    // lead back without another tool being taken.
    for (const Qt::Key key : {Qt::Key_B, Qt::Key_Escape}) {
        editor.shared<ToolBox>().setTool(DrawingTool::pen);
        QTest::qWait(20);
        editor.control("Place a dot")->forceActiveFocus(Qt::TabFocusReason); // which only the pen has
        QTest::keyClick(&editor.window(), key);
        EXPECT_TRUE(qobject_cast<CanvasView *>(editor.window().activeFocusItem())) << key;
    }
}

TEST(CanvasKeys, TakeBackTheStrokeUnderTheDialogThatTheyOpen)
{
    for (const char *tool : {"pen", "eraser", "line", "pan"}) {
        TestEditor editor({1280, 800});
        editor.openNew();
        // Gives the eraser something to take away; on an empty layer it would pass without doing
        // anything.
        editor.dot(1, 1);
        const EditorLayer before = *editor.drawing().activeLayer();
        editor.shared<ToolBox>().change({{"tool", tool}, {"panMode", "move"}});
        QTest::mousePress(&editor.window(), Qt::LeftButton, {}, editor.placeOf({1, 1}));
        QTest::mouseMove(&editor.window(), editor.placeOf({2, 1}));
        // The mouse button is still down when the dialog opens. The move and the release that
        // follow at (4, 4) must neither go on with the stroke nor finish it.
        QTest::keyClick(&editor.window(), Qt::Key_Slash, Qt::ControlModifier);
        ASSERT_TRUE(editor.shows("Keyboard shortcuts"));
        QTest::mouseMove(&editor.window(), editor.placeOf({4, 4}));
        QTest::mouseRelease(&editor.window(), Qt::LeftButton, {}, editor.placeOf({4, 4}));
        EXPECT_EQ(*editor.drawing().activeLayer(), before) << tool;
        editor.closeLayers();
    }
}

namespace {

/// The canvas has the keyboard, with the mark on the cell (4, 4).
class MarkedCanvas : public testing::Test {
protected:
    MarkedCanvas()
    {
        editor.openNew();
        tools.setColor(Qt::red);
        canvas = qobject_cast<CanvasView *>(editor.window().activeFocusItem());
        // The first move ends one pixel beside the target, so the second is a real move onto it.
        for (const QPoint from : {QPoint(1, 0), QPoint()}) // comes there and rests
            QTest::mouseMove(&editor.window(), editor.placeOf({4, 4}) + from);
        reach();
    }

    // Gives the canvas the keyboard as the Tab key would. Focus is let go first, since the canvas
    // may have it already and would then not receive it anew.
    void reach()
    {
        canvas->setFocus(false);
        canvas->forceActiveFocus(Qt::TabFocusReason);
    }
    void press(const QList<Qt::Key> &keys)
    {
        for (const Qt::Key key : keys)
            QTest::keyClick(&editor.window(), key);
    }
    const CanvasSelection &selection() const { return editor.drawing().selection(); }
    // Counts the first layer only, which is the one these tests paint on.
    int painted() const { return editor.drawing().layers().first().pixels.count(); }

    // Must stay above tools, whose initializer takes the ToolBox from it; members are set up in
    // the order of their declaration.
    TestEditor editor{{1280, 800}};
    ToolBox &tools = editor.shared<ToolBox>();
    CanvasView *canvas = nullptr;
};

} // namespace

TEST_F(MarkedCanvas, ChoosesCellAfterCellAndMovesThemOnceTheMarkIsGone)
{
    for (const int x : {2, 4, 6})
        editor.drawing().draw([&](EditorLayer &layer) { layer.pixels.set(x, 4, 0xFFFF0000); });
    tools.setTool(DrawingTool::select);
    // Space chooses the cell at 4, two steps lead to 6, and the second Space adds that cell to the
    // choice. Meanwhile the arrows move the mark, so nothing may float yet.
    press({Qt::Key_Space, Qt::Key_Right, Qt::Key_Right, Qt::Key_Space});
    EXPECT_FALSE(selection().isFloating());
    EXPECT_TRUE(selection().state().mask.at(4, 4));
    EXPECT_TRUE(selection().state().mask.at(6, 4));
    EXPECT_FALSE(selection().state().mask.at(2, 4));

    // Choosing everything ends the work with the mark, and the arrows now move the cells. The
    // painted ones span 2 to 6 in row 4, so one step up puts their corner at (2, 3).
    QTest::keyClick(&editor.window(), Qt::Key_A, Qt::ControlModifier);
    press({Qt::Key_Up});
    EXPECT_EQ(selection().place(), QPoint(2, 3));
}

TEST_F(MarkedCanvas, SpansWhatLiesBetweenTwoPresses)
{
    tools.setTool(DrawingTool::line);
    // The line goes from (4, 4) to (6, 4), both ends included: three cells.
    press({Qt::Key_Space, Qt::Key_Right, Qt::Key_Right, Qt::Key_Space});
    EXPECT_EQ(painted(), 3);
    for (const Qt::Key end : {Qt::Key_Escape, Qt::Key_P, Qt::Key_Tab}) { // gives up, takes the pen, goes elsewhere
        SCOPED_TRACE(end);
        tools.setTool(DrawingTool::line);
        press({Qt::Key_Space, Qt::Key_Up, end});
        // The answer false tells that there was no stroke left to give up. Had the line been
        // finished instead, the count below would have grown.
        EXPECT_FALSE(canvas->abandonStroke());
        EXPECT_EQ(painted(), 3);
        // Tab has left the canvas, and the next round needs its keys to arrive there.
        reach();
    }
}

TEST_F(MarkedCanvas, PutsAStampDownWithoutPressingTheCanvas)
{
    tools.setTool(DrawingTool::stampShape);
    // Spans a shape from (4, 4) to (5, 5), which then floats with its corner at (4, 4).
    press({Qt::Key_Space, Qt::Key_Right, Qt::Key_Down, Qt::Key_Space});
    EXPECT_EQ(selection().place(), QPoint(4, 4));
    // Each Left moves the shape by one, from 4 to 2. The Space in between must not disturb that by
    // beginning something new.
    press({Qt::Key_Left, Qt::Key_Space, Qt::Key_Left});
    EXPECT_EQ(selection().place(), QPoint(2, 4));
    // The first Return puts the stamp down; the second finds nothing floating and must not start
    // another.
    press({Qt::Key_Return, Qt::Key_Return}); // an excited hand
    EXPECT_FALSE(selection().isFloating());
    EXPECT_FALSE(canvas->abandonStroke()) << "that would be the next stamp";
    EXPECT_EQ(painted(), 4);
}

TEST_F(MarkedCanvas, GoesOnAtTheSameCellAfterADialog)
{
    press({Qt::Key_Right});
    QTest::keyClick(&editor.window(), Qt::Key_Slash, Qt::ControlModifier);
    ASSERT_TRUE(editor.shows("Keyboard shortcuts"));
    // Escape closes the dialog, and Space then paints at (5, 4), where Right had put the mark
    // before.
    press({Qt::Key_Escape, Qt::Key_Space});
    EXPECT_EQ(editor.cell(5, 4), 0xFFFF0000);
}

TEST_F(MarkedCanvas, TellsAScreenReaderWhatIsMarked)
{
    const auto *told = QAccessible::queryAccessibleInterface(canvas);
    // Columns and rows are told counting from one, so the cell (4, 4) is column 5, row 5.
    EXPECT_EQ(told->text(QAccessible::Name), "Empty, column 5, row 5");
    ScreenReader reader;
    press({Qt::Key_Space});
    EXPECT_EQ(reader.heard(), "R1, column 5, row 5");
    press({Qt::Key_Up});
    EXPECT_EQ(told->text(QAccessible::Name), "Empty, column 5, row 4");
    EXPECT_EQ(reader.heard(), "Empty, column 5, row 4");

    QTest::keyClick(&editor.window(), Qt::Key_S, Qt::ControlModifier);
    ASSERT_TRUE(editor.shows("Saved"));
    EXPECT_EQ(reader.heard(), "Saved");
    press({Qt::Key_Tab});
    reach();
    QTest::qWait(20);
    // Both Tab and the return to the canvas move the focus. An announcement of the canvas's own
    // would make a screen reader say the cell twice.
    EXPECT_EQ(reader.heard(), "") << "who gets the keyboard is read out anyway";
}
