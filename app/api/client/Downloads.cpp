/*
 * Fetches files portion by portion into the memory or onto the disk. Both public ways wrap their
 * device in a Target and hand it to receive, which completes the address, asks without the token,
 * and asks again with it only after a 401 or 403. Each request runs in get, which waits for the
 * proxy and the host guard, then reads and writes in turns, so that a portion is written before
 * the next is read. Aborting also reaches requests that have no reply yet, through a counter they
 * compare after waiting.
 */
#include "Downloads.h"

#include "api/address/SiteAddresses.h"
#include "api/client/ApiException.h"
#include "api/client/FindProxy.h"
#include "api/client/ReplyLimits.h"
#include "api/client/UsualHeaders.h"
#include "api/client/WhileThere.h"
#include "api/session/Session.h"
#include "core/tasks/InBackground.h"

#include <QBuffer>
#include <QFile>
#include <QPointer>
#include <QTimer>

/// How much of a file lies in the memory before it is written.
static constexpr qint64 portion = 1024 * 1024;

static bool wantsToken(int status) { return status == 401 || status == 403; }

static int statusOf(const QNetworkReply &reply)
{
    return reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
}

/// Ends when more has come, or the whole reply. (QCoro's own way to wait for a signal crashes when that comes twice.)
static QFuture<void> nextPart(QNetworkReply &reply)
{
    // Once this returns, only the connection holds the promise. If the reply is deleted, the
    // promise goes too and ends the future, so the waiting get wakes up and finds its reply gone.
    const auto part = std::make_shared<QPromise<void>>();
    part->start();
    QObject::connect(
        &reply, &QIODevice::readyRead, &reply, [part] { part->finish(); }, Qt::SingleShotConnection);
    return part->future();
}

QCoro::Task<QByteArray> Downloads::fetch(QString address, qint64 most)
{
    const auto buffer = std::make_shared<QBuffer>();
    buffer->open(QIODevice::WriteOnly);
    co_await receive(address, {buffer, most});
    co_return buffer->data();
}

QCoro::Task<> Downloads::fetchTo(QString path, QString address, qint64 most, Report report)
{
    const auto file = std::make_shared<QFile>(path);
    // Without a buffer, a full disk shows in the result of the write that get checks, not only
    // when the file is closed.
    if (!file->open(QIODevice::WriteOnly | QIODevice::Unbuffered))
        throw ApiException(-1, "fileNotSaved");
    try {
        co_await receive(address, {file, most, report});
    } catch (...) {
        file->remove();
        throw;
    }
    file->close();
}

QCoro::Task<> Downloads::receive(QString address, Target target)
{
    // Read before anything is awaited, so that a change of user meanwhile does not put another
    // one's token into this download.
    const QString token = m_session.accessToken();
    const QUrl url = QUrl(apiBaseUrl(m_deployment)).resolved(QUrl(address));
    if (address.isEmpty() || (url.scheme() != "https" && url.scheme() != "http"))
        throw ApiException(-1, "apiDownloadError");
    int status = co_await whileThere(&m_network, get(url, {}, target));
    const bool mayHaveToken = m_source == Server && haveSameOrigin(url, QUrl(apiBaseUrl(m_deployment)));
    // A refused answer has written nothing to the target, so the second attempt still starts at
    // position 0.
    if (wantsToken(status) && !token.isEmpty() && mayHaveToken)
        status = co_await whileThere(&m_network, get(url, token, target));
    if (status != 200)
        throw ApiException(-1, "apiDownloadError");
}

static void guardRedirects(QNetworkReply &reply, const HostGuard &guard)
{
    QObject::connect(&reply, &QNetworkReply::redirected, &reply,
                     [=, &reply, from = reply.url()](const QUrl &to) mutable {
                         // Each step is judged against the one before: after https to https to
                         // http, the last is compared with the second address and refused. The
                         // reply waits until redirectAllowed is emitted or it is aborted.
                         guard.mayFollow(std::exchange(from, to), to).then(&reply, [&reply](bool mayFollow) {
                             if (mayFollow)
                                 emit reply.redirectAllowed();
                             else
                                 reply.abort();
                         });
                     });
}

void Downloads::abort()
{
    // Requests that still wait for their proxy or guard have no reply to abort. They notice the
    // changed number in get.
    ++m_timesAborted;
    for (QNetworkReply *reply : m_network.findChildren<QNetworkReply *>())
        reply->abort();
}

QCoro::Task<int> Downloads::get(QUrl address, QString token, Target target)
{
    const QPointer network(&m_network);
    const int timesAborted = m_timesAborted;
    co_await findProxy(m_network, address);
    const bool mayAsk = co_await m_guard.mayFollow(address, address);
    // The network is checked first: it is a member of this object, so when it is gone
    // m_timesAborted must not be read.
    if (!network || !mayAsk || timesAborted != m_timesAborted)
        throw ApiException(-1, "apiDownloadError");

    QNetworkRequest request(address);
    // A request with the token follows redirects only within its origin. The others wait for the
    // verdict of guardRedirects.
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute,
                         token.isEmpty() ? QNetworkRequest::UserVerifiedRedirectPolicy
                                         : QNetworkRequest::SameOriginRedirectPolicy);
    if (m_source == People) {
        answerNoLogin(request);
    } else {
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
        request.setRawHeader("Accept", "application/json");
        for (const auto &[name, value] : usualHeaders(m_session))
            request.setRawHeader(name, value);
    }
    if (!token.isEmpty())
        request.setRawHeader("Authorization", "Bearer " + token.toUtf8());
    const QPointer<QNetworkReply> reply = m_network.get(request);
    if (token.isEmpty())
        guardRedirects(*reply, m_guard);
    // The reply takes in no more than two portions ahead, so a slow disk slows the connection down
    // instead of filling the memory.
    reply->setReadBufferSize(2 * portion);
    const QTimer *time = endWhenSlow(*reply, longestPause);
    // A reply may finish without further data. This wakes nextPart then, too.
    QObject::connect(reply, &QNetworkReply::finished, reply, &QIODevice::readyRead);

    QString failure;
    while (failure.isEmpty() && (!reply->isFinished() || reply->bytesAvailable() > 0)) {
        const QByteArray data = reply->read(portion);
        if (data.isEmpty()) {
            co_await nextPart(*reply);
        } else if (statusOf(*reply) == 200) {
            // The copied target shares the device, which therefore lives until the write in the
            // background is over.
            const auto write = [=] { return target.device->write(data) == data.size(); };
            // Checked before writing: with most = 100, 60 bytes written and 50 read, 110 is too
            // many and nothing more is written.
            if (target.device->pos() + data.size() > target.most)
                failure = "apiDownloadError";
            else if (!co_await inBackground(write, m_writing))
                failure = "fileNotSaved";
            else if (target.report)
                target.report(target.device->pos());
        }
        if (!reply) // the program ends
            throw ApiException(-1, "apiDownloadError");
    }
    // The deletion waits for the event loop, so the reply can still be read below.
    reply->deleteLater();
    const int status = statusOf(*reply);
    // From 400 on the status itself goes back to receive, which needs it to decide about the
    // token.
    if (failure.isEmpty() && reply->error() != QNetworkReply::NoError && status < 400)
        failure = time->isActive() ? "apiDownloadError" : "apiDownloadTimeout";
    if (!failure.isEmpty())
        throw ApiException(-1, failure);
    co_return status;
}
