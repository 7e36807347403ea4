// Backs up and restores a library with 5,000 patterns while the program shows it: how long that takes, how much memory,
// and how long the window pauses meanwhile.

#include "MeasuredProgram.h"
#include "backup/file/BackupWriter.h"
#include "backup/file/CheckedBackup.h"
#include "backup/restore/RestoreBackup.h"
#include "core/tasks/InBackground.h"
#include "patterns/cells/CellsJson.h"

#include <QRandomGenerator>

/// Patterns of 52 × 52 beads, 200 MB in all.
static void storePatterns(Connection &connection)
{
    QRandomGenerator random(1);
    LayerCells cells;
    for (int y = 0; y < 52; ++y) {
        for (int x = 0; x < 52; ++x)
            cells.set(x, y, QString("A%1").arg(random.bounded(200)));
    }
    const QByteArray pixels = writeCells(cells);
    for (int i = 0; i < 5000; ++i) {
        const QString id = QString::number(i);
        connection.store("documents",
                         {{"id", id},
                          {"name", id},
                          {"width", 52},
                          {"height", 52},
                          {"created_at", i},
                          {"updated_at", i},
                          {"bead_brand_key", "mard"}});
        connection.store("animation_frames", {{"id", id}, {"doc_id", id}, {"name", ""}, {"created_at", i}});
        connection.store("layers", {{"id", id}, {"frame_id", id}, {"name", ""}, {"pixels", pixels}});
    }
}

/// The longest piece of work that keeps the window from drawing, until a task is done and all views show its result.
/// Only the processor counts, as other programs may need it meanwhile.
template <class Result> static double longestPause(QCoro::Task<Result> task)
{
    double longest = 0;
    double start = threadMilliseconds();
    QTimer timer;
    QObject::connect(&timer, &QTimer::timeout, [&] {
        const double now = threadMilliseconds();
        longest = std::max(longest, now - std::exchange(start, now));
    });
    timer.start(1);
    QCoro::waitFor(std::move(task));
    letRun(1000);
    return longest;
}

void measureBackup()
{
    MeasuredProgram program;
    program.store(storePatterns);
    program.open();
    program.application.router.goTo("/projects");
    letRun(3000);

    const QTemporaryDir folder;
    Database &database = program.application.database;
    const QString library = database.file();
    const QString file = folder.filePath("backup");
    const auto backUp = [=] { return writeBackup(library, file); };
    const auto check = [=] { return checkBackup(library, file); };
    const auto restore = [&] { return database.run(restoreBackup, library, file, Progress()); };

    printTitle("backup of 5,000 patterns");
    print("make it", elapsedMilliseconds([&] { QCoro::waitFor(inBackground(backUp)); }), "ms", 5000);
    const double checking = elapsedMilliseconds([&] { QCoro::waitFor(inBackground(check)); });
    print("check and restore it", checking + elapsedMilliseconds([&] { QCoro::waitFor(restore()); }), "ms", 10'000);
    letRun(2000);
    print("memory for making it", peakMegabytes([&] { QCoro::waitFor(inBackground(backUp)); }), "MB", 300);
    print("memory for checking it", peakMegabytes([&] { QCoro::waitFor(inBackground(check)); }), "MB", 300);
    print("memory for restoring it", peakMegabytes([&] { QCoro::waitFor(restore()); }), "MB", 300);
    letRun(2000);
    print("longest pause of the window, making it", longestPause(inBackground(backUp)), "ms", 50);
    print("checking it", longestPause(inBackground(check)), "ms", 50);
    print("restoring it", longestPause(restore()), "ms", 50);
}
