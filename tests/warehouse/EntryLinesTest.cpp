/*
 * Fills the rows of an entry by hand and from lists, and checks how they merge, what is counted
 * and which quantities are refused.
 */
#include "warehouse/entry/EntryLines.h"

#include "core/failure/Failure.h"

#include <gtest/gtest.h>

TEST(EntryLines, TakeAListIntoWhatIsThere)
{
    EntryLines lines;
    lines.writeCode(0, " a01 ");
    lines.writeQuantity(0, "5");
    lines.add();
    // " a01 " is trimmed and meets "A01" whatever the capitals: 5 + 10 = 15, under the code
    // already written.
    lines.take({{"A01", 10}, {"AB-1234567", 7}});
    EXPECT_EQ(lines.filled(), (QList<StockLine>{{"a01", 15}, {"AB-1234567", 7}}));
    EXPECT_EQ(lines.rowCount(), 2) << "the empty row is gone";

    lines.remove(0);
    // Taking away the last row still leaves an empty one to write in.
    lines.remove(0);
    lines.remove(-1); // the place of a row that is gone, but can still be pressed and written in
    lines.writeCode(-1, "A02");
    lines.writeQuantity(-1, "3");
    EXPECT_EQ(lines.rowCount(), 1);
    EXPECT_EQ(lines.filled(), QList<StockLine>());
}

TEST(EntryLines, CountAColourOnceHoweverItIsWritten)
{
    EntryLines lines;
    lines.know({{.code = "A01"}});
    lines.take({{"a1", 5}, {"A01", 10}});
    EXPECT_EQ(lines.colorCount(), 1);
    EXPECT_EQ(lines.beadCount(), 15);
}

TEST(EntryLines, RefuseOnlyNumbersThatNoStockCanHave)
{
    EntryLines lines;
    lines.writeCode(0, "A01");
    for (const char *nothing : {"", "0"}) {
        lines.writeQuantity(0, nothing);
        EXPECT_EQ(lines.filled(), QList<StockLine>());
    }
    // This is 2^30 + 1. Unlike an empty quantity or a zero, which merely drop the row, it makes
    // filled() throw.
    lines.writeQuantity(0, "1073741825");
    EXPECT_THROW(lines.filled(), Failure);
}
