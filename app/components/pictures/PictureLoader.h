#pragma once

#include "api/client/Network.h"
#include "components/pictures/SharedPicture.h"

#include <QCache>
#include <QDir>
#include <QThread>
#include <QThreadPool>

class NetworkImageAuth;

/// Gets pictures from servers for all views of the program. It keeps the latest ones in memory, and more of them in a
/// folder.
class PictureLoader : public QObject {
    Q_OBJECT

public:
    PictureLoader(const NetworkImageAuth &auth, const HostGuard &guard, const QDir &folder, QObject *parent = nullptr);
    ~PictureLoader() override;

    /// The address may be a path on the application server. The picture may still be on its way. Whoever lets go of it
    /// no longer waits; a failed one is tried again. A picture whose content has a name is fetched once, whatever its
    /// address is later.
    /// Asked as the user, the application server learns who wants it. Never where others can set the address: they
    /// would let him ask for something that he pays.
    std::shared_ptr<SharedPicture> load(const QString &address, QSize wanted, const QString &content = {},
                                        bool asUser = false);
    /// The picture as a file, which is fetched once for all who need it at a time.
    std::shared_ptr<PictureDownload> fetch(const QString &address, bool asUser = false)
    {
        return download(sourceOf(address, {}, asUser));
    }
    /// Leaves nothing that the user has seen to the next one.
    void forgetAll();

private:
    using Key = std::pair<PictureSource, std::pair<int, int>>;

    PictureSource sourceOf(const QString &address, const QString &content, bool asUser) const;
    std::shared_ptr<PictureDownload> download(const PictureSource &source);

    const NetworkImageAuth &m_auth;
    const HostGuard m_guard;
    /// Lives in a thread of its own, because it also reads, writes and tidies the folder.
    Network *const m_network = new Network;
    QThread m_networkThread;
    QThreadPool m_workers;
    QHash<PictureSource, std::weak_ptr<PictureDownload>> m_downloads;
    QHash<Key, std::weak_ptr<SharedPicture>> m_pictures;
    QCache<Key, std::shared_ptr<SharedPicture>> m_latest;
};
