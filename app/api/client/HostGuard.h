#pragma once

#include <QFuture>
#include <QUrl>

struct Deployment;

/// Keeps addresses that others have set away from the user's own network, where machines may trust whoever asks. Only
/// the server of the program may stand there.
class HostGuard {
public:
    /// For addresses that only the server can set: it lets them lead anywhere.
    HostGuard() = default;
    explicit HostGuard(const Deployment &deployment);

    /// Whether a request may go there, or a redirect lead there from another address.
    QFuture<bool> mayFollow(const QUrl &from, const QUrl &to) const;

private:
    bool isOfServer(const QString &host) const;

    std::optional<QString> m_serverHost;
};
