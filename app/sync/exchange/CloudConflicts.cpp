#include "CloudConflicts.h"

#include "core/tasks/InBackground.h"
#include "patterns/sync/SyncPayload.h"
#include "store/documents/StoredDocuments.h"
#include "store/sync/CloudCatalog.h"
#include "store/sync/SentVersions.h"
#include "store/sync/SyncStates.h"
#include "sync/documents/PlacedContent.h"
#include "sync/exchange/AtOnce.h"

namespace {

/// The version in the cloud, and how to recognise what it says.
struct SeenVersion {
    CloudContent content;
    QString fingerprint;
};

} // namespace

static QList<CloudCatalogEntry> unseenVersions(Connection &connection)
{
    return connection.list<CloudCatalogEntry>(
        "SELECT entry.* FROM sync_entity_state AS known JOIN sync_cloud_catalog AS entry USING (sync_id)"
        " WHERE entity_type = 'document' AND local_rev > synced_rev"
        " AND entity_id IN (SELECT id FROM documents WHERE doc_type IS NOT 'cloud')"
        " AND CASE state WHEN 'conflict' THEN entry.cloud_rev != known.cloud_rev"
        " ELSE entry.content_hash IS NOT base_hash END");
}

/// The server has one of the versions sent from here, and all drawn since then can be sent over it.
static bool settleSent(Connection &connection, const QString &syncId, qint64 cloudRev, const QString &hash,
                       const QString &fingerprint)
{
    const auto state = syncStateBySyncId(connection, SyncEntity::document, syncId);
    const auto sent = sentVersion(connection, syncId, hash, fingerprint);
    if (!state || !sent)
        return false;
    markSynced(connection, SyncEntity::document, state->entityId, cloudRev, hash, sent->localRev);
    return true;
}

static void settleSeen(Connection &connection, const SeenVersion &seen)
{
    const auto &[syncId, document, folderSyncId, cloudRev, hash] = seen.content;
    const auto state = syncStateBySyncId(connection, SyncEntity::document, syncId);
    if (!state || !state->hasLocalChanges() || settleSent(connection, syncId, cloudRev, hash, seen.fingerprint))
        return;
    const auto local = loadDocument(connection, state->entityId);
    if (!local)
        return;
    if (workFingerprint(*local) != seen.fingerprint) {
        markConflict(connection, state->entityId, hash, cloudRev, {});
        return;
    }
    // Both agree. Where the work lies is for this computer to say, as the user has just moved it here.
    const bool isSameFolder = local->category == localFolder(connection, folderSyncId);
    markSynced(connection, SyncEntity::document, state->entityId, cloudRev, hash, state->localRev - !isSameFolder);
}

static QCoro::Task<SeenVersion> look(ExchangePtr exchange, QString syncId)
{
    const CloudContent content = co_await exchange->fetch(syncId);
    const auto recognise = [document = content.document] { return workFingerprint(document); };
    co_return {content, co_await inBackground(recognise)};
}

/// What cannot be looked at is a conflict for the user. The next exchange tries it again.
static void noteUnseen(Connection &connection, const QString &syncId)
{
    if (const auto state = syncStateBySyncId(connection, SyncEntity::document, syncId))
        markConflict(connection, state->entityId, {}, {}, {});
}

static QCoro::Task<> lookAtConflict(ExchangePtr exchange, CloudCatalogEntry entry)
{
    if (co_await exchange->change(settleSent, entry.syncId, entry.cloudRev, entry.contentHash, QString()))
        co_return;
    try {
        const SeenVersion seen = co_await look(exchange, entry.syncId);
        co_await exchange->change(settleSeen, seen);
        co_return;
    } catch (const Failure &failure) {
        if (endsExchange(failure))
            throw;
        qInfo("A conflict could not be looked at: %s", failure.what());
    }
    co_await exchange->change(noteUnseen, entry.syncId);
}

QCoro::Task<> lookAtConflicts(ExchangePtr exchange)
{
    const auto entries = co_await exchange->read(unseenVersions);
    co_await atOnce<CloudCatalogEntry>(
        entries, [exchange](const CloudCatalogEntry &entry) { return lookAtConflict(exchange, entry); });
}

/// Decides what can be decided without looking. Answers the documents that were changed in the cloud, perhaps by us.
static QStringList settleDeletions(Connection &connection)
{
    QStringList changed;
    connection.execute("UPDATE sync_tombstone SET pushed = 0 WHERE pushed = 1 AND entity_type = 'document'"
                       " AND sync_id IN (SELECT sync_id FROM sync_cloud_catalog)");
    for (const SyncTombstone &tombstone : pendingTombstones(connection)) {
        if (tombstone.entityType != SyncEntity::document)
            continue;
        const auto entry = catalogEntry(connection, tombstone.syncId);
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
    if (sentVersion(connection, syncId, entry->contentHash, fingerprint)) {
        connection.execute("UPDATE sync_tombstone SET cloud_rev = ? WHERE entity_type = 'document' AND sync_id = ?",
                           {entry->cloudRev, syncId});
        return {};
    }
    deleteTombstone(connection, SyncEntity::document, syncId);
    return entry->title;
}

static QCoro::Task<> lookAtDeletion(ExchangePtr exchange, QString syncId)
{
    QString fingerprint;
    if (co_await exchange->read(mayBeOnServer, syncId)) {
        try {
            fingerprint = (co_await look(exchange, syncId)).fingerprint;
        } catch (const Failure &failure) {
            if (endsExchange(failure))
                throw;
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
