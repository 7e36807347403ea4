/*
 * Checks compareWithStock(), which sets the beads that a work needs against those in stock and
 * returns one line for each colour. The tests pin down how codes are matched, how amounts are
 * summed, which status results and in which order the lines come.
 */
#include "artwork/beads/StockComparison.h"

#include <gtest/gtest.h>

static ArtworkColor needed(const QString &code, int count)
{
    ArtworkColor color;
    color.code = code;
    color.count = count;
    return color;
}

static BeadItem bead(const QString &code, int quantity)
{
    BeadItem bead;
    bead.code = code;
    bead.quantity = quantity;
    return bead;
}

TEST(StockComparisonTest, TellsWhatIsMissingMostFirst)
{
    // Codes match whatever their case and outer spaces: A1 has 30 + 20 = 50 in stock and needs 60,
    // so 10 are missing. Lines with more missing come first, and equal ones follow by the amount
    // required, so C1 (500) precedes B1 (400). A hex value or an empty code can't be compared and
    // shows a stock of 0, even though FF8800 has 9. D1 needs nothing and is left out.
    const QList<BeadItem> stock{bead("A1", 30), bead("a1", 20), bead("B1", 500), bead("C1", 500), bead("FF8800", 9)};
    std::vector<std::string> lines;
    for (const ComparedColor &line :
         compareWithStock({needed("B1", 400), needed("C1", 500), needed(" a1 ", 60), needed("Z9", 40),
                           needed("#ff8800", 7), needed("", 3), needed("D1", 0)},
                          stock)) {
        lines.push_back(QString("%1 %2/%3 %4 %5")
                            .arg(line.code)
                            .arg(line.stock)
                            .arg(line.required)
                            .arg(line.missing)
                            .arg(nameOf(line.status))
                            .toStdString());
    }
    EXPECT_EQ(lines,
              std::vector<std::string>({"Z9 0/40 40 notInSystem", "A1 50/60 10 insufficient", "C1 500/500 0 enough",
                                        "B1 500/400 0 enough", "FF8800 0/7 0 notComparable", " 0/3 0 notComparable"}));
}

TEST(StockComparisonTest, CountsTheStockOnceForEachCode)
{
    // Both entries are one code: 40 + 30 = 70 needed, less 50, leaves 20. Judged one by one, each
    // would seem to be covered by the 50.
    const auto lines = compareWithStock({needed("A1", 40), needed("a1", 30)}, {bead("A1", 50)});
    ASSERT_EQ(lines.size(), 1);
    EXPECT_EQ(lines[0].missing, 20);
}

TEST(StockComparisonTest, KnowsTheCodesOfAnotherBrandByTheirColors)
{
    const auto statusOf = [](const QString &neededColor) {
        ArtworkColor color = needed("C02", 5);
        color.color = neededColor;
        BeadItem item = bead("C02", 50);
        item.hex = "#A9F9FC";
        return compareWithStock({color}, {item})[0].status;
    };
    // The code is the same in both calls, so the colour decides: a slightly different shade is
    // still the same bead, a far one belongs to another system.
    EXPECT_EQ(statusOf("#A0F0F8"), ComparedStatus::enough) << "the maker has improved it";
    EXPECT_EQ(statusOf("#000000"), ComparedStatus::notInSystem);
}
