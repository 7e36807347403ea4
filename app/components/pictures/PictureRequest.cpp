/*
 * Gets the bytes of a picture from its data address, from the cache under the name of its content,
 * or from a server. For a server, follow() counts the requests and asks the guard, ask() sends,
 * and take() reads the answer and either ends or returns to follow() with a redirect. The outcome
 * is told by finished(). The constructor moves the object to the network's thread, so send() has
 * to be invoked there rather than called directly from another one.
 */
#include "PictureRequest.h"

#include "api/address/SiteAddresses.h"
#include "api/client/Network.h"
#include "api/client/ReplyLimits.h"
#include "core/pictures/PictureFile.h"

#include <QAbstractNetworkCache>
#include <chrono>

using namespace std::chrono_literals;

static constexpr int mostRedirects = 5;
static constexpr auto longestPause = 30s;

bool PictureSource::operator==(const PictureSource &other) const
{
    // Sources with the same content name are equal whatever their addresses and headers. Without a
    // name the headers count too, so what was fetched with one token isn't handed out for another.
    return content == other.content && (!content.isEmpty() || (address == other.address && headers == other.headers));
}

size_t qHash(const PictureSource &source, size_t seed)
{
    // Equal sources need equal hashes, so the address and headers must stay out of this one.
    if (!source.content.isEmpty())
        return qHash(source.content, seed);
    return qHashMulti(seed, source.address, QStringList(source.headers.values()));
}

PictureRequest::PictureRequest(QNetworkAccessManager &network, const PictureSource &source)
    : m_network(network)
    , m_source(source)
{
    moveToThread(network.thread());
}

void PictureRequest::send()
{
    if (m_source.address.scheme() == "data") { // it came along with its address
        emit finished(QByteArray::fromBase64(m_source.address.path().section(',', 1).toLatin1()));
        return;
    }
    const std::unique_ptr<QIODevice> kept(m_source.content.isEmpty() ? nullptr : m_network.cache()->data(fileName()));
    if (kept)
        emit finished(kept->readAll());
    else
        follow(m_source.address);
}

QUrl PictureRequest::fileName() const
{
    QUrl name;
    name.setScheme("content");
    name.setPath(m_source.content);
    return name;
}

void PictureRequest::keep(const QByteArray &data)
{
    QNetworkCacheMetaData entry;
    entry.setUrl(fileName());
    entry.setSaveToDisk(true);
    // Null means that the cache doesn't take the entry; the picture is still delivered, just not
    // kept. Only insert() completes what was written.
    if (QIODevice *kept = m_network.cache()->prepare(entry)) {
        kept->write(data);
        m_network.cache()->insert(kept);
    }
}

void PictureRequest::follow(const QUrl &target)
{
    // The count is compared before it grows: the first request and five redirects see 0 to 5 and
    // pass, a sixth redirect sees 6 and ends without data.
    if (m_requests++ > mostRedirects) {
        emit finished({});
        return;
    }
    // The guard is asked about the first address as well, not only about redirects.
    m_source.guard.mayFollow(m_source.address, target).then(this, [this, target](bool mayFollow) {
        if (mayFollow)
            ask(target);
        else
            emit finished({});
    });
}

void PictureRequest::ask(const QUrl &target)
{
    // The exchange gives back the previous address, so every redirect is compared with the step
    // before it. On the first request both are the same.
    if (!haveSameOrigin(std::exchange(m_source.address, target), target))
        m_source.headers.clear(); // for good: the other server may not send us back with them either

    QNetworkRequest request(target);
    // Qt must not follow redirects by itself, or they would bypass the guard and keep the headers.
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    // A picture with a content name is stored by keep() instead, not a second time under an
    // address that changes.
    request.setAttribute(QNetworkRequest::CacheSaveControlAttribute, m_source.content.isEmpty());
    answerNoLogin(request);
    for (const auto &[name, value] : m_source.headers.asKeyValueRange())
        request.setRawHeader(name.toLatin1(), value.toUtf8());
    m_reply = m_network.get(request);
    endWhenSlow(*m_reply, longestPause);
    endWhenLarge(*m_reply);
    connect(m_reply, &QNetworkReply::finished, this, &PictureRequest::take);
}

void PictureRequest::take()
{
    // Not deleted at once, because the reply is still emitting the signal that led here.
    m_reply->deleteLater();
    const bool isAnswered = m_reply->error() == QNetworkReply::NoError;
    const QByteArray data = isAnswered ? m_reply->readAll() : QByteArray();
    const bool isPicture = !pictureFormatOf(data).isEmpty();
    // The page on which a hotel's network wants its guests to sign in must not stay in the place of the picture.
    if (isAnswered && !isPicture && m_network.cache())
        m_network.cache()->remove(m_source.address);
    if (isPicture && !m_source.content.isEmpty())
        keep(data);

    // A redirect is no error to Qt. Its target may be relative, so it is resolved against the
    // address just asked.
    const QUrl target = m_reply->attribute(QNetworkRequest::RedirectionTargetAttribute).toUrl();
    if (target.isEmpty())
        emit finished(data);
    else
        follow(m_source.address.resolved(target));
}
