/*
 * Downloads a file whose address may be relative to the server. The first request carries no
 * token; only if the answer is 401 or 403 and the address has the server's origin does a second
 * one bring it.
 */
#include "CloudFiles.h"

#include "api/address/SiteAddresses.h"
#include "api/client/ApiException.h"
#include "api/client/ReplyLimits.h"
#include "api/session/Session.h"
#include "components/pictures/PictureRequest.h"

#include <QCoro/QCoroNetworkReply>
#include <QTimer>

/// In bytes: the content of the largest patterns that people draw takes less.
static constexpr qint64 largestFile = 256 * 1024 * 1024;

static bool wantsToken(int status) { return status == 401 || status == 403; }

QCoro::Task<QByteArray> CloudFiles::fetch(QString address)
{
    const QUrl server(apiBaseUrl(m_deployment));
    const QString token = m_session.accessToken();
    const QUrl url = server.resolved(QUrl(address));
    // An empty address would resolve to the server's own and fetch that instead.
    if (address.isEmpty() || (url.scheme() != "https" && url.scheme() != "http"))
        throw ApiException(-1, "apiDownloadError");
    Answer answer = co_await get(url, {});
    if (wantsToken(answer.status) && !token.isEmpty() && haveSameOrigin(url, server))
        answer = co_await get(url, token);
    if (answer.status != 200)
        throw ApiException(-1, "apiDownloadError");
    co_return answer.body;
}

void CloudFiles::abort()
{
    ++m_timesAborted;
    // Qt makes each reply a child of its manager, so no list of them is needed.
    for (QNetworkReply *reply : m_network.findChildren<QNetworkReply *>())
        reply->abort();
}

QCoro::Task<CloudFiles::Answer> CloudFiles::get(QUrl address, QString token)
{
    QNetworkRequest request(address);
    // With a token, redirects are followed only within the same origin, as the header is meant for
    // that server alone.
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute,
                         token.isEmpty() ? QNetworkRequest::NoLessSafeRedirectPolicy
                                         : QNetworkRequest::SameOriginRedirectPolicy);
    if (!token.isEmpty())
        request.setRawHeader("Authorization", "Bearer " + token.toUtf8());
    QNetworkReply *reply = m_network.get(request);
    const QTimer *time = endWhenLate(*reply, limit);
    endWhenLarge(*reply, largestFile);
    co_await reply;
    reply->deleteLater();
    const int status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // Qt reports statuses from 400 on as errors too, but these go back to fetch(), which must see
    // a 401 to try again. A timer that no longer runs means that time was up.
    if (reply->error() != QNetworkReply::NoError && status < 400)
        throw ApiException(-1, time->isActive() ? "apiDownloadError" : "apiDownloadTimeout");
    co_return {status, reply->readAll()};
}
