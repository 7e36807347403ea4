// Opens a list of 1,000 bead tasks in twenty groups, scrolls through it and searches it.

#include "MeasuredProgram.h"
#include "tasks/groups/TaskGroups.h"
#include "tasks/records/BeadTask.h"

constexpr int taskCount = 1000;

/// A hundred of them are of a large pattern, which fills many pages of the file.
static void storeTasks(Connection &connection)
{
    QStringList groups;
    for (int i = 0; i < 20; ++i)
        groups += addTaskGroup(connection, "Group " + QString::number(i), {}).id;
    const QByteArray large(600'000, ' ');
    for (int i = 0; i < taskCount; ++i) {
        BeadTaskSummary task;
        task.id = task.title = task.sourceArtworkName = "Task " + QString::number(i);
        task.width = task.height = 52;
        task.groupId = groups[i % groups.size()];
        task.createdAt = task.updatedAt = QDateTime::fromSecsSinceEpoch(1'700'000'000 - i);
        addBeadTasks(connection, {task}, {{}, {}, thumbnail(i)});
    }
    connection.execute("UPDATE bead_tasks SET pixels_json = ?, total_beads = 2704 WHERE rowid % 10 = 0", {large});
}

void measureTasks()
{
    MeasuredProgram program;
    program.store(storeTasks);
    program.open();
    const double opening = program.opening("/bead-tasks", "BeadTaskCard");
    letRun(1000);
    const QList<double> frames = program.scroll(*program.find("BeadTasksPage", "ScrollingColumn"));
    const QList<double> letters = program.search("12\b\b7\b");
    printTitle("list of 1,000 bead tasks");
    print("from the click to the first tasks", opening, "ms", 100);
    printScrolling(frames);
    print("letter of a search, slowest", part(letters, 1), "ms", 30);
}
