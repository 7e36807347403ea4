/*
 * Carries out what the user decided about a document that differs between here and the cloud, or
 * about its deletion. A decision about a difference arrives with the state that was shown, and the
 * database steps compare it with the present one before they write, throwing changedMeanwhile when
 * it no longer fits. Requests run between those steps, so what was read before a request need not
 * hold after it. Deleting the cloud's copy writes its tombstone before the request, so that a lost
 * answer leaves something for the next exchange to go by.
 */
#include "Choices.h"

#include "api/address/ApiPath.h"
#include "patterns/document/DocumentIds.h"
#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/catalog/CloudCatalog.h"
#include "sync/documents/PlacedContent.h"
#include "sync/exchange/CloudFolders.h"
#include "sync/exchange/PlaceDocuments.h"
#include "sync/exchange/PushDeletions.h"
#include "sync/exchange/PushDocuments.h"

Failure changedMeanwhile() { return Failure("the document has changed since it was shown", "syncChangedMeanwhile"); }

// Reads the state again, since it may have changed while the user was deciding. Revisions are not
// compared here: a caller that would lose newer drawings must do that itself.
static SyncEntityState presentState(Connection &connection, const SyncEntityState &shown)
{
    const auto state = syncState(connection, SyncEntity::document, shown.entityId);
    if (!state || state->syncId != shown.syncId)
        throw changedMeanwhile();
    return *state;
}

/// The user takes for gone what the cloud has again.
static void checkIsGone(Connection &connection, const QString &syncId)
{
    if (catalogEntry(connection, syncId))
        throw changedMeanwhile();
}

static void prepareUpload(Connection &connection, const SyncConflict &shown)
{
    SyncEntityState state = presentState(connection, shown.state);
    if (!shown.cloud) {
        checkIsGone(connection, state.syncId);
        restartAsNewUpload(connection, state.entityId);
        return;
    }
    // The server takes it only in the place of the version that the user saw.
    state.cloudRev = shown.cloud->cloudRev;
    // With the seen hash as its base, othersVersions no longer takes that version for somebody
    // else's change, but still lists one with another hash.
    state.baseHash = shown.cloud->contentHash;
    state.state = SyncState::pending;
    storeSyncState(connection, state);
}

QCoro::Task<> keepLocal(ExchangePtr exchange, SyncConflict shown)
{
    // pushDocument gets only the id, so what the user agreed to replace must be in the stored
    // state before it runs.
    co_await exchange->change(prepareUpload, shown);
    if (!co_await pushDocument(exchange, shown.state.entityId))
        throw changedMeanwhile();
}

static void removeSeen(Connection &connection, const SyncEntityState &shown)
{
    // The cloud has no copy to fall back on, so a single newer revision stops the removal: shown
    // at 7 and now at 8 throws.
    if (presentState(connection, shown).localRev != shown.localRev)
        throw changedMeanwhile();
    checkIsGone(connection, shown.syncId);
    removeDocument(connection, shown.entityId);
    deleteSyncState(connection, SyncEntity::document, shown.entityId);
}

// The hash is compared after the fetch, because the cloud may have received another version since
// the user looked. replaceRevision is given the shown local revision, and a refusal from it counts
// as a change, too.
static QCoro::Task<> takeCloudVersion(ExchangePtr exchange, SyncEntityState shown, QString hash)
{
    if (!co_await exchange->has(shown.syncId))
        throw changedMeanwhile();
    const CloudContent content = co_await exchange->fetch(shown.syncId);
    if (content.version.hash != hash || !co_await exchange->change(replaceRevision, content, shown.localRev))
        throw changedMeanwhile();
}

QCoro::Task<> keepCloud(ExchangePtr exchange, SyncConflict shown)
{
    if (shown.cloud)
        co_await takeCloudVersion(exchange, shown.state, shown.cloud->contentHash);
    else
        co_await exchange->change(removeSeen, shown.state);
}

/// Whatever was drawn since goes into the copy, so the user need not have seen it.
static void replaceWithCopy(Connection &connection, const CloudContent &content, const SyncEntityState &shown,
                            const QString &copyName)
{
    const SyncEntityState state = presentState(connection, shown);
    const auto document = loadDocument(connection, state.entityId);
    if (!document)
        throw changedMeanwhile();
    // The copy is made and saved before the cloud's content replaces the document, or the local
    // drawing would be lost. The replacement below names the revision just read, not the shown
    // one, because the copy holds everything up to it.
    PatternDocument copy = copyOfDocument(*document, newId(), copyName);
    copy.createdAt = copy.updatedAt = QDateTime::currentDateTime();
    saveDocument(connection, copy);
    replaceRevision(connection, content, state.localRev);
}

QCoro::Task<> keepBoth(ExchangePtr exchange, SyncConflict shown, QString copyName)
{
    // Fetching first means that a failed download leaves no copy behind.
    const CloudContent content = co_await exchange->fetch(shown.state.syncId);
    co_await exchange->change(replaceWithCopy, content, shown.state, copyName);
}

static void deleteSeen(Connection &connection, const SyncEntityState &shown)
{
    if (presentState(connection, shown).localRev != shown.localRev)
        throw changedMeanwhile();
    deleteDocument(connection, shown.entityId); // the server may have it, without having answered
}

QCoro::Task<> revert(ExchangePtr exchange, SyncEntityState shown, QString cloudHash)
{
    // A cloud revision above 0 means that there is a version in the cloud to go back to. At 0
    // there is none, and reverting deletes the document.
    if (shown.cloudRev > 0)
        co_await takeCloudVersion(exchange, shown, cloudHash);
    else
        co_await exchange->change(deleteSeen, shown);
}

/// A document that comes back needs its folder.
static void keepInCloud(Connection &connection, const QString &syncId, const std::optional<QString> &folderSyncId)
{
    deleteTombstone(connection, SyncEntity::document, syncId);
    deleteTombstone(connection, SyncEntity::folder, folderSyncId.value_or(QString()));
    joinAgain(connection, syncId);
}

QCoro::Task<bool> restoreFromTrash(ExchangePtr exchange, QString syncId, std::optional<QString> folderSyncId)
{
    const QJsonArray items{QJsonObject{{"syncId", syncId}}};
    const QJsonObject answer = co_await exchange->post(ApiPath::syncTrashRestore, {{"items", items}});
    // A missing or malformed result reads as undefined, which does not equal true and so counts as
    // not restored. The tombstones are then left alone.
    if (answer["results"][0]["ok"] != true)
        co_return false;
    co_await exchange->change(keepInCloud, syncId, folderSyncId);
    co_return true;
}

/// Answers the id of the document that stands for it now.
static QString undoDeletion(Connection &connection, const QString &syncId)
{
    const auto entry = catalogEntry(connection, syncId);
    if (!entry)
        throw Failure("the cloud does not have the document any more", "syncContentUnknown");
    keepInCloud(connection, syncId, entry->folderSyncId);
    placePlaceholder(connection, syncId);
    // Relies on placePlaceholder having left a state under this sync id.
    return syncStateBySyncId(connection, SyncEntity::document, syncId)->entityId;
}

QCoro::Task<> restoreDeletion(ExchangePtr exchange, QString syncId)
{
    // This must come before the folders are exchanged: takeAnswer leaves out folders that still
    // have a pending tombstone, and the document's folder would not come back. It also lifts that
    // tombstone, so restoreFromTrash below needs no folder.
    const QString id = co_await exchange->change(undoDeletion, syncId);
    if (!co_await exchange->has(syncId)) // it was deleted there, and the answer lost
        co_await restoreFromTrash(exchange, syncId, {});
    co_await exchangeFolders(exchange); // he may have deleted the one in which it lies
    const CloudContent content = co_await exchange->fetch(syncId);
    co_await exchange->change(fillPlaceholder, content, id);
    // So it is newer than what others may have deleted meanwhile.
    co_await exchange->change(markPending, SyncEntity::document, id);
}

/// Parts the document here from its copy in the cloud: if the answer is lost, the next run must not take its deletion
/// for one of the document. Answers the state before, if there is a document.
static std::optional<SyncEntityState> partFromCopy(Connection &connection, const SyncTombstone &deletion)
{
    const auto state = syncStateBySyncId(connection, SyncEntity::document, deletion.syncId);
    connection.store("sync_tombstone", deletion);
    if (!state)
        return std::nullopt;
    const auto document = connection.value("SELECT doc_type FROM documents WHERE id = ?", {state->entityId});
    // A real document stays here and becomes an upload of its own. A placeholder, of type 'cloud',
    // has no drawing to keep and goes together with its state, as does a state whose document is
    // missing.
    if (document.isValid() && document != "cloud") {
        restartAsNewUpload(connection, state->entityId);
        return state;
    }
    removeDocument(connection, state->entityId);
    deleteSyncState(connection, SyncEntity::document, state->entityId);
    return std::nullopt;
}

static void joinWithCopy(Connection &connection, const SyncTombstone &deletion, std::optional<SyncEntityState> before)
{
    if (before) {
        const auto parted = syncState(connection, SyncEntity::document, before->entityId);
        if (!parted)
            return; // deleted meanwhile
        // One revision is taken off for the parting itself. If 5 was synced before, a present 6
        // gives 5 and nothing to send, while 7 gives 6 and the synced state becomes pending. A
        // conflict stays a conflict.
        before->localRev = parted->localRev - 1;
        if (before->hasLocalChanges() && before->state == SyncState::synced)
            before->state = SyncState::pending;
        storeSyncState(connection, *before);
    }
    deleteTombstone(connection, SyncEntity::document, deletion.syncId);
}

QCoro::Task<> deleteCloudCopy(ExchangePtr exchange, CloudCatalogEntry shown)
{
    SyncTombstone deletion;
    deletion.syncId = shown.syncId;
    deletion.deletedAt = QDateTime::currentMSecsSinceEpoch();
    // settleDeletions compares this with the catalog: a higher revision there means that the
    // cloud's copy has changed since it was shown.
    deletion.cloudRev = shown.cloudRev;
    const auto before = co_await exchange->change(partFromCopy, deletion);
    std::exception_ptr refusal;
    try {
        co_await pushDeletion(exchange, deletion);
        co_return;
    } catch (const Failure &failure) {
        // When the whole exchange ends, it is unknown whether the server deleted the copy, so the
        // document stays parted and the tombstone remains.
        if (endsExchange(failure))
            throw;
        // co_await is not allowed inside a handler, so the refusal is kept until the document has
        // been joined with its copy again.
        refusal = std::current_exception();
    }
    co_await exchange->change(joinWithCopy, deletion, before);
    std::rethrow_exception(refusal);
}
