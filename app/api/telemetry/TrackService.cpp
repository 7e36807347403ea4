/*
 * Keeps a usage session with the server: it finds the device id, opens the session, sends
 * heartbeats on a timer and closes it with its duration. The id has to be set first, since no
 * session starts without one. m_sessionId marks an open session and m_isStarting one that is being
 * opened, so a second start does nothing in either case. Failed requests are logged and go no
 * further.
 */
#include "TrackService.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/telemetry/DeviceId.h"
#include "core/record/Record.h"
#include "core/settings/Preferences.h"
#include "core/tasks/RunAlone.h"

#include <QCoreApplication>
#include <QPointer>

static const QString deviceIdKey = QStringLiteral("track_device_id");

/// "10.0" of "10.0.19045"
static QString systemVersion() { return QSysInfo::kernelVersion().section('.', 0, 1); }

// A clock set back by 5 seconds gives 0 instead of -5, and a span of 90000 seconds gives 86400.
qint64 sessionDurationSeconds(const QDateTime &start, const QDateTime &end)
{
    constexpr qint64 day = 86400;
    return std::clamp<qint64>(start.secsTo(end), 0, day);
}

TrackService::TrackService(HttpClient &client, Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_preferences(preferences)
{
    connect(&m_heartbeat, &QTimer::timeout, this, [this] { runAlone(sendHeartbeat()); });
}

QCoro::Task<> TrackService::initAndStartTracking()
{
    initDeviceId();
    return startSession();
}

void TrackService::initDeviceId()
{
    m_deviceId = m_preferences.text(deviceIdKey).value_or("");
    // An id made from machine features starts with "windows_", while a random one has no
    // underscore. A random or missing id is therefore computed anew at each start, until the
    // machine has features to offer.
    if (m_deviceId.contains('_')) {
        qInfo("[TrackService] Reusing stable device_id: %s", qUtf8Printable(m_deviceId));
        return;
    }
    m_deviceId = computeDeviceId(featuresOfThisMachine());
    m_preferences.store(deviceIdKey, m_deviceId);
    qInfo("[TrackService] Initialized multi-dimensional stable device_id: %s", qUtf8Printable(m_deviceId));
}

QCoro::Task<> TrackService::startSession()
{
    if (m_deviceId.isEmpty() || m_sessionId || m_isStarting)
        co_return;
    // The service may be destroyed while the request is under way, so members are touched again
    // only after this pointer is checked.
    const QPointer<TrackService> self = this;
    m_isStarting = true;
    try {
        const QJsonObject answer = co_await m_client.postApi(ApiPath::trackSessionStart,
                                                             {{"device_id", m_deviceId},
                                                              {"platform", "windows"},
                                                              {"app_version", QCoreApplication::applicationVersion()},
                                                              {"os_version", systemVersion()},
                                                              {"device_model", "Windows Desktop"}});
        if (!self)
            co_return;
        m_sessionId = valueIn<std::optional<qint64>>(answer, "sessionId");
        m_startedAt = QDateTime::currentDateTime();
        m_heartbeat.start(heartbeatInterval);
        qInfo("[TrackService] Session started: %lld", m_sessionId.value_or(0));
    } catch (const Failure &error) {
        qDebug("[TrackService] Failed to start session: %s", error.what());
    }
    // Also reached after a failure, so that a later start can try again.
    if (self)
        m_isStarting = false;
}

// Turns a Failure into false and touches no member after the request. The failure text is held
// only as a pointer across the wait, so it must be a literal or live as long.
QCoro::Task<bool> TrackService::tell(RequestPath path, QJsonObject body, const char *failure)
{
    try {
        co_await m_client.postApi(path, body);
        co_return true;
    } catch (const Failure &error) {
        qDebug("[TrackService] %s: %s", failure, error.what());
    }
    co_return false;
}

QCoro::Task<> TrackService::sendHeartbeat()
{
    co_await tell(ApiPath::trackHeartbeat, {{"device_id", m_deviceId}}, "Heartbeat failed");
}

QCoro::Task<> TrackService::endSession()
{
    m_heartbeat.stop();
    if (!m_sessionId)
        co_return;
    // The id is taken out before the request: a second call then finds nothing to end, and a new
    // session can start meanwhile. The session counts as closed here even if the server never
    // hears of it.
    const qint64 id = *std::exchange(m_sessionId, std::nullopt);
    const qint64 duration = sessionDurationSeconds(m_startedAt, QDateTime::currentDateTime());
    const QJsonObject body{{"session_id", id}, {"duration", duration}};
    if (co_await tell(ApiPath::trackSessionEnd, body, "Failed to end session"))
        qInfo("[TrackService] Session ended: %lld, duration: %llds", id, duration);
}

QCoro::Task<> TrackService::bindDevice()
{
    if (!m_deviceId.isEmpty())
        co_await tell(ApiPath::trackDeviceBind, {{"device_id", m_deviceId}}, "Failed to bind device");
}
