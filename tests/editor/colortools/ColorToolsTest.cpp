/*
 * Works the colour tools in a running editor, and some of their classes directly, on a small
 * drawing with known counts. A tool first shows what it would do, leaves the drawing alone until
 * it is confirmed, and then makes its change as one step to undo. Results are worked out in the
 * background, so tests that use the classes wait for isUpToDate() before they read them.
 * expectOneStep() checks the size of a change by undoing it.
 */
#include "beads/inventory/InventoryController.h"
#include "beads/systems/CustomColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "components/layers/Layers.h"
#include "editor/colortools/ColorCheck.h"
#include "editor/colortools/ColorReplacement.h"
#include "editor/colortools/NoiseRemoval.h"
#include "editor/support/TestEditor.h"
#include "support/Await.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

const QList<PixelColor> palette{{"W1", "#FFFFFF"}, {"R1", "#FF0000"}, {"B1", "#0000FF"}, {"R2", "#E00010"}};

/// White with a red middle, in which lies one cell of another red.
class ColorToolsPage : public testing::Test {
protected:
    ColorToolsPage()
    {
        // The condition is used as an index, 0 for W1 and 1 for R1. That gives 48 white cells
        // around a middle of 16, of which 15 are R1 and one is R2. The numbers in the tests below
        // come from this.
        drawing.changeActiveLayer([](EditorLayer &layer) {
            for (int y = 0; y < 8; ++y) {
                for (int x = 0; x < 8; ++x)
                    layer.pixels.set(x, y, CellColor(palette[x > 1 && x < 6 && y > 1 && y < 6]));
            }
            layer.pixels.set(3, 3, CellColor(palette[3]));
        });
    }

    void open(const QString &tool)
    {
        program.shared<ToolBox>().setShowsViewControls(true);
        QTest::qWait(20);
        program.click(tool);
        QTest::qWait(100);
    }
    QString codeAt(int x, int y) const { return nameOf(drawing.layers().first().pixels.at(x, y)); }
    void lock() { drawing.lockLayer(drawing.layers().first().id, true); }
    // Copies the cells, undoes once and counts the differences in the first layer. Nothing may be
    // left to undo afterwards, so the change must have been a single step, and the filling in the
    // constructor must not be one. The drawing is left as it was before the change.
    void expectOneStep(int cells)
    {
        const LayerPixels after = drawing.layers().first().pixels;
        drawing.undo();
        int changed = 0;
        for (int place = 0; place < 64; ++place)
            changed += after.at(place % 8, place / 8) != drawing.layers().first().pixels.at(place % 8, place / 8);
        EXPECT_EQ(changed, cells);
        EXPECT_FALSE(drawing.canUndo());
    }

    // Must stay above the drawing: members are initialised in this order, and openDrawing()
    // already uses the program.
    TestEditor program{{1280, 800}};
    Drawing &drawing = openDrawing();

private:
    Drawing &openDrawing()
    {
        program.openNew({8, 8}, palette);
        return program.drawing();
    }
};

} // namespace

TEST_F(ColorToolsPage, RemovesTheBackgroundAsItShows)
{
    open("Remove background");
    EXPECT_TRUE(program.shows("Background colour: W1. 48 cells become empty."));
    // The announcement alone changes nothing; the cell is emptied after the answer.
    EXPECT_EQ(codeAt(0, 0), "W1");
    program.answer("Remove");
    EXPECT_TRUE(program.shows("Background removed, 48 cells emptied"));
    EXPECT_EQ(program.cell(0, 0), 0u);
    EXPECT_EQ(codeAt(2, 2), "R1");
    expectOneStep(48);
}

TEST_F(ColorToolsPage, ReplacesAColorByABeadOfThePalette)
{
    open("Replace colours");
    program.answer("R1");
    program.answer("B1");
    // R2 looks much like R1 but is another bead, so its cell isn't among the 15.
    EXPECT_TRUE(program.shows("15 cells change"));
    EXPECT_EQ(codeAt(2, 2), "R1");
    program.answer("Replace");
    EXPECT_TRUE(program.shows("1 colour replaced"));
    EXPECT_EQ(codeAt(2, 2), "B1");
    expectOneStep(15);
}

TEST_F(ColorToolsPage, ReplacesAColorByABeadThatThePatternLacks)
{
    const PixelColor green{"G1", "#00FF00"};
    const CustomColorSystem system = newCustomColorSystem(palette + QList{green}, "Mine");
    // The system must be stored before the inventory switches to it as its brand. G1 is then on
    // offer although the drawing's own palette lacks it.
    await(program.shared<CustomColorSystems>().addCustomColorSystem(system));
    await(program.shared<InventoryController>().switchBrand(customBrand(system.id, system.name), system.colors, {}));
    open("Replace colours");
    program.answer("R1");
    program.answer("G1");
    // Choosing the bead doesn't add it to the drawing yet; that comes with the replacement.
    EXPECT_FALSE(drawing.colors().contains(green));
    program.answer("Replace");
    EXPECT_TRUE(program.shows("1 colour replaced"));
    EXPECT_EQ(codeAt(2, 2), "G1");
    EXPECT_TRUE(drawing.colors().contains(green)) << "or it would be saved without its code";
}

TEST_F(ColorToolsPage, TwoColorsCanChangePlaces)
{
    ColorReplacement replacement;
    replacement.setDrawing(&drawing);
    EXPECT_TRUE(QTest::qWaitFor([&] { return replacement.isUpToDate(); }));
    // Row 0 is the most frequent colour, W1, and row 1 is R1. Both swaps must look at the cells as
    // they were, since one after the other they would merge the two colours. 48 and 15 cells make
    // 63.
    replacement.takeBead(0, CellColor(palette[1]).toQml());
    replacement.takeBead(1, CellColor(palette[0]).toQml());
    replacement.apply();
    EXPECT_TRUE(QTest::qWaitFor([&] { return replacement.isUpToDate(); }));
    EXPECT_EQ(codeAt(0, 0), "R1");
    EXPECT_EQ(codeAt(2, 2), "W1");
    expectOneStep(63);
}

TEST_F(ColorToolsPage, MergesRareColorsUnlessTheyAreKept)
{
    open("Merge rare colours");
    EXPECT_TRUE(program.shows("1 rare colour found\n1 cell changes"));
    // The first round keeps R2, so no cell changes; the second takes that back.
    for (const char *change : {"1 rare colour found\n0 cells change", "1 rare colour found\n1 cell changes"}) {
        program.answer("R2");
        program.answer("Keep this colour");
        EXPECT_TRUE(program.shows(change));
        QTest::keyClick(&program.window(), Qt::Key_Escape);
        QTest::qWait(50);
    }
    program.answer("Merge 1 colour");
    EXPECT_TRUE(program.shows("1 colour replaced"));
    EXPECT_EQ(codeAt(3, 3), "R1");
    expectOneStep(1);
}

TEST_F(ColorToolsPage, KeepsARareColorThatOthersBecome)
{
    NoiseRemoval removal;
    removal.setDrawing(&drawing);
    // R1 with 15 cells and R2 with one are both rare now, and only W1 is frequent.
    removal.setThreshold(20);
    const auto isUpToDate = [&] { return removal.isUpToDate(); };
    EXPECT_TRUE(QTest::qWaitFor(isUpToDate));
    EXPECT_EQ(removal.swapCount(), 2);
    // Sends R2 to R1. R1 must then stay, or the cell would end up in a colour that is itself being
    // replaced, so one swap remains of two.
    removal.takeBead(1, CellColor(palette[1]).toQml());
    EXPECT_TRUE(QTest::qWaitFor(isUpToDate));
    EXPECT_EQ(removal.swapCount(), 1);
    removal.apply();
    EXPECT_TRUE(QTest::qWaitFor(isUpToDate));
    EXPECT_EQ(codeAt(3, 3), "R1");
    expectOneStep(1);
}

TEST_F(ColorToolsPage, LockedAndHiddenLayersRefuse)
{
    drawing.addEmptyLayer("Above");
    lock();
    open("Remove background");
    EXPECT_TRUE(program.shows("This layer is locked. Unlock it to change it."));
    program.answer("All layers that aren't locked");
    // With the drawn layer locked, the empty one is all that remains to search.
    EXPECT_TRUE(program.shows("No background reaches the edge of the canvas."));
    EXPECT_TRUE(program.controlsNamed("Remove").isEmpty());
    program.answer("Cancel");

    drawing.lockLayer(drawing.layers().first().id, false);
    drawing.showLayer(drawing.layers().first().id, false);
    open("Replace colours");
    EXPECT_TRUE(program.shows("This layer is hidden. Show it to change it."));
}

TEST_F(ColorToolsPage, CellsThatFloatComeDownFirst)
{
    drawing.selection().chooseAll();
    // Cutting out lifts the cells off the layer, so the canvas looks empty. Opening the tool must
    // put them back before it searches, or it would find no background.
    drawing.selection().cutOut();
    EXPECT_EQ(program.cell(0, 0), 0u);
    open("Remove background");
    EXPECT_TRUE(program.shows("Background colour: W1. 48 cells become empty."));
}

TEST_F(ColorToolsPage, ShowsTheDrawingAsItIsWhileTheButtonIsHeld)
{
    open("Remove background");
    QQuickItem *button = program.control("Hold to compare");
    const QPoint place = button->mapToScene(button->boundingRect().center()).toPoint();
    // Taken before the press, to have the result to compare with.
    const QImage after = program.picture();
    QTest::mousePress(&program.window(), Qt::LeftButton, {}, place);
    EXPECT_TRUE(program.shows("Before"));
    EXPECT_NE(program.picture(), after);
    QTest::mouseRelease(&program.window(), Qt::LeftButton, {}, place);
    EXPECT_TRUE(program.shows("After"));
}

TEST_F(ColorToolsPage, DoesWhatTheLastSettingSays)
{
    NoiseRemoval removal;
    removal.setDrawing(&drawing); // would change one cell
    // No waiting between the settings, so that results for earlier thresholds may still be under
    // way when apply() is called. R1 becomes rare from 15 on, and so 16 cells change; a result for
    // a lower threshold would change one.
    for (int threshold = 4; threshold <= 20; ++threshold)
        removal.setThreshold(threshold);
    removal.apply();
    EXPECT_TRUE(QTest::qWaitFor([&] { return removal.isUpToDate(); }));
    expectOneStep(16);
}

TEST_F(ColorToolsPage, AnExportAsksAboutColorsWithoutABead)
{
    const struct {
        const char *answer;
        bool goesOn;
        QString code; // of a cell without a bead
    } cases[] = {{"Cancel", false, "#00A000"},
                 {"Export anyway", true, "#00A000"},
                 {"Use similar colours", true, "G1"},
                 {"Empty these cells", true, "#000000"}};
    const auto check = [&] { return checkColors(drawing, program.shared<Layers>()); };
    EXPECT_TRUE(await(check())) << "all have one";
    // Adds a green that the cell without a bead can turn into.
    drawing.setColors(palette + QList<PixelColor>{{"G1", "#00FF00"}});
    drawing.changeActiveLayer([](EditorLayer &layer) {
        layer.pixels.set(0, 0, 0xFF00A000);
        layer.pixels.set(1, 0, 0xFFFE0201); // hardly another red
    });
    for (const auto &[answer, goesOn, code] : cases) {
        std::optional<bool> result;
        check().then([&](bool isDone) { result = isDone; });
        // One colour, not two: the shade next to R1 is close enough to pass without a question.
        ASSERT_TRUE(program.shows("1 colour comes close to none of the palette"));
        program.answer(answer);
        // The callback writes to a variable of this round, so the round must not end before it has
        // run.
        EXPECT_TRUE(QTest::qWaitFor([&] { return result.has_value(); }));
        EXPECT_EQ(result, goesOn) << answer;
        EXPECT_EQ(codeAt(0, 0), code) << answer;
        // The first two answers change nothing and leave nothing to undo. After the others,
        // undoing also restores the green for the next round.
        if (drawing.canUndo())
            expectOneStep(1);
    }

    lock();
    check().then([](bool) {});
    EXPECT_TRUE(program.shows("Locked layers stay as they are."));
    program.answer("Empty these cells");
    EXPECT_EQ(codeAt(0, 0), "#00A000");

    // Without a palette no colour has a bead.
    drawing.setColors({});
    check().then([](bool) {});
    EXPECT_TRUE(program.shows("Export anyway"));
    EXPECT_TRUE(program.hides("Empty these cells")) << "that would be the whole pattern";
}
