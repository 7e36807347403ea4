/*
 * Checks how many packs are offered for missing beads, given what is on the shopping list already.
 * Packs are rounded up, and what is listed counts against the need.
 */
#include "warehouse/restock/RestockCandidates.h"

#include <gtest/gtest.h>

TEST(RestockCandidates, AreOfferedForMissingBeads)
{
    const auto item = [](const QString &code, int packs, int packSize) {
        RestockItem item;
        item.brandKey = "hama";
        item.code = code;
        item.packs = packs;
        item.packSize = packSize;
        return item;
    };
    const QList<RestockItem> listed{item("H01", 4, 500), item("H02", 1, 100)};
    // 2001 beads need 3 packs of 1000, while 1000 need just one. A02 lacks nothing and isn't
    // offered. The 10 beads of H02 are covered by its listed pack of 100, so it is offered with 0
    // packs. H03 needs 2 packs of 500 for 501 beads.
    const QList<MissingBeads> missing{{"mard", "MARD", "A01", "#FF0000", 2001}, {"mard", "MARD", "A02", "", 0},
                                      {"hama", "Hama", "H02", "", 10},          {"hama", "Hama", "H03", "", 501},
                                      {"mard", "MARD", "A03", "", 1},           {"mard", "MARD", "A04", "", 1000}};
    QStringList offered;
    for (const auto &candidate : restockCandidates(listed, missing))
        offered += QString("%1 %2x%3 listed %4 missing %5")
                       .arg(candidate.item.code)
                       .arg(candidate.item.packs)
                       .arg(candidate.item.packSize)
                       .arg(candidate.listedPacks)
                       .arg(candidate.missingBeads);
    EXPECT_EQ(offered,
              (QStringList{"A01 3x1000 listed 0 missing 2001", "H02 0x500 listed 1 missing 10",
                           "H03 2x500 listed 0 missing 501", "A03 1x1000 listed 0 missing 1",
                           "A04 1x1000 listed 0 missing 1000"}));
}
