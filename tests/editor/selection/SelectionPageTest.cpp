/*
 * Tests cells that are chosen, cut out, moved and put down, through the buttons, keys and mouse of
 * a running editor. SelectionPage gives each of its tests a new 8 by 8 drawing with one red cell
 * at (1, 1). Cells that are cut out or stamped float over the layer: the cell method no longer
 * finds them there until they are put down or put back. Many checks rely on that difference, and
 * on undo restoring the state before a step. The last test stands apart and watches a single chip.
 */
#include "canvas/tools/CellPainting.h"
#include "canvas/tools/ToolBox.h"
#include "components/motion/Motion.h"
#include "editor/support/TestEditor.h"
#include "support/TestView.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

constexpr QRgb red = 0xFFFF0000;

class SelectionPage : public testing::Test {
protected:
    SelectionPage()
    {
        editor.openNew();
        editor.shared<ToolBox>().change({{"tool", "pen"}});
        editor.dot(1, 1);
    }

    // Drags from (1, 1) to (5, 2), a shift of 4 columns and 1 row, so the red cell floats at (5,
    // 2). The rectangle from (0, 0) to (3, 3) has to contain it first.
    void liftAndMove()
    {
        editor.click("Select");
        editor.draw({0, 0}, {3, 3});
        editor.click("Cut out");
        editor.draw({1, 1}, {5, 2});
    }
    // Sets the tool directly and leaves a new red shape floating over (4, 4) that was never part
    // of the layer.
    void stamp()
    {
        editor.shared<ToolBox>().setTool(DrawingTool::stampShape);
        editor.draw({4, 4}, {4, 4});
    }
    void save()
    {
        editor.editor().save();
        EXPECT_EQ(editor.toast(), "Saved");
    }
    DrawingTool tool() const { return editor.shared<ToolBox>().settings().tool; }

    TestEditor editor{{1280, 800}};
};

} // namespace

TEST_F(SelectionPage, CutsOutMovesAndPutsDown)
{
    for (const char *where : {"This layer", "New layer"}) {
        liftAndMove();
        EXPECT_EQ(editor.cell(1, 1), 0u);
        EXPECT_EQ(tool(), DrawingTool::adjust);
        editor.click("Put down");
        editor.answer(where);
        const bool isNew = where == std::string("New layer");
        ASSERT_EQ(editor.drawing().layers().size(), isNew ? 2 : 1);
        EXPECT_EQ(editor.drawing().layers().last().name, isNew ? "Layer 2" : "Layer 1");
        EXPECT_EQ(editor.drawing().layers().last().pixels.at(5, 2).look(), red);
        EXPECT_EQ(tool(), DrawingTool::select);
        // Four steps back also remove the new layer, which gives the second round the same start
        // as the first.
        for (int step = 0; step < 4; ++step) // chosen, cut out, moved, put down
            editor.drawing().undo();
        EXPECT_EQ(editor.cell(1, 1), red);
        ASSERT_EQ(editor.drawing().layers().size(), 1);
        EXPECT_EQ(editor.drawing().layers().last().pixels.count(), 1);
        EXPECT_FALSE(editor.drawing().selection().hasCells());
    }
}

TEST_F(SelectionPage, CutOutCellsAreMirroredWithTheCanvas)
{
    liftAndMove();
    editor.press("Menu");
    for (const char *entry : {"More tools", "Flip", "Whole canvas · Flip left to right"})
        editor.answer(entry);
    // Column 6 is 7 - 1, the mirror of column 1 in eight columns. So the cells went back to (1, 1)
    // before the flip; from (5, 2) they would have come to (2, 2).
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.cell(6, 1) == red; }));
    EXPECT_FALSE(editor.drawing().selection().isFloating());
}

TEST_F(SelectionPage, FillsChosenAndFloatingCellsWithAColorOfThePalette)
{
    for (const bool floats : {false, true}) {
        // Green again in the second round too, so that an R1 left by the first can't pass for a
        // result.
        editor.drawing().draw([](EditorLayer &layer) { layer.pixels.set(1, 1, 0xFF00FF00); });
        editor.drawing().selection().chooseAll();
        editor.click("Select");
        if (floats)
            editor.click("Cut out");
        editor.click("Fill with a colour");
        editor.answer("R1");
        if (floats)
            editor.drawing().selection().apply();
        // The text counts, not just the look: the cell has to keep the name R1 from the palette.
        const auto filled = editor.drawing().layers().first().pixels.at(1, 1).storedValue();
        EXPECT_EQ(filled ? filled->text : "", "R1") << floats;
    }
}

TEST_F(SelectionPage, ADocumentHoldsWhatFloatsWhereItIsSeen)
{
    liftAndMove();
    save();
    EXPECT_TRUE(editor.drawing().selection().isFloating()) << "the user goes on with it";
    editor.editor().leave();
    QTest::qWait(50);
    ASSERT_FALSE(editor.isOpen()) << "all is saved";
    editor.openStored(editor.onlyStored().id);
    // The layers are read as composed, so the test doesn't depend on which of them holds the
    // cells.
    const auto layers = layersToCompose(editor.drawing().layers());
    EXPECT_EQ(seenCell(layers, {5, 2}).look(), red);
    EXPECT_EQ(seenCell(layers, {1, 1}).look(), 0u);
}

TEST_F(SelectionPage, AnotherToolPutsCellsBackButAsksBeforeOthersVanish)
{
    liftAndMove();
    editor.click("Pen");
    EXPECT_EQ(tool(), DrawingTool::pen);
    // These cells have a place to return to and go there without a question. A stamped shape has
    // none, so the rounds below expect one.
    EXPECT_EQ(editor.cell(1, 1), red);
    EXPECT_FALSE(editor.drawing().selection().isFloating());

    stamp();
    const QString layer = editor.drawing().layers().first().id;
    const struct {
        const char *answer;
        bool isLocked;
        bool goesOn;
        QRgb cell;
    } cases[] = {{"Cancel", false, false, 0},
                 {"Put down", true, false, 0},
                 {"Discard", false, true, 0},
                 {"Put down", false, true, red}};
    // Each round needs a floating shape at its start. Where the answer let the tool change, undo
    // brings the shape back; where it was cancelled or the layer was locked, the shape never
    // stopped floating.
    for (const auto &[answer, isLocked, goesOn, cell] : cases) {
        SCOPED_TRACE(answer);
        editor.drawing().lockLayer(layer, isLocked);
        editor.click("Eraser");
        EXPECT_EQ(tool(), DrawingTool::adjust);
        editor.answer(answer);
        EXPECT_EQ(editor.drawing().selection().isFloating(), !goesOn);
        EXPECT_EQ(tool(), goesOn ? DrawingTool::eraser : DrawingTool::adjust);
        EXPECT_EQ(editor.cell(4, 4), cell);
        if (goesOn)
            editor.drawing().undo();
        EXPECT_TRUE(editor.drawing().selection().isFloating());
    }
}

TEST_F(SelectionPage, AsksToSaveWhenCellsOnlyFloat)
{
    // Saved first, so the floating shape is the one change that the question can be about.
    save();
    stamp();
    editor.window().close();
    QTest::qWait(50);
    editor.answer("Save");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !editor.window().isVisible(); }));
    const PatternLayer layer = editor.onlyStored().frames[0].layers.last();
    // A stored layer counts from its own corner: with an offset of 3, column 4 of the canvas is
    // its column 1.
    EXPECT_EQ(layer.pixels.at(4 - layer.offsetX, 4 - layer.offsetY), "R1");
}

TEST_F(SelectionPage, ChosenCellsAndTheirOutlineStandOutOnEveryColor)
{
    for (const QRgb color : {0xFF000000, 0xFFFFFFFF, 0xFF00D4FF, 0xFF0048D0, 0xFF808080, 0xFF6E6E6E, 0xFFFF0000}) {
        SCOPED_TRACE(QColor(color).name().toStdString());
        editor.drawing().draw([&](EditorLayer &layer) { fillCells(layer.pixels, {0, 0, 8, 8}, color); });
        CellMask mask;
        for (const int at : {1, 3, 5})
            mask.set(at, at, true);
        editor.drawing().selection().choose(mask);
        QTest::qWait(20);
        const QImage before = editor.picture();
        const QPoint middle = editor.placeOf({3, 3});
        const QColor chosen = before.pixelColor(middle);
        const QColor other = before.pixelColor(editor.placeOf({6, 6}));
        EXPECT_GE(std::max({std::abs(chosen.red() - other.red()), std::abs(chosen.green() - other.green()),
                            std::abs(chosen.blue() - other.blue())}),
                  40);

        for (const int column : {1, 3}) { // around them all, and around one of them
            // Halfway between the middles of two neighbouring cells lies their common edge. Around
            // it 6 by 40 pixels are counted, 240 in total, and at least 20 must be pure black and
            // 20 pure white, so that the outline shows on light and dark colours.
            const int edge = (editor.placeOf({column, 3}).x() + editor.placeOf({column - 1, 3}).x()) / 2;
            QMap<QRgb, int> colors;
            for (int y = middle.y() - 20; y < middle.y() + 20; ++y) {
                for (int x = edge - 3; x < edge + 3; ++x)
                    ++colors[before.pixel(x, y)];
            }
            EXPECT_GE(colors[0xFF000000], 20) << column;
            EXPECT_GE(colors[0xFFFFFFFF], 20) << column;
        }
        QTest::qWait(130);
        EXPECT_NE(editor.picture(), before) << "it does not move";
        editor.drawing().selection().chooseNone();
    }
}

TEST_F(SelectionPage, TakesOnlyAToleranceInRange)
{
    const auto tolerance = [&] { return editor.shared<ToolBox>().settings().selectColorTolerance; };
    editor.click("Select");
    editor.shared<ToolBox>().change({{"selectMode", "color"}});
    // Only digits can be written.
    const std::pair<const char *, int> cases[] = {{" 40 ", 40}, {"256", 40}, {"abc", 40}, {"", 40}, {"-1", 1}};
    // The rounds build on each other: 40 is stored first and must survive 256, letters and an
    // empty field. In the last one the minus can't be written, which leaves 1.
    for (const auto &[written, expected] : cases) {
        editor.click(qPrintable("Colour tolerance: " + QString::number(tolerance())));
        editor.control("255")->forceActiveFocus(); // the field is next
        QTest::keyClick(&editor.window(), Qt::Key_Tab);
        QTest::qWait(20);
        // This has to empty the field; if the 4 of 40 stayed, the round that writes nothing would
        // end with 4.
        QTest::keyClick(&editor.window(), Qt::Key_Backspace);
        for (const char *letter = written; *letter; ++letter)
            QTest::keyClick(&editor.window(), *letter);
        QTest::keyClick(&editor.window(), Qt::Key_Return);
        QTest::qWait(20);
        EXPECT_EQ(tolerance(), expected) << written;
        editor.closeLayers();
        QTest::qWait(20);
    }
}

TEST_F(SelectionPage, KeysMoveWhatIsChosenAndPutItDown)
{
    const auto key = [&](Qt::Key key, Qt::KeyboardModifiers modifiers = {}) {
        QTest::keyClick(&editor.window(), key, modifiers);
        QTest::qWait(20);
    };
    const CanvasSelection &selection = editor.drawing().selection();
    key(Qt::Key_A, Qt::ControlModifier);
    EXPECT_EQ(tool(), DrawingTool::select);
    for (int time = 0; time < 3; ++time)
        key(Qt::Key_Right);
    // The box lies around the one drawn cell, not the whole canvas, and three steps take it from
    // (1, 1) to (1 + 3, 1).
    EXPECT_EQ(selection.place(), QPoint(4, 1));
    editor.click("Flip left to right");
    key(Qt::Key_Return); // not the button again
    EXPECT_FALSE(selection.isFloating());
    EXPECT_EQ(editor.cell(4, 1), red);
    EXPECT_EQ(editor.cell(1, 1), 0u);

    for (const Qt::Key end : {Qt::Key_Escape, Qt::Key_Delete}) {
        key(Qt::Key_A, Qt::ControlModifier);
        key(Qt::Key_Down);
        key(end);
        EXPECT_FALSE(selection.isFloating());
        EXPECT_EQ(editor.cell(4, 1), end == Qt::Key_Escape ? red : 0u);
    }
    for (int step = 0; step < 2; ++step) // erased, moved
        editor.drawing().undo();
    EXPECT_EQ(selection.place(), QPoint(4, 1)) << "a press of an arrow key is one step";

    QTest::keyPress(&editor.window(), Qt::Key_Down);
    // A repeated press without a release in between, as a held key sends it. Two moves lead from
    // row 1 to row 3, yet one undo takes both back.
    QTest::simulateEvent(&editor.window(), true, Qt::Key_Down, {}, {}, true);
    QTest::keyRelease(&editor.window(), Qt::Key_Down);
    EXPECT_EQ(selection.place(), QPoint(4, 3));
    editor.drawing().undo();
    EXPECT_EQ(selection.place(), QPoint(4, 1)) << "and so is holding it";

    key(Qt::Key_Return);
    stamp();
    editor.click("Pen");
    editor.answer("Cancel");
    key(Qt::Key_Return); // not the pen again
    EXPECT_FALSE(selection.isFloating());
}

TEST_F(SelectionPage, TakesBackTheStrokeUnderWayBeforeTheChoice)
{
    editor.drawing().selection().chooseAll();
    QTest::mousePress(&editor.window(), Qt::LeftButton, {}, editor.placeOf({3, 3}));
    QTest::mouseMove(&editor.window(), editor.placeOf({5, 3}));
    QTest::keyClick(&editor.window(), Qt::Key_Escape);
    // The mouse button is still down after Escape. The rest of the movement must not draw, and the
    // choice has to survive this first Escape.
    QTest::mouseMove(&editor.window(), editor.placeOf({5, 5}));
    QTest::mouseRelease(&editor.window(), Qt::LeftButton, {}, editor.placeOf({5, 5}));
    EXPECT_EQ(editor.cell(3, 3), 0u);
    EXPECT_EQ(editor.cell(5, 5), 0u);
    EXPECT_TRUE(editor.drawing().selection().hasCells());
    EXPECT_NE(editor.cell(1, 1), 0u) << "an earlier stroke";
}

TEST(PulsingApplyChip, RestsWhenTheUserWantsNoMotion)
{
    TestView view("import Tessellane.Editor\nPulsingApplyChip { objectName: 'chip'; text: 'Apply' }");
    // Set after the chip exists, so it has to react to the change; the second look, 200 ms later,
    // can catch a pulse that goes on.
    view.shared<Motion>().setReduced(true);
    EXPECT_EQ(view.find("chip")->scale(), 1);
    view.wait(200);
    EXPECT_EQ(view.find("chip")->scale(), 1);
}
