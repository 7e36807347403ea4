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
    return std::ranges::any_of(syncIds, [&](const QString &id) { return catalogEntry(connection, id).has_value(); });
}

static void forgetAside(Connection &connection, const QString &userUuid)
{
    connection.execute("DELETE FROM sync_states_aside WHERE user_uuid = ?", {userUuid});
    connection.execute("DELETE FROM sync_tombstones_aside WHERE user_uuid = ?", {userUuid});
}

static void copyAside(Connection &connection, const QString &userUuid)
{
    forgetAside(connection, userUuid);
    const auto copy = [&](const QString &from, const QString &to, const QString &columns) {
        connection.execute("INSERT INTO " + to + " (user_uuid, " + columns + ") SELECT ?, " + columns + " FROM " + from,
                           {userUuid});
    };
    copy("sync_entity_state", "sync_states_aside", stateColumns);
    copy("sync_tombstone", "sync_tombstones_aside", tombstoneColumns);
}

/// Tells whether there was something.
static bool bringBack(Connection &connection, const QString &userUuid)
{
    bool isKnown = false;
    const auto copy = [&](const QString &from, const QString &to, const QString &columns) {
        const QString rows = " FROM " + from + " WHERE user_uuid = ?";
        isKnown = isKnown || connection.value("SELECT 1" + rows, {userUuid}).isValid();
        connection.execute("INSERT OR REPLACE INTO " + to + " (" + columns + ") SELECT " + columns + rows, {userUuid});
    };
    copy("sync_states_aside", "sync_entity_state", stateColumns);
    copy("sync_tombstones_aside", "sync_tombstone", tombstoneColumns);
    forgetAside(connection, userUuid);
    return isKnown;
}

/// Sets aside what only the cloud of somebody unknown has, whom its list may show one day. What the present catalogue
/// has, such as a work deleted here, is of the present user.
static void setUnknownAside(Connection &connection)
{
    const QString unknown = " WHERE cloud_rev > 0 AND sync_id NOT IN (SELECT sync_id FROM sync_cloud_catalog)";
    connection.execute("INSERT OR REPLACE INTO sync_states_aside (user_uuid, " + stateColumns + ") SELECT '', "
                       + stateColumns + " FROM sync_entity_state" + unknown);
    connection.execute("DELETE FROM sync_entity_state" + unknown);
    connection.execute("DELETE FROM sync_tombstone" + unknown); // he has not deleted anything
}

/// Finds works among those that would wait for the user's decision, though his cloud has them.
static void recogniseUnknown(Connection &connection)
{
    const QString listed =
        " FROM sync_states_aside WHERE user_uuid = '' AND sync_id IN (SELECT sync_id FROM sync_cloud_catalog)";
    connection.execute("INSERT OR REPLACE INTO sync_entity_state (" + stateColumns + ") SELECT " + stateColumns + listed
                       + " AND entity_id NOT IN (SELECT entity_id FROM sync_entity_state WHERE cloud_rev > 0)");
    connection.execute("DELETE" + listed);
}

/// For a backup that somebody else has restored: it has the states of this user, but not what he has deleted since.
static void bringBackDeletions(Connection &connection, const QString &userUuid)
{
    connection.execute("INSERT OR IGNORE INTO sync_tombstone (" + tombstoneColumns + ") SELECT " + tombstoneColumns
                           + " FROM sync_tombstones_aside WHERE user_uuid = ? AND (entity_type, sync_id) NOT IN"
                             " (SELECT entity_type, sync_id FROM sync_entity_state)",
                       {userUuid});
    forgetAside(connection, userUuid);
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

/// Whoever comes back has decided about the works of other users, but not about these.
static bool isOfGuest(Connection &connection, SyncEntity entity, const QString &id)
{
    return entity == SyncEntity::document
        && !connection.value("SELECT 1 FROM sync_states_aside WHERE entity_type = 'document' AND entity_id = ?", {id})
                .isValid();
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
        state.state = SyncState::synced;
        if (!isDecided || isOfGuest(connection, entity, id)) {
            state.state = SyncState::pending;
            state.localRev = 1;
            state.lastError = undecided;
        }
        storeSyncState(connection, state);
    }
}

/// Puts what is known of this user's cloud in its place.
static void bringIn(Connection &connection, const QString &userUuid)
{
    const bool isKnown = bringBack(connection, userUuid);
    holdBack(connection, SyncEntity::document, isKnown);
    holdBack(connection, SyncEntity::folder, true);
}

void takeLibrary(Connection &connection, const QString &userUuid)
{
    if (hasLibrary(connection, userUuid))
        return;
    connection.transaction([&] {
        const bool hadSignedOut = syncMeta(connection, "signed_out").has_value();
        const QString before = syncMeta(connection, "catalog_user").value_or(QString());
        const QString owner = syncMeta(connection, "user_uuid").value_or(QString());
        removeSyncMeta(connection, {"signed_out"});
        if (before == userUuid) { // he comes back to all that has happened since
            forgetAside(connection, userUuid);
            return;
        }
        beginCatalog(connection, userUuid);
        if (before.isEmpty() && owner.isEmpty())
            return; // the works of a guest, or of a backup, which his list may tell
        if (owner.isEmpty())
            setUnknownAside(connection);
        else if (!hadSignedOut)
            copyAside(connection, owner);
        connection.execute("DELETE FROM sync_entity_state");
        connection.execute("DELETE FROM sync_tombstone");
        removePlaceholders(connection);
        removeSyncMeta(connection, {"last_sync_at"});
        setSyncMeta(connection, "user_uuid", userUuid);
        bringIn(connection, userUuid);
    });
}

void leaveLibrary(Connection &connection, const QString &userUuid)
{
    if (!hasLibrary(connection, userUuid))
        return;
    connection.transaction([&] {
        if (syncMeta(connection, "user_uuid") == userUuid) // after a restore it is nobody's yet
            copyAside(connection, userUuid);
        setSyncMeta(connection, "signed_out", "1");
    });
}

void leaveAnyLibrary(Connection &connection)
{
    leaveLibrary(connection, syncMeta(connection, "catalog_user").value_or(QString()));
}

bool hasLibrary(Connection &connection, const QString &userUuid)
{
    return syncMeta(connection, "catalog_user") == userUuid && !syncMeta(connection, "signed_out");
}

void claimLibrary(Connection &connection, const QString &userUuid)
{
    connection.transaction([&] {
        const bool isHis = syncMeta(connection, "user_uuid") == userUuid;
        setSyncMeta(connection, "user_uuid", userUuid);
        if (!isHis && fitCatalog(connection)) {
            bringBackDeletions(connection, userUuid);
        } else if (!isHis) {
            setUnknownAside(connection);
            removePlaceholders(connection);
            keepOnlySyncIds(connection);
            bringIn(connection, userUuid);
        }
        recogniseUnknown(connection);
    });
}

bool isCloudKnown(Connection &connection, const QString &userUuid)
{
    return syncMeta(connection, "user_uuid") == userUuid && syncMeta(connection, "tree_rev");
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
