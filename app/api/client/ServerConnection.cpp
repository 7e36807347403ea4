#include "ServerConnection.h"

#include "api/address/SiteAddresses.h"
#include "api/client/ApiException.h"
#include "core/tasks/InBackground.h"

#include <QCoro/QCoroNetworkReply>
#include <QHostAddress>
#include <QTimer>

/// Tokens and passwords must not cross a network in the clear.
static bool isProtected(const QUrl &server)
{
    const bool staysOnThisMachine = server.host() == "localhost" || QHostAddress(server.host()).isLoopback();
    return server.scheme() == "https" || (server.scheme() == "http" && staysOnThisMachine);
}

/// An answer that reports an error is an answer as well. One that should be a success, but arrived damaged, is none.
static bool isAnswered(const QNetworkReply &reply)
{
    using enum QNetworkReply::NetworkError;
    const auto error = reply.error();
    const bool isRefusal = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt() >= 400;
    return error == NoError
        || (isRefusal
            && ((error >= ContentAccessDenied && error <= UnknownContentError)
                || (error >= InternalServerError && error <= UnknownServerError)));
}

ServerConnection::ServerConnection(const Deployment &deployment)
    : m_deployment(deployment)
{
}

QNetworkRequest ServerConnection::address(const ServerRequest &request) const
{
    const QUrl url(apiBaseUrl(m_deployment) + request.path);
    if (!isProtected(url) || !request.path.startsWith('/')) {
        qWarning() << "[HttpClient] Only https:// leads safely to the server, which" << url.host() << "does not use";
        throw ApiException(-1, "apiNetworkError");
    }
    QNetworkRequest result(url);
    result.setHeader(QNetworkRequest::ContentTypeHeader, request.contentType);
    for (const auto &[name, value] : request.headers)
        result.setRawHeader(name, value);
    // What a request changes or reveals is meant for its address alone; only reading may be sent elsewhere.
    result.setAttribute(QNetworkRequest::RedirectPolicyAttribute,
                        request.method == "GET" ? QNetworkRequest::SameOriginRedirectPolicy
                                                : QNetworkRequest::ManualRedirectPolicy);
    result.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
    result.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
    return result;
}

QCoro::Task<ServerConnection::Reply> ServerConnection::send(ServerRequest request, std::chrono::milliseconds limit)
{
    const QNetworkRequest address = this->address(request);
    QNetworkReply *reply = request.method == "GET" ? m_network.get(address)
                                                   : m_network.sendCustomRequest(address, request.method, request.body);
    QTimer::singleShot(limit, reply, &QNetworkReply::abort);
    co_await reply;
    reply->deleteLater();
    if (!isAnswered(*reply)) {
        const bool isLate = reply->error() == QNetworkReply::OperationCanceledError;
        throw ApiException(-1, isLate ? "apiRequestTimeout" : "apiNetworkError");
    }
    const int status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    const QString newToken = reply->rawHeader("x-new-token");
    // Large answers take their time, so another thread reads them.
    const QByteArray body = reply->readAll();
    const ServerAnswer answer = co_await inBackground([=] { return readServerAnswer(status, body); });
    co_return {answer, newToken};
}
