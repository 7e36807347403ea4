// Exchanges a library with a server that needs 50 ms for each answer.

#include "Measure.h"
#include "sync/Computer.h"

#include <QRandomGenerator>

/// Patterns of 52 × 52 beads.
static void storePatterns(Connection &connection, int first, int count)
{
    // The fixed seed paints the same cells in each call. Storing an id again thus changes its
    // times, but not its beads.
    QRandomGenerator random(1);
    PatternDocument document{.name = "pattern", .width = 52, .height = 52};
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    document.frames = {{.layers = {{}}}};
    for (int y = 0; y < 52; ++y) {
        for (int x = 0; x < 52; ++x)
            document.frames[0].layers[0].pixels.set(x, y, QString("A%1").arg(random.bounded(200)));
    }
    for (int i = first; i < first + count; ++i) {
        document.id = QString::number(i);
        saveDocument(connection, document);
    }
}

void measureSync()
{
    const QTemporaryDir folder;
    StandInServer server;
    server.chance = [](const Request &) { return Disturbance{.delay = std::chrono::milliseconds(50)}; };
    Computer computer(server, folder.path());
    computer.signIn(server.accounts.add("mei", "secret"));
    // An exchange with nothing stored yet, so that whatever the first one after signing in does is
    // not counted as upload.
    computer.run();

    const auto store = [&](int first, int count) {
        QCoro::waitFor(computer.database.transaction(storePatterns, first, count));
    };
    printTitle("exchange with the cloud");
    store(0, 500);
    print("first upload of 500 patterns", elapsedMilliseconds([&] { computer.run(); }), "ms", 10'000);
    // The same 500 ids with new times, which gives the next exchange something to send.
    store(0, 500);
    print("memory for sending them again", peakMegabytes([&] { computer.run(); }), "MB", 100);
    // Ids 500 to 4999, which makes 5,000 with those from before.
    store(500, 4500);
    computer.run();
    computer.run(); // learns what the cloud has made of them
    store(0, 20);
    // Has to come before the next run(), which sends the 20 changes that are compared here.
    print("compare 5,000 of which 20 have changed", medianMilliseconds([&] { computer.compare(); }), "ms", 50);
    // Forgets the requests of the earlier exchanges, so that the count below is that of these 20
    // patterns alone. With one request for each pattern it would be over its limit of 10.
    server.requests.clear();
    print("send these 20", elapsedMilliseconds([&] { computer.run(); }), "ms", 1000);
    print("requests for it", double(server.requests.size()), "", 10);
}
