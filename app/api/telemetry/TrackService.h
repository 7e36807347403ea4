#pragma once

#include "api/address/Endpoint.h"

#include <QCoro/QCoroTask>
#include <QDateTime>
#include <QObject>
#include <QTimer>
#include <optional>

class HttpClient;
class Preferences;

/// Tells the server when this machine uses the program. No failure of it ever reaches the user.
class TrackService : public QObject {
    Q_OBJECT

public:
    TrackService(HttpClient &client, Preferences &preferences, QObject *parent = nullptr);

    /// Empty until the tracking has started once.
    QString deviceId() const { return m_deviceId; }

    /// Finds the id of this machine, then opens a session.
    [[nodiscard]] QCoro::Task<> initAndStartTracking();
    /// Does nothing while one is open.
    [[nodiscard]] QCoro::Task<> startSession();
    [[nodiscard]] QCoro::Task<> endSession();
    /// Tells the server who uses this machine, after a sign-in.
    [[nodiscard]] QCoro::Task<> bindDevice();

    std::chrono::milliseconds heartbeatInterval = std::chrono::seconds(30);

private:
    void initDeviceId();
    /// Nobody waits for these: a failure is only logged. Tells whether it has arrived.
    QCoro::Task<bool> tell(RequestPath path, QJsonObject body, const char *failure);
    [[nodiscard]] QCoro::Task<> sendHeartbeat();

    HttpClient &m_client;
    Preferences &m_preferences;
    QTimer m_heartbeat;
    QString m_deviceId;
    bool m_isStarting = false;
    std::optional<qint64> m_sessionId;
    QDateTime m_startedAt;
};

/// Whole seconds, a day at most. None when the clock was set back.
qint64 sessionDurationSeconds(const QDateTime &start, const QDateTime &end);
