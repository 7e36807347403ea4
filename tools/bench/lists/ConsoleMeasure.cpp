// Scrolls through 10,000 comments that wait for a moderator, turns the pages of as many accounts and searches them.

#include "MeasuredProgram.h"
#include "components/lists/PagedList.h"
#include "standin/server/Pages.h"

constexpr int entryCount = 10'000;

/// All on one page: the time that the server takes to answer is not the program's.
static QJsonObject comments(const Request &)
{
    const QStringList texts{"So cute! 😻", "Which colours did you use for the ears? I have only half of them at home.",
                            "太可爱了，周末也要拼一个。"};
    QJsonArray list;
    for (int i = 0; i < entryCount; ++i) {
        // Five hundred names are shared by all entries, so that each has twenty: entries 0, 500,
        // 1000 and so on are by the same user.
        const QString name = "crafter" + QString::number(i % 500);
        list += QJsonObject{{"id", i + 1},
                            {"target_type", 1},
                            {"target_id", i + 1},
                            {"target_title", "Work " + QString::number(i)},
                            {"content", texts[i % texts.size()]},
                            {"status", 2},
                            {"review_stage", 2},
                            {"created_at", "2024-05-01T08:00:00Z"},
                            {"user", QJsonObject{{"user_uuid", name}, {"nickname", name}}}};
    }
    return {{"list", list}, {"total", entryCount}};
}

// Made once, when the route is set up, and kept in its handler. `pageOf` then answers each request
// from this array, so that building 10,000 objects does not fall into the measured frames.
static QJsonArray accounts()
{
    QJsonArray list;
    for (int i = 0; i < entryCount; ++i) {
        const QString name = "crafter" + QString::number(i);
        list += QJsonObject{{"id", i + 1},      {"user_uuid", name}, {"public_id", 100'000 + i},
                            {"username", name}, {"nickname", name},  {"role", 1},
                            {"status", 1}};
    }
    return list;
}

static QList<double> turnPages(MeasuredProgram &program)
{
    QObject &list = *program.await("Pager").property("list").value<QObject *>();
    QList<double> frames;
    // With twenty accounts to a page there are 500 pages. Every twentieth is visited, 1, 21, 41
    // and so on to 481, which makes 25 turns.
    for (int page = 1; page <= entryCount / 20; page += 20) {
        frames += frameMilliseconds(program.window(), [&] { list.setProperty("page", page); });
        // The rows of a new page may come only after the frame that asked for them. Ten more
        // frames with nothing changed catch that work, so each turn adds eleven figures.
        for (int i = 0; i < 10; ++i) {
            letRun(10);
            frames += frameMilliseconds(program.window(), [] {});
        }
    }
    return frames;
}

void measureConsole()
{
    MeasuredProgram program([](StandInServer &server) {
        server.answer("GET /api/comment/review/list", comments);
        server.answer("GET /api/user/manage/list",
                      [all = accounts()](const Request &request) { return pageOf(all, request); });
        Account &moderator = server.accounts.add("guild", "guild123");
        // The role has to be set before the program opens with this account.
        moderator.profile["role"] = Account::administrator;
        return &moderator;
    });
    program.open();

    program.application.router.goTo("/administration/comments");
    program.await("ReviewCard");
    letRun(2000);
    QQuickItem &list = *program.find("CommentReviewPage", "ScrollingColumn");
    // At 60 pixels or more for an entry, 10,000 of them need a height of at least 600,000. A lower
    // one means that entries are lacking.
    if (list.property("contentHeight").toDouble() < 60 * entryCount)
        qFatal("not all comments are in the list");
    QList<double> comments = program.scroll(list);
    // The second scroll starts half way down, where a position depends on the heights of thousands
    // of entries above it. The pause keeps the jump itself out of the figures.
    list.setProperty("contentY", list.property("contentHeight").toDouble() / 2);
    letRun(500);
    comments += program.scroll(list);

    program.application.router.goTo("/administration/users");
    program.await("UserListRow");
    letRun(1000);
    const QList<double> pages = turnPages(program);
    const QList<double> letters = program.search("crafter99");

    printTitle("10,000 comments and accounts in the console");
    printScrolling(comments);
    print("frame while pages are turned, slowest", part(pages, 1), "ms", 16);
    print("frame after a letter of a search, slowest", part(letters, 1), "ms", 16);
}
