/*
 * Checks the bead stock through its repository on a real database in a temporary folder. Items are
 * inserted, listed and looked up by brand and code, and quantities are changed by steps. Each
 * change also leaves an entry in the ledger, which is read by SQL.
 */
#include "beads/stock/BeadInventoryRepository.h"

#include "store/database/Database.h"
#include "support/Await.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

class BeadInventoryRepositoryTest : public testing::Test {
protected:
    BeadInventoryRepositoryTest() { await(database.initialize()); }

    // All items have the same brand and colour, so that the tests differ only in code, quantity
    // and place.
    static BeadItem item(const QString &code, int quantity = 0, int sort = 0)
    {
        BeadItem item;
        item.groupKey = "mard";
        item.code = code;
        item.hex = "#FF0000";
        item.quantity = quantity;
        item.sort = sort;
        return item;
    }

    // The folder, the database and the repository each need the one before, so their order
    // matters.
    QTemporaryDir profile;
    Database database{profile.path()};
    BeadInventoryRepository repository{database};
};

TEST_F(BeadInventoryRepositoryTest, ListsTheLivingItemsOfABrandInOrder)
{
    BeadItem deleted = item("A0");
    deleted.isDeleted = true;
    BeadItem foreign = item("A1");
    foreign.groupKey = "other";
    await(repository.insertBeadItems({item("Z", 1, 0), item("B10", 2, 1), item("B1", 3, 1), deleted, foreign}));
    // Z is already there with 1 bead, and the 99 must not overwrite it. Y is new and is added.
    await(repository.insertBeadItems({item("Z", 99), item("Y", 4, 5)}));

    QStringList found;
    for (const BeadItem &item : await(repository.listBeadItems("mard")))
        found += QString("%1:%2").arg(item.code).arg(item.quantity);
    // The place decides first, so Z with 0 leads. B10 and B1 share place 1 and are ordered by
    // their codes, although B10 was inserted first.
    EXPECT_EQ(found, (QStringList{"Z:1", "B1:3", "B10:2", "Y:4"})) << "known colours keep their stock";

    EXPECT_EQ(await(repository.findBeadItem("mard", "B1"))->quantity, 3);
    // Codes are compared with their case, and the deleted A0 below isn't found at all.
    EXPECT_FALSE(await(repository.findBeadItem("mard", "b1")));
    EXPECT_FALSE(await(repository.findBeadItem("mard", "A0")));
}

TEST_F(BeadInventoryRepositoryTest, ChangesTheStoredQuantityWithinItsLimitsAndNotesTheChange)
{
    await(repository.insertBeadItems({item("A", 3)}));
    const qint64 id = *await(repository.findBeadItem("mard", "A"))->id;
    // Each step starts from the result of the one before, beginning with 3. 9 - 50 stops at 0, and
    // 7 plus the most possible stops at the most.
    const std::pair<qint64, int> steps[] = {
        {10, 13}, {-4, 9}, {-50, 0}, {7, 7}, {BeadItem::mostBeads, BeadItem::mostBeads}};
    for (const auto &[change, quantity] : steps) {
        await(repository.changeBeadStock(id, {change, "by hand", "adjust", "task", "7"}));
        EXPECT_EQ(await(repository.findBeadItem("mard", "A"))->quantity, quantity);
    }
    const QStringList ledger = await(database.run([](Connection &connection) {
        return QStringList(connection.list("SELECT * FROM bead_stock_logs ORDER BY id", {}, [](const Row &row) {
            return row["bead_code"].toString() + row["change"].toString() + row["type"].toString()
                + row["ref_id"].toString();
        }));
    }));
    EXPECT_EQ(ledger.size(), 5);
    // Only 9 beads were there to be taken, yet the entry says -50.
    EXPECT_EQ(ledger[2], "A-50adjust7") << "the ledger keeps what was asked for";

    // The only bead has the id before this one, so there is nothing to change.
    EXPECT_THROW(await(repository.changeBeadStock(id + 1, {1, "", "adjust", "", ""})), Failure);
}
