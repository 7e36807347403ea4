/*
 * Reads and changes albums on the server and tells listeners about it. Lists go straight to the
 * caller, while fetchAlbum also passes its answer on to them. A change is told only after the
 * server has accepted it, so a failure leaves listeners as they were. The object may be destroyed
 * while a request is under way, which is why methods hold a QPointer and check it before they
 * touch members again. Changes to the works of an album end in tellWorks, which fetches that album
 * anew.
 */
#include "Albums.h"

#include "api/address/ApiPath.h"
#include "api/artworks/ArtworkOrder.h"
#include "api/client/FetchPage.h"
#include "core/tasks/Attempt.h"

// Optional authentication lets people who are signed out look at albums. The order endpoint below
// requires a session.
static constexpr Endpoint<1> single{"/api/album/*", Authentication::optional};
static constexpr Endpoint<1> works{"/api/album/*/works", Authentication::optional};
static constexpr Endpoint<1> order{"/api/album/*/works/sort"};
static constexpr Endpoint<1> ofArtwork{"/api/artwork/*/albums", Authentication::optional};
static constexpr Endpoint<1> ofUser{"/api/user-homepage/*/albums", Authentication::optional};

Albums::Albums(HttpClient &client, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
{
}

QCoro::Task<ListPage<AlbumSummary>> Albums::fetchMine(int page, int pageSize, QString keyword)
{
    return fetchPage<AlbumSummary>(m_client, ApiPath::albumMine, page, pageSize, {{"keyword", unlessEmpty(keyword)}});
}

QCoro::Task<ListPage<AlbumSummary>> Albums::fetchOfUser(qint64 publicId, int page, int pageSize, QString keyword)
{
    return fetchPage<AlbumSummary>(m_client, ofUser.of({publicId}), page, pageSize,
                                   {{"keyword", unlessEmpty(keyword)}});
}

QCoro::Task<QList<AlbumSummary>> Albums::fetchOfArtwork(qint64 artworkId)
{
    return fetchList<AlbumSummary>(m_client, ofArtwork.of({artworkId}));
}

QCoro::Task<AlbumSummary> Albums::fetchAlbum(qint64 id)
{
    const QPointer self(this);
    // Marks the moment of asking. A change told while the request is under way may be missing from
    // the answer, so it is laid over it below. Otherwise an old title could come back after a
    // rename.
    const qsizetype then = startAsking();
    QJsonObject answer = co_await m_client.getApi(single.of({id}));
    if (self) {
        answer = withChanges(answer, toldSince(then, id));
        tellAnswer(id, answer, then);
    }
    co_return readRecord<AlbumSummary>(answer);
}

QCoro::Task<ListPage<ArtworkSummary>> Albums::fetchWorks(qint64 id, int page, int pageSize, bool withHidden)
{
    // Sent as 1 or left out altogether, never as 0.
    return fetchPage<ArtworkSummary>(m_client, works.of({id}), page, pageSize,
                                     {{"includeHidden", withHidden ? QVariant(1) : QVariant()}});
}

QCoro::Task<QJsonArray> Albums::findEmpty(QString title)
{
    QJsonArray found;
    // The title serves as a keyword here, which may also find longer titles, hence the exact
    // comparison. Only the first 60 hits are looked at. An album that was just made holds no
    // works, so one with works cannot be it.
    for (const AlbumSummary &album : (co_await fetchMine(1, 60, title)).items) {
        if (album.title == title && album.artworkCount == 0)
            found += writeRecord(album);
    }
    co_return found;
}

QCoro::Task<AlbumSummary> Albums::create(QString title, QString description, bool isPublic, const QObject *form)
{
    const QPointer self(this);
    QJsonObject fields{{"title", title}, {"is_public", int(isPublic)}};
    // Left out when empty, unlike in update, which sends the empty text so that a description can
    // be cleared.
    if (!description.isEmpty())
        fields["description"] = description;
    const auto find = [this](const QJsonObject &sent) { return findEmpty(sent["title"].toString()); };
    // Brings an album that already exists up to what this call asks for, given its id. It goes
    // through update, so listeners hear of the change.
    const auto correct = [=, this](qint64 id) -> QCoro::Task<QJsonObject> {
        co_return writeRecord(co_await update(id, title, description, isPublic));
    };
    const QJsonObject answer = co_await m_client.postOnce(ApiPath::album, fields, find, {form, correct});
    if (self)
        emit added();
    co_return readRecord<AlbumSummary>(answer);
}

QCoro::Task<AlbumSummary> Albums::update(qint64 id, QString title, QString description, bool isPublic)
{
    const QPointer self(this);
    const QJsonObject fields{{"title", title}, {"description", description}, {"is_public", int(isPublic)}};
    const QJsonObject answer = co_await m_client.putApi(single.of({id}), fields);
    // The server's values count more than those sent. Fields that it leaves out of its answer keep
    // what was sent.
    const QJsonObject values = withChanges(fields, answer);
    if (self)
        tellChange(id, values);
    co_return readRecord<AlbumSummary>(values);
}

QCoro::Task<> Albums::remove(qint64 id)
{
    const QPointer self(this);
    co_await m_client.remove(single.of({id}));
    if (self)
        emit removed(id);
}

static QJsonArray arrayOf(const QList<qint64> &ids) { return FieldForm<QList<qint64>>::write(ids).toArray(); }

QCoro::Task<int> Albums::addWorks(qint64 id, QList<qint64> artworkIds)
{
    const QPointer self(this);
    const QJsonObject answer = co_await m_client.postApi(works.of({id}), {{"artwork_ids", arrayOf(artworkIds)}});
    if (self)
        tellWorks(id);
    co_return valueIn<int>(answer, "addedCount");
}

QCoro::Task<int> Albums::removeWorks(qint64 id, QList<qint64> artworkIds)
{
    const QPointer self(this);
    const QJsonObject answer = co_await m_client.deleteApi(works.of({id}), {{"artwork_ids", arrayOf(artworkIds)}});
    if (self)
        tellWorks(id);
    co_return valueIn<int>(answer, "removedCount");
}

QCoro::Task<> Albums::moveWork(qint64 artworkId, std::optional<qint64> from, std::optional<qint64> to)
{
    const QPointer self(this);
    // One of the two must be set. From 3 to 5, addWorks tells about album 5 and the line below
    // about 3. With only 3 given, removeWorks has already told about it, so it is not told twice.
    co_await (to ? addWorks(*to, {artworkId}) : removeWorks(*from, {artworkId}));
    if (self && from && to)
        tellWorks(*from); // only the server knows whether the work is still there as well
}

QCoro::Task<> Albums::sortWorks(qint64 id, QList<qint64> artworkIds)
{
    const QPointer self(this);
    co_await m_client.putApi(order.of({id}), {{"artworks", orderOf(artworkIds, 1)}});
    if (self)
        tellWorks(id);
}

// Call it only while this object is known to exist, since it emits a signal and starts a request
// on it.
void Albums::tellWorks(qint64 id)
{
    emit worksChanged(id);
    // Not awaited, so callers get their result without waiting for this second request. Its answer
    // reaches listeners through fetchAlbum.
    runAlone(attempt(fetchAlbum(id))); // for its number of works and its cover
}
