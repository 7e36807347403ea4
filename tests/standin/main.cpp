#include "standin/StandInServer.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QTextStream>

/// Lets people disturb the program with a browser or curl.
static void answerControls(StandInServer &server)
{
    server.answer("GET /stand-in/disturb", [&](const Request &request) {
        // Keeps a key that is absent apart from one given as 0: the first yields no value, the
        // second yields 0.
        const auto given = [&](const QString &key) {
            return request.query.hasQueryItem(key) ? std::optional(request.number(key, 0)) : std::nullopt;
        };
        // The names must stay in the order in which the struct declares its members. With
        // path=/api/credit/balance&code=500 the code is 500, the status has no value, and the
        // disturbance has one time and no delay.
        server.disturb(request.query.queryItemValue("path"),
                       {.times = request.number("times", 1),
                        .delay = std::chrono::milliseconds(request.number("delay", 0)),
                        .code = given("code"),
                        .status = given("status"),
                        .disconnects = request.number("disconnects", 0) == 1});
        return QJsonObject();
    });
    // "end" is a number of AiJobs::Status, or -1 to let the server forget the jobs.
    server.answer("GET /stand-in/ai", [&](const Request &request) {
        // A call sets all three values, and what it leaves out goes back to the default here.
        // After end=3, a call with waiting=100 alone makes the jobs succeed again.
        server.aiJobs.waitingTime = std::chrono::milliseconds(request.number("waiting", 2000));
        server.aiJobs.runningTime = std::chrono::milliseconds(request.number("running", 8000));
        const int end = request.number("end", standin::AiJobs::success);
        server.aiJobs.end = end < 0 ? std::nullopt : std::optional(standin::AiJobs::Status(end));
        return QJsonObject();
    });
    server.answer("GET /stand-in/expire-tokens", [&](const Request &) {
        server.accounts.expireAccessTokens();
        return QJsonObject();
    });
    server.answer("GET /stand-in/expire-sessions", [&](const Request &) {
        server.accounts.expireSessions();
        return QJsonObject();
    });
    server.answer("GET /stand-in/fill-queues", [&](const Request &request) {
        // The account is looked up at the time of the request, as main adds it after registering
        // this. The name has to match the one used there.
        server.fillQueues(*server.accounts.named("guildana"), request.number("count", 10));
        return QJsonObject();
    });
}

/// Something to look at for people who try the program.
static void addSamples(StandInServer &server, const Account &mei, const Account &ana)
{
    // This has to come first: the lines below take works by their place and need at least four of
    // them.
    server.artworks.addSamples(mei);
    server.palettes.addSamples(ana);
    server.palettes.add(mei, "薄荷柠檬", {"#E8FFF4", "#9BE3C4", "#4FB893", "#FFF7C2", "#F6DE59"});
    server.topics.addSamples(ana);
    server.people.follows.insert({ana.uuid(), mei.uuid()});
    server.albums.add(mei, "动物", {server.artworks.works[0].id(), server.artworks.works[3].id()});
    server.tips.tips += {server.artworks.works[0].id(), ana.uuid(), "1", 10, "好可爱！"};
    // Withholds the works at places 1, 4, 7 and so on.
    for (qsizetype place = 1; place < server.artworks.works.size(); place += 3)
        server.challenges.withheld += server.artworks.works[place].id();
    for (int place : {0, 3}) {
        const QJsonObject &work = server.artworks.works[place].summary;
        const QJsonObject photo{{"url", work["preview_url"]}};
        // Calling submit directly skips the handler of the request, so the author gets no message
        // about these two. The photo is the preview of the work itself, and its url also becomes
        // the cover.
        server.homeworks.submit(ana, work["id"].toInteger(),
                                {{"images", QJsonArray{photo}},
                                 {"content", "周末拼好啦！"},
                                 {"spent_seconds", 5400},
                                 {"total_beads", 960}});
    }
    // The id is kept because the reply below is added with it.
    const qint64 question = server.comments.add(ana, server.artworks.works[0].id(), "好可爱！用的什么颜色？").id;
    server.comments.add(mei, server.artworks.works[0].id(), "H7 和 F5 🧡", question);
    QList<qint64> ids;
    for (const auto &work : std::as_const(server.artworks.works))
        ids += work.id();
    // Leaves out the first two works. With fewer than three works the collection would be empty.
    server.collections.add(mei, "周末小图", ids.mid(2)).fields["description"] = "一个下午就能拼完。";
    server.suggestions.add(mei,
                           {{"title", "想要夜间模式的图纸"}, {"content", "晚上拼的时候白底太亮。"}, {"category", 1}});
    const qint64 wish =
        server.suggestions
            .add(
                ana,
                {{"title", "按豆子颜色分页打印"}, {"content", "打印出来贴在桌子上，边看边拼更方便。"}, {"category", 1}},
                1)
            .id();
    server.suggestions.answer(wish, 3, "好主意！下个版本就有。");
}

// Prints the password of one account for all three, so main has to give them the same one.
static void tellHowToUse(const StandInServer &server, const Account &mei, const Account &ana,
                         const Account &administrator)
{
    QTextStream(stdout) << "The stand-in server listens at " << server.address() << "\n"
                        << "User names " << mei.username << " and " << ana.username << ", password " << mei.password
                        << ", every code by e-mail " << standin::Accounts::verifyCode << "\n"
                        << "An administrator:    " << administrator.username << ", with the same password\n"
                        << "Give him work:       " << server.address() << "/stand-in/fill-queues?count=300\n"
                        << "Let a request fail:  " << server.address()
                        << "/stand-in/disturb?path=/api/credit/balance&code=500  (also status, delay, times)\n"
                        << "Let AI jobs fail:    " << server.address()
                        << "/stand-in/ai?end=3  (4 times out, -1 vanishes, 2 brings a picture; also waiting, running)\n"
                        << "Let tokens expire:   " << server.address() << "/stand-in/expire-tokens\n"
                        << "and the session too: " << server.address() << "/stand-in/expire-sessions\n";
}

int main(int argc, char **argv)
{
    const QCoreApplication application(argc, argv);
    QCommandLineParser options;
    options.setApplicationDescription("Stands in for the application server.");
    options.addHelpOption();
    options.addOptions(
        {{"port", "Where to listen; any free port without it.", "number", "0"},
         {"profile", "Makes a program with this profile come here, signed in. A second one is another user's.",
          "folder"}});
    // Ends the program by itself after a request for help or an unknown option, before a server is
    // opened.
    options.process(application);

    // Text or a number above 65535 turns into 0, the same as without the option, and so leads to
    // any free port.
    StandInServer server(options.value("port").toUShort());
    answerControls(server);
    server.artworks.reviewTime = std::chrono::seconds(10);
    server.aiJobs.waitingTime = std::chrono::seconds(2);
    server.aiJobs.runningTime = std::chrono::seconds(8);
    const Account &mei = server.accounts.add("guildmei", "guild123");
    const Account &ana = server.accounts.add("guildana", "guild123");
    const Account &administrator = server.administrators.add("guildadmin", "guild123");
    addSamples(server, mei, ana);
    tellHowToUse(server, mei, ana, administrator);
    // Set after the samples are in. It prints one line for an answered request, with the path but
    // without the query.
    server.answered = [](const Request &request, int status) {
        QTextStream(stdout) << status << " " << request.method << " " << request.path << "\n";
    };
    const QStringList profiles = options.values("profile");
    const QList<const Account *> people{&mei, &ana};
    // The first profile gets mei and the second gets ana. With three profiles the smaller size is
    // 2, so the third is ignored.
    for (qsizetype number = 0; number < std::min(profiles.size(), people.size()); ++number)
        server.leadHere(profiles[number], people[number]);
    // The server lives on the stack of main, and the handlers refer to it, so main must not return
    // before the event loop ends.
    return QCoreApplication::exec();
}
