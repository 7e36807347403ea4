#include "ServerConnection.h"

#include "api/address/SiteAddresses.h"
#include "api/client/ApiException.h"
#include "api/client/FindProxy.h"
#include "api/client/ReplyLimits.h"
#include "core/tasks/InBackground.h"

#include <QCoro/QCoroNetworkReply>

/// Reading more takes so long that another thread does it. Less must not wait until one is free.
static constexpr qsizetype largeAnswer = 64 * 1024;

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

/// An empty answer can also be one that broke off before its first byte.
static bool isWhole(const QNetworkReply &reply, const QByteArray &body)
{
    return !body.isEmpty() || reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt() == 204
        || reply.rawHeader("Content-Length").trimmed() == "0"
        // Where the toolkit can send a request again, as it can here with GET, it may miss that a part is missing.
        || (reply.operation() == QNetworkAccessManager::CustomOperation
            && reply.rawHeader("Transfer-Encoding").toLower().contains("chunked"));
}

ServerConnection::ServerConnection(const Deployment &deployment)
    : m_deployment(deployment)
{
}

QNetworkRequest ServerConnection::address(const ServerRequest &request) const
{
    const QUrl url(apiBaseUrl(m_deployment) + request.path);
    // Tokens and passwords must not cross a network in the clear.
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
    return result;
}

QNetworkReply *ServerConnection::start(const ServerRequest &request)
{
    const QNetworkRequest address = this->address(request);
    if (request.method == "GET")
        return m_network.get(address);
    auto *body = new RequestBody(request.body);
    QNetworkReply *reply = m_network.sendCustomRequest(address, request.method, body);
    body->setParent(reply);
    QObject::connect(reply, &QNetworkReply::finished, body, [body] { body->release(); });
    return reply;
}

QCoro::Task<ServerConnection::Reply> ServerConnection::send(ServerRequest request, std::chrono::milliseconds limit)
{
    co_await findProxy(m_network, QUrl(apiBaseUrl(m_deployment)));
    QNetworkReply *reply = start(request);
    const QTimer *time = endWhenLate(*reply, limit);
    endWhenLarge(*reply);
    endWhenCanceled(*reply, request.progress);
    co_await reply;
    reply->deleteLater();
    if (!isAnswered(*reply)) {
        if (reply->error() != QNetworkReply::OperationCanceledError)
            throw ApiException(-1, "apiNetworkError");
        throw ApiException(-1, time->isActive() ? "apiInvalidResponse" : "apiRequestTimeout");
    }
    const int status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    const QString newToken = reply->rawHeader("x-new-token");
    const QByteArray body = reply->readAll();
    if (status < 300 && !isWhole(*reply, body))
        throw ApiException(-1, "apiNetworkError");
    if (body.size() < largeAnswer)
        co_return {readServerAnswer(status, body), newToken};
    const ServerAnswer answer = co_await inBackground([=] { return readServerAnswer(status, body); });
    co_return {answer, newToken};
}
