/*
 * Runs bookStock through a Database kept in a temporary folder and compares two tables after each
 * booking: the quantities in bead_items and the changes in bead_stock_logs. The helpers read both
 * tables, and differences() joins them into one number per bead that a booking has to leave as it
 * was. The tests cover a mixed booking, refused bookings, 400 random ones and two started at the
 * same moment. The last test lets another run of itself book without end, kills it and checks what
 * it left in the folder.
 */
#include "beads/stock/StockBooking.h"

#include "beads/stock/BeadStock.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/KilledRun.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

// The leading 0 is not the amount that gets noted. The ledger test passes this same value and
// reads back -28, 9 and 1, so bookStock works out the change from each step.
const StockChange byHand{0, "", "adjust", "", ""};

/// Some beads whose ids are 1, 2, 3 …
void addBeads(Connection &connection, const QList<int> &quantities)
{
    QList<BeadItem> beads;
    for (const int quantity : quantities) {
        BeadItem bead;
        bead.groupKey = "mard";
        // The size is read before the bead is appended, so the first bead gets A1. Into an empty
        // table the code number and the id then agree, which lets the tests name beads by id in
        // steps and by code in results.
        bead.code = QString("A%1").arg(beads.size() + 1);
        bead.quantity = quantity;
        beads += bead;
    }
    addBeadItems(connection, beads);
}

QList<int> quantities(Connection &connection)
{
    return connection.list("SELECT quantity FROM bead_items ORDER BY id", {},
                           [](const Row &row) { return row["quantity"].toInt(); });
}

/// What each quantity is more than the sum of its changes, which no booking may alter.
QList<int> differences(Connection &connection)
{
    // SUM over no rows is NULL, and NULL would make the whole subtraction NULL, which toInt()
    // reads as 0. IFNULL makes a bead with 10 pieces and no changes give 10.
    return connection.list("SELECT quantity - (SELECT IFNULL(SUM(change), 0) FROM bead_stock_logs"
                           " WHERE bead_id = bead_items.id) AS difference FROM bead_items ORDER BY id",
                           {}, [](const Row &row) { return row["difference"].toInt(); });
}

int countOfChanges(Connection &connection) { return connection.value("SELECT COUNT(*) FROM bead_stock_logs").toInt(); }

class StockBookingTest : public testing::Test {
protected:
    StockBookingTest() { await(database.initialize()); }

    // An exception thrown by the booking comes out of await, so tests can catch TooFewBeads or
    // Failure around this call.
    void book(const QList<StockStep> &steps) { await(database.transaction(bookStock, steps, byHand)); }

    // Must stay above the database: members are built in order and destroyed in reverse, so the
    // folder exists before the database opens in it and is removed only after the database is
    // gone.
    QTemporaryDir profile;
    Database database{profile.path()};
};

} // namespace

TEST_F(StockBookingTest, BooksStepsAndTargetsFromWhatIsStored)
{
    await(database.run(addBeads, QList{120, 5, 0}));
    // Leaves 120 - 12 = 108 in stock, so the later target of 80 has to be noted as -28 and not as
    // the -40 that the user would expect from the 120 he sees.
    await(database.transaction(bookStock, QList<StockStep>{{1, StockStep::by, -12}},
                               StockChange{0, "for the cat", "craft_out", "bead_task_color", "7"}));
    // The user still sees 120 and types what he has counted.
    book({{1, StockStep::to, 80},
          {2, StockStep::to, 5},
          {3, StockStep::by, 0},
          {3, StockStep::to, 9},
          {3, StockStep::by, 1}});
    // The third bead shows that steps build on each other within one booking: 0 + 0, then set to
    // 9, then 9 + 1 = 10.
    EXPECT_EQ(await(database.run(quantities)), (QList{80, 5, 10}));
    const auto ledger = await(database.run([](Connection &connection) {
        return connection.list("SELECT * FROM bead_stock_logs ORDER BY id", {}, [](const Row &row) {
            return QStringList{row["bead_code"].toString(), row["change"].toString(), row["type"].toString(),
                               row["remark"].toString() + row["ref_type"].toString() + row["ref_id"].toString()}
                .join(' ');
        });
    }));
    // Five steps leave only three rows. Setting bead 2 to the 5 it already has and changing bead 3
    // by 0 alter nothing, so neither is noted.
    EXPECT_EQ(ledger,
              (QStringList{"A1 -12 craft_out for the catbead_task_color7", "A1 -28 adjust ", "A3 9 adjust ",
                           "A3 1 adjust "}));
}

TEST_F(StockBookingTest, WritesNothingWhenOneStepIsImpossible)
{
    // The third bead is filled to the limit so that a single bead more is already too many.
    await(database.run(addBeads, QList{20, 5, BeadItem::mostBeads}));
    try {
        // Each step is small enough by itself or comes after a gain; it is the running total that
        // fails. Bead 1 goes 20, 19, -1 and bead 2 goes 5, 8, -1.
        book({{1, StockStep::by, -1}, {1, StockStep::by, -20}, {2, StockStep::by, 3}, {2, StockStep::by, -9}});
        FAIL();
    } catch (const TooFewBeads &failure) {
        QStringList lacking;
        for (const BeadItem &bead : failure.beads)
            lacking += bead.code + ' ' + QString::number(bead.quantity);
        // The exception carries every bead that falls short, with the stored 20 and 5 and not the
        // totals in between.
        EXPECT_EQ(lacking, (QStringList{"A1 20", "A2 5"}));
    }
    // Each list opens with a step that could be booked, so a booking that stopped halfway would
    // leave 21 on bead 1. The second step then passes the upper limit, sets a negative target,
    // adds 2^40, which no 32-bit int holds, or names an id that does not exist.
    const QList<StockStep> impossible[] = {
        {{1, StockStep::by, 1}, {3, StockStep::by, 1}},
        {{1, StockStep::by, 1}, {2, StockStep::to, -1}},
        {{1, StockStep::by, 1}, {2, StockStep::by, 1LL << 40}},
        {{1, StockStep::by, 1}, {4, StockStep::by, 1}},
    };
    for (const QList<StockStep> &steps : impossible)
        EXPECT_THROW(book(steps), Failure);
    EXPECT_EQ(await(database.run(quantities)), (QList{20, 5, BeadItem::mostBeads}));
    EXPECT_EQ(await(database.run(countOfChanges)), 0);

    // Taking exactly what is there is allowed; only a total below 0 is refused.
    book({{1, StockStep::by, -20}});
    EXPECT_EQ(await(database.run(quantities))[0], 0);
}

TEST_F(StockBookingTest, NeverPartsStockAndLedger)
{
    await(database.run(addBeads, QList{0, 3, 100, 50}));
    // An older version noted more than it took.
    await(database.run(changeBeadStock, 2, StockChange{-9, "", "out", "", ""}));
    // Taken after the uneven change above, so the baseline is not simply the starting stock. A
    // booking must keep an old mismatch as it is and not even it out.
    const QList<int> before = await(database.run(differences));
    QList<int> expected = await(database.run(quantities));
    // The fixed seed gives the same bookings in each run, so a failure can be repeated.
    QRandomGenerator random(7);
    int refused = 0;
    for (int i = 0; i < 400; ++i) {
        QList<StockStep> steps;
        QList<int> after = expected;
        bool isPossible = true;
        // The upper bound is excluded: one to four steps, on any of the four beads, two out of
        // three times relative. Relative steps reach from -40 to 59, targets from 0 to 59.
        for (int step = random.bounded(1, 5); step > 0; --step) {
            const int bead = random.bounded(4);
            const auto kind = random.bounded(3) ? StockStep::by : StockStep::to;
            const int beads = random.bounded(kind == StockStep::by ? -40 : 0, 60);
            steps += {bead + 1, kind, beads};
            after[bead] = kind == StockStep::to ? beads : after[bead] + beads;
            // Once false it stays false. A bead at 0 that is changed by -5 and then set to 10 ends
            // well, yet the booking counts as impossible because the total was below 0 in between.
            isPossible &= after[bead] >= 0;
        }
        try {
            book(steps);
            EXPECT_TRUE(isPossible);
            // Moves on only after a successful booking, so after a refusal the checks below
            // compare with the state before it.
            expected = after;
        } catch (const TooFewBeads &) {
            EXPECT_FALSE(isPossible);
            ++refused;
        }
        ASSERT_EQ(await(database.run(quantities)), expected);
        ASSERT_EQ(await(database.run(differences)), before);
    }
    // Makes sure that the branch for refusals was really taken and the test did not pass on
    // possible bookings alone.
    EXPECT_GT(refused, 10);
}

TEST_F(StockBookingTest, CountsEachOfTwoQuickPresses)
{
    await(database.run(addBeads, QList{10}));
    const QList<StockStep> steps{{1, StockStep::by, -6}};
    // Both bookings are started before either is awaited. If both worked from the 10 they would
    // both succeed; the second has to see 10 - 6 = 4 and fail.
    auto first = database.transaction(bookStock, steps, byHand);
    auto second = database.transaction(bookStock, steps, byHand);
    await(std::move(first));
    EXPECT_THROW(await(std::move(second)), TooFewBeads);
    EXPECT_EQ(await(database.run(quantities)), QList{4});
    // addBeads noted nothing, so the difference starts at 10, and 4 - (-6) is 10 again.
    EXPECT_EQ(await(database.run(differences)), QList{10});
}

/// Moves beads from one box into the other without end.
static void bookWithoutEnd(const QString &profile)
{
    Database database(profile);
    await(database.initialize());
    for (int beads = 1;; beads = beads % 50 + 1) {
        // Odd amounts go from box 2 to box 1 and even ones back, with 3 - from as the other box.
        // Both steps belong to one transaction, so the sum of the boxes stays the same whenever
        // the process dies.
        const qint64 from = 1 + beads % 2;
        await(database.transaction(
            bookStock, QList<StockStep>{{from, StockStep::by, -beads}, {3 - from, StockStep::by, beads}}, byHand));
        // Told only after the transaction has ended, so the number of reported bookings cannot run
        // ahead of the stored ones.
        tellDone();
    }
}

TEST(StockBookingKilled, LeavesWholeBookings)
{
    // The killed process runs this same test, and a folder to work in tells it apart. The loop
    // does not return, so that process never reaches the checks below.
    if (!profileToWorkIn().isEmpty())
        bookWithoutEnd(profileToWorkIn());

    const QTemporaryDir profile;
    {
        // The inner block closes this database before another process opens the same folder.
        Database database(profile.path());
        await(database.initialize());
        await(database.run(addBeads, QList{1000, 1000}));
    }
    int booked = 0;
    for (int kill = 0; kill < 10; ++kill) {
        booked += killAtWork("StockBookingKilled.*", profile.path());
        Database database(profile.path());
        await(database.initialize());
        const QList<int> beads = await(database.run(quantities));
        EXPECT_EQ(beads[0] + beads[1], 2000);
        EXPECT_EQ(await(database.run(differences)), (QList{1000, 1000}));
        // Each booking writes two rows. There may be more than were reported, since a process can
        // die between storing a booking and telling of it, but never fewer.
        EXPECT_GE(await(database.run(countOfChanges)), 2 * booked);
    }
}
