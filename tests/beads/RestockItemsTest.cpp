/*
 * Tests the shopping list for beads directly on a database in memory, without any window or
 * controller. Items are added, changed, taken off when bought and put back, and list() shows after
 * each step what the table holds. Every fixture opens its own connection, so no test sees the
 * lines of another.
 */
#include "beads/restock/RestockItems.h"
#include "store/schema/Schema.h"

#include <gtest/gtest.h>

class RestockItemsTest : public testing::Test {
protected:
    RestockItemsTest() { prepareSchema(connection); }

    static RestockItem item(const QString &brand, const QString &code, int packs, int packSize = 1000)
    {
        RestockItem item;
        item.brandKey = brand;
        item.code = code;
        item.packs = packs;
        item.packSize = packSize;
        return item;
    }

    /// Its lines, each with its number of beads.
    QStringList list()
    {
        QStringList lines;
        for (const RestockItem &line : restockItems(connection)) {
            // The number of beads has a column of its own, read here directly to show that it
            // keeps up with packs times pack size.
            const int beads = connection.value("SELECT quantity FROM restock_items WHERE id = ?", {*line.id}).toInt();
            lines +=
                QString("%1:%2 %3x%4=%5").arg(line.brandKey, line.code).arg(line.packs).arg(line.packSize).arg(beads);
        }
        return lines;
    }

    Connection connection{":memory:"};
};

TEST_F(RestockItemsTest, JoinPacksOfOneColor)
{
    RestockItem first = item("mard", "A01", 2, 500);
    first.hex = "#FF0000";
    first.brandName = "MARD";
    // " a01" is trimmed and put in upper case, so it joins A01: 2 + 3 = 5 packs, at the 500 of the
    // line already there. A pack size of 0 becomes 1000, and lines with a blank code or no packs
    // are left out.
    addRestockItems(connection,
                    {first, item("mard", " a01", 3), item("hama", "A01", 1, 0), item("mard", "#ff0000", 1),
                     item("mard", " ", 1), item("mard", "B01", 0)});
    EXPECT_EQ(list(), (QStringList{"hama:A01 1x1000=1000", "mard:A01 5x500=2500", "mard:FF0000 1x1000=1000"}));
    const RestockItem joined = restockItems(connection)[1];
    EXPECT_EQ(joined.hex + joined.brandName, "#FF0000MARD") << "what is not told again stays";
}

TEST_F(RestockItemsTest, ChangeByStepsAndNeverBelowOnePack)
{
    addRestockItems(connection, {item("mard", "A01", 2)});
    const qint64 id = *restockItems(connection)[0].id;
    addRestockPacks(connection, id, 1);
    addRestockPacks(connection, id, 1);
    EXPECT_EQ(list(), QStringList("mard:A01 4x1000=4000"));
    addRestockPacks(connection, id, -9);
    EXPECT_EQ(list(), QStringList("mard:A01 1x1000=1000"));
    changeRestockPacks(connection, id, 3, 250);
    EXPECT_EQ(list(), QStringList("mard:A01 3x250=750"));
    changeRestockPacks(connection, id, 0, 0);
    EXPECT_EQ(list(), QStringList("mard:A01 1x1000=1000"));
    // Of the packs asked for only 1073741 remain, the most whole packs of 1000 that fit into 2^30
    // = 1073741824 beads.
    addRestockPacks(connection, id, 1 << 30);
    EXPECT_EQ(list(), QStringList("mard:A01 1073741x1000=1073741000")) << "a stock cannot take more";
}

TEST_F(RestockItemsTest, LeaveTheListOnceTheyHaveCome)
{
    addRestockItems(connection, {item("mard", "A01", 1), item("mard", "A02", 5), item("hama", "A01", 1)});
    // Begun packs count as whole: 300 beads take the only pack of A01 and its line, 1990 take two
    // of the five of A02. Z9 is not on the list and changes nothing, nor does the A01 of hama.
    const QList<RestockItem> bought = takeBoughtPacks(connection, "mard", {{"a01", 300}, {"A02", 1990}, {"Z9", 5}});
    EXPECT_EQ(list(), (QStringList{"hama:A01 1x1000=1000", "mard:A02 3x1000=3000"}));
    // What was taken comes back as items, so adding them again restores the list.
    addRestockItems(connection, bought);
    EXPECT_EQ(list(), (QStringList{"hama:A01 1x1000=1000", "mard:A01 1x1000=1000", "mard:A02 5x1000=5000"}));
    removeRestockItem(connection, *restockItems(connection)[0].id);
    EXPECT_EQ(list().size(), 2);
    clearRestockItems(connection);
    EXPECT_EQ(list().size(), 0);
}

TEST_F(RestockItemsTest, LeaveOutTheColorsOfDeletedSystems)
{
    connection.execute("INSERT INTO color_systems (id, name, colors, created_at) VALUES ('mine', 'Mine', '[]', 0)");
    // Only keys with "custom:" need a row in color_systems: mine has one, gone has none and is
    // dropped, and mard stays without one.
    addRestockItems(connection, {item("custom:mine", "A", 1), item("custom:gone", "A", 1), item("mard", "A01", 1)});
    EXPECT_EQ(list(), QStringList({"custom:mine:A 1x1000=1000", "mard:A01 1x1000=1000"}));
}
