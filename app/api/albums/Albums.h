#pragma once

#include "api/albums/AlbumSummary.h"
#include "api/artworks/ArtworkSummary.h"
#include "api/changes/ServerRecords.h"
#include "core/record/ListPage.h"

#include <QCoro/QCoroTask>

class HttpClient;

/// The albums in which people put their works. The server keeps the order of each.
class Albums : public ServerRecords {
    Q_OBJECT

public:
    explicit Albums(HttpClient &client, QObject *parent = nullptr);

    /// Those of whoever is signed in.
    [[nodiscard]] QCoro::Task<ListPage<AlbumSummary>> fetchMine(int page, int pageSize, QString keyword = {});
    /// Those on somebody's homepage, whose public id is meant.
    [[nodiscard]] QCoro::Task<ListPage<AlbumSummary>> fetchOfUser(qint64 publicId, int page, int pageSize,
                                                                  QString keyword = {});
    /// Those that hold a work.
    [[nodiscard]] QCoro::Task<QList<AlbumSummary>> fetchOfArtwork(qint64 artworkId);
    /// One album, which lists take over as well.
    [[nodiscard]] QCoro::Task<AlbumSummary> fetchAlbum(qint64 id);
    /// With the hidden ones for the owner.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchWorks(qint64 id, int page, int pageSize,
                                                                   bool withHidden = false);

    /// The form is that in which it is made.
    [[nodiscard]] QCoro::Task<AlbumSummary> create(QString title, QString description, bool isPublic,
                                                   const QObject *form = nullptr);
    [[nodiscard]] QCoro::Task<AlbumSummary> update(qint64 id, QString title, QString description, bool isPublic);
    /// The works stay.
    [[nodiscard]] QCoro::Task<> remove(qint64 id);

    /// These return how many it concerned.
    [[nodiscard]] QCoro::Task<int> addWorks(qint64 id, QList<qint64> artworkIds);
    [[nodiscard]] QCoro::Task<int> removeWorks(qint64 id, QList<qint64> artworkIds);
    /// Puts a work into another album, or only takes it out of one.
    [[nodiscard]] QCoro::Task<> moveWork(qint64 artworkId, std::optional<qint64> from, std::optional<qint64> to);
    /// Takes all works of the album in their new order.
    [[nodiscard]] QCoro::Task<> sortWorks(qint64 id, QList<qint64> artworkIds);

signals:
    /// An album holds other works, or the same ones in another order.
    void worksChanged(qint64 id);

private:
    [[nodiscard]] QCoro::Task<QJsonArray> findEmpty(QString title);
    /// Its works tell how it looks.
    void tellWorks(qint64 id);

    HttpClient &m_client;
};
