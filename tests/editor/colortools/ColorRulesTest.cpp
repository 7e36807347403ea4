/*
 * Checks the rules beneath the colour tools without any window: which cells are background, which
 * colours a pattern uses, and which rare colour should become which frequent one. Layers are
 * written as text, with a word for each row and a dot for an empty cell, or filled cell by cell.
 * Results are compared as text too, so that a failure can be read.
 */
#include "canvas/support/PictureText.h"
#include "canvas/view/CodeLabels.h"
#include "editor/colortools/Background.h"
#include "editor/colortools/NoiseColors.h"
#include "patterns/colors/PixelColor.h"

#include <gtest/gtest.h>

TEST(ColorRules, FindTheBackgroundAroundTheMotif)
{
    const auto isMoved = [](EditorLayer &layer) { layer.offsetX = 1; };
    const auto isHidden = [](EditorLayer &layer) { layer.isVisible = false; };
    const auto isFaint = [](EditorLayer &layer) { layer.opacity = 0.001; };
    const auto isAsItWas = [](EditorLayer &) {};
    const struct {
        const char *what;
        std::string lower;
        std::string upper;
        std::function<void(EditorLayer &)> changeUpper;
        QSet<QString> layers;
        std::string left; // of the lower layer
    } cases[] = {
        {"what the motif encloses stays",
         "wwwww wrrrw wrwrw wrrrw wwwww",
         ".....",
         isAsItWas,
         {"1"},
         "..... .rrr. .rwr. .rrr. ....."},
        {"corners don't connect", "wwww wrwr wwrw", "....", isAsItWas, {"1"}, ".... .r.r ..r."},
        {"the other layer covers some of it", "wwww wrrw wwww", "gg..", isAsItWas, {"1"}, "ww.. .rr. ...."},
        {"the other layer is moved", "wwww wrrw wwww", "gg..", isMoved, {"1"}, ".ww. .rr. ...."},
        {"the other layer is hidden", "wwww wrrw wwww", "gg..", isHidden, {"1"}, ".... .rr. ...."},
        {"nobody sees the other layer", "wwww wrrw wwww", "gg..", isFaint, {"1"}, ".... .rr. ...."},
        {"another layer is worked on", "wwww wrrw wwww", ".... .gg.", isAsItWas, {"2"}, "wwww wrrw wwww"},
        {"no layer is worked on", "wwww wrrw wwww", "....", isAsItWas, {}, "wwww wrrw wwww"},
        {"a second shade, once the first is gone",
         "bb..... b...... ...r... ..rrr.. ...r... ......b .....bb",
         "....",
         isAsItWas,
         {"1"},
         "....... ....... ...r... ..rrr.. ...r... ....... ......."},
        {"a single cell", "r", ".", isAsItWas, {"1"}, "."},
    };
    for (const auto &[what, lower, upper, changeUpper, layers, left] : cases) {
        EditorLayer first = layerOf(lower, "1");
        EditorLayer second = layerOf(upper, "2");
        // Puts the second layer on top, so that it can cover the first.
        second.zIndex = 1;
        changeUpper(second);
        const QSize size = sizeOf(lower);
        const Background background = findBackground({first, second}, layers, QRect({}, size), 0);
        takeCells(first, background.cells);
        EXPECT_EQ(textOf(first, size), left) << what;
    }
}

TEST(ColorRules, TheToleranceTakesLikeColorsToo)
{
    EditorLayer layer;
    // The steps are 3 in red and 4 in blue, so cell x lies at a distance of 5x from the first.
    for (int x = 0; x < 10; ++x)
        layer.pixels.set(x, 0, qRgb(100 + 3 * x, 100, 100 + 4 * x)); // each 5 farther away
    // A second cell of the first shade makes it the most frequent one, and so the background
    // colour is certain.
    layer.pixels.set(0, 1, qRgb(100, 100, 100));
    const QSet<QString> all{layer.id};
    for (const int tolerance : {0, 4, 5, 14, 20, 441}) {
        const Background background = findBackground({layer}, all, {0, 0, 10, 2}, tolerance);
        EXPECT_EQ(background.color, qRgb(100, 100, 100));
        // Distance is measured from the background colour, not from cell to cell. Tolerance 14
        // takes the distances 0, 5 and 10 and the cell below, 4 in all; from neighbour to
        // neighbour, 5 would already take the whole row.
        EXPECT_EQ(background.cells.count(), std::min(10, 1 + tolerance / 5) + 1) << tolerance;
    }
}

namespace {

// R1 and R2 look the same on purpose: only the code tells them apart.
const QList<PixelColor> palette{{"R1", "#FF0000"}, {"R2", "#FF0000"}, {"G1", "#00FF00"}};

std::string namesOf(const QList<UsedColor> &colors)
{
    QStringList names;
    for (const auto &[color, count] : colors)
        names += nameOf(color) + ' ' + QString::number(count);
    return names.join(", ").toStdString();
}

} // namespace

TEST(ColorRules, CellsWithoutACodeCountForTheOneThatTheyLookLike)
{
    EditorLayer layer;
    layer.isLocked = true;
    layer.offsetX = 90; // outside the canvas they are still cells
    layer.pixels.set(0, 0, CellColor(palette[1]));
    layer.pixels.set(1, 0, 0xFFFF0000);
    layer.pixels.set(2, 0, CellColor(palette[0]));
    layer.pixels.set(3, 0, CellColor(StoredValue{"#ff0000", 0xFFFF0000}));
    layer.pixels.set(4, 0, 0xFF0000FF);
    layer.pixels.set(5, 0, CellColor(StoredValue{"#0000FF", 0xFF0000FF}));
    layer.pixels.set(6, 0, CellColor(StoredValue{"Z9", std::nullopt}));
    EditorLayer hidden;
    hidden.isVisible = false;
    hidden.pixels.set(0, 0, CellColor(palette[2]));
    ColorMeanings meanings(palette);
    // R1 gets three cells: its own, the bare red and the one stored as #ff0000. R2 keeps the cell
    // that names it. The hidden layer counts as well, and Z9 is listed although it has no colour.
    EXPECT_EQ(namesOf(meanings.usedColors({layer, hidden})), "R1 3, #0000FF 2, G1 1, Z9 1, R2 1");
    CodeLabels labels;
    labels.prepare(palette, 40, 1);
    // A bare red is labelled like the first palette entry that looks like it, which agrees with
    // the count above.
    EXPECT_EQ(labels.labelOf(0xFFFF0000), labels.labelOf(CellColor(palette[0])));
    EXPECT_NE(labels.labelOf(0xFFFF0000), labels.labelOf(CellColor(palette[1])));

    // The swap reaches the same three cells that were counted for R1, and leaves R2 alone.
    EXPECT_EQ(meanings.swapColors(layer.pixels, {{CellColor(palette[0]), CellColor(palette[2])}}), 3);
    EXPECT_EQ(namesOf(meanings.usedColors({layer})), "G1 3, #0000FF 2, Z9 1, R2 1");
}

TEST(ColorRules, RareColorsBecomeTheFrequentOneThatLooksMostAlike)
{
    const CellColor darkGray(0xFF332F33);
    const CellColor black(0xFF1E1614);
    const CellColor darkGreen(0xFF2F3A20);
    const CellColor mint(0xFFC1F0CC);
    const QList<UsedColor> used{{darkGreen, 100}, {black, 4}, {darkGray, 3}, {mint, 1}};
    // A count equal to the threshold is still rare: 3 is noise, 4 isn't.
    const NoiseColors colors(used, 3);
    EXPECT_EQ(namesOf(colors.noise), "#332F33 3, #C1F0CC 1");
    // The squared distance in red, green and blue is 498 to the dark green and 2027 to the black,
    // so a plain RGB comparison would choose the other one.
    EXPECT_EQ(colors.nearestTo(darkGray), black) << "in red, green and blue the dark green is nearer";
    // With a threshold of 100 even the most frequent colour is rare, and nothing is left to turn
    // into.
    EXPECT_EQ(NoiseColors(used, 100).nearestTo(mint), std::nullopt);
}
