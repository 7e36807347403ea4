/*
 * Checks the number of active tasks, which has to follow the database by itself. The rows are
 * written by SQL past the tasks object, so it can only learn of them from the database.
 */
#include "beads/tasks/BeadTasks.h"

#include "support/Await.h"

#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>

TEST(BeadTasks, CountWhatIsPlannedOrUnderWay)
{
    const QTemporaryDir profile;
    Database database(profile.path());
    // Is made before the database is ready, and still has to reach 0 and later 3.
    BeadTasks tasks(database);
    await(database.initialize());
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
