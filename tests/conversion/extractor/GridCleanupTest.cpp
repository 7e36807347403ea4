#include "conversion/extractor/GridCleanup.h"
#include "DrawnGrid.h"

#include <gtest/gtest.h>

namespace {

const PreparedPalette &beads()
{
    static const PreparedPalette palette({
        {"a", "#808080"},
        {"b", "#979797"}, // 8 from a
        {"c", "#A4A4A4"}, // 12
        {"d", "#AFAFAF"}, // 15
        {"e", "#BFBFBF"}, // 19
        {"f", "#D7D7D7"}, // 25
        {"r", "#FF0000"},
        {"s", "#0000FF"},
    });
    return palette;
}

} // namespace

TEST(GridCleanup, CellsFollowAClearMajorityAroundThem)
{
    const struct {
        const char *before, *after;
    } cases[] = {
        {"aaa/ada/aaa", "aaa/aaa/aaa"},
        {"aaa/afa/aaa", "aaa/afa/aaa"}, // too different
        {"aaa/aDa/aaa", "aaa/ada/aaa"}, // detail stays
        {"AAA/AdA/BBB", "aaa/aaa/bbb"}, // five of eight
        {"AAA/AdB/BBB", "aaa/adb/bbb"}, // four of eight
        {"dA/..", "aa/.."}, // empty cells have no vote
        {"d./..", "d./.."},
        {"AAAB/AddB/AAAB", "aaab/aaab/aaab"}, // the second follows once the first has changed
    };
    for (const auto &[before, after] : cases) {
        IndexGrid grid = beadsOf(before, beads());
        unifyBlocks(grid, cellsOf(before, beads()), beads());
        EXPECT_EQ(drawingOf(grid, beads()), after) << before;
    }
}

TEST(GridCleanup, SpecksDissolveIntoWhatSurroundsThem)
{
    const struct {
        int level;
        const char *before, *after;
    } cases[] = {
        {1, "aaa/aea/aaa", "aaa/aaa/aaa"},
        {1, "aaa/afa/aaa", "aaa/afa/aaa"}, // too different
        {1, "aaaa/abba/aaaa", "aaaa/abba/aaaa"}, // too large
        {2, "aaaa/abba/aaaa", "aaaa/aaaa/aaaa"},
        {1, "aaa/aBa/aaa", "aaa/aaa/aaa"}, // detail is held to a closer likeness,
        {1, "aaa/aCa/aaa", "aaa/aca/aaa"},
        {9, "aaaa/aBba/aaaa", "aaaa/abba/aaaa"}, // to single cells,
        {1, "aaBcc", "aabcc"}, // and to one colour around it
        {1, "aabcc", "aaccc"},
        {1, "../.a", "../.a"},
    };
    for (const auto &[level, before, after] : cases) {
        IndexGrid grid = beadsOf(before, beads());
        cleanupTinyRegions(grid, cellsOf(before, beads()), beads(), level);
        EXPECT_EQ(drawingOf(grid, beads()), after) << before << " at level " << level;
    }
}

TEST(GridCleanup, TheMostImportantColorsStayWithinTheBudget)
{
    const struct {
        int budget;
        const char *before, *after;
    } cases[] = {
        {4, "aabbccdd", "aabbccdd"},           {2, "aaabbbccddef", "aaabbbccdddd"}, // never fewer than four
        {4, "aaabbbcceedd", "aaabbbccdddd"}, // of equally frequent ones the first by name
        {4, "aaaabbbcccddR", "aaaabbbcccccr"}, // a single vivid detail counts more than a large grey field
        {5, "aabbccddrs", "aabbccccrs"},
    };
    for (const auto &[budget, before, after] : cases) {
        IndexGrid grid = beadsOf(before, beads());
        reduceToBudget(grid, beads(), budget, cellsOf(before, beads()));
        EXPECT_EQ(drawingOf(grid, beads()), after) << before << " with " << budget;
    }
}
