/*
 * Calls the bead task functions on a database in a temporary folder and reads back what they
 * stored. Each test starts from a fresh fixture, so it may bend rows by SQL to reach a state that
 * the functions would reach slowly or not at all. Stock, ledger, colour rows and the counters of a
 * task have to move together; one test checks this after each of many random actions. The last
 * test goes through Database and BeadTasks instead and waits for a live count.
 */
#include "tasks/records/BeadTasks.h"
#include "beads/stock/StockBooking.h"
#include "core/failure/Failure.h"
#include "store/schema/Schema.h"
#include "tasks/groups/TaskGroups.h"
#include "tasks/progress/TaskProgress.h"
#include "tasks/progress/TaskTimer.h"
#include "tasks/records/BeadTask.h"

#include "support/Await.h"
#include "support/BeadItem.h"
#include "support/Warnings.h"

#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>
#include <random>

namespace {

/// Two tasks of one pattern, which takes 3 beads of A1 and 1 of B2, of which the user has 5 and 0.
class BeadTasksTest : public testing::Test {
protected:
    BeadTasksTest()
        : connection(profile.filePath("tasks.db"))
    {
        createSchema(connection);
        addBeadItems(connection, {{{}, "mard", "MARD", "A1"}, {{}, "mard", "MARD", "B2"}});
        // Written past bookStock, so the ledger has no row for these 5. Sums over the ledger
        // therefore show only what a test itself has moved.
        connection.execute("UPDATE bead_items SET quantity = 5 WHERE code = 'A1'");
        BeadTaskPattern pattern{{{"A1", "#FF0000"}, {"a1", "#FF0001"}, {"B2", "#00FF00"}}, {}, {}};
        // Cells 0 and 1 are A1 and cell 2 is a1. Both spellings count as one colour, so it needs 2
        // + 1 = 3 beads, and both tasks together need 6 of the 5 in stock.
        for (int x = 0; x < 3; ++x)
            pattern.cells.set(x, 0, x < 2 ? "A1" : "a1");
        pattern.cells.set(0, 1, "B2");
        BeadTaskSummary cat;
        cat.id = "cat";
        cat.title = "Cat";
        cat.brandKey = "mard";
        BeadTaskSummary second = cat;
        second.id = "second";
        addBeadTasks(connection, {cat, second}, pattern);
    }

    BeadTaskSummary task(const QString &id = "cat") { return *beadTaskSummary(connection, id); }
    // The tests rely on the order of beadTaskColors: place 0 is A1 and place 1 is B2. Each task
    // has colour rows of its own, so the id of the task matters.
    BeadTaskColor color(int place, const QString &id = "cat") { return beadTaskColors(connection, id)[place]; }
    int beads(const QString &code) { return beadItem(connection, "mard", code)->quantity; }
    // Gives the text key of the failure up to the first question mark, or an empty string if there
    // was none. In that case the colour is now completed, so a check for "" also changes the task.
    // Exceptions of other types pass through and fail the test.
    QString refusal(const QString &colorId, const QString &brand = "mard")
    {
        try {
            completeTaskColor(connection, colorId, brand);
        } catch (const Failure &failure) {
            return failure.textKey().section('?', 0, 0);
        }
        return {};
    }

    // Must stand before the connection, which takes its path from here and is destroyed first,
    // while the folder still exists.
    const QTemporaryDir profile;
    Connection connection;
};

TEST_F(BeadTasksTest, TakeTheBeadsOfAColourOnceAndGiveThemBackOnce)
{
    EXPECT_EQ(task().totalBeads, 4);
    EXPECT_EQ(task().totalColors, 2) << "two spellings are the same beads";
    // The second tap must find the colour completed and take nothing: 5 - 3 = 2 remain, too few
    // for another 3.
    for (int tap = 0; tap < 2; ++tap)
        completeTaskColor(connection, color(0).id, "mard");
    EXPECT_EQ(beads("A1"), 2);
    EXPECT_EQ(task().completedBeads, 3);
    EXPECT_EQ(task().status, BeadTaskStatus::doing);
    EXPECT_TRUE(task().startedAt);

    EXPECT_TRUE(refusal(color(0, "second").id).contains("beadTaskStockInsufficient")) << "two are left";
    // B2 has no bead in stock either, so this reason also shows that the brand is checked before
    // the quantity.
    EXPECT_TRUE(refusal(color(1).id, "hama").contains("beadTaskBrandMismatch"));
    EXPECT_EQ(beads("A1"), 2);

    // Gives 2 + 3 = 5 once; a second return would end at 8.
    for (int tap = 0; tap < 2; ++tap)
        undoTaskColor(connection, color(0).id);
    EXPECT_EQ(beads("A1"), 5);
    EXPECT_EQ(task().completedBeads, 0);
    EXPECT_EQ(task().status, BeadTaskStatus::todo);
    EXPECT_EQ(connection.value("SELECT SUM(change) FROM bead_stock_logs").toInt(), 0);
}

TEST_F(BeadTasksTest, GoOnForWhoeverKeepsNoStock)
{
    // Zero everywhere and no ledger rows mean that no stock is kept, so completing takes nothing
    // and is not refused.
    connection.execute("UPDATE bead_items SET quantity = 0");
    for (int place : {0, 1})
        EXPECT_TRUE(completeTaskColor(connection, color(place).id, "mard"));
    EXPECT_EQ(task().completedColors, 2);
    EXPECT_EQ(beads("A1"), 0);
    EXPECT_TRUE(undoTaskColor(connection, color(1).id));
    EXPECT_EQ(task().completedColors, 1);
    EXPECT_EQ(beads("B2"), 0) << "none was taken";

    // The quantity ends at 0 as before, but two bookings now stand in the ledger. From here on 0
    // means used up, and B2 is refused although only A1 was booked.
    bookStock(connection, {{*beadItem(connection, "mard", "A1")->id, StockStep::by, 1}}, StockChange());
    bookStock(connection, {{*beadItem(connection, "mard", "A1")->id, StockStep::by, -1}}, StockChange());
    EXPECT_TRUE(refusal(color(1).id).contains("beadTaskStockInsufficient")) << "now it is kept, and used up";
    // Corrections down to 0 end the keeping of stock, unlike the bookings above. The way leads
    // over 1 because setting 0 to 0 would change nothing.
    StockChange correction;
    correction.type = "adjust";
    for (int beads : {1, 0})
        bookStock(connection, {{*beadItem(connection, "mard", "A1")->id, StockStep::to, beads}}, correction);
    // The wrong brand is no obstacle here, as there is no stock to take beads from.
    EXPECT_EQ(refusal(color(1).id, "hama"), "") << "all was set back to 0";
}

TEST_F(BeadTasksTest, GoOnAfterTheirColourSystemIsDeleted)
{
    prepareSchema(connection);
    completeTaskColor(connection, color(0).id, "mard");
    // Moves items and task to a key that is no longer the one the beads were taken under. B2 can
    // then be completed with 0 in stock, and undoing A1 leaves its quantity at 2 instead of
    // raising it to 5.
    connection.execute("UPDATE bead_items SET group_key = 'custom:box'");
    connection.execute("UPDATE bead_tasks SET brand_key = 'custom:box'");
    EXPECT_EQ(refusal(color(1).id), "");
    EXPECT_EQ(task().completedColors, 2);
    EXPECT_TRUE(undoTaskColor(connection, color(0).id));
    EXPECT_EQ(task().completedColors, 1);
    EXPECT_EQ(beadItem(connection, "custom:box", "A1")->quantity, 2) << "nobody could get at more";
}

TEST_F(BeadTasksTest, LetNoColourOfAClosedTaskBeCompleted)
{
    EXPECT_THROW(finishTask(connection, "cat"), Failure) << "a colour was taken back meanwhile";
    // Leaves just this one colour open, so the refusal below can only come from the status of the
    // task and not from a colour that is already completed.
    connection.execute("UPDATE bead_task_colors SET is_completed = 1 WHERE id <> ?", {color(0).id});
    connection.execute("UPDATE bead_tasks SET status = 'done' WHERE id = 'cat'");
    EXPECT_TRUE(refusal(color(0).id).contains("beadTaskAlreadyClosed"));
    cancelTasks(connection, {"cat", "second"});
    EXPECT_EQ(task().status, BeadTaskStatus::done) << "only open ones are cancelled";
    restoreTasks(connection, {"cat", "second"});
    EXPECT_EQ(task().status, BeadTaskStatus::done);
    EXPECT_EQ(task("second").status, BeadTaskStatus::todo);
}

TEST_F(BeadTasksTest, AgreeWithStockAndLedgerWhateverTheUserDoes)
{
    const QList<BeadItem> items = beadItems(connection, "mard");
    // The ledger is empty at this point, so the quantities have to start at 0 as well. With the 5
    // of the fixture the first rule would be broken before any action.
    connection.execute("UPDATE bead_items SET quantity = 0");
    const QStringList both{"cat", "second"};
    // A fixed seed repeats the same actions in every run, so a failing step can be reached again.
    std::mt19937 random(33);
    const auto any = [&](const auto &list) { return list[random() % list.size()]; };
    // Completing is listed twice and so comes up in 2 of 6 draws, which leaves more to undo. A
    // refusal is an accepted outcome here; what counts is that the tables still agree after it.
    const QList<std::function<void()>> actions{
        [&] { refusal(any(beadTaskColors(connection, any(both))).id); },
        [&] { refusal(any(beadTaskColors(connection, any(both))).id); },
        [&] { undoTaskColor(connection, any(beadTaskColors(connection, any(both))).id); },
        [&] {
            bookStock(connection, {{*any(items).id, StockStep::to, int(random() % 9)}}, StockChange());
        },
        [&] { cancelTasks(connection, {any(both)}); },
        [&] { restoreTasks(connection, both); },
    };
    // Each entry selects the rows that break one rule, so its count has to be 0. Deductions are
    // positive and their ledger changes negative: taking 3 stores 3 and books -3, hence the minus.
    // TOTAL yields 0 where no row matches; SUM would yield NULL, and a comparison with NULL would
    // hide the row.
    const char *disagreements[] = {
        "bead_items WHERE quantity <> (SELECT TOTAL(change) FROM bead_stock_logs WHERE bead_id = bead_items.id)",
        "bead_task_colors WHERE stock_deducted <> -(SELECT TOTAL(change) FROM bead_stock_logs"
        " WHERE ref_id = bead_task_colors.id)",
        "bead_tasks WHERE (completed_colors, completed_beads) <> (SELECT COUNT(*), TOTAL(required_count)"
        " FROM bead_task_colors WHERE task_id = bead_tasks.id AND is_completed)",
        "bead_tasks WHERE status NOT IN ('cancelled', IIF(completed_colors > 0, 'doing', 'todo'))"};
    for (int step = 0; step < 200; ++step) {
        any(actions)();
        for (const QString disagreement : disagreements)
            ASSERT_EQ(connection.value("SELECT COUNT(*) FROM " + disagreement), 0)
                << step << disagreement.toStdString();
    }
}

TEST_F(BeadTasksTest, CountTheTimeOfWorkButNoSleep)
{
    // Moves the start of the timer instead of waiting. A negative number puts it into the future,
    // and a start is written even if the timer is not running.
    const auto startedBefore = [&](int seconds) {
        connection.execute("UPDATE bead_tasks SET timer_started_at = ? WHERE id = 'cat'",
                           {QDateTime::currentMSecsSinceEpoch() - seconds * 1000});
    };
    startTaskTimer(connection, "cat");
    startedBefore(90);
    goOnWithTask(connection, "cat");
    EXPECT_EQ(task().workSeconds, 90);
    // Eight hours without a sign of work count as nothing, not even in part. goOnWithTask also
    // begins a new stretch, so stopping right after it adds next to nothing.
    startedBefore(8 * 3600);
    goOnWithTask(connection, "cat");
    stopTaskTimer(connection, "cat");
    EXPECT_EQ(task().workSeconds, 90) << "the computer slept";
    // The start now lies 50 seconds ahead. Adding the difference as it is would lower the time
    // from 90 to 40.
    startedBefore(-50);
    connection.execute("UPDATE bead_task_colors SET is_completed = 1");
    finishTask(connection, "cat");
    EXPECT_EQ(task().workSeconds, 90) << "the clock was put back";
    startTaskTimer(connection, "cat");
    EXPECT_FALSE(task().timerStartedAt) << "it is done";
    // A stretch of 90 seconds was counted above, while one of 600 is dropped whole.
    startedBefore(600);
    restFromTask(connection, "cat");
    EXPECT_EQ(task().workSeconds, 90) << "the program was killed ten minutes ago";
    startedBefore(600);
    clearLostTimers(connection);
    EXPECT_FALSE(task().timerStartedAt);
    EXPECT_EQ(task().workSeconds, 90);
}

TEST_F(BeadTasksTest, ReadWhatOlderVersionsCallTheirStates)
{
    const auto statusOf = [&](const QString &stored, int completed) {
        connection.execute("UPDATE bead_tasks SET status = ?, completed_colors = ? WHERE id = 'cat'",
                           {stored, completed});
        return task().status;
    };
    EXPECT_EQ(statusOf("paused", 1), BeadTaskStatus::doing);
    EXPECT_EQ(statusOf("doing", 0), BeadTaskStatus::todo);
    EXPECT_EQ(statusOf("unheard of", 1), BeadTaskStatus::todo);
}

TEST_F(BeadTasksTest, AreAllThereWhateverOlderVersionsStored)
{
    // A date as text is understood, a word in its place is read as no date, and the 7 in the
    // palette is skipped with a warning. None of this may hide the whole task.
    connection.execute("UPDATE bead_tasks SET updated_at = '2024-03-01T10:00:00.000Z', planned_at = 'soon',"
                       " color_group_json = '[{\"code\":\"A1\",\"color\":\"#FF0000\"},7]' WHERE id = 'cat'");
    connection.execute("UPDATE bead_task_colors SET completed_at = 'yesterday', done_count = 'some'");
    ASSERT_EQ(beadTaskSummaries(connection).size(), 2);
    EXPECT_EQ(task().updatedAt, QDateTime({2024, 3, 1}, {10, 0}, Qt::UTC));
    EXPECT_FALSE(task().plannedAt);
    const ExpectedWarning warning("left out");
    EXPECT_EQ(beadTaskPalette(connection, "cat").size(), 1);
    EXPECT_EQ(beadTaskColors(connection, "cat").size(), 2);
}

TEST_F(BeadTasksTest, KeepTasksWhoseGroupIsDeleted)
{
    const BeadTaskGroup first = addTaskGroup(connection, " Cats ", "");
    const BeadTaskGroup second = addTaskGroup(connection, "Dogs", "");
    // Names are compared without outer spaces and without case, so this one is taken by " Cats ".
    // A group may still change the case of its own name, as the rename below does.
    EXPECT_THROW(addTaskGroup(connection, "CATS", ""), Failure);
    EXPECT_THROW(renameTaskGroup(connection, second.id, "cats", ""), Failure);
    renameTaskGroup(connection, first.id, "CATS", "of the neighbour");
    EXPECT_EQ(beadTaskGroups(connection)[0].id, second.id) << "the newest comes first";
    // The list names just one of the two groups; that one moves to the front.
    orderTaskGroups(connection, {first.id});
    EXPECT_EQ(beadTaskGroups(connection)[0].id, first.id);
    moveTaskToGroup(connection, "cat", first.id);
    moveTaskToGroup(connection, "second", second.id);
    // This deletion leaves the task without a group, while the next one deletes the task too. One
    // of two tasks remains.
    deleteTaskGroup(connection, first.id);
    deleteTaskGroupWithTasks(connection, second.id);
    ASSERT_EQ(beadTaskSummaries(connection).size(), 1);
    EXPECT_FALSE(task().groupId);
}

} // namespace

TEST(BeadTasks, CountWhatIsPlannedOrUnderWay)
{
    const QTemporaryDir profile;
    Database database(profile.path());
    BeadTasks tasks(database);
    await(database.initialize());
    // The value arrives later, so the event loop has to run until it matches or the wait times
    // out.
    const auto willCount = [&](int count) {
        return QTest::qWaitFor([&] { return tasks.activeCount()->value() == count; });
    };
    EXPECT_TRUE(willCount(0));
    await(database.run([](Connection &connection) {
        for (const char *status : {"todo", "doing", "paused", "done", "cancelled"})
            connection.execute("INSERT INTO bead_tasks (id, status, source_snapshot_at, width, height, created_at, "
                               "updated_at) VALUES (?, ?, 0, 1, 1, 0, 0)",
                               {status, status});
    }));
    EXPECT_TRUE(willCount(3));
}
