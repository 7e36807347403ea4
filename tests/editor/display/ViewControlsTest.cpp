/*
 * Checks the controls that appear under "More tools" while no drawing tool is in hand, the
 * shortcuts for the same settings, and the rulers. The first tests work through a whole editor
 * window and read the shared display settings, tool box and reference picture to see what a click
 * has done. The ruler tests look at the rendered picture instead and work out from the places of
 * neighbouring cells where ticks and numbers have to be.
 */
#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolBox.h"
#include "components/files/FileDialogs.h"
#include "editor/reference/ReferenceImageStore.h"
#include "editor/support/TestEditor.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(ViewControls, MoveTheViewUntilAToolIsTaken)
{
    TestEditor editor({1000, 700});
    editor.openNew();
    editor.click("More tools");
    const QPoint before = editor.placeOf({1, 1});
    // With the view controls open this same gesture drags the canvas: the cell ends further right
    // and no step is left to undo.
    editor.draw({1, 1}, {3, 1});
    EXPECT_FALSE(editor.drawing().canUndo());
    EXPECT_GT(editor.placeOf({1, 1}).x(), before.x());

    editor.click("Rulers");
    EXPECT_TRUE(editor.shared<CanvasDisplay>().settings().showRuler);
    editor.click("Pen"); // which was in hand before
    QTest::qWait(20);
    EXPECT_TRUE(editor.controlsNamed("Rulers").isEmpty());
    editor.dot(1, 1);
    EXPECT_TRUE(editor.drawing().canUndo());
}

TEST(ViewControls, LeadToWhatHelpsToDraw)
{
    TestEditor editor({1000, 700});
    editor.openNew();
    editor.dot(1, 2);
    editor.click("More tools");
    const auto open = [&](const char *name) {
        // The controls may still be changing after the previous click, so each click waits a
        // moment first.
        QTest::qWait(20);
        editor.click(name);
    };
    open("Guidelines");
    editor.answer("New vertical line");
    EXPECT_FALSE(editor.controlsNamed("Column 4").isEmpty());
    editor.closeLayers();

    open("Flip");
    editor.answer("This layer · Flip left to right");
    // The dot was made at column 1 of eight, counted from 0, so its mirror image is at 7 - 1 = 6.
    EXPECT_EQ(editor.cell(6, 2), 0xFFFF0000);

    const QString path = editor.profile().filePath("cat.png");
    QImage(8, 8, QImage::Format_RGB32).save(path);
    // Answers the question for a file at once, so that no system dialog waits for a user.
    editor.shared<FileDialogs>().answerer = [path](const FileQuestion &) { return QStringList(path); };
    EXPECT_TRUE(editor.controlsNamed("Hide the reference picture").isEmpty());
    open("Add a reference picture");
    editor.answer("On the canvas");
    EXPECT_TRUE(editor.offers("Hide the reference picture"));
    open("Hide the reference picture");
    EXPECT_FALSE(editor.shared<ReferenceImageStore>().state().visible);
    EXPECT_TRUE(editor.offers("Show the reference picture"));
}

TEST(ViewControls, PutBackCellsThatFloat)
{
    TestEditor editor({1000, 700});
    editor.openNew();
    editor.dot(1, 1);
    editor.drawing().selection().chooseAll();
    // Cutting out lifts the cells off the layer. Opening the view controls has to set them down
    // again, or the dot would be missing from its cell below.
    editor.drawing().selection().cutOut();
    editor.click("More tools");
    EXPECT_TRUE(editor.shared<ToolBox>().showsViewControls());
    EXPECT_FALSE(editor.drawing().selection().isFloating());
    EXPECT_EQ(editor.cell(1, 1), 0xFFFF0000);
}

TEST(ViewControls, HaveKeys)
{
    TestEditor editor({1000, 700});
    editor.openNew();
    // Held by reference, because the loop reads the same settings before and after each key.
    const auto &settings = editor.shared<CanvasDisplay>().settings();
    const struct {
        Qt::Key key;
        Qt::KeyboardModifiers modifiers;
        bool CanvasDisplaySettings::*setting;
    } cases[] = {
        {Qt::Key_Semicolon, {}, &CanvasDisplaySettings::showRuler},
        {Qt::Key_Apostrophe, {}, &CanvasDisplaySettings::showGuidelines},
        {Qt::Key_C, Qt::ShiftModifier, &CanvasDisplaySettings::showCenterLines},
        {Qt::Key_G, Qt::ShiftModifier, &CanvasDisplaySettings::showSectionGrid},
        {Qt::Key_I, Qt::ShiftModifier, &CanvasDisplaySettings::showCanvasInfo},
    };
    for (const auto &[key, modifiers, setting] : cases) {
        const bool before = settings.*setting;
        QTest::keyClick(&editor.window(), key, Qt::ControlModifier | modifiers);
        EXPECT_NE(settings.*setting, before) << key;
    }
    // These cases build on each other and must stay in this order: H turns one direction on, V
    // adds the other, the second H takes the first away and the second V leaves none.
    const struct {
        Qt::Key key;
        SymmetryMode after;
    } mirrors[] = {{Qt::Key_H, SymmetryMode::horizontal},
                   {Qt::Key_V, SymmetryMode::both},
                   {Qt::Key_H, SymmetryMode::vertical},
                   {Qt::Key_V, SymmetryMode::none}};
    for (const auto &[key, after] : mirrors) {
        QTest::keyClick(&editor.window(), key, Qt::ControlModifier | Qt::ShiftModifier);
        EXPECT_EQ(editor.shared<ToolBox>().settings().symmetryMode, after) << key;
    }
}

TEST(CanvasRulers, HaveATickAtEachEdgeOfTheCells)
{
    TestEditor editor({1000, 700});
    editor.shared<CanvasDisplay>().change({{"showRuler", true}});
    editor.openNew({29, 29});
    const QImage picture = editor.picture();
    const auto isTick = [&](int x, int y) { return picture.pixelColor(x, y).lightness() > 120; };
    // Starts at 1, since each edge is found between a cell and the one before it: 28 inner edges
    // for 29 cells.
    for (int i = 1; i < 29; ++i) {
        const QPoint edge = (editor.placeOf({i, i}) + editor.placeOf({i - 1, i - 1})) / 2;
        // Allows one pixel either way, as halving whole pixel places can round differently from
        // the ruler.
        const auto near = [](int place, const auto &isThere) {
            return isThere(place - 1) || isThere(place) || isThere(place + 1);
        };
        EXPECT_TRUE(near(edge.x(), [&](int x) { return isTick(x, 16); })) << i;
        EXPECT_TRUE(near(edge.y(), [&](int y) { return isTick(16, y); })) << i;
        // The middle of a cell must stay dark at this depth, or a ruler bright all along would
        // pass as well.
        EXPECT_FALSE(isTick(editor.placeOf({i, i}).x(), 16)) << i;
        EXPECT_FALSE(isTick(17, editor.placeOf({i, i}).y())) << i;
    }
}

TEST(CanvasRulers, NumberTheSameCellHoweverSmall)
{
    TestEditor editor({1000, 700});
    editor.shared<CanvasDisplay>().change({{"showRuler", true}});
    editor.openNew({100, 100});
    const QImage picture = editor.picture();
    const auto hasInk = [&](int left, int right) {
        for (int x = left; x < right; ++x) {
            for (int y = 2; y < 8; ++y) {
                if (picture.pixelColor(x, y).lightness() > 120)
                    return true;
            }
        }
        return false;
    };
    // The right edge of the 40th column, whose index is 39. The number has to leave ink in the
    // pixels before this edge and none in those after it.
    const int end = (editor.placeOf({39, 0}).x() + editor.placeOf({40, 0}).x()) / 2;
    EXPECT_TRUE(hasInk(end - 14, end - 1)) << "the 40th stands over the 40th";
    EXPECT_FALSE(hasInk(end + 2, end + 14));
}
