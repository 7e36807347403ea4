// Scrolls through 10,000 people who follow a user, and shrinks the head of his homepage.

#include "MeasuredProgram.h"

constexpr int followerCount = 10'000;

/// All on one page: the time that the server takes to answer is not the program's.
static QJsonObject followers(const Request &)
{
    QJsonArray list;
    for (int i = 0; i < followerCount; ++i) {
        const QString name = "crafter" + QString::number(i);
        // Followed and blocked people are mixed in, as every third and every fiftieth, so that
        // rows in different states pass by. Numbers 0, 150, 300 and so on are both.
        list += QJsonObject{{"user_uuid", name}, {"public_id", 100'000 + i},  {"username", name},
                            {"nickname", name},  {"is_followed", i % 3 == 0}, {"is_blocked", i % 50 == 0}};
    }
    return {{"list", list}, {"total", followerCount}};
}

/// On and on, back and forth.
static QList<double> waver(QQuickWindow &window, QQuickItem &view, double down, double up)
{
    QList<double> frames;
    for (int i = 0; i < 300; ++i) {
        // Of thirty steps twenty go down and ten up. With 60 and 30 that is 1,200 down and 300 up,
        // so the list advances by 900 in each of the ten rounds. With 17 and 34 it is 340 both
        // ways, so the homepage comes back to its start and its head folds and unfolds again and
        // again.
        const double position = view.property("contentY").toDouble() + (i % 30 < 20 ? down : -up);
        frames += frameMilliseconds(window, [&] { view.setProperty("contentY", position); });
        letRun(5);
    }
    return frames;
}

void measurePeople()
{
    const Account *user = nullptr;
    MeasuredProgram program([&](StandInServer &server) {
        // Kept outside the lambda, as the public id of this account is needed later for the
        // address of the homepage.
        user = &server.accounts.add("guild", "guild123");
        server.artworks.addSamples(*user);
        server.answer("GET /api/user/followers", followers);
        return user;
    });
    QQuickWindow &window = program.open();

    program.application.router.goTo("/users/0/followers");
    program.await("PersonRow");
    letRun(1000);
    QQuickItem &list = *program.find("FollowListPage", "ScrollingColumn");
    const QList<double> people = waver(window, list, 60, 30);
    // Checked after scrolling: 10,000 rows of at least 60 pixels make 600,000.
    if (list.property("contentHeight").toDouble() < 60 * followerCount)
        qFatal("not all people are in the list");

    program.application.router.goTo("/users/" + QString::number(user->profile["public_id"].toInteger()));
    program.await("ArtworkCard");
    letRun(2000);
    const QList<double> head = waver(window, *program.find("ArtworkGrid", "ScrollingColumn"), 17, 34);

    printTitle("10,000 people who follow a user");
    print("frame while scrolling, median", part(people, 0.5), "ms", 4);
    print("frame while scrolling, slowest", part(people, 1), "ms", 16);
    print("frame while a homepage folds, median", part(head, 0.5), "ms", 4);
    print("frame while a homepage folds, slowest", part(head, 1), "ms", 16);
}
