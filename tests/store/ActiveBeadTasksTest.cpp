#include "store/beadtasks/ActiveBeadTasks.h"
#include "store/database/Database.h"
#include "support/Await.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(ActiveBeadTasks, CountsWhatIsPlannedOrUnderWay)
{
    const QTemporaryDir profile;
    Database database(profile.path());
    ActiveBeadTasks tasks(database);
    EXPECT_EQ(tasks.count(), 0);

    await(database.initialize());
    await(database.run([](Connection &connection) {
        for (const char *status : {"todo", "doing", "paused", "done", "cancelled"})
            connection.insertOrReplace("bead_tasks",
                                       {{"id", status},
                                        {"status", status},
                                        {"source_snapshot_at", 0},
                                        {"width", 1},
                                        {"height", 1},
                                        {"created_at", 0},
                                        {"updated_at", 0}});
    }));
    await(tasks.refresh());
    EXPECT_EQ(tasks.count(), 3);
}
