// Adds up what 100 bead tasks with 221 colours each still need.

#include "Measure.h"
#include "beads/stock/BeadStock.h"
#include "store/database/Database.h"
#include "tasks/requirement/Requirement.h"

#include <QTemporaryDir>

constexpr int taskCount = 100;
constexpr int colorCount = 221;

// Goes through 13 letters before the number rises: 0 is A1, 12 is M1, 13 is A2 and 220 is M17. No
// two of the 221 colours share a code.
static QString code(int number) { return QString("%1%2").arg(QChar('A' + number % 13)).arg(1 + number / 13); }

static void storeTasks(Connection &connection)
{
    const QStringList brands{"mard", "hama", "perler"};
    for (const QString &brand : brands) {
        QList<BeadItem> beads;
        for (int i = 0; i < colorCount; ++i)
            beads += {{}, brand, brand.toUpper(), code(i)};
        addBeadItems(connection, beads);
    }
    BeadTaskPattern pattern;
    // 50 * 221 = 11,050 cells in rows of 100, so that each colour is needed 50 times.
    // measureRequirement() relies on this when it checks the sum.
    for (int i = 0; i < 50 * colorCount; ++i) {
        if (i < colorCount)
            pattern.colors += {code(i), "#123456"};
        pattern.cells.set(i % 100, i / 100, code(i % colorCount));
    }
    // Ten times as many tasks as are added up, so that the query has to pick its 100 out of 1,000.
    // The three brands take turns.
    for (int i = 0; i < 10 * taskCount; ++i) {
        BeadTaskSummary task;
        task.id = QString::number(i);
        task.brandKey = brands[i % brands.size()];
        task.createdAt = task.updatedAt = QDateTime::currentDateTime();
        addBeadTasks(connection, {task}, pattern);
    }
}

void measureRequirement()
{
    const QTemporaryDir profile;
    Database database(profile.path());
    QCoro::waitFor(database.initialize());
    QCoro::waitFor(database.transaction(storeTasks));
    QStringList ids;
    for (int i = 0; i < taskCount; ++i)
        ids += QString::number(i);

    Requirement requirement;
    const double loading =
        medianMilliseconds([&] { requirement = QCoro::waitFor(database.run(loadRequirement, ids)); });
    // 50 * 221 * 100 = 1,105,000 beads. A query that misses some would look fast, so a wrong sum
    // ends the program instead of printing a time.
    if (requirement.totals.required != qint64(50) * colorCount * taskCount)
        qFatal("not all beads were added up");
    printTitle("beads that tasks need");
    print("add up 100 of 1,000 tasks with 221 colours", loading, "ms", 50);
}
