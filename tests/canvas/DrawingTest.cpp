#include "canvas/drawing/Drawing.h"

#include "canvas/support/PictureText.h"

#include <gtest/gtest.h>

class DrawingTest : public testing::Test {
protected:
    void open(const std::string &picture) { drawing.open(sizeOf(picture), {layerOf(picture)}); }
    void paint(int x, int y)
    {
        drawing.draw([&](EditorLayer &layer) { layer.pixels.set(x, y, colorOfLetter('#')); });
    }
    std::string picture() const { return textOf(*drawing.activeLayer(), drawing.size()); }

    Drawing drawing;
};

TEST_F(DrawingTest, ChangesAWholeLayerInOneStep)
{
    const struct {
        void (Drawing::*change)();
        std::string before;
        std::string after;
    } cases[] = {
        {&Drawing::flipLayer, "r..b g...", "b..r ...g"},
        {&Drawing::rotateLayer, "rb. ... g..", "g.r ..b ..."},
        {&Drawing::rotateLayer, "r..b g...", "gr.. .... +1"},
        {&Drawing::clearLayer, "r..b", "...."},
    };
    for (const auto &[change, before, after] : cases) {
        open(before);
        (drawing.*change)();
        EXPECT_EQ(picture(), after);
        drawing.undo();
        EXPECT_EQ(picture(), before);
        EXPECT_FALSE(drawing.canUndo());

        EditorLayer locked = layerOf(before);
        locked.isLocked = true;
        drawing.setLayers({locked});
        (drawing.*change)();
        drawing.setActiveLayerIndex(5);
        (drawing.*change)();
        drawing.setActiveLayerIndex(0);
        EXPECT_EQ(picture(), before);
    }
}

TEST_F(DrawingTest, PutsAMovedLayerBack)
{
    EditorLayer layer = layerOf("r..");
    layer.offsetX = 2;
    layer.isLocked = true;
    drawing.open({3, 1}, {layer});
    drawing.resetLayerOffset();
    EXPECT_EQ(picture(), "r..");
    drawing.resetLayerOffset();
    drawing.undo();
    EXPECT_EQ(picture(), "..r");
    EXPECT_FALSE(drawing.canUndo());
}

TEST_F(DrawingTest, KeepsTheLastTwoHundredSteps)
{
    open(std::string(300, '.'));
    for (int x = 0; x < 201; ++x)
        paint(x, 0);
    while (drawing.canUndo())
        drawing.undo();
    EXPECT_EQ(std::ranges::count(picture(), '#'), 1);
    drawing.redo();
    EXPECT_EQ(std::ranges::count(picture(), '#'), 2);
    EXPECT_TRUE(drawing.canRedo());
    paint(250, 0);
    EXPECT_FALSE(drawing.canRedo());
}

TEST_F(DrawingTest, SkipsStepsOfADeletedLayer)
{
    drawing.open({3, 1}, {layerOf("...", "a"), layerOf("...", "b")});
    paint(0, 0);
    drawing.setLayers({layerOf("g..", "b")});
    drawing.undo();
    EXPECT_EQ(picture(), "g..");
    EXPECT_TRUE(drawing.canRedo());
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
    paint(17, 0);
    EXPECT_EQ(changed, (QSet<TilePosition>{{0, 0}, {1, 0}}));
    drawing.undo();
    EXPECT_EQ(changed, (QSet<TilePosition>{{0, 0}, {1, 0}}));
}
