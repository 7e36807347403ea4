// Opens the pages of works from their cards in an album, until their large pictures can be seen. The server answers
// about the works themselves only later.

#include "MeasuredProgram.h"

// Times the way from a click on a work's card to the moment its picture on the detail page is
// ready. measureArtworkPage fills an album on the server, opens it, then clicks six cards in turn
// and goes back after each. showsPicture tells when to stop, and is false as long as the page or
// its picture does not exist.
static bool showsPicture(const QQuickWindow &window)
{
    QQuickItem *page = findItem(window.contentItem(), "ArtworkDetailPage");
    QQuickItem *picture = page ? findItem(page, "NetworkImageView") : nullptr; // which is the first one
    return picture && picture->property("ready").toBool();
}

void measureArtworkPage()
{
    MeasuredProgram program([](StandInServer &server) {
        const Account &owner = server.accounts.add("guild", "guild123");
        server.artworks.addSamples(owner);
        QList<qint64> works;
        for (const auto &work : std::as_const(server.artworks.works)) {
            works += work.id();
            // Far longer than a round lasts, so the picture has to appear without this answer.
            server.disturb("/api/artwork/" + QString::number(work.id()), {.delay = std::chrono::seconds(30)});
        }
        server.albums.add(owner, "Animals", works);
        return &owner;
    });
    const QQuickWindow &window = program.open();
    program.application.router.goTo("/albums/" + QString::number(program.server.albums.albums.first().id));
    letRun(2000);

    QList<double> times;
    for (int i = 0; i < 6; ++i) {
        // Looked up anew each round, as going back may have rebuilt the page.
        QQuickItem *grid = program.find("CardColumns");
        QQuickItem *card = findItem(grid->childItems().at(i), "ArtworkCard");
        times += program.working([&] {
            QMetaObject::invokeMethod(card, "clicked");
            // Sleeps until an event arrives instead of spinning.
            while (!showsPicture(window))
                QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        });
        letRun(300);
        program.application.router.back();
        letRun(500);
    }

    printTitle("page of a work");
    print("from the first card to its large picture", times.first(), "ms", 100);
    print("from the next ones, slowest", part(times.sliced(1), 1), "ms", 100);
}
