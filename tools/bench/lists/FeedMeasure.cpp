// Scrolls through a feed of 10,000 works, first with a fast server, then with one that takes 800 ms for each page and
// fails now and then.

#include "MeasuredProgram.h"
#include "components/lists/PagedList.h"
#include "components/pictures/PictureView.h"

constexpr int workCount = 10'000;

static void publishWorks(StandInServer &server)
{
    server.artworks.addSamples(server.accounts.add("guild", "guild123"));
    // Works with another status are dropped, so that no copy is made of them.
    server.artworks.works.removeIf([](const auto &work) { return work.summary["status"] != 1; });
    // Takes the samples out and leaves the list empty. So copy i lies at index i, which is the
    // number in its picture's address and by which the route below finds it.
    const auto samples = std::exchange(server.artworks.works, {});
    for (int i = 0; i < workCount; ++i) {
        auto work = samples[i % samples.size()];
        work.summary["id"] = 10'000 + i;
        work.summary["preview_url"] = server.address() + "/feed/pictures/" + QString::number(i);
        server.artworks.works += work;
    }
    server.answer("GET /feed/pictures/*", [&](const Request &request) {
        return Answer::file(server.artworks.works[request.ids.first().toInt()].picture, "image/png");
    });
}

/// The width of the pictures in percent of that in which they are seen.
static double widthOfPictures(QQuickItem *item)
{
    // Goes through the item and all below it and keeps the highest figure, so one loaded picture
    // is enough to raise it. An image 220 pixels wide in a view of 200 gives 110. The divisor is
    // at least 1, as a view without a width would otherwise divide by zero.
    double most = 0;
    if (const auto *picture = qobject_cast<PictureView *>(item))
        most = 100 * picture->property("image").value<QImage>().width() / std::max(1.0, picture->width());
    for (QQuickItem *child : item->childItems())
        most = std::max(most, widthOfPictures(child));
    return most;
}

namespace {

// Moves a view by setting `contentY` and times the frame that follows each step. It holds
// references, so the window and the view have to outlive it.
class Reader {
public:
    Reader(QQuickWindow &window, QQuickItem &view)
        : m_window(window)
        , m_view(view)
    {
    }

    double position() const { return m_view.property("contentY").toDouble(); }
    // The highest `contentY` at which the view is still filled. It grows as further pages are
    // loaded.
    double end() const { return m_view.property("contentHeight").toDouble() - m_view.height(); }

    QList<double> scroll(double distance, int times, int pause = 5)
    {
        QList<double> frames;
        for (int i = 0; i < times; ++i) {
            // Position and end are read anew for each step, as the list may have grown during the
            // pause. At the end the view stays where it is, but the step still yields a frame.
            const double next = std::clamp(position() + distance, 0.0, end());
            frames += frameMilliseconds(m_window, [&] { m_view.setProperty("contentY", next); });
            letRun(pause);
        }
        return frames;
    }

private:
    QQuickWindow &m_window;
    QQuickItem &m_view;
};

} // namespace

static void measureFeedAt(QSize size)
{
    // Declared first and so destroyed last: the folder has to exist for as long as the application
    // that keeps its data there.
    const QTemporaryDir profile;
    StandInServer server;
    publishWorks(server);
    Application application(server.leadHere(QDir(profile.path())));
    const ProgramWindow program(application);
    QQuickWindow &window = program.window();
    window.resize(size);
    application.startUp.start();
    QQuickItem *tabs = waitFor("home page", [&] { return findItem(window.contentItem(), "PageTabs"); });
    letRun(1500);
    // The feed is first opened without works, so that `before` holds the memory of the page itself
    // and the figure printed later is that of the works and their pictures.
    server.disturb("/api/feed/list", {.change = [](QJsonObject &data) { data["list"] = QJsonArray(); }});
    tabs->setProperty("current", 1);
    letRun(1000);
    const double before = megabytes("VmRSS");

    QQuickItem *feed = findItem(window.contentItem(), "CommunityFeed");
    auto *list = findItem(feed, "CardColumns")->property("list").value<PagedList *>();
    list->refresh();
    letRun(1000);
    Reader reader(window, *findItem(feed, "ScrollingColumn"));
    const QList<double> first = reader.scroll(100, 150);
    double most = megabytes("VmRSS");
    letRun(1500);
    const double width = widthOfPictures(feed);
    if (width < 90)
        qFatal("the pictures have not come");
    // Loads page after page without scrolling. The short run lets answers arrive, and memory is
    // read each time, as its peak may lie between two pages.
    while (list->rowCount() < workCount) {
        list->loadMore();
        letRun(1);
        most = std::max(most, megabytes("VmRSS"));
    }
    // The distance is worked out once, a fiftieth of the whole, so that fifty steps lead to the
    // end. These frames are not kept.
    reader.scroll(reader.end() / 50, 50, 150); // with time for the pictures
    // Back up by 100 steps of 100 pixels, through the last 10,000 pixels of the feed.
    const QList<double> last = reader.scroll(-100, 100);
    most = std::max(most, megabytes("VmRSS"));

    const double place = reader.position();
    application.router.push("about");
    letRun(1000);
    const double back = frameMilliseconds(window, [&] { application.router.back(); });
    letRun(500);
    // The position has to be exactly the same: a feed that was built anew or laid out differently
    // would fail here.
    if (reader.position() != place)
        qFatal("the reader has lost his place");

    // Requests for other paths, pictures among them, stay undisturbed. Lists take 800 ms, and
    // those whose serial number divides by three, such as 3, 6 and 9, get the code 500 as well.
    server.chance = [](const Request &request) {
        if (request.path != "/api/feed/list" && request.path != "/api/artwork/list")
            return Disturbance();
        return Disturbance{.delay = std::chrono::milliseconds(800),
                           .code = request.serial % 3 == 0 ? std::optional(500) : std::nullopt};
    };
    list->startOver();
    letRun(3000);
    QList<double> slow;
    // Each round adds one frame, so there are a hundred steps of 50 pixels, 5,000 at most. Steps
    // taken while the list waits at its end add nothing to the position, and the check below
    // allows for forty such steps.
    while (slow.size() < 100) {
        slow += reader.scroll(50, 1, 50);
        if (list->loadMoreStatus() == PagedList::Error)
            list->loadMore(); // as the reader's own movement does
    }
    if (reader.position() < 3000)
        qFatal("the slow server keeps the reader waiting at %g", reader.position());

    printTitle(qPrintable(QString("feed of 10,000 works, %1 wide").arg(size.width())));
    // Now and then QML tidies its memory, which may cost one picture of sixty.
    for (const auto &[figure, frames] : {std::pair("frame while scrolling", first),
                                         {"frame at the end of all", last},
                                         {"frame with a slow server", slow}}) {
        print(qPrintable(QString(figure) + ", median"), part(frames, 0.5), "ms", 8);
        print(qPrintable(QString(figure) + ", 98 of 100"), part(frames, 0.98), "ms", 16);
        print(qPrintable(QString(figure) + ", slowest"), part(frames, 1), "ms", 33);
    }
    print("frame on coming back", back, "ms", 100);
    print("memory above the empty page", most - before, "MB", 150);
    print("width of pictures by that which is seen", width, "%", 110);
}

void measureFeed()
{
    // Each width starts with a new profile, server and application, so that nothing loaded for one
    // is at hand for the next.
    for (const QSize size : {QSize(1280, 800), QSize(700, 800), QSize(400, 800)})
        measureFeedAt(size);
}
