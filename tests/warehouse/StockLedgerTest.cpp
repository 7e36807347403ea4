/*
 * Checks how the stock log is summed up and listed, on a database in memory that is new for each
 * test. The log entries are written directly and leave the quantities alone, so the sums can be
 * told apart from the 100 beads each colour has.
 */
#include "warehouse/ledger/StockLedger.h"

#include "beads/stock/BeadStock.h"
#include "store/schema/Schema.h"

#include <gtest/gtest.h>

class StockLedgerTest : public testing::Test {
protected:
    StockLedgerTest()
    {
        createSchema(connection);
        QList<BeadItem> beads;
        for (const auto &[brand, code] : {std::pair("mard", "A01"), {"other", "A01"}, {"mard", "B02"}}) {
            BeadItem bead;
            bead.groupKey = brand;
            bead.groupName = QString(brand).toUpper();
            bead.code = code;
            bead.quantity = 100;
            beads += bead;
        }
        addBeadItems(connection, beads);
    }

    // The change also sets the time, at 1000 seconds plus the change, so a larger change is a
    // later one and equal changes share a time.
    void note(qint64 bead, const QString &type, int change, const QString &code = "A01")
    {
        StockChange entry{change, "", type, "", ""};
        entry.beadId = bead;
        entry.beadCode = code;
        entry.createTime = QDateTime::fromSecsSinceEpoch(1000 + change);
        connection.add("bead_stock_logs", entry);
    }

    Connection connection{":memory:"};
};

TEST_F(StockLedgerTest, SumsUpWhatWasUsedAndBought)
{
    // Used are 30 + 20 - 5 = 45, as an undone task gives beads back. Adjustments count neither as
    // used nor as bought.
    note(1, "out", -30);
    note(1, "craft_out", -20);
    note(1, "craft_undo", 5);
    note(1, "in", 70);
    note(1, "adjust", -9);
    note(1, "adjust", 500);
    note(2, "craft_undo", 50);
    note(3, "in", 10, "B02");
    // Both entries are gathered under their code, with no brand and no quantity: 2 + 3 = 5.
    note(77, "out", -2, "C03"); // no bead has this id any more
    note(78, "out", -3, "C03");

    QStringList movements;
    for (const BeadMovement &bead : beadMovements(connection))
        movements += QString("%1:%2 %3 -%4 +%5")
                         .arg(bead.brand, bead.code)
                         .arg(bead.quantity)
                         .arg(bead.consumed)
                         .arg(bead.restocked);
    // The most used comes first. OTHER ends with -50 because more was given back than taken.
    EXPECT_EQ(movements,
              (QStringList{"MARD:A01 100 -45 +70", ":C03 0 -5 +0", "MARD:B02 100 -0 +10", "OTHER:A01 100 --50 +0"}));
}

TEST_F(StockLedgerTest, ListsTheLastChangesFirstPageByPage)
{
    // The ids run from 1 to 5 in this order. Entries 2 and 4 share a time, and then the higher id
    // comes first.
    for (const int change : {1, 3, 2, 3, 5})
        note(change == 5 ? 2 : 1, "in", change);
    const auto idsOf = [](const QList<StockLogEntry> &entries) {
        QList<qint64> ids;
        for (const StockLogEntry &entry : entries)
            ids += entry.id;
        return ids;
    };
    EXPECT_EQ(idsOf(stockLog(connection, 1, 3).items), (QList<qint64>{5, 4, 2}));
    EXPECT_EQ(idsOf(stockLog(connection, 2, 3).items), (QList<qint64>{3, 1}));
    EXPECT_EQ(stockLog(connection, 2, 3).total, 5);
    EXPECT_EQ(stockLog(connection, 1, 1).items.first().brand, "OTHER");
    // Entry 5 is missing because it belongs to the other brand's A01.
    EXPECT_EQ(idsOf(beadLog(connection, beadItems(connection, "mard").first())), (QList<qint64>{4, 2, 3, 1}));
}
