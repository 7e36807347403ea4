// Scrolls through 10,000 comments on a work. Half of them have answers, some of which are open.

#include "MeasuredProgram.h"
#include "community/comments/CommentThreads.h"

constexpr int commentCount = 10'000;

/// As the server sends them, but all on one page: the time that it takes to answer is not the program's.
static QJsonArray comments(qint64 firstId, int count)
{
    const QStringList texts{"So cute! 😻", "Which colours did you use for the ears? I have only half of them at home.",
                            "太可爱了，周末也要拼一个。",
                            "@mei thank you for the pattern, it hangs on our fridge now 🧡"};
    QJsonArray all;
    for (int i = 0; i < count; ++i) {
        QJsonObject comment{{"id", firstId + i},
                            {"user_uuid", "mei"},
                            {"content", texts[i % texts.size()]},
                            {"like_count", i % 5},
                            {"reply_count", i % 2 ? 3 : 0},
                            {"created_at", "2024-05-01T08:00:00Z"},
                            {"author", QJsonObject{{"uuid", "mei"}, {"nickname", "Mei"}}}};
        // The range from 0 to 4 covers "@mei", the first four characters of the fourth text, and
        // has to change with that text.
        if (i % texts.size() == 3)
            comment["mentions"] = QJsonArray{QJsonObject{{"user_uuid", "mei"}, {"start", 0}, {"end", 4}}};
        all += comment;
    }
    return all;
}

void measureComments()
{
    MeasuredProgram program([](StandInServer &server) {
        server.answer("GET /api/comment/list", [](const Request &request) {
            const int parent = request.number("reply_to_id", 0);
            // Answers get ids far above those of the comments, and no two parents share one:
            // parent 2 has 1,000,006 to 1,000,008, parent 3 would start at 1,000,009.
            const QJsonArray list = parent ? comments(1'000'000 + 3 * parent, 3) : comments(1, commentCount);
            return QJsonObject{{"list", list}, {"total", list.size()}};
        });
        return &server.accounts.add("guild", "guild123");
    });
    program.open();

    // Half of the comments have three answers each: 10,000 + 15,000 = 25,000.
    constexpr int withAnswers = commentCount + 3 * commentCount / 2;
    program.application.commentPanels.open({{"kind", "artwork"}, {"id", 1}}, withAnswers);
    QQuickItem &card = program.await("CommentThreadCard");
    auto *threads = card.property("threads").value<CommentThreads *>();
    if (threads->comments()->rowCount() != commentCount)
        qFatal("not all comments have come");
    // Comments with an odd index have answers, and as ids start at 1, these are the even ids. The
    // loop opens forty of them: 2, 12, 22 and so on to 392.
    for (int id = 2; id < 400; id += 10)
        threads->threadOf(id)->open();
    letRun(3000);

    // This depends on how deep the card lies in the view. If the nesting changes, another item is
    // scrolled, which the check of `contentY` below is there to notice.
    QQuickItem *view = card.parentItem()->parentItem()->parentItem()->parentItem();
    const QList<double> frames = program.scroll(*view);
    if (view->property("contentY").toDouble() < 1000)
        qFatal("the comments have not been scrolled");

    printTitle("10,000 comments with answers");
    printScrolling(frames);
}
