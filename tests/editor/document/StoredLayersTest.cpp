/*
 * Checks that layers survive the way from a stored frame, whose cells hold texts, to the editor's
 * layers, whose cells hold colours, and back. editorLayersOf reads the texts with the help of a
 * palette; storedLayersOf writes them and may add entries to the palette it is given. Some tests
 * compare only how the cells look, others the exact texts or the palette that results.
 */
#include "editor/document/StoredLayers.h"
#include "canvas/drawing/Drawing.h"

#include <gtest/gtest.h>

static PatternFrame frameWith(const QHash<QPoint, QString> &cells)
{
    PatternFrame frame;
    frame.layers.append(PatternLayer{.id = "1"});
    for (auto cell = cells.begin(); cell != cells.end(); ++cell)
        frame.layers[0].pixels.set(cell.key().x(), cell.key().y(), cell.value());
    return frame;
}

/// Saves a layer, opens it again and compares what one sees.
static void expectSameLook(const EditorLayer &layer, QList<PixelColor> colors)
{
    PatternFrame frame;
    // The list is this function's own copy because storedLayersOf may append to it, and reading
    // back needs the longer list.
    frame.layers = storedLayersOf({layer}, colors);
    const EditorLayer again = editorLayersOf(frame, colors)[0];
    // The visit below reaches only what is painted in the first layer, so the count has to find
    // any extra cells.
    EXPECT_EQ(again.pixels.count(), layer.pixels.count());
    layer.pixels.visit(
        [&](int x, int y, CellColor cell) { EXPECT_EQ(again.pixels.at(x, y).look(), cell.look()) << x; });
}

TEST(StoredLayers, ShowEveryFormOfAColor)
{
    // A2 lacks the # and still counts. A3 ends in an alpha of 80, which a QRgb puts first:
    // 0x800000FF.
    const QList<PixelColor> colors{{"A1", "#FF0000"}, {"A2", "00FF00"}, {"A3", "#0000FF80"}, {"A4", "oops"}};
    const std::pair<QString, QRgb> cases[] = {
        {"A1", 0xFFFF0000}, {"A2", 0xFF00FF00},      {"A3", 0x800000FF}, {"#abcdef", 0xFFABCDEF},
        {"#12345600", 0},   {"unknown", 0xFFCBD5E1}, {"A4", 0xFFCBD5E1}, // what is there must be seen
    };
    for (const auto &[text, look] : cases)
        EXPECT_EQ(editorLayersOf(frameWith({{{-4, 0}, text}}), colors)[0].pixels.at(-4, 0).look(), look)
            << text.toStdString();
}

TEST(StoredLayers, KeepEachCellUntilItIsPainted)
{
    // Two codes for white, a code for two colours, and codes that the palette lacks.
    const QList<PixelColor> colors{{"A1", "#FFFFFF"}, {"D", "#FF0000"}, {"T1", "#FFFFFF"}, {"D", "#00FF00"}};
    const QStringList texts{"A1", "T1", "D", "X7", "X8", "#ffffff", "#12345600"};
    QHash<QPoint, QString> cells;
    for (int x = 0; x < texts.size(); ++x)
        cells[{x, 0}] = texts[x];

    Drawing drawing;
    drawing.setColors(colors);
    drawing.open({20, 20}, editorLayersOf(frameWith(cells), colors));
    // A quarter turn takes (x, 0) to (19, x), so X8 from x = 4 now lies at (19, 4), where the next
    // line paints over it.
    drawing.rotateLayer();
    drawing.draw([&](EditorLayer &layer) { layer.pixels.set(19, 4, CellColor(colors[2])); });
    for (const qsizetype moved : {0, 2}) { // the order of the palette means nothing
        QList<PixelColor> palette = colors;
        palette.move(moved, 2);
        const LayerCells stored = storedLayersOf(drawing.layers(), palette)[0].pixels;
        EXPECT_EQ(palette.size(), colors.size());
        // The painted cell must say T1, not A1, though both are white.
        for (int y = 0; y < texts.size(); ++y)
            EXPECT_EQ(stored.at(19, y), y == 4 ? "T1" : texts[y]);
    }
}

TEST(StoredLayers, LookTheSameAfterThePaletteChanged)
{
    const QList<PixelColor> colors{{"A", "#FF0000"}, {"B", "#0000FF"}};
    const EditorLayer layer = editorLayersOf(frameWith({{{0, 0}, "A"}, {{1, 0}, "B"}}), colors)[0];
    // With the two colours swapped, writing the old code A for the red cell would show it blue.
    for (const QList<PixelColor> &changed :
         {QList<PixelColor>{{"A", "#0000FF"}, {"B", "#FF0000"}}, {{"A", "#FF0000"}, {"A", "#00FF00"}}, {}})
        expectSameLook(layer, changed);
}

TEST(StoredLayers, LoseNoPaintThatThePaletteLacks)
{
    EditorLayer layer;
    layer.pixels.set(0, 0, 0xFF123456);
    layer.pixels.set(20, 3, 0xFF654321);
    // The code of this entry reads like one colour but stands for another, so the text #123456
    // alone would be ambiguous.
    const QList<PixelColor> misleading{{"#123456", "#654321"}};
    // Together with the misleading entry this makes mostColors entries, which leaves no room for
    // another.
    const QList<PixelColor> full(PatternDocument::mostColors - 1, {"B", "#FFFFFF"});
    for (const QList<PixelColor> &colors :
         {{}, misleading, misleading + QList<PixelColor>{{"123456", "#FFFFFF"}}, full + misleading})
        expectSameLook(layer, colors);

    QList<PixelColor> colors{{"A1", "FF0000"}};
    // The layers are of no interest here, only the entries appended to the list, each with its
    // colour as its code.
    storedLayersOf({layer}, colors);
    EXPECT_EQ(colors, (QList<PixelColor>{{"A1", "FF0000"}, {"#123456", "#123456"}, {"#654321", "#654321"}}));
}

TEST(StoredLayers, LoseNoPaintWhoseEntryHasNoCode)
{
    const QList<PixelColor> colors{{"", "#FF0000"}};
    EditorLayer layer;
    layer.pixels.set(0, 0, CellColor(colors[0]));
    expectSameLook(layer, colors);
}
