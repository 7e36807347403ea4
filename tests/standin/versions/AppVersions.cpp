/*
 * Lets administrators keep one record for each channel, and works out from it what a running
 * program is told about updates. Adding and changing both go through store, which takes over the
 * known fields and renews the time of the change. forProgram picks the record by the channel in
 * the request's headers and compares version names.
 */
#include "AppVersions.h"

#include "standin/server/Records.h"

#include <QVersionNumber>

namespace standin {

// The number and "updated_at" are not among these, as they are set here and not by requests.
static const QString fields = QStringLiteral("channel version_code version_name min_version_code min_version_name "
                                             "force_update download_url update_log status");

AppVersions::AppVersions(Administrators &administrators)
{
    const auto store = [](QJsonObject &version, const Request &request) {
        change(version, partOf(request.json(), fields));
        version["updated_at"] = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
        return version;
    };
    administrators.answer("GET /api/version/manage", [this](const Request &) {
        QJsonArray list;
        for (const QJsonObject &version : std::as_const(versions))
            list += version;
        return list;
    });
    administrators.answer("POST /api/version/manage", [=, this](const Request &request) {
        const QString channel = request.text("channel");
        const auto isTaken = [&](const QJsonObject &version) { return version["channel"] == channel; };
        if (channel.isEmpty() || std::ranges::any_of(versions, isTaken))
            throw Refusal{400};
        // The record starts with nothing but its number. store fills in the rest through the
        // reference to the last element.
        versions += {{"id", ++m_latestId}};
        return store(versions.last(), request);
    });
    administrators.answer("PUT /api/version/manage/*", [=, this](const Request &request) {
        return store(findRecord(versions, request.ids.first().toLongLong()), request);
    });
    administrators.answer("DELETE /api/version/manage/*", [this](const Request &request) {
        // The copy keeps the value to compare with apart from the list while the record is removed
        // from it.
        versions.removeOne(QJsonObject(findRecord(versions, request.ids.first().toLongLong())));
        return QJsonObject();
    });
}

QJsonValue AppVersions::forProgram(const Request &request) const
{
    const QString channel = request.headers.value("x-channel", "windows");
    const auto version =
        std::ranges::find(versions, channel, [](const QJsonObject &one) { return one["channel"].toString(); });
    // A record without a status counts as switched on, like the one that is there from the start.
    if (version == versions.end() || (*version)["status"].toInt(1) != 1)
        return {};
    QVersionNumber own = QVersionNumber::fromString(QString(request.headers["x-app-version"]));
    if (own.isNull()) // as in tests
        own = QVersionNumber(1, 0, 0);
    // Compares number by number, so 1.9.0 is older than 1.10.0. If the record lacks the name,
    // nothing is older than it.
    const auto isOlderThan = [&](const char *name) {
        return own < QVersionNumber::fromString((*version)[QLatin1String(name)].toString());
    };
    const bool isTooOld = isOlderThan("min_version_name");
    const bool needsUpdate = isTooOld || isOlderThan("version_name");
    // With a minimum of 1.1.0, a newest version of 1.3.0 and "force_update" 0, a program at 1.0.0
    // must update, one at 1.2.0 may, and one at 1.3.0 has no need to.
    return QJsonObject{{"versionCode", (*version)["version_code"]},
                       {"versionName", (*version)["version_name"]},
                       {"channel", channel},
                       {"downloadUrl", (*version)["download_url"]},
                       {"updateLog", (*version)["update_log"]},
                       {"needUpdate", needsUpdate},
                       {"forceUpdateRequired", isTooOld || (needsUpdate && (*version)["force_update"] == 1)}};
}

} // namespace standin
