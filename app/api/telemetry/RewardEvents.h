#pragma once

#include <QCoro/QCoroTask>

class AuthNotifier;
class HttpClient;
class Session;

/// Tells the server what a user has done, so that the tasks that bring credits move on.
class RewardEvents {
public:
    RewardEvents(HttpClient &client, const Session &session, const AuthNotifier &auth)
        : m_client(client)
        , m_session(session)
        , m_auth(auth)
    {
    }

    /// Reports an event such as "bead_task_complete" beside whatever the caller does. Nothing for who is not signed in.
    void reportTaskEvent(const QString &event);

private:
    [[nodiscard]] QCoro::Task<> send(QString event);

    HttpClient &m_client;
    const Session &m_session;
    const AuthNotifier &m_auth;
};
