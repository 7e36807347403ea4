// Changes patterns in a library of 50,000 while the home page or the library is open.

#include "MeasuredProgram.h"

// Fills the database with 50,000 small patterns, each with a row for its colours, and measures how
// long the window stands still after one of them changes. The rows are stored directly, without
// pictures, before the window opens. Each change is awaited first, then the event loop is watched
// for a second. The same measure runs twice, at home and with the library open.
static void storeManyDocuments(Connection &connection)
{
    for (int i = 0; i < 50'000; ++i) {
        const QString id = QString::number(i);
        const qint64 time = 1'700'000'000'000 - i;
        connection.store("documents",
                         {{"id", id},
                          {"name", "Pattern " + id},
                          {"width", 8},
                          {"height", 8},
                          {"created_at", time},
                          {"updated_at", time},
                          {"bead_brand_key", "mard"}});
        connection.store(
            "document_colors",
            {{"document_id", id}, {"revision", 1}, {"updated_at", time}, {"code_count", 1}, {"colors", "FF0000"}});
    }
}

/// The longest work during which the window does not react, without that of the drawing.
static double longestStop(QQuickWindow &window, int milliseconds)
{
    double start = 0;
    double drawing = 0;
    // Context of both connections. Declared after `start` and `drawing`, it is destroyed before
    // them, so that no signal can reach the lambdas once these variables are gone.
    const QObject watched;
    QObject::connect(
        &window, &QQuickWindow::afterSynchronizing, &watched, [&] { start = threadMilliseconds(); },
        Qt::DirectConnection);
    // Adds up the thread's time from the end of synchronizing to the swap of the frame. The
    // connections are direct, so that the clock is read at the moment of the signal.
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &watched, [&] { drawing += threadMilliseconds() - start; },
        Qt::DirectConnection);
    double longest = 0;
    QElapsedTimer passed;
    passed.start();
    while (!passed.hasExpired(milliseconds)) {
        // Counted anew for each round of events: a round of 14 ms with 5 ms of drawing in it
        // counts as 9.
        drawing = 0;
        const double before = threadMilliseconds();
        QCoreApplication::processEvents();
        longest = std::max(longest, threadMilliseconds() - before - drawing);
    }
    return longest;
}

void measureManyPatterns()
{
    MeasuredProgram program;
    program.store(storeManyDocuments);
    QQuickWindow &window = program.open();
    Application &application = program.application;
    // Raised before each use, so no pattern is changed twice: 20001 to 20005 at home, 20006 to
    // 20010 in the library. A second change to the same state might cause no work.
    int changed = 20'000;
    const auto stopAfterChange = [&] {
        letRun(3000);
        QList<double> stops;
        for (int i = 0; i < 5; ++i) {
            const QString id = QString::number(++changed);
            QCoro::waitFor(application.documents.changeWorkflow(id, {.publishState = PublishState::reviewing}));
            stops += longestStop(window, 1000);
        }
        // The middle one of five, so that a single disturbance by the machine does not decide the
        // figure.
        return part(stops, 0.5);
    };
    printTitle("library of 50,000 patterns");
    print("the window stops after a change, at home", stopAfterChange(), "ms", 10);
    application.router.goTo("/projects");
    print("the same with the library open", stopAfterChange(), "ms", 50);
}
