/*
 * Brings the library in line with the list of the cloud, as far as nothing was changed here.
 * Documents that are new, or whose content was never fetched, get a placeholder made from the
 * catalog entry alone, in portions. Those with content here are fetched and replaced one by one,
 * and a failure that concerns a single document is only counted. As the comparison is made before
 * all these waits, each step looks at the current state again before it writes.
 */
#include "PlaceDocuments.h"

#include "patterns/document/DocumentIds.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/sync/SentVersions.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/catalog/CloudCatalog.h"
#include "sync/comparison/SyncComparison.h"
#include "sync/documents/PlacedContent.h"
#include "sync/exchange/AtOnce.h"

void removeDeletedDocuments(Connection &connection)
{
    const SyncComparison comparison = compareWithCloud(connection);
    for (const CloudCatalogEntry &gone : comparison.cloudDeleted) {
        removeDocument(connection, *gone.localDocId);
        deleteSyncState(connection, SyncEntity::document, *gone.localDocId);
    }
    for (const SyncConflict &conflict : comparison.conflicts) {
        // Conflicts with a version in the cloud are not for this function; the rest were changed
        // here and deleted there.
        if (conflict.cloud)
            continue;
        SyncEntityState state = conflict.state;
        // If the server cannot have the document under its sync id, it starts over as a new
        // upload. Otherwise it keeps the id and only waits to be sent.
        if (!mayBeOnServer(connection, state.syncId)) {
            restartAsNewUpload(connection, state.entityId);
        } else {
            // Whoever deleted it may have seen all that is here. The server tells when it is sent again.
            state.state = SyncState::pending;
            storeSyncState(connection, state);
        }
    }
}

static void storePlaceholder(Connection &connection, const CloudCatalogEntry &entry, const SyncEntityState &state)
{
    constexpr int usualSide = 32;
    // Each side is judged on its own: if only the width is impossible, it becomes 32 and the
    // height stays as listed.
    const auto sideOf = [](int side) { return PatternDocument::isPossibleSide(side) ? side : usualSide; };
    PatternDocument document;
    document.id = state.entityId;
    document.name = entry.title.trimmed();
    document.width = sideOf(entry.width);
    document.height = sideOf(entry.height);
    // Without a date in the catalog, the document gets the start of 1970 rather than the current
    // time, so it does not pass for one that was just changed.
    document.createdAt = document.updatedAt = entry.updatedAt.value_or(QDateTime::fromMSecsSinceEpoch(0, Qt::UTC));
    document.cloudSyncId = entry.syncId;
    document.cloudColorCount = entry.colorCount;
    document.cloudContentHash = entry.contentHash;
    document.category = localFolder(connection, entry.folderSyncId);
    document.docType = "cloud";
    document.designStage = DesignStage::done;
    storeDocument(connection, document);
    // The state may be a new one from stateForPlaceholder(). It has to be stored before
    // markSynced(), which gets only the entity id to find it by.
    storeSyncState(connection, state);
    markSynced(connection, SyncEntity::document, state.entityId, entry.cloudRev, entry.contentHash, state.localRev);
}

/// Keeps the id that the document had here before, if it is free.
static SyncEntityState stateForPlaceholder(Connection &connection, const CloudCatalogEntry &entry)
{
    if (const auto known = syncStateBySyncId(connection, SyncEntity::document, entry.syncId))
        return *known;
    SyncEntityState state;
    state.syncId = entry.syncId;
    // For the sync id "abc" without an earlier local id this gives "cloud_abc". If a document or a
    // sync state has that already, a new id is added after another underscore, so nothing is
    // overwritten.
    state.entityId = entry.localDocId.value_or("cloud_" + entry.syncId);
    if (hasDocument(connection, state.entityId) || syncState(connection, SyncEntity::document, state.entityId))
        state.entityId += '_' + newId();
    return state;
}

static bool isDeletedHere(Connection &connection, const QString &syncId)
{
    // Only whether there is a row matters. Without this check, a document deleted here would come
    // back from the catalog before its deletion has reached the server.
    return connection.value("SELECT 1 FROM sync_tombstone WHERE entity_type = 'document' AND sync_id = ?", {syncId})
        .isValid();
}

bool placePlaceholder(Connection &connection, const QString &syncId)
{
    // The checks and the storing share one transaction, so that no content can arrive between them
    // and be overwritten by a placeholder.
    return connection.transaction([&] {
        const auto entry = catalogEntry(connection, syncId);
        if (!entry || isDeletedHere(connection, syncId))
            return false;
        const SyncEntityState state = stateForPlaceholder(connection, *entry);
        if (hasDocument(connection, state.entityId) && cloudPlaceholderIds(connection, {state.entityId}).isEmpty())
            return false; // it has come meanwhile
        storePlaceholder(connection, *entry, state);
        return true;
    });
}

static int placePlaceholders(Connection &connection, const QStringList &syncIds)
{
    // The predicate does the work itself: it is called once for each id, and those for which
    // something was stored are counted.
    return int(std::ranges::count_if(syncIds, [&](const QString &id) { return placePlaceholder(connection, id); }));
}

static QCoro::Task<> placeWithoutContent(ExchangePtr exchange, QStringList syncIds)
{
    constexpr qsizetype portion = 100; // the user may want to save something in between
    // 250 ids make three transactions of 100, 100 and 50. If a later one fails, the earlier
    // portions stay.
    for (qsizetype i = 0; i < syncIds.size(); i += portion)
        exchange->result.downloaded += co_await exchange->change(placePlaceholders, syncIds.mid(i, portion));
}

static QStringList syncIdsOf(const QList<CloudCatalogEntry> &entries)
{
    QStringList ids;
    for (const CloudCatalogEntry &entry : entries)
        ids += entry.syncId;
    return ids;
}

QCoro::Task<> placeNewDocuments(ExchangePtr exchange)
{
    const SyncComparison comparison = co_await exchange->read(compareWithCloud);
    co_await placeWithoutContent(exchange, syncIdsOf(comparison.cloudNew));
}

/// Older versions of this program send a document that only stands for its content, once it is moved. Then the drawing
/// here goes back into the cloud. Tells whether what is here was replaced.
static bool takeVersion(Connection &connection, const CloudContent &content, const SyncEntityState &state)
{
    const bool isDrawnHere =
        connection.value("SELECT 1 FROM animation_frames WHERE doc_id = ?", {state.entityId}).isValid();
    // Replacing is right if the cloud's version has frames, or if there are none here that could
    // be lost.
    if (!content.document.frames.isEmpty() || !isDrawnHere)
        return replaceRevision(connection, content, state.localRev);
    keepVersion(connection, content.version);
    // Marks one revision less than the current one as synced: with localRev 7 that is 6. So the
    // document still counts as changed here, and its drawing will be sent.
    markSynced(connection, SyncEntity::document, state.entityId, content.cloudRev, content.version.hash,
               state.localRev - 1);
    return false;
}

static QCoro::Task<> update(ExchangePtr exchange, QString syncId)
{
    // The comparison may be old by now. If the user has changed the document since, it is left
    // alone, and a later exchange sees both sides.
    const auto state = co_await exchange->read(syncStateBySyncId, SyncEntity::document, syncId);
    if (!state || state->hasLocalChanges())
        co_return;
    try {
        const CloudContent content = co_await exchange->fetch(syncId);
        // The state is the one from before the fetch, so takeVersion() works with the local
        // revision as it was before the wait.
        exchange->result.downloaded += co_await exchange->change(takeVersion, content, *state);
    } catch (const Failure &failure) {
        if (endsExchange(failure))
            throw;
        qInfo("A document stays as it was: %s", failure.what());
        ++exchange->result.failed;
    }
}

QCoro::Task<> placeDocuments(ExchangePtr exchange)
{
    const SyncComparison comparison = co_await exchange->read(compareWithCloud);
    QStringList withoutContent = syncIdsOf(comparison.cloudNew);
    QStringList outdated;
    // The conditional picks the list itself, not a copy, and the id is appended to it. An updated
    // entry that was never downloaded only needs its placeholder renewed.
    for (const CloudCatalogEntry &entry : comparison.cloudUpdated)
        (entry.downloaded ? outdated : withoutContent) += entry.syncId;

    co_await placeWithoutContent(exchange, withoutContent);
    co_await atOnce<QString>(outdated, [exchange](const QString &syncId) { return update(exchange, syncId); });
}
