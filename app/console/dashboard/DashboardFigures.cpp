/*
 * Works out what the dashboard shows beyond the server's own figures: the share of each group
 * within its list, and the latest days with their sums.
 */
#include "DashboardFigures.h"

static qint64 usersIn(const QList<UserGroup> &groups)
{
    qint64 sum = 0;
    for (const UserGroup &group : groups)
        sum += group.userCount;
    return sum;
}

static void countShares(QList<UserGroup> &groups)
{
    const qint64 all = usersIn(groups);
    // Groups of 30 and 10 users get 0.75 and 0.25. When nobody is counted, each share is 0 instead
    // of a division by zero.
    for (UserGroup &group : groups)
        group.share = all > 0 ? double(group.userCount) / double(all) : 0;
}

static QList<UsageOfDay> latestDaysIn(const QList<UserGroup> &trend)
{
    constexpr qsizetype most = 7;
    QMap<QString, QList<UserGroup>> groups;
    for (const UserGroup &group : trend)
        groups[group.date] += group;
    QList<UsageOfDay> days;
    // The map goes through its dates in rising text order, so prepending puts the newest first if
    // they are written like 2030-05-01.
    for (const auto &[date, platforms] : groups.asKeyValueRange())
        days.prepend({date, platforms, usersIn(platforms)});
    return days.mid(0, most);
}

void DashboardFigures::finishReading(const QJsonObject &json)
{
    for (QList<UserGroup> *groups : {&platformDistribution, &versionDistribution, &platformVersionDistribution})
        countShares(*groups);
    latestDays = latestDaysIn(valueIn<QList<UserGroup>>(json, "dailyTrend"));
}
