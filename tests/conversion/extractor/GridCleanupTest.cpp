#include "conversion/extractor/GridCleanup.h"
#include "DrawnGrid.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/extractor/PatternArt.h"

#include <gtest/gtest.h>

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
    const auto colors = [&](double evenness) {
        const IndexGrid grid = mapCells(cells, palette, {0, 1, 2}, evenness);
        EXPECT_EQ(grid[0], -1);
        EXPECT_EQ(grid[40], 2);
        return std::ranges::count(grid.cells, 0);
    };
    EXPECT_EQ(colors(0), 48);
    EXPECT_EQ(colors(0.9), 79);
}

TEST(GridCleanup, BeadsBlendOnlyWhereColorsShadeIntoEachOther)
{
    const PreparedPalette like({{"k", "#808080"}, {"w", "#ACACAC"}}); // 17 apart
    const PreparedPalette unlike({{"k", "#606060"}, {"w", "#C8C8C8"}});
    const struct {
        const char *name;
        const PreparedPalette &palette;
        int left, right; // greys
        int tint; // that no bead has
        bool blends;
    } cases[] = {
        {"a slope between like beads", like, 0x80, 0xAC, 24, true},
        {"a slope that one bead shows well enough", like, 0x80, 0x90, 0, false},
        {"a plain area between both", like, 0x95, 0x95, 24, false},
        {"a slope between beads that would look like a chessboard", unlike, 0x60, 0xC8, 0, false},
    };
    for (const auto &[name, palette, left, right, tint, blends] : cases) {
        CellGrid cells(60, 10); // so wide that only a few cells together show the slope
        for (int place = 0; place < cells.count(); ++place) {
            const int gray = left + (right - left) * (place % 60) / 59;
            const QRgb color = qRgb(gray + tint, gray, gray - tint);
            cells[place] = {.color = color, .look = evenColor(color), .empty = false};
        }
        const auto singleBeads = [&, &palette = palette](double evenness) {
            return computeExtractMetrics(mapCells(cells, palette, {0, 1}, evenness), cells, palette).isolated;
        };
        EXPECT_EQ(singleBeads(-0.5) > 40, blends) << name << ": " << singleBeads(-0.5);
        EXPECT_EQ(singleBeads(1), 0) << name;
    }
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
        cleanupTinyRegions(grid, beads(), level, false);
        EXPECT_EQ(drawingOf(grid, beads()), after) << before << " at level " << level;
    }
}

TEST(GridCleanup, BeadsThatBlendAreNoSpecks)
{
    IndexGrid grid = beadsOf("babaaaaa/ababaaba/babaaaaa", beads());
    cleanupTinyRegions(grid, beads(), 4, true);
    EXPECT_EQ(drawingOf(grid, beads()), "babaaaaa/ababaaaa/babaaaaa");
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
