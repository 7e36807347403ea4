#pragma once

#include "api/client/HostGuard.h"
#include "api/client/Network.h"

#include <QCoro/QCoroTask>
#include <QThreadPool>
#include <functional>

struct Deployment;
class Session;

/// Fetches files whose address the server has told, from wherever they lie. It may take as long as it goes on.
class Downloads {
public:
    /// Who can set their addresses.
    enum Source { Server, People };

    Downloads(const Session &session, const Deployment &deployment, Source source = Server)
        : m_session(session)
        , m_deployment(deployment)
        , m_source(source)
        , m_guard(source == People ? HostGuard(deployment) : HostGuard())
    {
    }

    /// Learns how many bytes have come already.
    using Report = std::function<void(qint64 bytes)>;

    /// Both throw an ApiException, also when more bytes come than wanted. The user's token goes to the application
    /// server alone, and only when it wants it. It never goes to addresses of People: they could let him ask for
    /// something that he pays.
    [[nodiscard]] QCoro::Task<QByteArray> fetch(QString address, qint64 most = 256 * 1024 * 1024);
    /// For a file that may be too large for the memory. What did not come whole leaves none.
    [[nodiscard]] QCoro::Task<> fetchTo(QString path, QString address, qint64 most, Report report = {});

    /// Ends those that are under way.
    void abort();
    /// Tells whoever is about to fetch one whether it is still wanted.
    int timesAborted() const { return m_timesAborted; }

    std::chrono::milliseconds longestPause = std::chrono::seconds(60);

private:
    /// Where a file goes, and how large it may be.
    struct Target {
        std::shared_ptr<QIODevice> device;
        qint64 most;
        Report report{};
    };
    [[nodiscard]] QCoro::Task<> receive(QString address, Target target);
    /// Returns the status of the answer. Only that of a success reaches the target.
    [[nodiscard]] QCoro::Task<int> get(QUrl address, QString token, Target target);

    const Session &m_session;
    const Deployment &m_deployment;
    const Source m_source;
    const HostGuard m_guard;
    int m_timesAborted = 0;
    Network m_network;
    QThreadPool m_writing;
};
