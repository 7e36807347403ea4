/*
 * Records sessions, the users of devices and logged behaviour in memory, where Dashboard reads the
 * sessions and users. A session is started first and then ended once, by the id that starting it
 * gave.
 */
#include "Tracking.h"

namespace standin {

static void checkDeviceId(const Request &request)
{
    if (request.text("device_id").isEmpty())
        throw Refusal{60900};
}

Tracking::Tracking(PathServer &server, Accounts &accounts)
{
    server.answer("POST /api/track/session/start", [this](const Request &request) {
        checkDeviceId(request);
        sessions += {.device = request.text("device_id"),
                     .platform = request.text("platform"),
                     .version = request.text("app_version")};
        // The id is the new session's place counted from 1, so sessions must not be removed or
        // reordered.
        return QJsonObject{{"sessionId", sessions.size()}};
    });
    server.answer("POST /api/track/heartbeat", [](const Request &request) {
        checkDeviceId(request);
        return QJsonObject();
    });
    server.answer("POST /api/track/session/end", [this](const Request &request) {
        const qint64 id = request.json()["session_id"].toInteger();
        // A missing id reads as 0 and is refused here, before it could be used as an index.
        if (id < 1 || id > sessions.size())
            throw Refusal{60901};
        Session &session = sessions[id - 1];
        // Marks the session as over and tells whether it was already, so a second end is refused
        // and the first duration stays.
        if (std::exchange(session.isOver, true))
            throw Refusal{60902};
        session.seconds = request.json()["duration"].toInteger();
        return QJsonObject();
    });
    server.answer("POST /api/track/device/bind", [&, this](const Request &request) {
        checkDeviceId(request);
        // A later sign-in on the same device replaces the earlier user.
        users[request.text("device_id")] = accounts.of(request).uuid();
        return QJsonObject();
    });
    server.answer("POST /api/user/behavior/batch", [&, this](const Request &request) {
        const QString account = accounts.of(request).uuid();
        for (const QJsonValue entry : request.json()["logs"].toArray())
            footprints += {account, entry.toObject()};
        return QJsonObject();
    });
}

} // namespace standin
