/*
 * Brings the folder trees here and in the cloud together in one or two requests. Each answer lists
 * all the folders that the cloud has; it is merged into the database in a single step, which also
 * finds out what must still be sent. Folders are matched by sync id, and a new one may take over
 * the id of its twin in the cloud. Tombstones keep folders deleted here from coming back before
 * the server knows of it. Documents follow separately, once their folders have a place here.
 */
#include "CloudFolders.h"

#include "api/address/ApiPath.h"
#include "api/client/ApiException.h"
#include "patterns/document/DocumentIds.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/catalog/ManifestPage.h"

using CloudFolders = QHash<QString, CloudFolderEntry>;

namespace {

/// What is sent. The revisions are those that the server has once it answers, by the ids of the folders.
struct FolderChanges {
    QJsonArray folders;
    // These are sync ids, whereas the revisions below go by the local ids.
    QStringList deleted;
    QHash<QString, qint64> localRevs;
};

} // namespace

/// Folders that were held back go along once something lies in them that is sent.
static void includeUsedFolders(Connection &connection)
{
    // The search starts at changed documents and changed folders and climbs to their parents, so a
    // changed document in C, within B, within A, brings along all three. UNION drops repeated ids,
    // which also ends the climb if parents form a circle. Only folders with both revisions at 0
    // are touched.
    connection.execute(
        "UPDATE sync_entity_state SET local_rev = 1, state = 'pending'"
        " WHERE entity_type = 'folder' AND cloud_rev = 0 AND local_rev = 0 AND entity_id IN"
        " (WITH RECURSIVE used (id) AS ("
        "  SELECT category FROM documents JOIN sync_entity_state AS known"
        "  ON known.entity_type = 'document' AND known.entity_id = documents.id AND known.local_rev > known.synced_rev"
        "  UNION SELECT categories.id FROM categories JOIN sync_entity_state AS known"
        "  ON known.entity_type = 'folder' AND known.entity_id = categories.id AND known.local_rev > known.synced_rev"
        "  UNION SELECT parent_id FROM categories JOIN used USING (id)) SELECT id FROM used)");
}

/// The name in the cloud of the folder that another one lies in; empty at the top.
static QString parentOf(const CloudFolderEntry &folder, const CloudFolders &cloud)
{
    const QString parent = folder.parentSyncId.value_or(QString());
    // A parent that the list does not contain counts as the top, so its folder stays reachable.
    return cloud.contains(parent) ? parent : QString();
}

/// A folder that the cloud never had takes over the one with the same name in the same place, or there would be two.
static void takeOverTwins(Connection &connection, const CloudFolders &cloud, const FolderIndex &tree,
                          const QString &parentId = {}, const QString &parentSyncId = {})
{
    for (const LibraryFolder &folder : tree.children(parentId)) {
        SyncEntityState state = ensureSyncState(connection, SyncEntity::folder, folder.id, {});
        const auto isTwin = [&](const CloudFolderEntry &other) {
            const auto taken = syncStateBySyncId(connection, SyncEntity::folder, other.syncId);
            // A cloud folder that belongs to another folder here cannot be taken over. A state
            // whose folder no longer exists here does not hold it back.
            return parentOf(other, cloud) == parentSyncId && !(taken && tree.has(taken->entityId))
                && other.name.trimmed().compare(folder.name.trimmed(), Qt::CaseInsensitive) == 0;
        };
        if (state.cloudRev == 0 && !cloud.contains(state.syncId)) {
            if (const auto twin = std::ranges::find_if(cloud, isTwin); twin != cloud.end()) {
                state.syncId = twin->syncId;
                // Nothing counts as changed here any more, so takeFolder adopts the twin's values.
                // Storing at once also keeps a sibling of the same name from taking the same twin.
                state.syncedRev = state.localRev;
                storeSyncState(connection, state);
            }
        }
        // Goes from the top down, as the parent's sync id must be settled before its children can
        // be compared. Below a folder that the cloud lacks there can be no twins.
        if (cloud.contains(state.syncId))
            takeOverTwins(connection, cloud, tree, folder.id, state.syncId);
    }
}

/// What was deleted elsewhere goes here, too, unless the user has changed it since. Works left in it move to the top.
static void removeGone(Connection &connection, const CloudFolders &cloud)
{
    for (const SyncEntityState &state : syncStates(connection, SyncEntity::folder)) {
        // A cloud revision of 0 means that the folder was never there, so its absence is no
        // deletion.
        if (state.cloudRev == 0 || state.hasLocalChanges() || cloud.contains(state.syncId))
            continue;
        connection.update("documents", {{"category", ""}}, "category = ?", {state.entityId});
        connection.execute("DELETE FROM categories WHERE id = ?", {state.entityId});
        deleteSyncState(connection, SyncEntity::folder, state.entityId);
    }
    // Runs after the loop, when all the deleted parents are known; their remaining subfolders move
    // to the top.
    connection.execute("UPDATE categories SET parent_id = NULL"
                       " WHERE parent_id IS NOT NULL AND parent_id NOT IN (SELECT id FROM categories)");
}

static void takeFolder(Connection &connection, const CloudFolderEntry &folder, const QString &id,
                       const QString &parentId)
{
    const SyncEntityState state = ensureSyncState(connection, SyncEntity::folder, id, folder.syncId);
    const auto known = libraryFolder(connection, id);
    // One that was only new here when the cloud got it from elsewhere is not newer than that.
    const bool isChangedHere = known && state.localRev > state.syncedRev + (state.cloudRev == 0);
    if (!isChangedHere) {
        LibraryFolder local;
        local.id = id;
        local.name = folder.name;
        local.icon = folder.icon;
        local.order = int(folder.sortOrder);
        local.parentId = parentId;
        // A folder that is not here yet differs from any value, so it is stored, too.
        if (known != local.tidied())
            storeFolder(connection, local);
    }
    // The cloud's revision is noted in either case. A folder changed here keeps its old synced
    // revision, so findChanges still sends it. Name, icon and order, joined by bars, take the
    // place of a content hash.
    markSynced(connection, SyncEntity::folder, id, folder.rev,
               folder.name + '|' + folder.icon + '|' + QString::number(folder.sortOrder),
               isChangedHere ? state.syncedRev : state.localRev);
}

static void takeFolders(Connection &connection, const CloudFolders &cloud)
{
    // All ids are given out before any folder is stored, because the hash has no order and a child
    // may come before its parent.
    QHash<QString, QString> localIds;
    for (const QString &syncId : cloud.keys()) {
        const auto state = syncStateBySyncId(connection, SyncEntity::folder, syncId);
        localIds.insert(syncId, state ? state->entityId : "cat_" + newId());
    }
    for (const CloudFolderEntry &folder : cloud)
        takeFolder(connection, folder, localIds[folder.syncId], localIds.value(parentOf(folder, cloud)));
}

/// The server has what was sent; it may have been changed again meanwhile.
static void noteAnswered(Connection &connection, const FolderChanges &sent, const CloudFolders &cloud)
{
    for (const QString &syncId : sent.deleted)
        deleteTombstone(connection, SyncEntity::folder, syncId);
    for (const auto &[id, localRev] : sent.localRevs.asKeyValueRange()) {
        auto state = syncState(connection, SyncEntity::folder, id);
        // A folder that the answer does not list was not accepted, so it keeps counting as
        // changed.
        if (!state || !cloud.contains(state->syncId))
            continue;
        // The revision that was sent, not the present one: sent at 3 and now at 4, it is noted as
        // 3.
        state->syncedRev = localRev;
        storeSyncState(connection, *state);
    }
}

static FolderChanges findChanges(Connection &connection)
{
    FolderChanges changes;
    for (const LibraryFolder &folder : libraryFolders(connection)) {
        const auto state = syncState(connection, SyncEntity::folder, folder.id);
        if (!state || !state->hasLocalChanges())
            continue;
        // At the top no state is found, and null is sent as the parent.
        const auto parent = syncState(connection, SyncEntity::folder, folder.parentId.value_or(QString()));
        changes.folders += QJsonObject{{"syncId", state->syncId},
                                       {"parentSyncId", parent ? QJsonValue(parent->syncId) : QJsonValue()},
                                       {"name", folder.name},
                                       {"icon", folder.icon},
                                       {"sortOrder", folder.order}};
        changes.localRevs.insert(folder.id, state->localRev);
    }
    for (const SyncTombstone &tombstone : pendingTombstones(connection)) {
        if (tombstone.entityType == SyncEntity::folder)
            changes.deleted += tombstone.syncId;
    }
    return changes;
}

/// Answers what is still to be sent.
static FolderChanges takeAnswer(Connection &connection, const QList<CloudFolderEntry> &folders,
                                const FolderChanges &sent)
{
    CloudFolders cloud;
    for (const CloudFolderEntry &folder : folders)
        cloud.insert(folder.syncId, folder);
    // The order of these steps matters. What was sent is noted first, or its tombstones would
    // still hide folders. Twins are matched before takeFolders, which would otherwise create
    // second folders of the same name. The changes are collected last, from the merged state.
    noteAnswered(connection, sent, cloud);
    for (const SyncTombstone &tombstone : pendingTombstones(connection)) {
        // Taking the folder out of the list keeps takeFolders from creating it again. If it was
        // not listed, the cloud has already lost it and the tombstone has done its work.
        if (tombstone.entityType == SyncEntity::folder && cloud.remove(tombstone.syncId) == 0)
            deleteTombstone(connection, SyncEntity::folder, tombstone.syncId);
    }
    enrollUnsynced(connection, SyncEntity::folder);
    includeUsedFolders(connection);
    takeOverTwins(connection, cloud, folderIndex(connection));
    removeGone(connection, cloud);
    takeFolders(connection, cloud);
    return findChanges(connection);
}

/// Answers all that the cloud has then.
static QCoro::Task<QList<CloudFolderEntry>> send(ExchangePtr exchange, FolderChanges changes)
{
    const QJsonObject answer = co_await exchange->post(
        ApiPath::syncFolders, {{"folders", changes.folders}, {"deleted", QJsonArray::fromStringList(changes.deleted)}});
    // Without its list, the answer must not pass for a cloud without folders.
    const QJsonValue listed = answer["folders"];
    if (!listed.isArray())
        throw ApiException(-1, "apiInvalidResponse");
    co_return FieldForm<QList<CloudFolderEntry>>::read(listed);
}

// An empty set of changes alters nothing and is answered with the full list.
QCoro::Task<QList<CloudFolderEntry>> listFolders(ExchangePtr exchange) { return send(exchange, {}); }

QCoro::Task<> exchangeFolders(ExchangePtr exchange)
{
    // The cloud's folders are taken in before anything is sent, so that twins and deletions from
    // elsewhere are settled first.
    const auto present = co_await listFolders(exchange);
    const FolderChanges changes = co_await exchange->change(takeAnswer, present, FolderChanges());
    if (changes.folders.isEmpty() && changes.deleted.isEmpty())
        co_return;
    const auto folders = co_await send(exchange, changes);
    // What was changed during the second request is not sent now; it stays marked for the next
    // exchange.
    co_await exchange->change(takeAnswer, folders, changes);
}

void followCloudFolders(Connection &connection)
{
    // Only documents without changes here whose content is the one in the catalog are moved, so a
    // move made here is not undone. If the cloud's folder is not known here, the document goes to
    // the top, and a later call can place it once the folder has come.
    connection.execute("UPDATE documents SET category = placed.folder FROM"
                       " (SELECT known.entity_id AS id, ifnull(categories.id, '') AS folder"
                       "  FROM sync_entity_state AS known JOIN sync_cloud_catalog AS entry"
                       "  ON entry.sync_id = known.sync_id AND entry.content_hash IS known.base_hash"
                       "  LEFT JOIN sync_entity_state AS place"
                       "  ON place.entity_type = 'folder' AND place.sync_id = entry.folder_sync_id"
                       "  LEFT JOIN categories ON categories.id = place.entity_id"
                       "  WHERE known.entity_type = 'document' AND known.local_rev <= known.synced_rev) AS placed"
                       " WHERE documents.id = placed.id AND documents.category != placed.folder");
}
