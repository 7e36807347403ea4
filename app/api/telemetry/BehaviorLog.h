#pragma once

#include <QCoro/QCoroTask>
#include <QJsonArray>
#include <QObject>
#include <QTimer>

class HttpClient;

/// Collects what users do and tells the server now and then. What it could not tell is lost with the program.
class BehaviorLog : public QObject {
    Q_OBJECT

public:
    explicit BehaviorLog(HttpClient &client, QObject *parent = nullptr);

    void logUserBehavior(const QString &action, const QString &target = {}, int seconds = 0);
    [[nodiscard]] QCoro::Task<> flush();

private:
    /// Sends the rest later, too.
    void waitForMore();

    HttpClient &m_client;
    QTimer m_pause;
    QJsonArray m_queue;
    bool m_isFlushing = false;
};
