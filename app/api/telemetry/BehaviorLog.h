#pragma once

#include <QCoro/QCoroTask>
#include <QJsonArray>
#include <QObject>
#include <QTimer>

class HttpClient;
class Session;

/// Collects what a signed-in user does and tells the server now and then. What it could not tell is lost with the
/// program.
class BehaviorLog : public QObject {
    Q_OBJECT

public:
    BehaviorLog(HttpClient &client, const Session &session, QObject *parent = nullptr);

    void logUserBehavior(const QString &action, const QString &target = {}, int seconds = 0);
    [[nodiscard]] QCoro::Task<> flush();

private:
    bool canSend() const;
    /// Sends the rest later, too.
    void waitForMore();

    HttpClient &m_client;
    const Session &m_session;
    /// The number of the session that the queue belongs to.
    int m_user = 0;
    /// Each further request with it would ask the user once more to sign in again.
    QString m_refusedToken;
    QTimer m_pause;
    QJsonArray m_queue;
    bool m_isFlushing = false;
};
