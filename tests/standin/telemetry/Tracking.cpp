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
        return QJsonObject{{"sessionId", ++m_sessions}};
    });
    server.answer("POST /api/track/heartbeat", [](const Request &request) {
        checkDeviceId(request);
        return QJsonObject();
    });
    server.answer("POST /api/track/session/end", [this](const Request &request) {
        const int session = request.json()["session_id"].toInt();
        if (session < 1 || session > m_sessions)
            throw Refusal{60901};
        if (m_endedSessions.contains(session))
            throw Refusal{60902};
        m_endedSessions += session;
        return QJsonObject();
    });
    server.answer("POST /api/track/device/bind", [&](const Request &request) {
        accounts.of(request);
        checkDeviceId(request);
        return QJsonObject();
    });
    server.answer("POST /api/user/behavior/batch", [&](const Request &request) {
        accounts.of(request);
        return QJsonObject();
    });
}

} // namespace standin
