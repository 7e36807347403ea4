/*
 * Keeps in sync_entity_state how a local document or folder stands to its copy on the server.
 * Local changes raise localRev through countChange; the outcome of an exchange comes in through
 * markSynced, markConflict or markError, and pendingDocumentStates finds what to send by comparing
 * localRev with syncedRev. States of the library's other users lie in sync_states_aside and are
 * changed there by SQL. Kept versions and sent notes hang on the sync id, not on the entity id, so
 * code that drops or renames a state must clear them while it still has the old sync id.
 */
#include "SyncEntityStates.h"

#include "patterns/document/DocumentIds.h"
#include "store/sync/KnownVersions.h"
#include "store/sync/SentVersions.h"
#include "store/sync/SyncMeta.h"

#include <QDateTime>
#include <QUuid>

std::optional<SyncEntityState> syncState(Connection &connection, SyncEntity entity, const QString &id)
{
    return connection.first<SyncEntityState>("SELECT * FROM sync_entity_state WHERE entity_type = ? AND entity_id = ?",
                                             {nameOf(entity), id});
}

std::optional<SyncEntityState> syncStateBySyncId(Connection &connection, SyncEntity entity, const QString &syncId)
{
    return connection.first<SyncEntityState>("SELECT * FROM sync_entity_state WHERE entity_type = ? AND sync_id = ?",
                                             {nameOf(entity), syncId});
}

QList<SyncEntityState> syncStates(Connection &connection, SyncEntity entity)
{
    return connection.list<SyncEntityState>("SELECT * FROM sync_entity_state WHERE entity_type = ?", {nameOf(entity)});
}

QList<SyncEntityState> pendingDocumentStates(Connection &connection)
{
    // Documents in the error state are not left out, so a failed one is tried again as long as it
    // has unsent changes.
    return connection.list<SyncEntityState>(
        "SELECT * FROM sync_entity_state WHERE entity_type = 'document' AND local_rev > synced_rev"
        " AND state != 'conflict' AND entity_id NOT IN (SELECT id FROM documents WHERE doc_type = 'cloud')");
}

void storeSyncState(Connection &connection, const SyncEntityState &state)
{
    connection.store("sync_entity_state", state);
}

void deleteSyncState(Connection &connection, SyncEntity entity, const QString &id)
{
    // The state has to be read before its row goes, since it alone leads from the entity id to the
    // sync id of the versions. Sent notes are left alone here: a tombstone may still need them.
    if (const auto state = syncState(connection, entity, id))
        forgetVersions(connection, state->syncId);
    connection.execute("DELETE FROM sync_entity_state WHERE entity_type = ? AND entity_id = ?", {nameOf(entity), id});
}

static QString madeFrom(const QString &name)
{
    // A version 5 UUID is computed from its namespace and name, so equal names give equal ids on
    // every computer.
    return QUuid::createUuidV5(QUuid(), name).toString(QUuid::WithoutBraces);
}

/// The name under which the present user sends a document that some cloud had under this one, his or another's. Each of
/// his computers finds the same, so that it doesn't become two.
static QString followingSyncId(Connection &connection, const QString &syncId)
{
    // With no catalog user known, the id comes from the old sync id alone.
    return madeFrom(syncId + syncMeta(connection, "catalog_user").value_or(QString()));
}

/// One that only stands here for what another computer has sent makes way.
static QString freeSyncId(Connection &connection, const QString &wanted)
{
    connection.execute("DELETE FROM documents WHERE doc_type = 'cloud' AND id IN"
                       " (SELECT entity_id FROM sync_entity_state WHERE entity_type = 'document' AND sync_id = ?)",
                       {wanted});
    // An id is taken if an existing document or folder row goes with its state, or if a tombstone
    // bears it. A state whose document is gone doesn't count, which is why the placeholder's row
    // is deleted first. Reusing a tombstone's id would mix the new document up with the deletion.
    const bool isTaken = connection
                             .value("SELECT sync_id FROM sync_entity_state JOIN documents ON id = entity_id"
                                    " WHERE sync_id = ? UNION ALL"
                                    " SELECT sync_id FROM sync_tombstone WHERE sync_id = ?",
                                    {wanted, wanted})
                             .isValid();
    return isTaken ? newId() : wanted;
}

/// Two computers of one user may both have got a document from another user, or from the same backup. What is known of
/// a sync id is that of one cloud, so no two users share one.
static QString firstSyncId(Connection &connection, SyncEntity entity, const QString &id)
{
    // The comparison cloud_rev = 0 yields 0 for rows that a cloud has, so these sort first, and
    // the sync id decides between equals. Of a row with revision 0 and id "a" and one with
    // revision 7 and id "b", "b" is taken.
    const QString known = connection
                              .value("SELECT sync_id FROM sync_states_aside WHERE entity_type = ? AND entity_id = ?"
                                     " ORDER BY cloud_rev = 0, sync_id LIMIT 1",
                                     {nameOf(entity), id})
                              .toString();
    if (entity != SyncEntity::document)
        return newId(); // folders are known by their names
    // If no other user's state knows the document, the id is made from its local id, so two
    // computers holding the same document arrive at the same one.
    return freeSyncId(connection, known.isEmpty() ? madeFrom(id) : followingSyncId(connection, known));
}

static SyncEntityState stateOrNew(Connection &connection, SyncEntity entity, const QString &id)
{
    // A new state is only returned, not stored: the caller has to finish with storeChanged. Its
    // revisions must start at 0 for hasLocalChanges to hold after the first change.
    if (const auto known = syncState(connection, entity, id))
        return *known;
    SyncEntityState state;
    state.entityType = entity;
    state.entityId = id;
    state.syncId = firstSyncId(connection, entity, id);
    return state;
}

static void storeChanged(Connection &connection, SyncEntityState &state)
{
    state.updatedAt = QDateTime::currentMSecsSinceEpoch();
    storeSyncState(connection, state);
}

SyncEntityState ensureSyncState(Connection &connection, SyncEntity entity, const QString &id,
                                const std::optional<QString> &syncId)
{
    // An existing state wins, and the given sync id is then ignored.
    if (const auto known = syncState(connection, entity, id))
        return *known;
    SyncEntityState state = stateOrNew(connection, entity, id);
    state.syncId = syncId.value_or(state.syncId);
    storeChanged(connection, state);
    return state;
}

/// A placeholder has nothing to send: it would empty the document on the server.
static bool isPlaceholder(Connection &connection, SyncEntity entity, const QString &id)
{
    return entity == SyncEntity::document
        && connection.value("SELECT doc_type FROM documents WHERE id = ?", {id}) == "cloud";
}

static void countChange(Connection &connection, SyncEntity entity, const QString &id)
{
    SyncEntityState state = stateOrNew(connection, entity, id);
    // From localRev 3 and syncedRev 3, a change leads to 4 and 3, which makes the document one to
    // send. In a conflict the change is counted too, but the state stays, so nothing is sent
    // before the user has chosen.
    ++state.localRev;
    state.lastError.reset();
    if (state.state != SyncState::conflict)
        state.state = SyncState::pending;
    storeChanged(connection, state);
}

void markPending(Connection &connection, SyncEntity entity, const QString &id)
{
    // Returning here also spares the other users' states, as a placeholder holds no content that
    // could have changed.
    if (isPlaceholder(connection, entity, id))
        return;
    countChange(connection, entity, id);
    markPendingForOthers(connection, entity, id);
}

/// What somebody keeps out of his cloud counts as synced without being there. It stays out, whatever others do with it.
static void markPendingAside(Connection &connection, const QString &condition, const QVariantList &values = {})
{
    // The condition becomes part of the SQL text, so it must be fixed text with its values bound.
    // It follows an AND: one containing OR would need its own brackets.
    connection.execute("UPDATE sync_states_aside SET local_rev = local_rev + 1,"
                       " state = CASE state WHEN 'conflict' THEN state ELSE 'pending' END"
                       " WHERE NOT (state = 'synced' AND cloud_rev = 0) AND "
                           + condition,
                       values);
}

/// Without a base, the versions in their clouds are compared with those here before anything is sent. Open conflicts
/// wait for the user anyway.
static void forgetBasesAside(Connection &connection, const QString &condition, const QVariantList &values = {})
{
    const QString others = " FROM sync_states_aside WHERE entity_type = 'document' AND state != 'conflict' AND ";
    for (const QString &syncId : connection.list("SELECT sync_id AS id" + others + condition, values, readId)) {
        forgetSent(connection, syncId);
        forgetVersions(connection, syncId);
    }
    // This has to come before the UPDATE below, which picks rows by local_rev > synced_rev. A row
    // at 5 and 5 becomes 6 and 5 here and then loses its base; one kept out of the cloud isn't
    // raised, and so keeps its base unless it was already ahead.
    markPendingAside(connection, condition, values);
    connection.execute("UPDATE sync_states_aside SET base_hash = NULL WHERE (user_uuid, entity_type, entity_id) IN"
                       " (SELECT user_uuid, entity_type, entity_id"
                           + others + "local_rev > synced_rev AND " + condition + ')',
                       values);
}

void markPendingForOthers(Connection &connection, SyncEntity entity, const QString &id)
{
    // Folders have no kept versions to compare, so for them counting the change is enough.
    if (entity == SyncEntity::document)
        forgetBasesAside(connection, "entity_id = ?", {id});
    else
        markPendingAside(connection, "entity_type = ? AND entity_id = ?", {nameOf(entity), id});
}

void markSynced(Connection &connection, SyncEntity entity, const QString &id, qint64 cloudRev,
                const QString &contentHash, qint64 syncedRev)
{
    auto state = syncState(connection, entity, id);
    // The state may have been removed while the exchange was under way; the answer must not bring
    // it back.
    if (!state)
        return;
    state->cloudRev = cloudRev;
    state->syncedRev = syncedRev;
    state->baseHash = contentHash;
    // This needs the new syncedRev from above. If revision 5 was sent and localRev is 7 by now,
    // the state is pending again; if it is still 5, it is synced.
    state->state = state->hasLocalChanges() ? SyncState::pending : SyncState::synced;
    state->lastError.reset();
    state->syncedAt = QDateTime::currentMSecsSinceEpoch();
    storeChanged(connection, *state);
    // The answer has settled what the server has, so the sent notes are done with. The hash marked
    // as common is the one just put into baseHash, and commonVersion relies on the two being
    // equal.
    forgetSent(connection, state->syncId);
    noteCommonVersion(connection, state->syncId, contentHash);
}

void markConflict(Connection &connection, const QString &documentId, const std::optional<QString> &cloudHash,
                  const std::optional<qint64> &cloudRev, const std::optional<QString> &error)
{
    SyncEntityState state = stateOrNew(connection, SyncEntity::document, documentId);
    state.state = SyncState::conflict;
    // In a conflict baseHash names the cloud's version instead of a shared one, and commonVersion
    // makes an exception for that. syncedRev stays, so local changes are still known as unsent
    // once the conflict is over.
    state.cloudRev = cloudRev.value_or(state.cloudRev);
    if (cloudHash)
        state.baseHash = cloudHash;
    if (error)
        state.lastError = error;
    storeChanged(connection, state);
}

void markError(Connection &connection, const QString &documentId, const QString &error)
{
    SyncEntityState state = stateOrNew(connection, SyncEntity::document, documentId);
    // The revisions are left as they are, so the error doesn't hide unsent changes from
    // pendingDocumentStates.
    state.state = SyncState::error;
    state.lastError = error;
    storeChanged(connection, state);
}

void restartAsNewUpload(Connection &connection, const QString &documentId)
{
    SyncEntityState state = stateOrNew(connection, SyncEntity::document, documentId);
    // Both calls need the old sync id, which is replaced just below.
    forgetSent(connection, state.syncId);
    forgetVersions(connection, state.syncId);
    state.syncId = freeSyncId(connection, followingSyncId(connection, state.syncId));
    state.cloudRev = 0;
    // Raising localRev and setting syncedRev to 0 makes the document count as changed even if it
    // never was: 0 and 0 become 1 and 0.
    ++state.localRev;
    state.syncedRev = 0;
    state.baseHash.reset();
    state.state = SyncState::pending;
    state.lastError.reset();
    storeChanged(connection, state);
}

void joinAgain(Connection &connection, const QString &syncId)
{
    // This computes the same id that restartAsNewUpload would have given. If that one was taken
    // and a new id was used instead, nothing is found here.
    auto parted = syncStateBySyncId(connection, SyncEntity::document, followingSyncId(connection, syncId));
    // Once the server has the parted document, or may have it because a sent note is still open,
    // renaming it here would leave that copy behind without a state.
    if (!parted || parted->cloudRev > 0 || mayBeOnServer(connection, parted->syncId))
        return;
    parted->syncId = syncId;
    storeChanged(connection, *parted);
}

void noteRestored(Connection &connection)
{
    setSyncMeta(connection, "restored", "1");
    // Those of deleted documents still tell that the server may have them.
    connection.execute("DELETE FROM sync_sent WHERE sync_id NOT IN (SELECT sync_id FROM sync_tombstone)");
    // The condition "true" takes in the documents of all other users, except those in conflict,
    // which forgetBasesAside leaves out itself.
    forgetBasesAside(connection, "true");
}

void noteDamaged(Connection &connection, const QStringList &documentIds)
{
    connection.transaction([&] {
        for (SyncEntityState &state : syncStates(connection, SyncEntity::document)) {
            // Documents the server doesn't have can't be fetched again, and in a conflict baseHash
            // names the cloud's version, which is still needed.
            const bool isInCloud = state.cloudRev > 0 && state.state != SyncState::conflict;
            if (!isInCloud || !documentIds.contains(state.entityId))
                continue;
            forgetSent(connection, state.syncId);
            forgetVersions(connection, state.syncId);
            state.baseHash.reset();
            // localRev isn't raised, so an unchanged document doesn't become one to send, and its
            // damaged content doesn't go to the server. storeChanged is avoided because it would
            // set updatedAt as if something had been changed here.
            storeSyncState(connection, state);
        }
        // json_each turns the list into rows, so one bound value serves for any number of ids.
        forgetBasesAside(connection, "entity_id IN (SELECT value FROM json_each(?))", {idList(documentIds)});
    });
}

void enrollUnsynced(Connection &connection, SyncEntity entity)
{
    const QString ids = entity == SyncEntity::document ? "SELECT id FROM documents" : "SELECT id FROM categories";
    connection.transaction([&] {
        // A state that is still local with both revisions at 0 isn't subtracted, so its document
        // is enrolled like one without a state. After countChange it is at revision 1, and a
        // second run passes it over.
        const QStringList unsynced =
            connection.list(ids
                                + " EXCEPT SELECT entity_id FROM sync_entity_state WHERE entity_type = ?"
                                  " AND (state != 'local' OR local_rev != 0 OR synced_rev != 0)",
                            {nameOf(entity)}, readId);
        for (const QString &id : unsynced) {
            if (!isPlaceholder(connection, entity, id))
                countChange(connection, entity, id);
        }
    });
}

void recordRemoval(Connection &connection, SyncEntity entity, const QString &id)
{
    const auto state = syncState(connection, entity, id);
    if (!state)
        return;
    connection.transaction([&] {
        // Any of these signs is enough for the server to have a copy, including a sent version
        // whose answer never came. Without one there is nothing to delete there, and no tombstone
        // is made.
        if (state->cloudRev > 0 || state->syncedRev > 0 || mayBeOnServer(connection, state->syncId)) {
            SyncTombstone tombstone;
            tombstone.entityType = entity;
            tombstone.syncId = state->syncId;
            tombstone.localId = id;
            tombstone.deletedAt = QDateTime::currentMSecsSinceEpoch();
            // The other version of a conflict is none that the user meant.
            tombstone.cloudRev = state->cloudRev - (state->state == SyncState::conflict);
            // The comparison counts as 1 when true: a conflict at cloud revision 8 leaves 7 in the
            // tombstone, any other state leaves 8.
            connection.store("sync_tombstone", tombstone);
        }
        // In the same transaction as the tombstone, so that the state can't vanish without the
        // deletion being remembered.
        deleteSyncState(connection, entity, id);
    });
}

QList<SyncTombstone> pendingTombstones(Connection &connection)
{
    // Tombstones already pushed are not returned, but while they exist freeSyncId still treats
    // their ids as taken.
    return connection.list<SyncTombstone>("SELECT * FROM sync_tombstone WHERE pushed = 0");
}

void deleteTombstone(Connection &connection, SyncEntity entity, const QString &syncId)
{
    // The sent notes outlived the state for the tombstone's sake and go along with it.
    forgetSent(connection, syncId);
    connection.execute("DELETE FROM sync_tombstone WHERE entity_type = ? AND sync_id = ?", {nameOf(entity), syncId});
}
