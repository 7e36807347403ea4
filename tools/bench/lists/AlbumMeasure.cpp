// Scrolls through an album of 1,000 works and a collection of 5,000, as their owner sorts them and as others see them.

#include "MeasuredProgram.h"

/// Each has a picture of its own.
static QList<qint64> publish(StandInServer &server, const Account &owner, int count)
{
    server.artworks.addSamples(owner);
    // Only samples with status 1 serve as models, and at least one has to remain, or the modulo
    // below would divide by zero.
    server.artworks.works.removeIf([](const auto &work) { return work.summary["status"] != 1; });
    // A copy, because the loop appends to the server's list while it reads the samples in turn.
    const auto samples = server.artworks.works;
    QList<qint64> ids;
    for (int i = 0; i < count; ++i) {
        auto work = samples[i % samples.size()];
        work.summary["id"] = 10'000 + i;
        // Works made from the same sample would otherwise share an address, and a picture loaded
        // for one could serve the others.
        work.summary["preview_url"] = work.summary["preview_url"].toString() + "?work=" + QString::number(i);
        server.artworks.works += work;
        ids += work.id();
    }
    // Holds the new works only, with ids from 10,000 upwards; the samples stay on the server but
    // outside the album or collection.
    return ids;
}

/// The works in the order that their owner gives them, once all are there.
static QQuickItem &openSorting(MeasuredProgram &program, int count)
{
    QQuickItem *list = waitFor("list with all works", [&]() -> QQuickItem * {
        // Gives null while the list is missing or still incomplete, so that scrolling is not timed
        // on a list that is still growing.
        QQuickItem *found = program.find("SortableList");
        return found && found->property("count") == count ? found : nullptr;
    });
    letRun(1000);
    return *list;
}

void measureAlbum()
{
    MeasuredProgram program([](StandInServer &server) {
        const Account &owner = server.accounts.add("guild", "guild123");
        server.albums.add(owner, "Animals", publish(server, owner, 1000));
        return &owner;
    });
    QQuickWindow &window = program.open();
    const QString album = "/albums/" + QString::number(program.server.albums.albums.first().id);
    program.application.router.goTo(album + "/works");
    QQuickItem &list = openSorting(program, 1000);
    const QList<double> sorted = program.scroll(list);
    QList<double> moves;
    for (int i = 0; i < 20; ++i) {
        // Calls the list's signal directly instead of dragging. The pairs run from 0 and 999 to 19
        // and 980, so both places stay within the 1,000 works.
        moves += frameMilliseconds(
            window, [&] { QMetaObject::invokeMethod(&list, "moved", Q_ARG(int, i), Q_ARG(int, 999 - i)); });
        letRun(5);
    }

    // The same album without "/works" is the page that others see.
    program.application.router.goTo(album);
    letRun(1000);
    const QList<double> shown = program.scroll(*program.find("AlbumView", "ScrollingColumn"));

    printTitle("album of 1,000 works with pictures");
    print("frame while its owner scrolls, median", part(sorted, 0.5), "ms", 4);
    print("frame while its owner scrolls, slowest", part(sorted, 1), "ms", 16);
    print("frame after moving a work, slowest", part(moves, 1), "ms", 30);
    print("frame while others scroll, median", part(shown, 0.5), "ms", 4);
    print("frame while others scroll, slowest", part(shown, 1), "ms", 16);
}

/// What is in use once everything has been seen, down to the end.
static double megabytesAtTheEnd(MeasuredProgram &program, QQuickItem &view)
{
    // Scrolls down until the view has rested at its end for 20 rounds in a row, about 400 ms, then
    // reads the memory.
    int timesAtEnd = 0;
    while (timesAtEnd < 20) { // the next page may be on its way
        // The greatest contentY at which the view is still full: content of 10,000 from an origin
        // of 0 in a view of 800 ends at 9,200.
        const double end =
            view.property("originY").toDouble() + view.property("contentHeight").toDouble() - view.height();
        const double position = view.property("contentY").toDouble();
        // Steps of 0.8 of the height, here 640, let each screen overlap the last, so no row is
        // passed over unseen.
        view.setProperty("contentY", std::min(position + 0.8 * view.height(), end));
        // Compares the position from before this step with an end worked out anew each round. A
        // page that arrives moves the end down, and the count starts again from 0.
        timesAtEnd = position < end ? 0 : timesAtEnd + 1;
        letRun(20);
        program.server.requests.clear(); // its notes are no memory of the program
    }
    return megabytes("VmRSS");
}

void measureCollection()
{
    MeasuredProgram program([](StandInServer &server) {
        const Account &owner = server.accounts.add("guild", "guild123");
        server.collections.add(owner, "Animals", publish(server, owner, 5000));
        return &owner;
    });
    program.open();
    // Read with the program already open, so its own start is not counted. Both memory figures are
    // taken from here, and the second includes what the collection's page still holds.
    const double before = megabytes("VmRSS");
    const QString collection = "/collections/" + QString::number(program.server.collections.collections.first().id);
    program.application.router.goTo(collection);
    letRun(1000);
    QQuickItem &works = *program.find("CollectionPage", "ScrollingColumn");
    const double shownMemory = megabytesAtTheEnd(program, works) - before;
    // megabytesAtTheEnd leaves the view at its end, so it is moved away before scrolling is timed.
    works.setProperty("contentY", 50'000);
    letRun(1000);
    const QList<double> shown = program.scroll(works);

    program.application.router.pushView("Tessellane.Publishing/CollectionWorksPage",
                                        {{"collectionId", program.server.collections.collections.first().id}});
    // The page was just pushed, so this waits for all 5,000 works before anything is timed.
    QQuickItem &list = openSorting(program, 5000);
    const QList<double> sorted = program.scroll(list);
    const double sortedMemory = megabytesAtTheEnd(program, list) - before;

    printTitle("collection of 5,000 works with pictures");
    printScrolling(shown);
    print("memory once all of them were seen", shownMemory, "MB", 150);
    print("frame while its owner scrolls, median", part(sorted, 0.5), "ms", 4);
    print("frame while its owner scrolls, slowest", part(sorted, 1), "ms", 16);
    print("memory once they were seen there, too", sortedMemory, "MB", 200);
}
