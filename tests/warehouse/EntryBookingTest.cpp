/*
 * Books orders into a database in memory and checks both the quantities and the ledger. The
 * fixture fills three brands, order() builds an order, bookOrder() carries it out, and changes()
 * tells from the tables what came of it. Each test gets a fixture, and so a stock, of its own.
 */
#include "warehouse/entry/EntryBooking.h"

#include "beads/stock/StockBooking.h"
#include "store/schema/Schema.h"
#include "support/BeadItem.h"

#include <gtest/gtest.h>

namespace {

class EntryBookingTest : public testing::Test {
protected:
    // The first two brands share the code A01, so a booking has to keep to its brand. The third
    // has two codes that differ only in their capitals.
    EntryBookingTest()
    {
        prepareSchema(connection);
        add("mard", {{"A01", 120}, {"A02", 5}, {"B03", 0}, {"C04", 30}});
        add("hama", {{"A01", 7}});
        add("own", {{"Red", 40}, {"red", 2}});
    }

    // The starting stock leaves nothing in the ledger, so changes() is empty until an order is
    // booked.
    void add(const QString &brand, const QList<std::pair<QString, int>> &beads)
    {
        for (const auto &[code, quantity] : beads) {
            BeadItem bead;
            bead.groupKey = brand;
            bead.code = code;
            bead.quantity = quantity;
            addBeadItems(connection, {bead});
        }
    }

    static StockOrder order(bool isStockIn, const QList<StockLine> &lines, const std::optional<SetOfBeads> &set = {})
    {
        return {"mard", isStockIn, lines, "a gift", set};
    }

    // No test puts a line on the shopping list, so an order that refers to this one counts as
    // booked already.
    static RestockItem shoppingLine(const QString &code)
    {
        RestockItem line;
        line.id = 1;
        line.code = code;
        return line;
    }

    /// Every colour whose beads changed, with what the ledger tells: "A01 132: in 12 a gift".
    QStringList changes()
    {
        // The inner join leaves out colours without a ledger entry. The change carries its sign,
        // hence "out -4", and colours come in the order in which they were added.
        return connection.list("SELECT code || ' ' || quantity || ': ' || GROUP_CONCAT("
                               "type || ' ' || change || ' ' || remark, ', ') AS text"
                               " FROM bead_items JOIN bead_stock_logs ON bead_id = bead_items.id"
                               " GROUP BY bead_id ORDER BY bead_id",
                               {}, [](const Row &row) { return row["text"].toString(); });
    }

    Connection connection{":memory:"};
};

} // namespace

TEST_F(EntryBookingTest, SumsLinesByTheCodesOfTheBrand)
{
    // "a01" and "A01" are one colour here: 5 + 7 = 12. Codes the brand lacks are reported once
    // each, and don't keep the others from being booked.
    const FoundLines found =
        bookOrder(connection, order(true, {{"a01", 5}, {"B03", 1}, {"A01", 7}, {"X9", 3}, {"H1", 1}, {"X9", 1}}));
    EXPECT_EQ(found.beads, (QMap<QString, qint64>{{"A01", 12}, {"B03", 1}}));
    EXPECT_EQ(found.unknownCodes, QStringList({"H1", "X9"}));
    EXPECT_EQ(changes(), QStringList({"A01 132: in 12 a gift", "B03 1: in 1 a gift"}));
}

TEST_F(EntryBookingTest, TellsCodesApartThatDifferOnlyInTheirCapitals)
{
    StockOrder own = order(false, {{"red", 2}, {"Red", 4}});
    own.brandKey = "own";
    bookOrder(connection, own);
    EXPECT_EQ(changes(), QStringList({"Red 36: out -4 a gift", "red 0: out -2 a gift"}));
}

TEST_F(EntryBookingTest, BooksTheSetBeforeTheLines)
{
    // The set comes first: A02 goes from 5 to 120, which is 115 more, and then gets its 5. C04
    // isn't in the set, so its 30 are taken away before 1 is added. Z9, which the brand lacks,
    // leaves no trace.
    bookOrder(connection,
              order(true, {{"A02", 5}, {"C04", 1}}, SetOfBeads{{"A01", "A02", "Z9"}, 120, true, "set", "rest"}));
    EXPECT_EQ(changes(), QStringList({"A02 125: adjust 115 set, in 5 a gift", "C04 1: adjust -30 rest, in 1 a gift"}))
        << "what was right already is no change";
}

TEST_F(EntryBookingTest, BooksNothingOfARefusedOrder)
{
    // Sets A01 to 500 before the lines count. In the last case the most beads allowed come on top
    // of these 500, which is too many. In the first, 61 + 60 = 121 exceeds the 120 of A01 only
    // when both lines are summed.
    const SetOfBeads set{{"A01"}, 500, true, "set", "rest"};
    const SetOfBeads ofOtherBeads{{"H1", "H2"}, 500, true, "set", "rest"};
    const struct {
        const char *what;
        StockOrder order;
        QString reason;
    } cases[] = {
        {"more than there are, in two lines", order(false, {{"C04", 1}, {"A01", 61}, {"a01", 60}}),
         "beadViewerInsufficient"},
        {"no colour of the brand", order(true, {{"H1", 5}}), "beadQuickStockInNoMatch"},
        {"a set of which the brand has no colour", order(true, {{"A01", 5}}, ofOtherBeads), "beadQuickStockInNoMatch"},
        {"what another window has booked",
         {"mard", true, {{"A01", 5}}, "", {}, {shoppingLine("A01")}},
         "restockBookedAlready"},
        {"too many beads behind a set", order(true, {{"A01", BeadItem::mostBeads}}, set), "beadViewerEnterQty"},
    };
    for (const auto &[what, order, reason] : cases) {
        SCOPED_TRACE(what);
        try {
            bookOrder(connection, order);
            ADD_FAILURE();
        } catch (const Failure &failure) {
            // A text key can carry more than the key itself, so only its key part is compared.
            EXPECT_EQ(partsOfTextKey(failure.textKey()).key, reason);
        }
        // The order is booked whole or not at all: neither the C04 line, which alone would pass,
        // nor the set may leave a trace.
        EXPECT_EQ(changes(), QStringList());
        EXPECT_EQ(beadItem(connection, "mard", "A01")->quantity, 120);
    }
}
