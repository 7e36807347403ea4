/*
 * Finds out whether a cloud version that differs from the known one is really somebody else's,
 * both for documents changed here and for documents deleted here. What stored hashes and sent
 * versions can settle is settled without a download; otherwise the content is fetched, noted in
 * the catalog and compared. Database steps and requests alternate, so each step reads its state
 * and catalog entry again. The results are left in the sync states and tombstones, where later
 * steps of the exchange find them.
 */
#include "CloudConflicts.h"

#include "store/sync/SentVersions.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/catalog/CloudCatalog.h"
#include "sync/comparison/TwoSides.h"
#include "sync/documents/PlacedContent.h"
#include "sync/exchange/AtOnce.h"

QList<CloudCatalogEntry> othersVersions(Connection &connection)
{
    // The join leaves out documents that the catalog lacks. A conflict already looked at counts by
    // revision: noted at 7, it is skipped while the catalog says 7 and listed again at 8. Other
    // states count by content, and IS NOT also lists those whose base hash is null.
    return connection.list<CloudCatalogEntry>(
        "SELECT entry.* FROM sync_entity_state AS known JOIN sync_cloud_catalog AS entry USING (sync_id)"
        " WHERE entity_type = 'document' AND local_rev > synced_rev"
        " AND entity_id IN (SELECT id FROM documents WHERE doc_type IS NOT 'cloud')"
        " AND CASE state WHEN 'conflict' THEN entry.cloud_rev != known.cloud_rev"
        " ELSE entry.content_hash IS NOT base_hash END");
}

/// It may be newer than the list, or known only from a refusal, which does not tell where it lies.
static void noteSeen(Connection &connection, const KnownVersion &version, qint64 cloudRev)
{
    keepVersion(connection, version);
    CloudCatalogEntry entry;
    entry.syncId = version.syncId;
    entry.title = version.name;
    entry.contentHash = version.hash;
    entry.cloudRev = cloudRev;
    entry.folderSyncId = version.folderSyncId;
    // settleSeen looks up the version by the hash in the catalog, so the fetched one must be
    // entered there, or it would not be found.
    noteCloudVersion(connection, entry);
}

/// The server has one of the versions sent from here, and all drawn since then can be sent over it.
static bool settleSent(Connection &connection, const CloudCatalogEntry &entry)
{
    const auto state = syncStateBySyncId(connection, SyncEntity::document, entry.syncId);
    const auto sent = sentVersion(connection, entry.syncId, entry.contentHash);
    if (!state || !sent)
        return false;
    if (const auto version = knownVersion(connection, entry.syncId, entry.contentHash))
        noteSeen(connection, *version, entry.cloudRev);
    // Only the revision that was sent counts as synced, not the present one. Sent at 4 and now at
    // 6, the document still has two revisions to send.
    markSynced(connection, SyncEntity::document, state->entityId, entry.cloudRev, entry.contentHash, sent->localRev);
    return true;
}

/// How many of the local revisions the cloud's version has, if it can be replaced by the one here.
static std::optional<qint64> revisionInCloud(Connection &connection, const SyncEntityState &state,
                                             const KnownVersion &version, const TwoSides &sides)
{
    // One of our own uploads is recognised first; whatever was drawn after it can simply be sent
    // over it.
    if (const auto sent = sentVersion(connection, version.syncId, version.hash, version.fingerprint()))
        return sent->localRev;
    const TwoSides::Parts joined = sides.joined();
    // If joining would change what is here, the cloud has something that is missing here, and
    // replacing its version would lose that.
    if (sides.needChoice() || joined != sides.here)
        return std::nullopt;
    // The comparison counts as 0 or 1. At local revision 6, equal sides give 6 and nothing is left
    // to send; if only this side has more, 5 is answered and the document stays changed.
    return state.localRev - (joined != sides.cloud);
}

static void settleSeen(Connection &connection, const QString &syncId)
{
    // Both are read again, because the user may have drawn, or the entry may have changed, during
    // the fetch.
    auto state = syncStateBySyncId(connection, SyncEntity::document, syncId);
    const auto entry = catalogEntry(connection, syncId);
    const auto version = knownVersion(connection, syncId, entry ? entry->contentHash : QString());
    if (!state || !state->hasLocalChanges() || !version)
        return;
    learnPublication(connection, *state, *version);
    const auto sides = twoSides(connection, *state, version->hash);
    if (!sides)
        return;
    if (const auto revision = revisionInCloud(connection, *state, *version, *sides)) {
        markSynced(connection, SyncEntity::document, state->entityId, entry->cloudRev, version->hash, *revision);
    } else if (sides->needChoice()) {
        markConflict(connection, state->entityId, version->hash, entry->cloudRev, {});
    } else if (state->state == SyncState::conflict) { // the next exchange joins them
        // The base becomes the version that both sides come from, so that the join can tell what
        // each has added. States that are not conflicts need no change here.
        state->baseHash = commonVersion(connection, *state, *version)->hash;
        state->state = SyncState::pending;
        storeSyncState(connection, *state);
    }
}

/// What cannot be looked at is a conflict for the user. The next exchange tries it again.
static void noteUnseen(Connection &connection, const QString &syncId)
{
    if (const auto state = syncStateBySyncId(connection, SyncEntity::document, syncId))
        markConflict(connection, state->entityId, {}, {}, {});
}

static QCoro::Task<> lookAtConflict(ExchangePtr exchange, CloudCatalogEntry entry)
{
    // A hash that was sent from here settles the matter without any download.
    if (co_await exchange->change(settleSent, entry))
        co_return;
    try {
        // Content that is already kept is not fetched again.
        if (!co_await exchange->read(knownVersion, entry.syncId, entry.contentHash)) {
            const CloudContent content = co_await exchange->fetch(entry.syncId);
            co_await exchange->change(noteSeen, content.version, content.cloudRev);
        }
        co_await exchange->change(settleSeen, entry.syncId);
        co_return;
    } catch (const Failure &failure) {
        // Failures that end the exchange are passed on. Others concern this document alone and
        // must not keep the rest from being looked at.
        if (endsExchange(failure))
            throw;
        qInfo("A conflict could not be looked at: %s", failure.what());
    }
    co_await exchange->change(noteUnseen, entry.syncId);
}

/// The content stayed the same, so what was made of it here still fits.
static void followRevisions(Connection &connection)
{
    // Without this, a conflict whose cloud version was stored again unchanged, say as 8 after 7,
    // would be listed by othersVersions once more. It must therefore run before the list is read.
    connection.execute("UPDATE sync_entity_state SET cloud_rev = entry.cloud_rev FROM sync_cloud_catalog AS entry"
                       " WHERE entity_type = 'document' AND entry.sync_id = sync_entity_state.sync_id"
                       " AND entry.content_hash = base_hash AND entry.cloud_rev != sync_entity_state.cloud_rev");
}

QCoro::Task<> lookAtConflicts(ExchangePtr exchange)
{
    co_await exchange->change(followRevisions);
    const auto entries = co_await exchange->read(othersVersions);
    // The entry is passed on by value, since the coroutine needs it beyond its first suspension.
    co_await atOnce<CloudCatalogEntry>(
        entries, [exchange](const CloudCatalogEntry &entry) { return lookAtConflict(exchange, entry); });
}

/// Decides what can be decided without looking. Answers the documents that were changed in the cloud, perhaps by us.
static QStringList settleDeletions(Connection &connection)
{
    QStringList changed;
    // A deletion held as sent is due again as soon as the catalog lists its document.
    connection.execute("UPDATE sync_tombstone SET pushed = 0 WHERE pushed = 1 AND entity_type = 'document'"
                       " AND sync_id IN (SELECT sync_id FROM sync_cloud_catalog)");
    for (const SyncTombstone &tombstone : pendingTombstones(connection)) {
        if (tombstone.entityType != SyncEntity::document)
            continue;
        const auto entry = catalogEntry(connection, tombstone.syncId);
        // Marking it as pushed keeps the deletion waiting without sending it. The update above
        // wakes it when the document appears in the catalog.
        if (!entry && mayBeOnServer(connection, tombstone.syncId)) // it may still arrive
            connection.execute("UPDATE sync_tombstone SET pushed = 1 WHERE entity_type = 'document' AND sync_id = ?",
                               {tombstone.syncId});
        else if (!entry)
            deleteTombstone(connection, SyncEntity::document, tombstone.syncId);
        else if (entry->cloudRev > tombstone.cloudRev)
            changed += tombstone.syncId;
    }
    return changed;
}

/// Answers the name of a document that comes back.
static QString settleDeletion(Connection &connection, const QString &syncId, const QString &fingerprint)
{
    const auto entry = catalogEntry(connection, syncId);
    if (!entry)
        return {};
    // The newer version is our own upload, so the deletion still holds. Its revision is raised to
    // the cloud's, or the same version would be looked at again next time.
    if (sentVersion(connection, syncId, entry->contentHash, fingerprint)) {
        connection.execute("UPDATE sync_tombstone SET cloud_rev = ? WHERE entity_type = 'document' AND sync_id = ?",
                           {entry->cloudRev, syncId});
        return {};
    }
    deleteTombstone(connection, SyncEntity::document, syncId);
    joinAgain(connection, syncId);
    return entry->title;
}

static QCoro::Task<> lookAtDeletion(ExchangePtr exchange, QString syncId)
{
    QString fingerprint;
    // The content is needed only if an upload without an answer may have arrived. Otherwise the
    // fingerprint stays empty.
    if (co_await exchange->read(mayBeOnServer, syncId)) {
        try {
            fingerprint = (co_await exchange->fetch(syncId)).version.fingerprint();
        } catch (const Failure &failure) {
            if (endsExchange(failure))
                throw;
            // The tombstone is untouched and still below the cloud's revision, so the next
            // exchange finds it again.
            ++exchange->result.failed;
            co_return;
        }
    }
    const QString returned = co_await exchange->change(settleDeletion, syncId, fingerprint);
    if (!returned.isEmpty())
        exchange->result.returned += returned;
}

QCoro::Task<> lookAtDeletions(ExchangePtr exchange)
{
    const QStringList changed = co_await exchange->change(settleDeletions);
    co_await atOnce<QString>(changed, [exchange](const QString &syncId) { return lookAtDeletion(exchange, syncId); });
}
