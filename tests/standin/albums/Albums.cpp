/*
 * Keeps the albums in a list in memory, the latest first, and answers requests to create, change,
 * list, fill and sort them. Handlers for a single album get it through find or findOwn, which
 * check who may see or change it, while the lists apply the same rule of visibility in albumsFor.
 * An album holds just the ids of its works. Artworks turns these into works for a given viewer at
 * each request, so counts and previews differ between viewers.
 */
#include "Albums.h"

#include "standin/artworks/WorkOrder.h"
#include "standin/artworks/WorkPreviews.h"
#include "standin/server/Pages.h"

namespace standin {

Albums::Albums(PathServer &server, Accounts &accounts, Artworks &artworks)
    : m_accounts(accounts)
    , m_artworks(artworks)
{
    answerAlbums(server);
    answerLists(server);
    answerWorks(server);
}

// A new album is public. The reference points into the list and holds until the list next changes,
// as prepending moves the other albums.
Albums::Album &Albums::add(const Account &owner, const QString &title, const QList<qint64> &works)
{
    albums.prepend({++m_latestId, owner.uuid(), {{"title", title}, {"is_public", 1}}, works});
    return albums.first();
}

// A private album is refused in the same way as one that does not exist, so the answer does not
// give it away. Fields without is_public count as private, and a null viewer sees public albums
// only.
Albums::Album &Albums::find(const Request &request, const Account *viewer)
{
    const auto found = std::ranges::find(albums, request.ids.first().toLongLong(), &Album::id);
    if (found == albums.end() || (found->fields["is_public"] != 1 && (!viewer || viewer->uuid() != found->owner)))
        throw Refusal{404, "no such album", 404};
    return *found;
}

// For somebody else's album the refusal is 404 if it is private, because find throws first, and
// 403 if it is public.
Albums::Album &Albums::findOwn(const Request &request)
{
    const Account &account = m_accounts.of(request);
    Album &album = find(request, &account);
    if (album.owner != account.uuid())
        throw Refusal{403, "the album of somebody else"};
    return album;
}

// The computed values are set after the fields are copied, so they win over values of the same
// name that came with a request. The owner's account must still exist, since the result of
// withUuid is used without a check.
QJsonObject Albums::summaryFor(const Album &album, const Account *viewer) const
{
    const QList<const Artworks::Work *> works = m_artworks.choose(album.works, viewer);
    QJsonObject summary = album.fields;
    summary["id"] = album.id;
    summary["artwork_count"] = works.size();
    summary["preview_artworks"] = previewsOf(works);
    summary["is_owner"] = viewer && viewer->uuid() == album.owner;
    summary["author"] = QJsonObject{{"public_id", m_accounts.withUuid(album.owner)->profile["public_id"]}};
    return summary;
}

void Albums::answerAlbums(PathServer &server)
{
    server.answer("POST /api/album", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        if (request.text("title").isEmpty())
            throw Refusal{400};
        Album &album = add(account, {});
        // This replaces the fields that add has set, including is_public, so the new album is
        // public only if the request says so.
        album.fields = request.json();
        return summaryFor(album, &account);
    });
    server.answer("GET /api/album/*", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        return summaryFor(find(request, viewer), viewer);
    });
    server.answer("PUT /api/album/*", [this](const Request &request) {
        Album &album = findOwn(request);
        // Fields are replaced as a whole: what the request leaves out is gone. The id, the owner
        // and the works are kept outside of them and stay.
        album.fields = request.json();
        return summaryFor(album, &m_accounts.of(request));
    });
    server.answer("DELETE /api/album/*", [this](const Request &request) {
        // The id is copied before the removal starts, because the reference from findOwn points
        // into the list that is being changed.
        albums.removeIf([id = findOwn(request).id](const Album &album) { return album.id == id; });
        return QJsonObject();
    });
}

// Keeps the order of the list and shows private albums to their owner only, whatever fits accepts.
// The caller's condition therefore only has to say which albums are meant.
template <class Fits> QJsonArray Albums::albumsFor(const Account *viewer, Fits fits) const
{
    QJsonArray list;
    for (const Album &album : albums) {
        if (fits(album) && (album.fields["is_public"] == 1 || (viewer && viewer->uuid() == album.owner)))
            list += summaryFor(album, viewer);
    }
    return list;
}

void Albums::answerLists(PathServer &server)
{
    server.answer("GET /api/album/mine", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        return pageOf(albumsFor(&account,
                                [&](const Album &album) {
                                    return album.owner == account.uuid() && request.looksFor(album.fields["title"]);
                                }),
                      request);
    });
    server.answer("GET /api/user-homepage/*/albums", [this](const Request &request) {
        const auto isTheirs = [&](const Album &album) {
            const qint64 publicId = m_accounts.withUuid(album.owner)->profile["public_id"].toInteger();
            return publicId == request.ids.first().toLongLong() && request.looksFor(album.fields["title"]);
        };
        return pageOf(albumsFor(m_accounts.ofOptional(request), isTheirs), request);
    });
    // Unlike the other lists this one is not split into pages. An id that is in no album gives an
    // empty list.
    server.answer("GET /api/artwork/*/albums", [this](const Request &request) {
        const qint64 id = request.ids.first().toLongLong();
        return albumsFor(m_accounts.ofOptional(request), [&](const Album &album) { return album.works.contains(id); });
    });
}

static QList<qint64> artworkIds(const Request &request)
{
    QList<qint64> ids;
    for (const QJsonValue id : request.json()["artwork_ids"].toArray())
        ids += id.toInteger();
    return ids;
}

void Albums::answerWorks(PathServer &server)
{
    server.answer("GET /api/album/*/works", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        const Album &album = find(request, viewer);
        // Without the flag even the owner gets just the works that everybody sees. The summaries
        // are still made for the real viewer, so marks such as is_liked stay right.
        const bool withHidden = request.number("includeHidden", 0) == 1;
        return pageOf(m_artworks.choose(album.works, withHidden ? viewer : nullptr), request,
                      [=, this](const Artworks::Work *work) { return m_artworks.summaryFor(*work, viewer); });
    });
    server.answer("POST /api/album/*/works", [this](const Request &request) {
        Album &album = findOwn(request);
        const qsizetype before = album.works.size();
        // Works of others and works already in the album are passed over silently: with 1 in the
        // album, a request for 1, 2 and 2 adds one, if 2 belongs to the owner. An id that cannot
        // be found ends the request, and those added before it stay.
        for (const qint64 id : artworkIds(request)) {
            const Artworks::Work &work = m_artworks.find(QString::number(id), &m_accounts.of(request));
            if (work.owner == album.owner && !album.works.contains(id))
                album.works += id;
        }
        return QJsonObject{{"added_count", album.works.size() - before}};
    });
    server.answer("DELETE /api/album/*/works", [this](const Request &request) {
        Album &album = findOwn(request);
        const QList<qint64> ids = artworkIds(request);
        return QJsonObject{{"removed_count", album.works.removeIf([&](qint64 id) { return ids.contains(id); })}};
    });
    server.answer("PUT /api/album/*/works/sort", [this](const Request &request) {
        sortWorks(findOwn(request).works, request);
        return QJsonObject();
    });
}

} // namespace standin
