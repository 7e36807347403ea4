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
        // The status serves as the id too, which keeps the five rows apart.
        for (const char *status : {"todo", "doing", "paused", "done", "cancelled"})
            connection.execute("INSERT INTO bead_tasks (id, status, source_snapshot_at, width, height, created_at, "
                               "updated_at) VALUES (?, ?, 0, 1, 1, 0, 0)",
                               {status, status});
    }));
    await(tasks.refresh());
    EXPECT_EQ(tasks.count(), 3);
}
