/*
 * Compares the library with the stored catalogue of the cloud and sorts what differs into the
 * lists of a SyncComparison. One query picks the documents that differ, and compareDocuments
 * decides for each row which lists it joins. Entries without a document here, changed folders and
 * pending tombstones come from reads of their own. Everything is read through the same connection,
 * and nothing is asked of the server.
 */
#include "SyncComparison.h"

#include "store/sync/SentVersions.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/CloudCatalog.h"
#include "sync/catalog/SyncAccounts.h"

/// The documents whose version here is not the one in the catalogue, in one pass. Those whose content is still in the
/// cloud have nothing to send, whatever their state says.
static const QString differingDocuments = R"(
    WITH present AS MATERIALIZED (SELECT id, doc_type IS 'cloud' AS is_placeholder FROM documents)
    SELECT known.*, present.is_placeholder, entry.sync_id IS NOT NULL AS is_listed, entry.content_hash AS cloud_hash,
        local_rev > synced_rev AND NOT is_placeholder AS is_changed
    FROM sync_entity_state AS known
    JOIN present ON present.id = known.entity_id
    LEFT JOIN sync_cloud_catalog AS entry ON entry.sync_id = known.sync_id
    WHERE entity_type = 'document' AND (is_changed OR state = 'conflict'
        OR CASE WHEN entry.sync_id IS NULL THEN known.cloud_rev > 0 ELSE base_hash IS NOT entry.content_hash END))";

// A state whose document no longer exists does not hide its entry, so the work counts as new
// again. A tombstone does hide it, or a work deleted here would be offered for download.
static const QString newEntries = R"(
    SELECT * FROM sync_cloud_catalog
    WHERE sync_id NOT IN (SELECT sync_id FROM sync_entity_state
                          WHERE entity_type = 'document' AND entity_id IN (SELECT id FROM documents))
        AND sync_id NOT IN (SELECT sync_id FROM sync_tombstone WHERE entity_type = 'document'))";

/// What the cloud had, as far as it is known here.
static CloudCatalogEntry goneEntry(Connection &connection, const SyncEntityState &state)
{
    CloudCatalogEntry entry;
    entry.syncId = state.syncId;
    entry.title = connection.value("SELECT name FROM documents WHERE id = ?", {state.entityId}).toString();
    // The base hash stands in for the cloud's, as there is no catalogue row left to read.
    entry.contentHash = state.baseHash.value_or(QString());
    entry.cloudRev = state.cloudRev;
    entry.updatedAt = QDateTime::fromMSecsSinceEpoch(state.updatedAt, Qt::UTC);
    entry.localDocId = state.entityId;
    return entry;
}

static void compareDocuments(Connection &connection, SyncComparison &comparison)
{
    // A list that was not read to its end says nothing of what it lacks.
    const bool isComplete = syncMeta(connection, "cursor").has_value();
    connection.visit(differingDocuments, {}, [&](const Row &row) {
        const auto state = row.record<SyncEntityState>();
        const bool isListed = row["is_listed"].toBool();
        // Missing from the list means deleted only if the list is complete and the cloud once had
        // the document. With cloudRev 0 it was never there and is simply new here.
        const bool isGone = !isListed && isComplete && state.cloudRev > 0;
        const bool isChanged = row["is_changed"].toBool();
        // A state without a base hash differs from every listed one.
        const bool isOtherThere = isListed && state.baseHash != row["cloud_hash"].toString();
        const auto entry = [&] {
            // Taken without a check, so this may be called only where isListed holds, as both
            // calls below make sure.
            auto entry = *catalogEntry(connection, state.syncId);
            entry.downloaded = !row["is_placeholder"].toBool();
            entry.localDocId = state.entityId;
            return entry;
        };
        // A conflict joins no other list. A work changed here and gone there is one too: sending
        // it would bring back what was deleted, and deleting it would lose the change.
        if (state.state == SyncState::conflict || (isChanged && isGone)) {
            comparison.conflicts += SyncConflict{state, isListed ? std::optional(entry()) : std::nullopt};
            return;
        }
        // A work with local revision 4, synced revision 3, cloudRev 9, base hash a and cloud hash
        // b goes into localModified, and into cloudUpdated as well unless mayBeOnServer holds. An
        // unchanged one needs only isListed below, since the query chose it for its differing
        // hash. If it is unlisted while the list is incomplete, it goes nowhere.
        if (isChanged)
            (state.cloudRev > 0 ? comparison.localModified : comparison.localNew) += state;
        // Without an answer, what is there may have come from here. It is looked at with the list, unless that breaks.
        if (isChanged ? isOtherThere && !mayBeOnServer(connection, state.syncId) : isListed)
            comparison.cloudUpdated += entry();
        else if (!isChanged && isGone)
            comparison.cloudDeleted += goneEntry(connection, state);
    });
    comparison.cloudNew = connection.list<CloudCatalogEntry>(newEntries);
}

static void compareFolders(Connection &connection, SyncComparison &comparison)
{
    // Same rule as for documents: local_rev above synced_rev is a change, and cloud_rev 0 means
    // that the cloud never had the folder.
    connection.visit(
        "SELECT name, cloud_rev = 0 AS is_new FROM categories"
        " JOIN sync_entity_state ON entity_type = 'folder' AND entity_id = id"
        " WHERE local_rev > synced_rev",
        {}, [&](const Row &row) {
            comparison.folderChanges += FolderChange{row["name"].toString(), row["is_new"].toBool(), false};
        });
}

SyncComparison compareWithCloud(Connection &connection)
{
    SyncComparison comparison;
    compareDocuments(connection, comparison);
    compareFolders(connection, comparison);
    for (const SyncTombstone &tombstone : pendingTombstones(connection)) {
        // Folders and documents share the tombstones. What is no folder becomes a deletion with
        // its catalogue entry, which is empty when the list does not have it.
        if (tombstone.entityType == SyncEntity::folder)
            comparison.folderChanges += FolderChange{QString(), false, true};
        else
            comparison.localDeletions += LocalDeletion{tombstone, catalogEntry(connection, tombstone.syncId)};
    }
    comparison.undecided = undecidedDocuments(connection);
    comparison.localDocumentCount = connection.value("SELECT count(*) FROM documents").toInt();
    return comparison;
}
