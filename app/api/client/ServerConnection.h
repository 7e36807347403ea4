#pragma once

#include "api/client/Network.h"
#include "api/client/RequestBody.h"
#include "api/client/ServerAnswer.h"
#include "core/tasks/Progress.h"

#include <QCoro/QCoroTask>
#include <QNetworkRequest>

struct Deployment;

struct ServerRequest {
    QByteArray method;
    /// Begins with "/".
    QString path;
    QList<BodyPart> body;
    QByteArray contentType = "application/json";
    QList<std::pair<QByteArray, QByteArray>> headers{{"Accept", "application/json"}};
    /// Tells how much of the body is sent.
    Progress progress{};
};

/// Carries requests to the server of the deployment, and to no other.
class ServerConnection {
public:
    explicit ServerConnection(const Deployment &deployment);

    struct Reply {
        ServerAnswer answer;
        /// Sent along when the server replaces the token of the request.
        QString newToken;
    };
    /// Throws an ApiException when no answer comes within the limit, or none that can be read.
    [[nodiscard]] QCoro::Task<Reply> send(ServerRequest request, std::chrono::milliseconds limit);

private:
    QNetworkRequest address(const ServerRequest &request) const;
    QNetworkReply *start(const ServerRequest &request);

    const Deployment &m_deployment;
    Network m_network;
};
