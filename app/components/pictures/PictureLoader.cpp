/*
 * Serves a picture from the nearest place that has it: the latest ones in memory, those that a
 * view still holds, a download under way, and last a new request. A picture is known by its source
 * and size, a download by its source alone, so two sizes of a picture share the same bytes. The
 * hashes hold weak pointers and so keep no work alive. Requests and the disk cache live in the
 * network thread, and the workers decode.
 */
#include "PictureLoader.h"

#include "api/address/SiteAddresses.h"
#include "components/pictures/NetworkImageAuth.h"

#include <QNetworkDiskCache>

static constexpr int memoryLimit = 48 * 1024; // in KB
static constexpr qint64 diskLimit = 256 * 1024 * 1024;

namespace {

/// Its files can be read by anybody who gets hold of the profile, and any answer may bring the user's next token.
class PictureFiles : public QNetworkDiskCache {
public:
    QIODevice *prepare(const QNetworkCacheMetaData &answer) override
    {
        // Only the copy that goes to the disk loses these headers. Their names are compared in
        // lower case, as HTTP doesn't tell cases apart.
        QNetworkCacheMetaData kept = answer;
        auto headers = answer.rawHeaders();
        headers.removeIf([](const auto &header) {
            const QByteArray name = header.first.toLower();
            return name == "x-new-token" || name == "set-cookie";
        });
        kept.setRawHeaders(headers);
        return QNetworkDiskCache::prepare(kept);
    }
};

} // namespace

PictureLoader::PictureLoader(const NetworkImageAuth &auth, const HostGuard &guard, const QDir &folder, QObject *parent)
    : QObject(parent)
    , m_auth(auth)
    , m_guard(guard)
    , m_latest(memoryLimit)
{
    m_network->moveToThread(&m_networkThread);
    // With m_network as the context this runs in the new thread, before its event loop handles any
    // request, so that each request finds the cache in place. The network then owns the cache.
    connect(&m_networkThread, &QThread::started, m_network, [network = m_network, folder] {
        auto *files = new PictureFiles;
        files->setCacheDirectory(folder.path());
        files->setMaximumCacheSize(diskLimit);
        network->setCache(files);
    });
    connect(&m_networkThread, &QThread::finished, m_network, &QObject::deleteLater);
    m_networkThread.start();
    m_workers.setMaxThreadCount(2); // bounds the memory that is needed at a time
}

PictureLoader::~PictureLoader()
{
    // A QThread must not be destroyed while it runs, so the loader waits until it has ended.
    m_networkThread.quit();
    m_networkThread.wait();
}

/// Finds what somebody still holds. Entries that nobody holds any more make room.
template <class Key, class Value>
static std::shared_ptr<Value> held(QHash<Key, std::weak_ptr<Value>> &all, const Key &key)
{
    // A missing key gives an empty weak pointer, which locks to null just like an expired one.
    const auto value = all.value(key).lock();
    if (!value)
        all.removeIf([](const auto &entry) { return entry.value().expired(); });
    return value;
}

PictureSource PictureLoader::sourceOf(const QString &address, const QString &content, bool asUser) const
{
    const QUrl url(m_auth.resolveMediaUrl(address));
    // The path "/" resolves to the application server itself. Any other origin gets no headers,
    // even if asUser is set.
    const bool tellsWhoAsks = asUser && haveSameOrigin(url, QUrl(m_auth.resolveMediaUrl("/")));
    return {url, tellsWhoAsks ? m_auth.mediaHeaders() : QMap<QString, QString>(), content, m_guard};
}

std::shared_ptr<PictureDownload> PictureLoader::download(const PictureSource &source)
{
    auto known = held(m_downloads, source);
    if (!known) {
        known = std::make_shared<PictureDownload>(*m_network, source);
        m_downloads.insert(source, known);
    }
    return known;
}

std::shared_ptr<SharedPicture> PictureLoader::load(const QString &address, QSize wanted, const QString &content,
                                                   bool asUser)
{
    const PictureSource source = sourceOf(address, content, asUser);
    const Key key{source, {wanted.width(), wanted.height()}};
    if (const auto *latest = m_latest.object(key)) // which now counts as the latest
        return *latest;
    auto picture = held(m_pictures, key);
    // One that is still on its way is shared. One that finished without an image has failed, and a
    // new one takes its place below.
    if (picture && !(picture->isFinished() && picture->image().isNull()))
        return picture;

    picture = SharedPicture::load(download(source), wanted, m_workers);
    m_pictures.insert(key, picture);
    // The picture owns this connection, so a shared pointer in it would keep the picture alive
    // forever.
    connect(picture.get(), &SharedPicture::finished, this, [this, key, weak = std::weak_ptr(picture)] {
        const auto ready = weak.lock();
        // The cost is in KB, and the 1 keeps tiny pictures from counting as nothing. One of 1000 x
        // 1000 pixels at 4 bytes costs 3906 + 1, so twelve of them fit into the 49152.
        if (!ready->image().isNull())
            m_latest.insert(key, new std::shared_ptr(ready), int(ready->image().sizeInBytes() / 1024) + 1);
    });
    return picture;
}

void PictureLoader::forgetAll()
{
    m_latest.clear();
    // The cache belongs to the network thread and is cleared there, which may be after this method
    // has returned.
    QMetaObject::invokeMethod(m_network, [network = m_network] { network->cache()->clear(); });
}
