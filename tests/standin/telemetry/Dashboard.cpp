/*
 * Answers the administrators' dashboard route with figures worked out at each request from the
 * sessions and users in Tracking, which has to outlive the handler. Sessions are first picked by
 * their day in UTC, then counted as distinct people and devices, either together or in groups that
 * share a platform, version or day.
 */
#include "Dashboard.h"

#include <QSet>

namespace standin {

using Sessions = QList<Tracking::Session>;

/// Those who were there. Whoever has not signed in counts by his device.
static QJsonObject countIn(const Sessions &sessions, const Tracking &tracking)
{
    // If devices A and B belong to one user and C to nobody, the total is 2, with 3 devices, 1
    // signed in and 1 anonymous. The user is looked up by device now, so sessions from before
    // signing in count as his too.
    QSet<QString> devices, users, strangers;
    for (const Tracking::Session &session : sessions) {
        devices += session.device;
        if (tracking.users.contains(session.device))
            users += tracking.users[session.device];
        else
            strangers += session.device;
    }
    return {{"total", users.size() + strangers.size()},
            {"totalDevices", devices.size()},
            {"loggedIn", users.size()},
            {"anonymous", strangers.size()}};
}

static QString dayOf(const Tracking::Session &session) { return session.start.date().toString(Qt::ISODate); }

/// What the sessions have in common, such as their "platform", with how many were there.
static QJsonArray distribution(const Sessions &sessions, const Tracking &tracking, const QStringList &keys)
{
    // The key holds the values in the order of the keys asked for. As the map is sorted by it,
    // groups with the date first come out from the oldest day on.
    QMap<QStringList, Sessions> groups;
    for (const Tracking::Session &session : sessions) {
        const QHash<QString, QString> values{
            {"platform", session.platform}, {"app_version", session.version}, {"date", dayOf(session)}};
        QStringList group;
        for (const QString &key : keys)
            group += values[key];
        groups[group] += session;
    }
    QJsonArray list;
    for (const auto &[group, members] : groups.asKeyValueRange()) {
        // Each group counts for itself, so somebody with sessions on two platforms is in both, and
        // the groups may add up to more than the total.
        const QJsonObject counts = countIn(members, tracking);
        QJsonObject entry{{"userCount", counts["total"]}, {"deviceCount", counts["totalDevices"]}};
        for (qsizetype place = 0; place < keys.size(); ++place)
            entry[keys[place]] = group[place];
        list += entry;
    }
    return list;
}

Dashboard::Dashboard(Administrators &administrators, const Tracking &tracking)
{
    administrators.answer("GET /api/track/manage/dashboard", [&](const Request &request) {
        const QDate today = QDateTime::currentDateTimeUtc().date();
        const auto since = [&](int days) {
            Sessions found;
            std::ranges::copy_if(tracking.sessions, std::back_inserter(found), [&](const Tracking::Session &session) {
                // Today is one of the days: on the 10th, 7 days reach from the 4th to the 10th,
                // and 1 day is today alone.
                return session.start.date() > today.addDays(-days);
            });
            return found;
        };
        const int days = request.number("days", 1);
        const Sessions sessions = since(days);
        QSet<QString> newDevices;
        qint64 seconds = 0;
        for (const Tracking::Session &session : sessions) {
            newDevices += session.device;
            seconds += session.seconds;
        }
        // Starts from all devices in the range and takes away those with a session before it. The
        // condition is the exact opposite of the one in since(), so each session falls on one
        // side.
        for (const Tracking::Session &session : tracking.sessions) {
            if (session.start.date() <= today.addDays(-days))
                newDevices -= session.device;
        }
        // The average divides by at least 1, so a range without sessions gives 0. Sessions that
        // have not ended count with 0 seconds.
        QJsonObject figures{
            {"date", today.toString(Qt::ISODate)},
            {"dau", countIn(since(1), tracking)},
            {"wau", countIn(since(7), tracking)},
            {"mau", countIn(since(30), tracking)},
            {"rangeActive", countIn(sessions, tracking)},
            {"newDevices", newDevices.size()},
            {"totalSessions", sessions.size()},
            {"avgSessionDuration", double(seconds) / std::max<qsizetype>(sessions.size(), 1)},
            {"platformDistribution", distribution(sessions, tracking, {"platform"})},
            {"versionDistribution", distribution(sessions, tracking, {"app_version"})},
            {"platformVersionDistribution", distribution(sessions, tracking, {"platform", "app_version"})}};
        if (days > 1)
            figures["dailyTrend"] = distribution(sessions, tracking, {"date", "platform"});
        return figures;
    });
}

} // namespace standin
