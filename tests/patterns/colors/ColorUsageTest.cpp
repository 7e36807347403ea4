/*
 * Checks how colour spellings are brought to one key and how the cells of a layer are counted by
 * that key, the most used colour first.
 */
#include "patterns/colors/ColorUsage.h"

#include <gtest/gtest.h>

TEST(ColorKey, IsTheSameForAllSpellings)
{
    EXPECT_EQ(normalizeColorKey(" a01 "), "A01");
    EXPECT_EQ(normalizeColorKey("#ff00aa"), "FF00AA");
    EXPECT_EQ(normalizeColorKey("ff00aa80"), "FF00AA80");
    EXPECT_EQ(normalizeColorKey("#Purple"), "#PURPLE"); // as long as a colour, but none
}

TEST(ColorUsage, CountsEachCellOnce)
{
    const QList<PixelColor> palette{{"A1", "#000000"}, {"A1", "#ff0000"}, {"B2", "#00FF00"}, {"C3", "#0000FF"}};
    LayerCells cells;
    int x = 0;
    for (const char *value : {"A1", "A1", "a1", "#FF0000", "#00ff00", "#123456", "123456", "unheard", "Purple"})
        cells.set(x++, 0, value);

    // "A1" twice, "a1" and "#FF0000" make 4, as the later A1 entry sets the hex. "unheard" and
    // "Purple" aren't counted.
    QStringList lines;
    for (const ColorUsage &usage : colorUsageList(palette, cells))
        lines += QString("%1 %2 %3 %4").arg(usage.key, usage.code, usage.hex).arg(usage.count);
    EXPECT_EQ(lines.join('\n'), "A1 A1 #FF0000 4\n123456 123456 #123456 2\nB2 B2 #00FF00 1");
}
