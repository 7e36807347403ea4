#include "CloudList.h"

#include "api/address/ApiPath.h"
#include "api/client/ApiException.h"
#include "store/documents/DocumentList.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/CloudCatalog.h"
#include "sync/catalog/SyncAccounts.h"
#include "sync/exchange/CloudFolders.h"

using Report = std::function<void(int)>;

/// Of a server that does not tell how far its list goes, which is no sign that it has lost something.
static constexpr qint64 unknownCursor = -1;

/// How far the list is known; nothing when it must be read whole.
static std::optional<qint64> knownCursor(Connection &connection, const QString &user)
{
    if (syncMeta(connection, "user_uuid") != user || syncMeta(connection, "restored"))
        return std::nullopt;
    const qint64 cursor = syncMetaNumber(connection, "cursor");
    return cursor > 0 ? std::optional(cursor) : std::nullopt;
}

/// The cursor itself is forgotten when somebody else signs in.
static QString farthestKey(const QString &user) { return "farthest_cursor " + user; }

/// Those that the cloud lacks, or has as they were before, go there once more.
static void settleFolders(Connection &connection, const QList<CloudFolderEntry> &cloud)
{
    for (SyncEntityState &state : syncStates(connection, SyncEntity::folder)) {
        const auto there = std::ranges::find(cloud, state.syncId, &CloudFolderEntry::syncId);
        const qint64 rev = there == cloud.end() ? 0 : there->rev;
        if (state.cloudRev <= rev)
            continue;
        state.cloudRev = rev;
        ++state.localRev;
        state.state = SyncState::pending;
        storeSyncState(connection, state);
    }
}

static void settleDocuments(Connection &connection)
{
    const QStringList ids = documentIds(connection, false);
    const QSet<QString> present(ids.begin(), ids.end());
    for (SyncEntityState &state : syncStates(connection, SyncEntity::document)) {
        if (state.cloudRev == 0 || !present.contains(state.entityId))
            continue;
        const auto entry = catalogEntry(connection, state.syncId);
        if (!entry) {
            restartAsNewUpload(connection, state.entityId);
        } else if (entry->contentHash != state.baseHash && !state.hasLocalChanges()) {
            ++state.localRev;
            state.state = SyncState::pending;
            storeSyncState(connection, state);
        }
    }
}

/// This library or the cloud went back to an earlier time. What the cloud lacks was not deleted by anybody, and what
/// differs there need not be newer.
static void settleRestored(Connection &connection, const QList<CloudFolderEntry> &folders)
{
    if (!syncMeta(connection, "restored"))
        return;
    settleDocuments(connection);
    settleFolders(connection, folders);
    // What both sides had last was before that time, too, and would let one of them win without a question.
    connection.execute("DELETE FROM sync_versions");
    removeSyncMeta(connection, {"restored"});
}

/// Where nothing has ever happened, nobody has deleted what was there.
static bool isCloudAnew(Connection &connection, const ManifestPage &last)
{
    return last.cursor == 0
        && connection
               .value("SELECT 1 FROM sync_entity_state WHERE entity_type = 'document' AND cloud_rev > 0"
                      " AND NOT EXISTS (SELECT 1 FROM sync_cloud_catalog)")
               .isValid();
}

static void noteLoss(Connection &connection) { setSyncMeta(connection, "restored", "1"); }

static void noteFarthest(Connection &connection, qint64 cursor)
{
    setSyncMeta(connection, farthestKey(syncMeta(connection, "catalog_user").value_or("")), QString::number(cursor));
}

static void noteCursor(Connection &connection, const ManifestPage &page)
{
    setSyncMeta(connection, "cursor", QString::number(page.cursor));
    noteFarthest(connection, page.cursor);
    setSyncMeta(connection, "tree_rev", QString::number(page.treeRev));
}

static void takeChanges(Connection &connection, const ManifestPage &page)
{
    mergeCatalogPage(connection, page.documents, page.deleted);
    noteCursor(connection, page);
}

static void takePage(Connection &connection, const ManifestPage &page, qint64 mark)
{
    mergeCatalogPage(connection, page.documents, {}, mark);
}

static void finishList(Connection &connection, const ManifestPage &last, const QList<CloudFolderEntry> &folders,
                       qint64 mark, const QString &user)
{
    finishCatalog(connection, mark);
    claimLibrary(connection, user);
    if (isCloudAnew(connection, last))
        noteLoss(connection);
    settleRestored(connection, folders);
    noteCursor(connection, last);
}

/// What the pages have named is enough to go on with, unless it must first be found out whose library this is.
static void leaveUnfinished(Connection &connection, const QString &user)
{
    if (syncMeta(connection, "user_uuid") != user || syncMeta(connection, "restored"))
        throw Failure("the list of the cloud keeps changing", "syncCloudBusy");
    removeSyncMeta(connection, {"cursor"});
}

static QCoro::Task<qint64> cloudCursor(ExchangePtr exchange)
{
    co_return (co_await exchange->get(ApiPath::syncStatus))["cursor"].toInteger(unknownCursor);
}

static QCoro::Task<ManifestPage> fetchPage(ExchangePtr exchange, qint64 since, int offset)
{
    const Query query{{"since", since}, {"offset", offset}, {"limit", 500}};
    co_return readRecord<ManifestPage>(co_await exchange->get(ApiPath::syncManifest, query));
}

/// Tells whether the server could say what has changed.
static QCoro::Task<bool> readChanges(ExchangePtr exchange, qint64 since, Report report)
{
    int count = 0;
    ManifestPage page;
    do {
        page = co_await fetchPage(exchange, since, 0);
        if (!page.isDelta || page.cursor < since || (page.hasMore && page.cursor == since))
            co_return false;
        co_await exchange->change(takeChanges, page);
        since = page.cursor;
        count += int(page.documents.size());
        report(count);
    } while (page.hasMore);
    co_return true;
}

/// Tells whether all was seen. When something is deleted in between, the rest moves up and one document is missed.
static QCoro::Task<bool> readAll(ExchangePtr exchange, qint64 cursor, Report report)
{
    constexpr int mostPages = 1000; // a server may answer the same one again and again
    const qint64 mark = co_await exchange->change(beginCatalog, exchange->user);
    int count = 0;
    int pages = 0;
    ManifestPage page;
    do {
        if (++pages > mostPages)
            throw ApiException(-1, "apiInvalidResponse");
        page = co_await fetchPage(exchange, 0, count);
        co_await exchange->change(takePage, page, mark);
        count += int(page.documents.size());
        report(count);
    } while (page.hasMore && !page.documents.isEmpty());
    const auto folders = co_await listFolders(exchange);
    if (page.hasMore || cursor != co_await cloudCursor(exchange))
        co_return false;
    co_await exchange->change(finishList, page, folders, mark, exchange->user);
    co_return true;
}

QCoro::Task<> readCloudList(ExchangePtr exchange, Report report)
{
    qint64 cursor = co_await cloudCursor(exchange);
    const std::optional<qint64> known = co_await exchange->read(knownCursor, exchange->user);
    const qint64 farthest = co_await exchange->read(syncMetaNumber, farthestKey(exchange->user));
    if (cursor != unknownCursor && cursor < std::max(farthest, known.value_or(0))) {
        co_await exchange->change(noteLoss);
    } else if (known == cursor) {
        co_return;
    } else if (known && co_await readChanges(exchange, *known, report)) {
        co_return;
    }
    for (int attempt = 0; attempt < 3; ++attempt) {
        if (co_await readAll(exchange, cursor, report))
            co_return;
        cursor = co_await cloudCursor(exchange);
    }
    co_await exchange->change(leaveUnfinished, exchange->user);
}

QCoro::Task<> noteCloudAfterwards(ExchangePtr exchange)
{
    const qint64 cursor = co_await cloudCursor(exchange);
    if (cursor != unknownCursor)
        co_await exchange->change(noteFarthest, cursor);
}
