// Opens a list of 1,000 bead tasks in twenty groups, scrolls through it and searches it.

#include "../MeasureViews.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"
#include "tasks/groups/TaskGroups.h"
#include "tasks/records/BeadTask.h"

#include <QKeyEvent>
#include <QTemporaryDir>

constexpr int taskCount = 1000;

QString thumbnail(int number);
QQuickItem *findItem(QQuickItem *item, const QByteArray &type);
double workMilliseconds(QQuickWindow &window, const std::function<void()> &work);

/// A hundred of them are of a large pattern, which fills many pages of the file.
static void storeTasks(Connection &connection)
{
    QStringList groups;
    // The ids are kept in order so that the tasks can be dealt out in turn: tasks 0, 20 and 40 go
    // to the first group, and each group gets fifty.
    for (int i = 0; i < 20; ++i)
        groups += addTaskGroup(connection, "Group " + QString::number(i), {}).id;
    const QByteArray large(600'000, ' ');
    for (int i = 0; i < taskCount; ++i) {
        BeadTaskSummary task;
        task.id = task.title = task.sourceArtworkName = "Task " + QString::number(i);
        task.width = task.height = 52;
        task.groupId = groups[i % groups.size()];
        // Each task is a second older than the one before, so no two share a time and an order by
        // date is unambiguous.
        task.createdAt = task.updatedAt = QDateTime::fromSecsSinceEpoch(1'700'000'000 - i);
        addBeadTasks(connection, {task}, {{}, {}, thumbnail(i)});
    }
    // 2704 is 52 × 52, the size given to the tasks above. With 600,000 bytes in each of these
    // rows, they add about 60 MB to the database.
    connection.execute("UPDATE bead_tasks SET pixels_json = ?, total_beads = 2704 WHERE rowid % 10 = 0", {large});
}

void measureTasks()
{
    const QTemporaryDir profile;
    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    QCoro::waitFor(application.database.initialize());
    QCoro::waitFor(application.database.transaction(storeTasks));
    const ProgramWindow program(application);
    QQuickWindow &window = program.window();
    window.resize(1280, 800);
    application.startUp.start();
    letRun(2000);

    // The loop sleeps until events come and looks again after each batch; it ends once a TaskCard
    // is visible.
    const double opening = workMilliseconds(window, [&] {
        application.router.goTo("/bead-tasks");
        while (!findItem(window.contentItem(), "TaskCard"))
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    });
    const double firstFrame = frameMilliseconds(window, [] {});
    letRun(1000);

    QQuickItem *view = findItem(findItem(window.contentItem(), "BeadTasksPage"), "ScrollingColumn");
    QList<double> frames;
    for (int i = 0; i < 300; ++i) {
        // Two hundred steps of 60 go down 12,000, then a hundred of 100 go back 10,000, if no end
        // of the list is met. The position is read before the timing starts, so only the change
        // itself is measured.
        const double position = view->property("contentY").toDouble() + (i < 200 ? 60 : -100);
        frames += frameMilliseconds(window, [&] { view->setProperty("contentY", position); });
        letRun(5); // for the pictures that have arrived
    }

    findItem(window.contentItem(), "SearchInputField")->forceActiveFocus();
    QList<double> letters;
    // The text of the event carries the character, so Key_A can stand for every key but the
    // backspace. The field holds 1, 12, 1, nothing, 7 and nothing in turn.
    for (const QString key : {"1", "2", "\b", "\b", "7", "\b"}) {
        QKeyEvent press(QEvent::KeyPress, key == "\b" ? Qt::Key_Backspace : Qt::Key_A, {}, key);
        letters += frameMilliseconds(window, [&] { QCoreApplication::sendEvent(&window, &press); });
        letRun(100);
    }
    std::puts("");
    printTitle("list of 1,000 bead tasks");
    print("from the click to the first tasks", opening + firstFrame, "ms", 100);
    print("frame while scrolling, median", part(frames, 0.5), "ms", 4);
    print("frame while scrolling, slowest", part(frames, 1), "ms", 16);
    print("letter of a search, slowest", part(letters, 1), "ms", 30);
}
