// Opens the pages of works from their cards in an album, until their large pictures can be seen. The server answers
// about the works themselves only later.

#include "../MeasureViews.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"

#include <QTemporaryDir>

QQuickItem *findItem(QQuickItem *item, const QByteArray &type);
double workMilliseconds(QQuickWindow &window, const std::function<void()> &work);

// Can be asked at any moment while the page is being built: as long as the page or its picture is
// missing, the answer is simply no.
static bool showsPicture(const QQuickWindow &window)
{
    QQuickItem *page = findItem(window.contentItem(), "ArtworkDetailPage");
    QQuickItem *picture = page ? findItem(page, "NetworkImageView") : nullptr; // which is the first one
    return picture && picture->property("ready").toBool();
}

void measureArtworkPage()
{
    const QTemporaryDir profile;
    StandInServer server;
    const Account &owner = server.accounts.add("guild", "guild123");
    server.artworks.addSamples(owner);
    QList<qint64> works;
    // Without as_const, the loop could make a needless copy of the shared list.
    for (const auto &work : std::as_const(server.artworks.works)) {
        works += work.id();
        // Far longer than the limit of 100 ms. A large picture that appears in time must therefore
        // come from what the album has already delivered about the work.
        server.disturb("/api/artwork/" + QString::number(work.id()), {.delay = std::chrono::seconds(30)});
    }
    server.albums.add(owner, "Animals", works);
    Application application(server.leadHere(QDir(profile.path()), &owner));
    const ProgramWindow program(application);
    QQuickWindow &window = program.window();
    window.resize(1280, 800);
    application.startUp.start();
    letRun(1000);
    application.router.goTo("/albums/" + QString::number(server.albums.albums.first().id));
    // The cards and their small pictures load here, outside the measured times.
    letRun(2000);

    QList<double> times;
    for (int i = 0; i < 6; ++i) {
        // Looked for anew in each round, since leaving the album and coming back may have replaced
        // its items.
        QQuickItem *grid = findItem(window.contentItem(), "CardColumns");
        // The grid needs at least six children, each with a card in it, because neither lookup is
        // checked.
        QQuickItem *card = findItem(grid->childItems().at(i), "ArtworkCard");
        times += workMilliseconds(window, [&] {
            QMetaObject::invokeMethod(card, "clicked");
            // Waits for events instead of spinning, and looks at the page again after each batch.
            // If the picture never became ready, this would not end.
            while (!showsPicture(window))
                QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        });
        // Lets the page finish what it still does before going back, so that this work does not
        // reach into the next round.
        letRun(300);
        application.router.back();
        letRun(500);
    }

    std::puts("");
    printTitle("page of a work");
    // The first opening stands alone because it may include work that is done only once. The line
    // below covers the other five.
    print("from the first card to its large picture", times.first(), "ms", 100);
    print("from the next ones, slowest", part(times.sliced(1), 1), "ms", 100);
}
