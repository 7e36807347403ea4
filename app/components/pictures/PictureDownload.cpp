#include "PictureDownload.h"

#include <QCoro/QCoroNetworkReply>

static constexpr qint64 largestFile = 32 * 1024 * 1024;
static constexpr int mostRedirects = 5;

size_t qHash(const PictureSource &source, size_t seed)
{
    return qHashMulti(seed, source.address, QStringList(source.headers.values()));
}

static bool haveSameOrigin(const QUrl &one, const QUrl &other)
{
    const auto port = [](const QUrl &url) { return url.port(url.scheme() == "https" ? 443 : 80); };
    return one.scheme() == other.scheme() && one.host() == other.host() && port(one) == port(other);
}

/// A server may send nobody to local files, nor from a protected address to an open one.
static bool mayFollow(const QUrl &from, const QUrl &to)
{
    return to.scheme() == "https" || (to.scheme() == "http" && from.scheme() == "http");
}

std::shared_ptr<PictureDownload> PictureDownload::start(QNetworkAccessManager &network, const QUrl &trusted,
                                                        const PictureSource &source)
{
    auto download = std::make_shared<PictureDownload>();
    download->m_network = &network;
    download->m_trusted = trusted;
    run(download, source);
    return download;
}

PictureDownload::~PictureDownload()
{
    if (m_reply)
        m_reply->abort();
}

QCoro::Task<> PictureDownload::run(std::weak_ptr<PictureDownload> wanted, PictureSource source)
{
    QUrl from = source.address;
    for (int redirects = 0; redirects <= mostRedirects && mayFollow(from, source.address); ++redirects) {
        QNetworkReply *reply = wanted.lock()->request(source);
        co_await reply;
        reply->deleteLater();
        const auto download = wanted.lock();
        if (!download)
            co_return;
        const QUrl target = reply->attribute(QNetworkRequest::RedirectionTargetAttribute).toUrl();
        if (target.isEmpty()) {
            download->finish(reply->error() == QNetworkReply::NoError ? reply->readAll() : QByteArray());
            co_return;
        }
        from = source.address;
        source.address = from.resolved(target);
    }
    if (const auto download = wanted.lock())
        download->finish({});
}

QNetworkReply *PictureDownload::request(PictureSource &source)
{
    if (!haveSameOrigin(source.address, m_trusted))
        source.headers.clear(); // for good: another server may not send us back with them either
    QNetworkRequest request(source.address);
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    request.setTransferTimeout();
    for (const auto &[name, value] : source.headers.asKeyValueRange())
        request.setRawHeader(name.toLatin1(), value.toUtf8());
    m_reply = m_network->get(request);
    connect(m_reply, &QNetworkReply::downloadProgress, m_reply, [reply = m_reply.get()] {
        if (reply->bytesAvailable() > largestFile)
            reply->abort();
    });
    return m_reply;
}

void PictureDownload::finish(const QByteArray &data)
{
    m_data = data;
    m_finished = true;
    emit finished();
}
