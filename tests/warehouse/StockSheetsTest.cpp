/*
 * Tests the sheets that open over the stock page for one colour, and the page about used beads.
 * The fixture books 120 beads of A01 and opens its sheet; each test then chooses an action there,
 * while bookings past the sheet stand for changes made elsewhere. Results are checked on the
 * screen and in the newest log entry.
 */
#include "warehouse/TestWarehouse.h"

namespace {

/// With the sheet of the colour A01 open.
class StockSheets : public testing::Test {
protected:
    StockSheets()
    {
        warehouse.book("A01", 120, "in");
        warehouse.press("A01");
        EXPECT_TRUE(warehouse.shows("120 in stock"));
    }

    /// The last change that the ledger tells of.
    QString lastChange()
    {
        // Type, change and remark run together without a gap, so 120 beads added without a remark
        // read "in120".
        return await(warehouse.shared<BeadStock>().read([](Connection &connection) {
            return connection.value("SELECT type || change || remark FROM bead_stock_logs ORDER BY id DESC LIMIT 1")
                .toString();
        }));
    }
    // Works on the field that has the focus and empties it first, so an empty text tests a missing
    // number.
    void confirm(const QString &number)
    {
        QTest::keySequence(&warehouse.window(), QKeySequence::SelectAll);
        QTest::keyClick(&warehouse.window(), Qt::Key_Delete);
        warehouse.type(number);
        warehouse.answer("Confirm");
    }

    TestWarehouse warehouse;
};

} // namespace

// An untouched field follows the stock, from 120 to 100. Once something is typed, it is left alone
// although the stock falls to 80.
TEST_F(StockSheets, CorrectTheNumberThatThereIsNow)
{
    warehouse.answer("Correct the number");
    ASSERT_TRUE(QTest::qWaitFor([&] { return warehouse.written("Number of beads") == QStringList("120"); }));
    warehouse.book("A01", -20, "craft_out");
    EXPECT_TRUE(QTest::qWaitFor([&] { return warehouse.written("Number of beads") == QStringList("100"); }));
    warehouse.type("7");
    warehouse.book("A01", -20, "craft_out");
    // The number should stay, which can't be waited for, so a wrong update gets time to arrive.
    QTest::qWait(50);
    EXPECT_EQ(warehouse.written("Number of beads"), QStringList("7")) << "somebody is writing there";
}

TEST_F(StockSheets, TakeNoMoreThanThereIs)
{
    warehouse.answer("Take out");
    confirm("");
    EXPECT_TRUE(warehouse.shows("Enter a number of beads"));
    confirm("121");
    EXPECT_TRUE(warehouse.shows("You only have 120 of these beads"));
    // Both refusals left the log as it was: its newest entry is still the one from the fixture.
    EXPECT_EQ(lastChange(), "in120");
    confirm("120");
    EXPECT_TRUE(warehouse.shows("0 in stock"));
    // Return again after the booking must neither bring back the question nor book a second time.
    QTest::keyClick(&warehouse.window(), Qt::Key_Return);
    EXPECT_FALSE(warehouse.words().contains("Confirm")) << "Enter once too often";
    EXPECT_EQ(lastChange(), "out-120");
    EXPECT_TRUE(warehouse.shows("-120")) << "among the latest changes";
}

TEST_F(StockSheets, TakeTheBeadsThatTheyShowAfterABackupWasRestored)
{
    warehouse.answer("Take out");
    await(warehouse.shared<BeadStock>().change([](Connection &connection) { // as another computer numbers them
        const qint64 first = *beadItem(connection, "mard", "A01")->id;
        const qint64 second = *beadItem(connection, "mard", "A02")->id;
        // A01 and A02 swap ids by way of -1. Without that detour both rows would share an id after
        // the first step, and the second would change both.
        for (const auto &[id, next] : {std::pair(first, qint64(-1)), {second, first}, {qint64(-1), second}})
            connection.execute("UPDATE bead_items SET id = ?, quantity = 120 WHERE id = ?", {next, id});
    }));
    confirm("20");
    EXPECT_TRUE(warehouse.shows("100 in stock"));
    EXPECT_EQ(warehouse.quantity("A01"), 100);
    // Had the sheet held on to the old id, these 20 beads would be missing from A02 instead.
    EXPECT_EQ(warehouse.quantity("A02"), 120);
}

TEST_F(StockSheets, AddPacksToWhatIsTyped)
{
    warehouse.answer("Add beads");
    warehouse.type("30");
    // The packs add to the typed number and are booked with it as one change: 30 + 500 + 1000 =
    // 1530.
    warehouse.answer("+500");
    warehouse.answer("+1000");
    QTest::keyClick(&warehouse.window(), Qt::Key_Return);
    EXPECT_TRUE(warehouse.shows("1,650 in stock"));
    EXPECT_EQ(lastChange(), "in1530");
}

TEST_F(StockSheets, CorrectToWhatWasCounted)
{
    warehouse.answer("Correct the number");
    warehouse.book("A01", -12, "craft_out"); // by a task, meanwhile
    EXPECT_TRUE(warehouse.shows("You have 108"));
    confirm("80");
    EXPECT_TRUE(warehouse.shows("80 in stock"));
    // The change is worked out from the 108 beads there are by now, not from the 120 at opening:
    // 80 - 108 = -28.
    EXPECT_EQ(lastChange(), "adjust-28手动修正");
}

TEST_F(StockSheets, RememberSettingsWithoutTouchingTheStock)
{
    warehouse.answer("Settings for A01");
    // Booked while the settings are open; saving them must not bring back the 120 beads from
    // before.
    warehouse.book("A01", 5, "in");
    warehouse.type("200");
    QTest::keyClick(&warehouse.window(), Qt::Key_Tab);
    warehouse.type("top drawer");
    warehouse.answer("Save");
    EXPECT_TRUE(warehouse.shows("125 in stock · top drawer"));
    EXPECT_EQ(warehouse.bead("A01").warnThreshold, 200);
}

TEST_F(StockSheets, TellTheWholeHistory)
{
    // The sheet lies over the page and has to go before the page can be pressed.
    warehouse.closeLayers();
    warehouse.book("B01", 1000, "in");
    warehouse.book("B01", -300, "craft_out");
    warehouse.book("A01", 50, "craft_undo");
    warehouse.press("Used");
    EXPECT_TRUE(warehouse.shows("700 left · used 300 · added 1,000"));
    // The 50 beads given back raise the stock to 170, yet they count neither as added nor as less
    // than nothing used.
    EXPECT_TRUE(warehouse.shows("170 left · used 0 · added 120")) << "nobody used fewer than none";
    EXPECT_TRUE(warehouse.shows("1,120")) << "in all";

    // With a single brand its name is left out; it appears once a second one has beads.
    EXPECT_FALSE(warehouse.words().contains("MARD"));
    await(warehouse.shared<BeadStock>().change([](Connection &connection) {
        BeadItem other;
        other.groupKey = "other";
        other.groupName = "Other";
        other.code = "A01";
        addBeadItems(connection, {other});
        bookStock(connection, {{*beadItem(connection, "other", "A01")->id, StockStep::by, 5}}, StockChange());
    }));
    EXPECT_TRUE(warehouse.shows("Other")) << "a code may be that of several brands";
    EXPECT_TRUE(warehouse.shows("MARD"));
    warehouse.press("All changes");
    EXPECT_TRUE(warehouse.shows("Back from a bead task"));
}
