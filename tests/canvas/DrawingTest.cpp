/*
 * Checks what can be done to a drawing and that each change can be undone as one step. Pictures
 * are written as text: a test opens one, changes it, and compares the active layer with the text
 * expected. It then goes back and asks whether any step is left, which shows that a change took
 * exactly as many steps as it should. Other tests look at the limits of the history and at the
 * tiles named as changed.
 */
#include "canvas/drawing/Drawing.h"

#include "canvas/support/PictureText.h"

#include <gtest/gtest.h>

class DrawingTest : public testing::Test {
protected:
    void open(const std::string &picture) { drawing.open(sizeOf(picture), {layerOf(picture)}); }
    // Adds one step. The place is counted in the layer's own cells, which differ from those of the
    // canvas once the layer has an offset.
    void paint(int x, int y)
    {
        drawing.draw([&](EditorLayer &layer) { layer.pixels.set(x, y, colorOfLetter('#')); });
    }
    // Shows the active layer alone, where its offset puts it. There has to be one, since the
    // pointer is not checked.
    std::string picture() const { return textOf(*drawing.activeLayer(), drawing.size()); }

    Drawing drawing;
};

// These give all changes the same signature, so that the tables below can hold them as plain
// function pointers.
static void flipSideways(Drawing &drawing) { drawing.flipLayer(Qt::Horizontal); }
static void flipUpsideDown(Drawing &drawing) { drawing.flipLayer(Qt::Vertical); }
static void rotate(Drawing &drawing) { drawing.rotateLayer(); }
static void clear(Drawing &drawing) { drawing.clearLayer(); }

TEST_F(DrawingTest, ChangesAWholeLayerInOneStep)
{
    // A quarter turn takes (x, y) to (height - 1 - y, x). In the picture of 4 × 2 cells, b goes
    // from (3, 0) to (1, 3), below the canvas: it is kept and counted as +1, and the undo brings
    // it back.
    const struct {
        void (*change)(Drawing &);
        std::string before;
        std::string after;
    } cases[] = {
        {flipSideways, "r..b g...", "b..r ...g"},
        {flipUpsideDown, "r..b g...", "g... r..b"},
        {rotate, "rb. ... g..", "g.r ..b ..."},
        {rotate, "r..b g...", "gr.. .... +1"},
        {clear, "r..b", "...."},
    };
    for (const auto &[change, before, after] : cases) {
        open(before);
        change(drawing);
        EXPECT_EQ(picture(), after);
        drawing.undo();
        EXPECT_EQ(picture(), before);
        EXPECT_FALSE(drawing.canUndo());

        // Neither a locked layer nor an index without a layer may be changed. The index is set
        // back before the picture is read.
        drawing.lockLayer("1", true);
        change(drawing);
        drawing.setActiveLayerIndex(5);
        change(drawing);
        drawing.setActiveLayerIndex(0);
        EXPECT_EQ(picture(), before);
    }
}

TEST_F(DrawingTest, FlipsAndTurnsAMovedLayerWhereItIsSeen)
{
    // The offset turns along with the cells, and afterReset proves it. In the last case r is seen
    // at (1, 2) and goes to (0, 1), while the offset goes from (1, 2) to (-2, 1). Without it r
    // lies at (2, 0).
    const struct {
        void (*change)(Drawing &);
        std::string before;
        QPoint offset;
        std::string after;
        std::string afterReset;
    } cases[] = {
        {flipSideways, "rg..", {2, 0}, "gr..", "..gr"},
        {flipUpsideDown, "r b . .", {0, 2}, "b r . .", ". . b r"},
        {rotate, "rg. ... ...", {1, 2}, "... r.. g..", "..r ..g ..."},
    };
    for (const auto &[change, before, offset, after, afterReset] : cases) {
        EditorLayer layer = layerOf(before);
        layer.offsetX = offset.x();
        layer.offsetY = offset.y();
        drawing.open(sizeOf(before), {layer});
        const std::string moved = picture();
        change(drawing);
        EXPECT_EQ(picture(), after);
        drawing.resetLayerOffset();
        EXPECT_EQ(picture(), afterReset);
        // Once for the reset and once for the change itself.
        drawing.undo();
        drawing.undo();
        EXPECT_EQ(picture(), moved);
        EXPECT_FALSE(drawing.canUndo());
    }
}

TEST_F(DrawingTest, PutsAMovedLayerBack)
{
    EditorLayer layer = layerOf("r..");
    layer.offsetX = 2;
    // A lock keeps the cells from being changed, but the layer can still be put back.
    layer.isLocked = true;
    drawing.open({3, 1}, {layer});
    drawing.resetLayerOffset();
    EXPECT_EQ(picture(), "r..");
    // Nothing is left to put back, so this adds no step; otherwise the single undo below would not
    // bring the offset back.
    drawing.resetLayerOffset();
    drawing.undo();
    EXPECT_EQ(picture(), "..r");
    EXPECT_FALSE(drawing.canUndo());
}

TEST_F(DrawingTest, KeepsTheLastTwoHundredSteps)
{
    open(std::string(300, '.'));
    // One step more than the history keeps. The first is forgotten and cannot be undone, so its
    // bead remains.
    for (int x = 0; x < 201; ++x)
        paint(x, 0);
    while (drawing.canUndo())
        drawing.undo();
    EXPECT_EQ(std::ranges::count(picture(), '#'), 1);
    drawing.redo();
    EXPECT_EQ(std::ranges::count(picture(), '#'), 2);
    EXPECT_TRUE(drawing.canRedo());
    // A new change after an undo drops the steps that could have been redone.
    paint(250, 0);
    EXPECT_FALSE(drawing.canRedo());
}

TEST_F(DrawingTest, ForgetsOldStepsThatTakeTooMuchMemory)
{
    EditorLayer layer = layerOf("r");
    // Each cell gets a color of its own, as i stays below 2^20 and never reaches the opaque byte.
    // No two tiles are alike, and a flip changes them all.
    for (int i = 0; i < 1024 * 1024; ++i)
        layer.pixels.set(i % 1024, i / 1024, 0xFF000000 + QRgb(i));
    drawing.open({1024, 1024}, {layer});
    int steps = 0;
    for (; steps < 100; ++steps)
        drawing.flipLayer(Qt::Horizontal);
    while (drawing.canUndo()) {
        drawing.undo();
        // What remains in steps is the number that was forgotten, so 100 - steps could be undone.
        --steps;
    }
    // In bytes, at 1024 for each tile. The history must stay below its limit but also use most of
    // it, so that steps are not dropped too early.
    const qsizetype kept = (100 - steps) * layer.pixels.tileCount() * 1024;
    EXPECT_LE(kept, EditHistory::mostMemory);
    EXPECT_GT(kept, EditHistory::mostMemory * 9 / 10);
}

TEST_F(DrawingTest, FlipsTheWholeCanvasButLockedLayers)
{
    drawing.open({3, 1}, {layerOf("r..", "a"), layerOf("g..", "b"), layerOf("b..", "c")});
    drawing.lockLayer("b", true);
    drawing.flipCanvas(Qt::Horizontal);
    std::string pictures;
    for (const EditorLayer &layer : drawing.layers())
        pictures += textOf(layer, {3, 1}) + " ";
    EXPECT_EQ(pictures, "..r g.. ..b ");
    // The flip of all layers is a single step, and the lock before it stays.
    drawing.undo();
    EXPECT_EQ(picture(), "r..");
}

TEST_F(DrawingTest, AnotherSizeOfTheCanvasIsAStep)
{
    open("...");
    paint(2, 0);
    // Cuts off the column with the bead. If this were no step, the undo would take the bead
    // instead.
    drawing.resize({1, 1});
    drawing.undo();
    EXPECT_EQ(picture(), "..#") << "a bead that nobody saw must not go first";
    drawing.redo();
    EXPECT_EQ(drawing.size(), QSize(1, 1));
}

TEST_F(DrawingTest, ANewDocumentStartsAfresh)
{
    open("...");
    paint(0, 0);
    drawing.setBounds(QRect(0, 0, 1, 1));
    open("ggg");
    drawing.undo();
    EXPECT_EQ(picture(), "ggg");
    EXPECT_EQ(drawing.bounds(), std::nullopt);

    EditorLayer hidden = layerOf("r..", "hidden");
    hidden.isVisible = false;
    EditorLayer faded = layerOf("b..", "faded");
    faded.opacity = 0;
    // The first two layers cannot be seen, one being hidden and one having no opacity, so the
    // third becomes the active one.
    drawing.open({3, 1}, {hidden, faded, layerOf("g..", "seen")});
    EXPECT_EQ(drawing.activeLayer()->id, "seen") << "nobody can draw on the others";
}

TEST_F(DrawingTest, NamesTheTilesThatLookDifferent)
{
    EditorLayer layer = layerOf("r");
    layer.offsetX = -1;
    drawing.open({40, 40}, {layer});
    QSet<TilePosition> changed;
    QObject::connect(&drawing, &Drawing::tilesChanged, &drawing, [&](const QList<TilePosition> &tiles) {
        changed = {tiles.begin(), tiles.end()};
    });
    // A tile is 16 cells wide. Cell 17 is in the layer's second tile, cells 16 to 31, which the
    // offset of -1 puts on 15 to 30 of the canvas. That touches two tiles there, and both are
    // named.
    paint(17, 0);
    EXPECT_EQ(changed, (QSet<TilePosition>{{0, 0}, {1, 0}}));
    drawing.undo();
    EXPECT_EQ(changed, (QSet<TilePosition>{{0, 0}, {1, 0}}));
}
