/*
 * Reads and changes collections through the HTTP client, and tells listeners of a change only
 * after the server has accepted it. A failed request throws out of its co_await, so no signal
 * follows. As this object may be gone by the time an answer arrives, each method that goes on
 * after waiting checks a QPointer before it touches its members.
 */
#include "Collections.h"

#include "api/address/ApiPath.h"
#include "api/artworks/ArtworkOrder.h"
#include "api/client/FetchPage.h"

#include <QPointer>

static constexpr Endpoint<1> single{"/api/collection/*"};
static constexpr Endpoint<1> works{"/api/collection/*/artworks"};
static constexpr Endpoint<1> order{"/api/collection/*/artworks/sort"};
static constexpr Endpoint<1> selectableWorks{"/api/collection/*/selectable-artworks"};
// Visitors have paths of their own: the collection is asked for without a token, its works with an
// optional one.
static constexpr Endpoint<1> shownSingle{"/api/user-homepage/collections/*", Authentication::none};
static constexpr Endpoint<1> shownWorks{"/api/user-homepage/collections/*/artworks", Authentication::optional};

Collections::Collections(HttpClient &client, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
{
}

QCoro::Task<ListPage<CollectionSummary>> Collections::fetchMine(int page, int pageSize, QString keyword)
{
    // This is no coroutine: it hands on the task of fetchPage(), so nothing of this object is
    // needed here after the answer.
    return fetchPage<CollectionSummary>(m_client, ApiPath::collectionMine, page, pageSize,
                                        {{"keyword", unlessEmpty(keyword)}});
}

QCoro::Task<Collection> Collections::fetchCollection(qint64 id, Reader reader)
{
    const QPointer self(this);
    // Must be taken before the request goes out, as toldSince() compares with this moment and not
    // with the arrival of the answer.
    const qsizetype then = timesTold();
    const RequestPath path = (reader == Reader::owner ? single : shownSingle).of({id});
    auto collection = readRecord<Collection>(co_await m_client.getApi(path));
    // Without this object the collection is still returned, just as the server sent it.
    if (self)
        updateRecord(collection, toldSince(then, id));
    co_return collection;
}

QCoro::Task<ListPage<ArtworkSummary>> Collections::fetchWorks(qint64 id, Reader reader, int page, int pageSize,
                                                              QString keyword)
{
    return fetchPage<ArtworkSummary>(m_client, (reader == Reader::owner ? works : shownWorks).of({id}), page, pageSize,
                                     {{"keyword", unlessEmpty(keyword)}});
}

QCoro::Task<ListPage<ArtworkSummary>> Collections::fetchSelectableWorks(qint64 id, int page, int pageSize)
{
    return fetchPage<ArtworkSummary>(m_client, selectableWorks.of({id}), page, pageSize);
}

QCoro::Task<> Collections::update(qint64 id, QString title, QString description)
{
    const QPointer self(this);
    const QJsonObject fields{{"title", title}, {"description", description}};
    co_await m_client.putApi(single.of({id}), fields);
    // The fields that were sent are also the ones told, so no second fetch is needed.
    if (self)
        tellChange(id, fields);
}

QCoro::Task<> Collections::remove(qint64 id)
{
    const QPointer self(this);
    co_await m_client.remove(single.of({id}));
    // Also reached when the collection was gone already, since the client counts that as deleted.
    if (self)
        emit removed(id);
}

QCoro::Task<> Collections::addWorks(qint64 id, QList<qint64> artworkIds)
{
    const QPointer self(this);
    QJsonArray entries;
    // Every new entry goes out with the same sort value, so the order of artworkIds is not
    // expressed by it.
    for (const qint64 artworkId : artworkIds)
        entries += QJsonObject{{"artwork_id", artworkId}, {"sort", 0}};
    co_await m_client.postApi(works.of({id}), {{"artworks", entries}});
    if (self)
        emit worksChanged(id);
}

QCoro::Task<> Collections::removeWorks(qint64 id, QList<qint64> artworkIds)
{
    const QPointer self(this);
    co_await m_client.deleteApi(works.of({id}), {{"artwork_ids", FieldForm<QList<qint64>>::write(artworkIds)}});
    if (self)
        emit worksChanged(id);
}

QCoro::Task<> Collections::sortWorks(qint64 id, QList<qint64> artworkIds)
{
    const QPointer self(this);
    co_await m_client.putApi(order.of({id}), {{"artworks", orderOf(artworkIds, 10)}});
    // The signal carries only the id of the collection; whoever shows its works has to get their
    // new order elsewhere.
    if (self)
        emit worksChanged(id);
}
