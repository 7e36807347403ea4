/*
 * Checks the usage figures twice: first the arithmetic of DashboardFigures on hand-made JSON, then
 * the dashboard page of a running program against what the simulated server answers to the same
 * questions. The second test replaces the server's sessions after the program has started and
 * before the page opens, so that the counts are known.
 */
#include "community/CommunityProgram.h"
#include "console/dashboard/DashboardFigures.h"

static QJsonObject group(const QString &date, const QString &platform, int users)
{
    return {{"date", date}, {"platform", platform}, {"userCount", users}};
}

TEST(Dashboard, CountsSharesAndDays)
{
    // Two platforms share the first day, so the trend has eleven groups but ten days; the latest
    // seven are kept, newest first.
    QJsonArray trend{group("2027-01-01", "ios", 2), group("2027-01-01", "web", 3)};
    for (int day = 2; day <= 10; ++day)
        trend += group(QString("2027-01-%1").arg(day, 2, 10, QChar('0')), "ios", day);
    const auto figures =
        readRecord<DashboardFigures>({{"avgSessionDuration", 90.5},
                                      {"platformDistribution", QJsonArray{group({}, "ios", 3), group({}, "web", 1)}},
                                      {"versionDistribution", QJsonArray{group({}, {}, 0)}},
                                      {"dailyTrend", trend}});
    EXPECT_EQ(figures.avgSessionDuration, 90);
    // 3 of 3 + 1 users gives 0.75; a total of 0 must give a share of 0, not a division by zero.
    EXPECT_EQ(figures.platformDistribution[0].share, 0.75);
    EXPECT_EQ(figures.versionDistribution[0].share, 0);
    ASSERT_EQ(figures.latestDays.size(), 7);
    EXPECT_EQ(figures.latestDays.first().date, "2027-01-10");

    trend = {trend[0], trend[1]};
    const QList<UsageOfDay> days = readRecord<DashboardFigures>({{"dailyTrend", trend}}).latestDays;
    ASSERT_EQ(days.size(), 1);
    // 2 on iOS and 3 on the web add up to one day of 5.
    EXPECT_EQ(days.first().userCount, 5);
}

TEST(Dashboard, ShowsTheFiguresOfTheServer)
{
    StandInServer server;
    const Account &operator_ = server.administrators.add("operator", "secret");
    CommunityProgram program(server, operator_);
    const QString dashboard = "/api/track/manage/dashboard";
    const QDateTime now = QDateTime::currentDateTimeUtc();
    server.tracking.sessions.clear(); // that of this program
    // Devices 4 and 8 are on the web, and 6 to 8 have their sessions four days ago. That leaves 1
    // to 5 for today, four of them on Android, which makes 80%; 125 seconds read as 2 min 5 s.
    for (int device = 1; device <= 8; ++device)
        server.tracking.sessions += {QString("device%1").arg(device), device % 4 ? "android" : "web", "1.2.0",
                                     now.addDays(device > 5 ? -4 : 0), 125};
    const QJsonObject today = server.ask(operator_, "GET", dashboard + "?days=1");
    const QJsonObject week = server.ask(operator_, "GET", dashboard + "?days=7");
    const auto people = [](const QJsonValue &count) { return QString("%1 people").arg(count.toInt()); };

    server.disturb(dashboard, {.code = 500});
    program.open("/administration");
    program.press("Try again");
    ASSERT_TRUE(program.shows(people(today["dau"]["total"])));
    EXPECT_TRUE(program.shows(people(week["wau"]["total"])));
    EXPECT_TRUE(program.shows("2 min 5 s"));
    EXPECT_TRUE(program.shows("80.0% of all")) << "4 of 5 on Android";
    EXPECT_FALSE(program.words().contains("Day by day"));

    program.press("7 days");
    ASSERT_TRUE(program.shows("Active within 7 days"));
    EXPECT_TRUE(program.shows(people(week["rangeActive"]["total"])));
    EXPECT_TRUE(program.shows("Day by day"));
    EXPECT_TRUE(program.shows(now.addDays(-4).date().toString(Qt::ISODate)));
}
