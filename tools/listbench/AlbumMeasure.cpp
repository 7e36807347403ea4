// Scrolls through an album of 1,000 works, as its owner sorts it and as others see it, and moves works in it.

#include "../MeasureViews.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"

#include <QTemporaryDir>

QQuickItem *findItem(QQuickItem *item, const QByteArray &type);

// Makes 1,000 works out of the few samples by repeating them, and puts them all into one album of
// the owner.
static void fillAlbum(StandInServer &server, const Account &owner)
{
    server.artworks.addSamples(owner);
    server.artworks.works.removeIf([](const auto &work) { return work.summary["status"] != 1; });
    // A copy, because the loop appends to the server's own list. At least one work with status 1
    // has to be left, or the modulo would divide by zero.
    const auto samples = server.artworks.works;
    QList<qint64> ids;
    for (int i = 0; i < 1000; ++i) {
        auto work = samples[i % samples.size()];
        work.summary["id"] = 10'000 + i;
        // Repeated works would share the address of their picture. The added number makes each one
        // different, so that one loaded picture cannot serve for all its repetitions.
        work.summary["preview_url"] = work.summary["preview_url"].toString() + "?work=" + QString::number(i);
        server.artworks.works += work;
        ids += work.id();
    }
    server.albums.add(owner, "Animals", ids);
}

// Moves down 200 times by 60 and up 100 times by 100, which ends 2,000 below the start if the list
// is long enough. Both directions are thus among the 300 frames.
static QList<double> scroll(QQuickWindow &window, QQuickItem &view)
{
    QList<double> frames;
    for (int i = 0; i < 300; ++i) {
        // Read before the timed work, so that only setting the position and its frame are
        // measured.
        const double position = view.property("contentY").toDouble() + (i < 200 ? 60 : -100);
        frames += frameMilliseconds(window, [&] { view.setProperty("contentY", position); });
        letRun(5); // for the pictures that have arrived
    }
    return frames;
}

void measureAlbum()
{
    const QTemporaryDir profile;
    StandInServer server;
    const Account &owner = server.accounts.add("guild", "guild123");
    fillAlbum(server, owner);
    Application application(server.leadHere(QDir(profile.path()), &owner));
    const ProgramWindow program(application);
    QQuickWindow &window = program.window();
    window.resize(1280, 800);
    application.startUp.start();
    letRun(1000);

    const QString album = "/albums/" + QString::number(server.albums.albums.first().id);
    application.router.goTo(album + "/works");
    QQuickItem *list = nullptr;
    // The page and its works arrive while events are handled, so the list is looked for again
    // until it has all of them. There is no time limit: with any other count this would wait on.
    while (!list || list->property("count") != 1000) {
        letRun(100);
        list = findItem(window.contentItem(), "SortableList");
    }
    // Lets the first cards settle, so that opening the page does not count as scrolling.
    letRun(1000);
    const QList<double> sorted = scroll(window, *list);
    QList<double> moves;
    for (int i = 0; i < 20; ++i) {
        // Emits the list's signal by name instead of dragging with a mouse. The pairs run from (0,
        // 999) to (19, 980), so the works are moved across nearly the whole album.
        moves += frameMilliseconds(
            window, [&] { QMetaObject::invokeMethod(list, "moved", Q_ARG(int, i), Q_ARG(int, 999 - i)); });
        letRun(5);
    }

    application.router.goTo(album);
    letRun(1000);
    // The search starts inside the album's page, so that a column of the same type elsewhere in
    // the window is not taken. Both items must exist by now, as the result is used without a
    // check.
    const QList<double> shown =
        scroll(window, *findItem(findItem(window.contentItem(), "AlbumView"), "ScrollingColumn"));

    std::puts("");
    printTitle("album of 1,000 works with pictures");
    print("frame while its owner scrolls, median", part(sorted, 0.5), "ms", 4);
    print("frame while its owner scrolls, slowest", part(sorted, 1), "ms", 16);
    print("frame after moving a work, slowest", part(moves, 1), "ms", 30);
    print("frame while others scroll, median", part(shown, 0.5), "ms", 4);
    print("frame while others scroll, slowest", part(shown, 1), "ms", 16);
}
