/*
 * Answers requests about collections from one list in memory, for their owners and for visitors. A
 * request for one collection goes through find(), and on the owners' paths through findOwn(),
 * which also refuses other accounts. The answer is then built for a viewer, the account of the
 * request or null for visitors, and Artworks chooses the works for that viewer. Requests change
 * the list in place, so later ones see the result.
 */
#include "Collections.h"

#include "standin/artworks/WorkOrder.h"
#include "standin/artworks/WorkPreviews.h"
#include "standin/server/Pages.h"

namespace standin {

Collections::Collections(PathServer &server, Accounts &accounts, Artworks &artworks)
    : m_accounts(accounts)
    , m_artworks(artworks)
{
    answerOwners(server);
    answerWorks(server);
    answerVisitors(server);
}

// Puts the new collection in front, so the list runs from the latest to the oldest; the first id
// is 701. The reference points into the list, so it must not be used after another collection is
// added or deleted.
Collections::Collection &Collections::add(const Account &owner, const QString &title, const QList<qint64> &works)
{
    collections.prepend({++m_latestId, owner.uuid(), {{"title", title}}, works});
    return collections.first();
}

// An id that is not a number becomes 0, which add() never gives out, so it ends in the 404 as
// well.
Collections::Collection &Collections::find(const Request &request)
{
    const auto found = std::ranges::find(collections, request.ids.first().toLongLong(), &Collection::id);
    if (found == collections.end())
        throw Refusal{404, "no such collection", 404};
    return *found;
}

Collections::Collection &Collections::findOwn(const Request &request)
{
    Collection &collection = find(request);
    if (collection.owner != m_accounts.of(request).uuid())
        throw Refusal{403, "the collection of somebody else"};
    return collection;
}

QJsonObject Collections::summaryFor(const Collection &collection, const Account *viewer) const
{
    // Starts from the stored fields, so that an id or artwork_count that a PUT left among them is
    // overwritten. The count is that of the works chosen for the viewer, not of the stored ids.
    QJsonObject summary = collection.fields;
    summary["id"] = collection.id;
    summary["artwork_count"] = m_artworks.choose(collection.works, viewer).size();
    return summary;
}

QJsonObject Collections::showWorks(const QList<qint64> &ids, const Request &request, const Account *viewer) const
{
    QList<const Artworks::Work *> works = m_artworks.choose(ids, viewer);
    // Filters by title before pageOf(), so that the page is cut from the matching works only.
    works.removeIf([&](const Artworks::Work *work) { return !request.looksFor(work->summary["title"]); });
    return pageOf(works, request,
                  [=, this](const Artworks::Work *work) { return m_artworks.summaryFor(*work, viewer); });
}

void Collections::answerVisitors(PathServer &server)
{
    server.answer("GET /api/user-homepage/collections/*",
                  [this](const Request &request) { return summaryFor(find(request), nullptr); });
    server.answer("GET /api/user-homepage/collections/*/artworks",
                  [this](const Request &request) { return showWorks(find(request).works, request, nullptr); });
}

void Collections::answerOwners(PathServer &server)
{
    server.answer("GET /api/collection/mine", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        QJsonArray mine;
        for (const Collection &collection : std::as_const(collections)) {
            if (collection.owner != account.uuid() || !request.looksFor(collection.fields["title"]))
                continue;
            QJsonObject summary = summaryFor(collection, &account);
            summary["preview_artworks"] = previewsOf(m_artworks.choose(collection.works, &account));
            mine += summary;
        }
        return pageOf(mine, request);
    });
    server.answer("GET /api/collection/*",
                  [this](const Request &request) { return summaryFor(findOwn(request), &m_accounts.of(request)); });
    server.answer("PUT /api/collection/*", [this](const Request &request) {
        Collection &collection = findOwn(request);
        // The body replaces all the fields at once: a title that it leaves out is gone.
        collection.fields = request.json();
        return summaryFor(collection, &m_accounts.of(request));
    });
    server.answer("DELETE /api/collection/*", [this](const Request &request) {
        // findOwn() runs while the lambda is made, before the removal starts, so a refusal leaves
        // the list as it was. The id is copied, since a reference into the list would not survive
        // the removal.
        collections.removeIf([id = findOwn(request).id](const Collection &collection) { return collection.id == id; });
        return QJsonObject();
    });
}

void Collections::answerWorks(PathServer &server)
{
    server.answer("GET /api/collection/*/artworks", [this](const Request &request) {
        return showWorks(findOwn(request).works, request, &m_accounts.of(request));
    });
    server.answer("GET /api/collection/*/selectable-artworks", [this](const Request &request) {
        const Collection &collection = findOwn(request);
        QList<qint64> ids;
        for (const Artworks::Work &work : std::as_const(m_artworks.works)) {
            // Offers the owner's works that are not in the collection yet: with works 1, 2 and 3
            // and a collection of 2, these are 1 and 3.
            if (work.owner == collection.owner && !collection.works.contains(work.id()))
                ids += work.id();
        }
        return showWorks(ids, request, &m_accounts.of(request));
    });
    server.answer("POST /api/collection/*/artworks", [this](const Request &request) {
        Collection &collection = findOwn(request);
        const QJsonArray added = request.json()["artworks"].toArray();
        for (const QJsonValue entry : added)
            collection.works += entry["artwork_id"].toInteger();
        return QJsonObject{{"added_count", added.size()}};
    });
    server.answer("DELETE /api/collection/*/artworks", [this](const Request &request) {
        const QJsonArray ids = request.json()["artwork_ids"].toArray();
        // Counts only what was really in the collection: from 5, 6 and 7, the ids 6 and 9 take
        // away one and leave 5 and 7.
        return QJsonObject{
            {"removed_count", findOwn(request).works.removeIf([&](qint64 id) { return ids.contains(id); })}};
    });
    server.answer("PUT /api/collection/*/artworks/sort", [this](const Request &request) {
        sortWorks(findOwn(request).works, request);
        return QJsonObject();
    });
}

} // namespace standin
