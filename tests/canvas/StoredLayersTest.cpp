/*
 * Checks the way from stored layers, whose cells name colours by code, to the editor's layers with
 * pixel values, and back. The tests build a frame or save a layer, convert it with a palette and
 * compare the cells. What is saved must come back the same even if the palette is full or its
 * codes mislead.
 */
#include "canvas/layers/StoredLayers.h"

#include <gtest/gtest.h>

static PatternFrame frameWith(const QHash<QPoint, QString> &cells)
{
    PatternFrame frame;
    frame.layers.append(PatternLayer{});
    for (auto cell = cells.begin(); cell != cells.end(); ++cell)
        frame.layers[0].pixels.set(cell.key().x(), cell.key().y(), cell.value());
    return frame;
}

TEST(StoredLayers, ShowEveryFormOfAColor)
{
    // Eight digits end in the alpha value, which moves to the front: "#0000FF80" becomes
    // 0x800000FF. A cell may also hold a colour itself, like "#abcdef"; "unknown" is neither code
    // nor colour and gives no cell, hence 5 of 6.
    const QList<PixelColor> colors{{"A1", "#FF0000"}, {"A2", "00FF00"}, {"A3", "#0000FF80"}, {"A4", "oops"}};
    const PatternFrame frame = frameWith(
        {{{0, 0}, "A1"}, {{1, 0}, "A2"}, {{2, 0}, "A3"}, {{3, 0}, "A4"}, {{-4, 0}, "#abcdef"}, {{5, 0}, "unknown"}});
    const LayerPixels pixels = editorLayersOf(frame, colors)[0].pixels;
    EXPECT_EQ(pixels.at(0, 0), 0xFFFF0000);
    EXPECT_EQ(pixels.at(1, 0), 0xFF00FF00);
    EXPECT_EQ(pixels.at(2, 0), 0x800000FF);
    EXPECT_EQ(pixels.at(3, 0), 0xFFCBD5E1); // a cell that is there must be seen, or the next save would lose it
    EXPECT_EQ(pixels.at(-4, 0), 0xFFABCDEF);
    EXPECT_EQ(pixels.count(), 5);
}

TEST(StoredLayers, LoseNoCellWhenSaved)
{
    EditorLayer layer;
    layer.pixels.set(0, 0, 0xFFFF0000);
    layer.pixels.set(20, 3, 0xFF123456);
    layer.offsetX = -2;

    // A1 stands for two colours here and cannot tell red apart, so the palette grows from 2
    // entries to 4. The full one takes no more, yet the cells must survive.
    QList<PixelColor> roomy{{"A1", "FF0000"}, {"A1", "#00FF00"}};
    QList<PixelColor> full(PatternDocument::mostColors, {"B", "#FFFFFF"});
    for (QList<PixelColor> *colors : {&roomy, &full}) {
        PatternFrame frame;
        frame.layers = storedLayersOf({layer}, *colors);
        const EditorLayer again = editorLayersOf(frame, *colors)[0];
        EXPECT_TRUE(LayerPixels::tilesThatDiffer(again.pixels, layer.pixels).isEmpty());
        EXPECT_EQ(again.offsetX, -2);
    }
    EXPECT_EQ(roomy.size(), 4);
    EXPECT_EQ(roomy.last(), (PixelColor{"#123456", "#123456"}));
    EXPECT_EQ(full.size(), PatternDocument::mostColors);
}

TEST(StoredLayers, GiveNoColorTheCodeOfAnother)
{
    EditorLayer layer;
    layer.pixels.set(0, 0, 0xFF123456);
    layer.pixels.set(1, 0, 0xFF654321);
    const PixelColor misleading{"#123456", "#654321"};
    QList<PixelColor> full(PatternDocument::mostColors - 1, {"B", "#FFFFFF"});
    // Taken by value, as saving may add to the palette. The code "#123456" shows as "#654321"
    // here, so the first cell must not come back by that entry.
    for (QList<PixelColor> colors : {{misleading}, {misleading, {"123456", "#FFFFFF"}}, full + QList{misleading}}) {
        PatternFrame frame;
        frame.layers = storedLayersOf({layer}, colors);
        const LayerPixels again = editorLayersOf(frame, colors)[0].pixels;
        EXPECT_TRUE(LayerPixels::tilesThatDiffer(again, layer.pixels).isEmpty()) << colors.size();
    }
}
