/*
 * Checks the functions that read and change the bead stock. Most tests call them directly on a
 * database in memory, with the schema made anew for each test. The last one goes through a shared
 * stock on a real database and a list that follows it, to see that many quick changes don't cause
 * as many loads.
 */
#include "beads/stock/BeadStock.h"

#include "components/lists/PagedList.h"
#include "store/schema/Schema.h"
#include "support/Await.h"
#include "support/BeadItem.h"

#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>

class BeadStockTest : public testing::Test {
protected:
    BeadStockTest() { createSchema(connection); }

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

    Connection connection{":memory:"};
};

TEST_F(BeadStockTest, ListsTheLivingItemsOfABrandInOrder)
{
    BeadItem deleted = item("A0");
    deleted.isDeleted = true;
    BeadItem foreign = item("A1");
    foreign.groupKey = "other";
    addBeadItems(connection, {item("Z", 1, 0), item("B10", 2, 1), item("B1", 3, 1), deleted, foreign});
    // Z keeps its 1 bead although it comes again with 99.
    addBeadItems(connection, {item("Z", 99), item("Y", 4, 5)});

    QStringList found;
    for (const BeadItem &item : beadItems(connection, "mard"))
        found += QString("%1:%2").arg(item.code).arg(item.quantity);
    EXPECT_EQ(found, (QStringList{"Z:1", "B1:3", "B10:2", "Y:4"})) << "known colours keep their stock";

    EXPECT_EQ(beadItem(connection, "mard", "B1")->quantity, 3);
    // The case of a code counts, so b1 isn't B1.
    EXPECT_FALSE(beadItem(connection, "mard", "b1"));
    EXPECT_FALSE(beadItem(connection, "mard", "A0"));
}

TEST_F(BeadStockTest, RenewsTheLookOfAColorAndKeepsItsBeads)
{
    addBeadItems(connection, {item("A", 7), item("B", 8)});
    // Sets what belongs to the user, the limit for warnings and a note, which is stored without
    // the spaces around it.
    changeBeadSettings(connection, *beadItem(connection, "mard", "A"), 100, " behind the door ");
    BeadItem blue = item("A", 0, 5);
    blue.hex = "#0000FF";
    // A comes twice with different looks, C is new and B is missing. Hex and place are taken from
    // the first A, while quantity, limit and note stay.
    addBeadItems(connection, {blue, item("A"), item("C")});
    const BeadItem renewed = *beadItem(connection, "mard", "A");
    EXPECT_EQ(renewed.hex, "#0000FF") << "the first of two with one code counts";
    EXPECT_EQ(renewed.sort, 5);
    EXPECT_EQ(renewed.quantity, 7);
    EXPECT_EQ(renewed.warnThreshold, 100);
    EXPECT_EQ(renewed.note, "behind the door");
    // These are A, B and C. B wasn't in the second list and is kept all the same.
    EXPECT_EQ(beadItems(connection, "mard").size(), 3) << "whose code is gone stays";

    // Empties the record of changed tables, so that the next look at it shows only what the
    // following call did.
    connection.takeChangedTables();
    addBeadItems(connection, {blue});
    EXPECT_TRUE(connection.takeChangedTables().isEmpty()) << "nobody need load it again";
}

TEST_F(BeadStockTest, ChangesTheStoredQuantityWithinItsLimitsAndNotesTheChange)
{
    addBeadItems(connection, {item("A", 3)});
    const qint64 id = *beadItem(connection, "mard", "A")->id;
    // Starting with 3, the steps lead to 13, 9, 0, 7 and the most possible. The third would be 9 -
    // 50 = -41 and stops at 0, the last stops at the upper limit.
    const std::pair<qint64, int> steps[] = {
        {10, 13}, {-4, 9}, {-50, 0}, {7, 7}, {BeadItem::mostBeads, BeadItem::mostBeads}};
    for (const auto &[change, quantity] : steps) {
        changeBeadStock(connection, id, {change, "by hand", "adjust", "task", "7"});
        EXPECT_EQ(beadItem(connection, "mard", "A")->quantity, quantity);
    }
    const auto ledger = connection.list<StockChange>("SELECT * FROM bead_stock_logs ORDER BY id");
    ASSERT_EQ(ledger.size(), 5);
    EXPECT_EQ(ledger[2].beadCode + ledger[2].type + ledger[2].refId, "Aadjust7");
    EXPECT_EQ(ledger[2].change, -50) << "the ledger keeps what was asked for";
    EXPECT_LE(std::abs(ledger[2].createTime.secsTo(QDateTime::currentDateTime())), 5);
    // The time is stored as whole seconds since 1970, which have ten digits now. Milliseconds
    // would have thirteen.
    EXPECT_EQ(connection.value("SELECT typeof(id) || length(create_time) FROM bead_stock_logs"), "integer10");

    EXPECT_THROW(changeBeadStock(connection, id + 1, {1, "", "adjust", "", ""}), Failure);
}

TEST_F(BeadStockTest, IsFollowedByListsHoweverFastItChanges)
{
    const QTemporaryDir profile;
    Database database(profile.path());
    await(database.initialize());
    BeadStock stock(database);
    int loads = 0;
    // Counts how often the list asks for its content.
    const auto load = [&] {
        ++loads;
        return stock.read(beadItems, QString("mard"));
    };
    PagedListOf<BeadItem> list(load);
    // Has to come before the changes, or the list wouldn't hear of them.
    list.follow(stock);
    await(list.load());
    EXPECT_EQ(list.content(), PagedList::Empty);

    // The changes are started without waiting for each other, and the vector holds their tasks
    // until the test ends.
    std::vector<QCoro::Task<>> changes;
    for (int number = 0; number < 200; ++number)
        changes.push_back(stock.change(addBeadItems, QList{item(QString::number(number))}));
    EXPECT_TRUE(QTest::qWaitFor([&] { return list.rowCount() == 200; }));
    // 200 changes must not cause 200 loads. Those that come while the list is busy have to be
    // taken together.
    EXPECT_LT(loads, 20);
}
