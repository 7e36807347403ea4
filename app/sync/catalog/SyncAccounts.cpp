#include "SyncAccounts.h"

#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/CloudCatalog.h"

/// Stands as the last error of a document that waits for the decision.
static const QString undecided = QStringLiteral("UNDECIDED");

static const QString stateColumns =
    QStringLiteral("entity_type, entity_id, sync_id, cloud_rev, local_rev, synced_rev, base_hash, state, last_error,"
                   " synced_at, updated_at");
static const QString tombstoneColumns = QStringLiteral("entity_type, sync_id, local_id, deleted_at, cloud_rev, pushed");

/// Sync ids are random: one in common proves that the documents here are those of the present catalogue.
static bool fitCatalog(Connection &connection)
{
    const QStringList syncIds = connection.list(
        "SELECT sync_id AS id FROM sync_entity_state JOIN documents ON documents.id = entity_id", {}, readId);
    return std::ranges::any_of(syncIds, [&](const QString &syncId) {
        return catalogEntry(connection, syncId) || catalogEntry(connection, followingSyncId(syncId));
    });
}

/// An empty uuid stands for an unknown user. He would recognise only what his cloud has; what the present catalogue
/// has, such as a work deleted here, is of the present one.
static void setAside(Connection &connection, const QString &userUuid)
{
    const QString condition =
        userUuid.isEmpty() ? " WHERE cloud_rev > 0 AND sync_id NOT IN (SELECT sync_id FROM sync_cloud_catalog)" : "";
    const auto move = [&](const QString &from, const QString &to, const QString &columns) {
        connection.execute("INSERT OR REPLACE INTO " + to + " (user_uuid, " + columns + ") SELECT ?, " + columns
                               + " FROM " + from + condition,
                           {userUuid});
        connection.execute("DELETE FROM " + from + condition);
    };
    move("sync_entity_state", "sync_states_aside", stateColumns);
    move("sync_tombstone", "sync_tombstones_aside", tombstoneColumns);
}

/// Tells whether there was something. Of those of unknown users only what this one's cloud has is his: a backup may
/// have put them among others.
static bool bringBack(Connection &connection, const QString &userUuid)
{
    const QString condition = userUuid.isEmpty() ? " AND sync_id IN (SELECT sync_id FROM sync_cloud_catalog)" : "";
    bool isKnown = false;
    const auto move = [&](const QString &from, const QString &to, const QString &columns) {
        const QString rows = " FROM " + from + " WHERE user_uuid = ?" + condition;
        isKnown = isKnown || connection.value("SELECT 1" + rows, {userUuid}).isValid();
        connection.execute("INSERT OR REPLACE INTO " + to + " (" + columns + ") SELECT " + columns + rows, {userUuid});
        connection.execute("DELETE" + rows, {userUuid});
    };
    move("sync_states_aside", "sync_entity_state", stateColumns);
    move("sync_tombstones_aside", "sync_tombstone", tombstoneColumns);
    return isKnown;
}

/// For a backup that somebody else has restored: it has the states of this user, but not what he has deleted since.
static void bringBackDeletions(Connection &connection, const QString &userUuid)
{
    connection.execute("INSERT OR IGNORE INTO sync_tombstone (" + tombstoneColumns + ") SELECT " + tombstoneColumns
                           + " FROM sync_tombstones_aside WHERE user_uuid = ? AND (entity_type, sync_id) NOT IN"
                             " (SELECT entity_type, sync_id FROM sync_entity_state)",
                       {userUuid});
    connection.execute("DELETE FROM sync_tombstones_aside WHERE user_uuid = ?", {userUuid});
}

/// Only the cloud of the user before has their content.
static void removePlaceholders(Connection &connection)
{
    connection.execute("DELETE FROM documents WHERE doc_type = 'cloud'"
                       " AND id NOT IN (SELECT doc_id FROM animation_frames)");
    connection.execute("UPDATE documents SET doc_type = 'local' WHERE doc_type = 'cloud'");
}

/// A backup from before the account may come to another computer of the same user. The works are recognised there by
/// their sync ids, so these stay.
static void keepOnlySyncIds(Connection &connection)
{
    connection.execute("UPDATE sync_entity_state SET state = 'local', local_rev = 0, synced_rev = 0, base_hash = NULL,"
                       " last_error = NULL");
}

/// Gives a state to all that has none yet: one that sends nothing until the user changes it, or decides.
static void holdBack(Connection &connection, SyncEntity entity, bool isDecided)
{
    const QString table = entity == SyncEntity::document ? "documents" : "categories";
    const QStringList ids =
        connection.list("SELECT id FROM " + table
                            + " EXCEPT SELECT entity_id FROM sync_entity_state WHERE entity_type = ?"
                              " AND (state != 'local' OR local_rev != 0)",
                        {nameOf(entity)}, readId);
    for (const QString &id : ids) {
        SyncEntityState state = ensureSyncState(connection, entity, id, {});
        state.state = isDecided ? SyncState::synced : SyncState::pending;
        if (!isDecided) {
            state.localRev = 1;
            state.lastError = undecided;
        }
        storeSyncState(connection, state);
    }
}

void releaseLibrary(Connection &connection, const QString &userUuid)
{
    const QString owner = syncMeta(connection, "user_uuid").value_or(QString());
    if (owner.isEmpty() || owner == userUuid)
        return;
    connection.transaction([&] {
        setAside(connection, owner);
        removePlaceholders(connection);
        removeSyncMeta(connection, {"user_uuid", "last_sync_at"});
        setSyncMeta(connection, "next_user_uuid", userUuid);
    });
}

void claimLibrary(Connection &connection, const QString &userUuid)
{
    releaseLibrary(connection, userUuid);
    if (syncMeta(connection, "user_uuid") == userUuid)
        return;
    connection.transaction([&] {
        // What he has drawn since he signed in needs no question.
        const bool isExpected = syncMeta(connection, "next_user_uuid") == userUuid;
        setSyncMeta(connection, "user_uuid", userUuid);
        removeSyncMeta(connection, {"next_user_uuid"});
        if (isExpected || !fitCatalog(connection)) {
            setAside(connection, QString());
            removePlaceholders(connection);
            if (!isExpected)
                keepOnlySyncIds(connection);
            const bool isKnown = bringBack(connection, userUuid) || bringBack(connection, "");
            holdBack(connection, SyncEntity::document, isKnown);
            holdBack(connection, SyncEntity::folder, true);
        } else {
            bringBackDeletions(connection, userUuid);
        }
    });
}

void includeListedDocuments(Connection &connection)
{
    connection.execute("UPDATE sync_entity_state SET state = 'pending', local_rev = 1, last_error = NULL"
                       " WHERE entity_type = 'document' AND cloud_rev = 0 AND (local_rev = 0 OR last_error = ?)"
                       " AND sync_id IN (SELECT sync_id FROM sync_cloud_catalog)",
                       {undecided});
}

int undecidedDocuments(Connection &connection)
{
    return connection.value("SELECT count(*) FROM sync_entity_state WHERE last_error = ?", {undecided}).toInt();
}

void decideDocuments(Connection &connection, bool areIncluded)
{
    connection.transaction([&] {
        if (!areIncluded)
            connection.execute("UPDATE sync_entity_state SET state = 'synced', local_rev = 0 WHERE last_error = ?",
                               {undecided});
        else
            connection.execute("UPDATE sync_entity_state SET state = 'pending', local_rev = 1"
                               " WHERE entity_type = 'folder' AND cloud_rev = 0 AND local_rev = 0");
        connection.execute("UPDATE sync_entity_state SET last_error = NULL WHERE last_error = ?", {undecided});
    });
}
