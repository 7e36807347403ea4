/*
 * Checks how codes that people type are matched to beads, and which letters stand for special
 * finishes in a brand. An exact match wins, and a code that could mean several beads finds none.
 */
#include "beads/stock/BeadCodes.h"
#include "beads/systems/BeadSeries.h"

#include <gtest/gtest.h>

TEST(BeadRules, KnowFinishesByTheLettersOfOneBrandOnly)
{
    QStringList finishes;
    for (const BeadFinish &finish : beadFinishes("mard"))
        finishes += finish.series;
    EXPECT_EQ(finishes.join(""), "PQRTYZ");
    // Spaces and small letters don't matter for the series.
    EXPECT_TRUE(finishes.contains(beadSeries(" zg01 ")));
    EXPECT_TRUE(beadFinishes("perler").isEmpty());
}

TEST(BeadRules, FindCodesAsPeopleWriteThem)
{
    QList<BeadItem> beads;
    for (const char *code : {"A01", "A10", "b1", "B1", "c2", "D01", "D001", "00FF01"}) {
        beads.resize(beads.size() + 1);
        beads.last().code = code;
    }
    const BeadCodes known(beads);
    // b1 and B1 are both known, so each finds itself. a1 has no exact match and finds A01, as the
    // zero doesn't count.
    for (const auto &[written, code] :
         {std::pair("a01", "A01"), {"a1", "A01"}, {"b1", "b1"}, {" B1", "B1"}, {"C2", "c2"}}) {
        const auto bead = known.find(written);
        EXPECT_EQ(bead ? bead->code : "none", code);
    }
    // D1 could be D01 or D001, so neither is answered.
    for (const char *unclear : {"A", "D1", "FF01"})
        EXPECT_FALSE(known.find(unclear)) << unclear;
    // A search is wider than a lookup: it also takes codes that go on after a1 or have something
    // before it.
    for (const char *found : {"A01", "A10", "BA1"})
        EXPECT_TRUE(findsCode("a1", found)) << found;
    EXPECT_FALSE(findsCode("a1", "A02"));
}
