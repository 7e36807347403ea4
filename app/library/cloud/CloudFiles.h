#pragma once

#include "api/client/Network.h"

#include <QCoro/QCoroTask>

struct Deployment;
class Session;

/// Fetches files whose address the server has told, from wherever they lie.
class CloudFiles {
public:
    CloudFiles(const Session &session, const Deployment &deployment)
        : m_session(session)
        , m_deployment(deployment)
    {
    }

    /// Throws an ApiException. The user's token goes to the application server alone, and only when it wants it.
    [[nodiscard]] QCoro::Task<QByteArray> fetch(QString address);
    /// Ends those that are under way.
    void abort();
    /// Tells whoever is about to fetch one whether it is still wanted.
    int timesAborted() const { return m_timesAborted; }

    std::chrono::milliseconds limit = std::chrono::seconds(120);

private:
    struct Answer {
        int status;
        QByteArray body;
    };
    [[nodiscard]] QCoro::Task<Answer> get(QUrl address, QString token);

    const Session &m_session;
    const Deployment &m_deployment;
    int m_timesAborted = 0;
    Network m_network;
};
