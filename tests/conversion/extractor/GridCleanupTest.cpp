#include "conversion/extractor/GridCleanup.h"
#include "DrawnGrid.h"
#include "conversion/extractor/EvenColor.h"

#include <gtest/gtest.h>
#include <random>

namespace {

const PreparedPalette &beads()
{
    static const PreparedPalette palette({
        {"a", "#808080"},
        {"b", "#959595"}, // 8 from a
        {"c", "#A0A0A0"}, // 12
        {"e", "#B3B3B3"}, // 19
        {"f", "#C3C3C3"}, // 25
    });
    return palette;
}

} // namespace

TEST(GridCleanup, AnEvenWallDoesNotChangeItsTint)
{
    // Between a pinkish and a bluish grey, by turns a little nearer to one of them.
    const PreparedPalette palette({{"p", "#D8C7C7"}, {"b", "#C7C7D8"}, {"k", "#202020"}});
    CellGrid cells(9, 9);
    for (int place = 0; place < cells.count(); ++place) {
        const QRgb color = place == 40 ? 0xFF202020 : place % 5 < 2 ? 0xFFCFC7D0 : 0xFFD0C7CF;
        cells[place] = {.color = color, .look = evenColor(color), .empty = place == 0};
    }
    for (const double evenness : {0.0, 0.9}) {
        const IndexGrid grid = mapCells(cells, palette, {0, 1, 2}, evenness);
        EXPECT_EQ(grid[0], -1);
        EXPECT_EQ(grid[40], 2);
        EXPECT_EQ(std::ranges::count(grid.cells, 0), 79) << evenness;
    }
}

TEST(GridCleanup, TheAreasOfASkyAreNoBlocks)
{
    // Darker in the middle, with the grain of a photo, in colours between those of two beads.
    const PreparedPalette palette({{"a", "#808080"}, {"b", "#A8A8A8"}});
    std::mt19937 random(1);
    CellGrid cells(58, 58);
    for (int place = 0; place < cells.count(); ++place) {
        const double shade = std::hypot(place % 58 - 29, place / 58 - 29) / 5;
        const int gray = 140 + int(shade) + int(random() % 12);
        const QRgb color = qRgb(gray, gray, gray);
        cells[place] = {.color = color, .look = evenColor(color), .empty = false};
    }
    const IndexGrid grid = mapCells(cells, palette, {0, 1}, 0.9);
    int borders = 0;
    int straight = 0;
    for (const auto &[across, along] : {std::pair(1, 58), std::pair(58, 1)}) {
        for (int place = 0; place < grid.count() - across - 3 * along; ++place) {
            const auto isBorder = [&, across = across](int cell) { return grid[cell] != grid[cell + across]; };
            borders += isBorder(place);
            straight += isBorder(place) && isBorder(place + along) && isBorder(place + 2 * along)
                && isBorder(place + 3 * along);
        }
    }
    EXPECT_GT(borders, 50);
    EXPECT_LT(straight, borders / 10);
}

TEST(GridCleanup, SpecksDissolveIntoWhatSurroundsThem)
{
    const struct {
        int level;
        const char *before, *after;
    } cases[] = {
        {2, "aaa/aba/aaa", "aaa/aaa/aaa"},
        {2, "aaa/aca/aaa", "aaa/aca/aaa"}, // too different,
        {4, "aaa/aca/aaa", "aaa/aaa/aaa"}, // but not for a thorough cleaning
        {7, "aaa/aea/aaa", "aaa/aea/aaa"}, // an eye
        {1, "aaaa/abba/aaaa", "aaaa/abba/aaaa"}, // too large
        {2, "aaaa/abba/aaaa", "aaaa/aaaa/aaaa"},
        {2, "aaabccc", "aaacccc"},
        {2, "fffff/cccbf/fffff", "fffff/ccccf/fffff"}, // into what is like them, not what there is most of
        {1, "../.a", "../.a"},
    };
    for (const auto &[level, before, after] : cases) {
        IndexGrid grid = beadsOf(before, beads());
        cleanupTinyRegions(grid, beads(), level);
        EXPECT_EQ(drawingOf(grid, beads()), after) << before << " at level " << level;
    }
}

TEST(GridCleanup, ARareBeadStaysOnlyWhereItStandsOut)
{
    const struct {
        const char *before, *after;
    } cases[] = {
        {"aaaaaa/aaabaa/ccccce", "aaaaaa/aaaaaa/cccccc"},
        {"aaaaaa/abbbaa/aaaaaa", "aaaaaa/abbbaa/aaaaaa"}, // not rare
        {"aaaaaa/aaakaa/aaaaaa", "aaaaaa/aaakaa/aaaaaa"}, // an eye
        {"......", "......"},
    };
    const PreparedPalette palette(
        {{"a", "#808080"}, {"b", "#959595"}, {"c", "#C3C3C3"}, {"e", "#D8D8D8"}, {"k", "#101010"}});
    for (const auto &[before, after] : cases) {
        IndexGrid grid = beadsOf(before, palette);
        dropRareBeads(grid, cellsOf(before, palette), palette);
        EXPECT_EQ(drawingOf(grid, palette), after);
    }
}
