// Scrolls through 10,000 comments on a work. Half of them have answers, some of which are open.

#include "../MeasureViews.h"
#include "community/comments/CommentThreads.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"

#include <QTemporaryDir>

QQuickItem *findItem(QQuickItem *item, const QByteArray &type);

// Used for the answer of the server, for the number given to the panel and for the check that all
// have arrived, so the three cannot drift apart.
constexpr int commentCount = 10'000;

/// As the server sends them, but all on one page: the time that it takes to answer is not the program's.
static QJsonArray comments(qint64 firstId, int count)
{
    const QStringList texts{"So cute! 😻", "Which colours did you use for the ears? I have only half of them at home.",
                            "太可爱了，周末也要拼一个。",
                            "@mei thank you for the pattern, it hangs on our fridge now 🧡"};
    QJsonArray all;
    // The ids are consecutive from firstId. Every odd i has three answers, so with a firstId of 1
    // these are the comments with even ids.
    for (int i = 0; i < count; ++i) {
        QJsonObject comment{{"id", firstId + i},
                            {"user_uuid", "mei"},
                            {"content", texts[i % texts.size()]},
                            {"like_count", i % 5},
                            {"reply_count", i % 2 ? 3 : 0},
                            {"created_at", "2024-05-01T08:00:00Z"},
                            {"author", QJsonObject{{"uuid", "mei"}, {"nickname", "Mei"}}}};
        // Only the fourth text begins with "@mei", and the mention from 0 to 4 covers exactly
        // these characters.
        if (i % texts.size() == 3)
            comment["mentions"] = QJsonArray{QJsonObject{{"user_uuid", "mei"}, {"start", 0}, {"end", 4}}};
        all += comment;
    }
    return all;
}

void measureComments()
{
    const QTemporaryDir profile;
    StandInServer server;
    const Account &user = server.accounts.add("guild", "guild123");
    server.answer("GET /api/comment/list", [](const Request &request) {
        // A request without "reply_to_id" gets 0 and thus the comments themselves. Otherwise it
        // gets three answers, whose ids cannot meet others: those to comment 2 start at 1,000,006,
        // those to comment 3 at 1,000,009.
        const int parent = request.number("reply_to_id", 0);
        const QJsonArray list = parent ? comments(1'000'000 + 3 * parent, 3) : comments(1, commentCount);
        // The total equals the length of the list, which tells the program that no further page
        // follows.
        return QJsonObject{{"list", list}, {"total", list.size()}};
    });
    Application application(server.leadHere(QDir(profile.path()), &user));
    const ProgramWindow program(application);
    QQuickWindow &window = program.window();
    window.resize(1280, 800);
    application.startUp.start();
    // The panel is opened only once the user is signed in. This waits as long as that takes.
    while (!application.auth.state().user)
        letRun(100);

    application.commentPanels.open({{"kind", "artwork"}, {"id", 1}}, commentCount);
    QQuickItem *panel = nullptr;
    while (!panel) {
        letRun(100);
        panel = findItem(window.contentItem(), "CommentThreadCard");
    }
    auto *threads = panel->property("threads").value<CommentThreads *>();
    // With fewer comments the figures would look better than they are, so the run stops instead.
    if (threads->comments()->rowCount() != commentCount)
        qFatal("not all comments have come");
    // Opens 40 threads, with the ids 2, 12 and so on up to 392. All are even, so each of them has
    // answers to load.
    for (int id = 2; id < 400; id += 10)
        threads->threadOf(id)->open();
    // The answers arrive and are laid out here, so that this does not fall into the measured
    // frames.
    letRun(3000);

    // The item that scrolls lies four parents above the card. If the nesting of these items
    // changes, this line has to follow.
    QQuickItem *view = panel->parentItem()->parentItem()->parentItem()->parentItem();
    QList<double> frames;
    for (int i = 0; i < 300; ++i) {
        // 200 steps down and 100 up, all by 60, lead from 0 to 12,000 and back to 6,000. The check
        // below asks for 5,000, which leaves some room.
        const double position = view->property("contentY").toDouble() + (i < 200 ? 60 : -60);
        frames += frameMilliseconds(window, [&] { view->setProperty("contentY", position); });
        letRun(5);
    }
    if (view->property("contentY").toDouble() < 5000)
        qFatal("the comments have not been scrolled");

    std::puts("");
    printTitle("10,000 comments with answers");
    print("frame while scrolling, median", part(frames, 0.5), "ms", 4);
    print("frame while scrolling, slowest", part(frames, 1), "ms", 16);
}
