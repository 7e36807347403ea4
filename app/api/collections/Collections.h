#pragma once

#include "api/albums/AlbumSummary.h"
#include "api/artworks/ArtworkSummary.h"
#include "api/changes/ServerRecords.h"
#include "api/collections/Collection.h"
#include "core/record/ListPage.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>

class HttpClient;

/// A collection in a list looks like an album.
using CollectionSummary = AlbumSummary;

/// The collections of works that people keep on the server.
class Collections : public ServerRecords {
    Q_OBJECT

public:
    /// Who asks. Visitors get what the homepage of the owner shows.
    enum class Reader { owner, visitor };

    explicit Collections(HttpClient &client, QObject *parent = nullptr);

    /// Those of whoever is signed in with the keyword, or all.
    [[nodiscard]] QCoro::Task<ListPage<CollectionSummary>> fetchMine(int page, int pageSize, QString keyword = {});
    [[nodiscard]] QCoro::Task<Collection> fetchCollection(qint64 id, Reader reader);
    /// Those with the keyword, or all.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchWorks(qint64 id, Reader reader, int page, int pageSize,
                                                                   QString keyword = {});
    /// Works that the owner may add.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchSelectableWorks(qint64 id, int page, int pageSize);

    [[nodiscard]] QCoro::Task<> update(qint64 id, QString title, QString description);
    /// The works stay.
    [[nodiscard]] QCoro::Task<> remove(qint64 id);

    [[nodiscard]] QCoro::Task<> addWorks(qint64 id, QList<qint64> artworkIds);
    [[nodiscard]] QCoro::Task<> removeWorks(qint64 id, QList<qint64> artworkIds);
    /// Takes all works of the collection in their new order.
    [[nodiscard]] QCoro::Task<> sortWorks(qint64 id, QList<qint64> artworkIds);

signals:
    /// A collection holds other works, or the same ones in another order.
    void worksChanged(qint64 id);

private:
    HttpClient &m_client;
};
