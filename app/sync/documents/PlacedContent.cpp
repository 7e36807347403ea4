/*
 * Writes a cloud version into the library together with the records that go with it: sync state,
 * kept version and catalogue entry. fillPlaceholder and replaceRevision check in a transaction
 * that the target is still the expected one, then leave the writing to place. What is known of the
 * artwork is merged from both sides, not overwritten, and learnPublication uses the same merge
 * without touching the content.
 */
#include "PlacedContent.h"

#include "patterns/document/DocumentIds.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/catalog/CloudCatalog.h"
#include "sync/comparison/DocumentDrawing.h"

QString localFolder(Connection &connection, const std::optional<QString> &folderSyncId)
{
    const auto state = syncStateBySyncId(connection, SyncEntity::folder, folderSyncId.value_or(QString()));
    // The state alone is not enough: the folder must still exist in the library.
    return state && libraryFolder(connection, state->entityId) ? state->entityId : QString();
}

/// What the document here knows of its artwork, together with what the cloud's version knows of it.
static DocumentPublication joinedPublication(Connection &connection, const SyncEntityState &state,
                                             const KnownVersion &cloud)
{
    const QList<DocumentSummary> present = summariesOf(connection, {state.entityId});
    const auto common = commonVersion(connection, state, cloud);
    const auto known = common ? std::optional(DocumentPublication::of(*common)) : std::nullopt;
    const auto there = DocumentPublication::of(cloud);
    // The version both had last shows which side changed something. Without a document here, the
    // cloud's knowledge stands alone.
    return present.isEmpty() ? there : DocumentPublication::of(present.first()).mergedWith(there, known);
}

void learnPublication(Connection &connection, const SyncEntityState &state, const KnownVersion &version)
{
    const DocumentPublication joined = joinedPublication(connection, state, version);
    // Runs once, or not at all if the document is gone. Nothing is written when the merge brings
    // nothing new.
    for (const DocumentSummary &document : summariesOf(connection, {state.entityId})) {
        if (joined != DocumentPublication::of(document))
            storePublication(connection, document, joined, documentDrawing(connection, document) == version.drawing);
    }
}

// Expects a transaction and a state just read in it, as the two callers below provide. Many tables
// change here, and they must agree.
static void place(Connection &connection, const CloudContent &content, const SyncEntityState &state)
{
    const KnownVersion &version = content.version;
    const QString id = state.entityId;
    // Ids may come from another computer, but the library must keep its own.
    PatternDocument document = content.document.id == id ? content.document : rekeyDocument(content.document, id);
    document.docType = "local";
    document.category = localFolder(connection, version.folderSyncId);
    DocumentPublication publication = joinedPublication(connection, state, version);
    // The version's picture belongs to its own published revision, so it is taken over directly
    // only if the merge ended at that same revision.
    if (publication.revision != version.publishedRevision)
        publication = publication.before(document.revision, version.publishedPicture);
    else
        publication.picture = version.publishedPicture;
    publication.applyTo(document);
    // It belongs to this computer.
    const QVariant session = connection.value("SELECT active_craft_session_id FROM documents WHERE id = ?", {id});
    document.activeCraftSessionId = session.isNull() ? std::nullopt : std::optional(session.toString());
    storeDocument(connection, document);
    // The bead task that older versions noted in it is on the computer where it was made, or was deleted there.
    connection.store("old_bead_tasks", {{"document_id", id}});
    markPendingForOthers(connection, SyncEntity::document, id);
    keepVersion(connection, version);
    // The cloud's hash becomes the base hash, and the local revision read with the state counts as
    // synced.
    markSynced(connection, SyncEntity::document, id, content.cloudRev, version.hash, state.localRev);
    // Other computers must hear of it from the cloud, or they would publish the document anew.
    if (publication.artworkId != version.artworkId)
        markPending(connection, SyncEntity::document, id);

    CloudCatalogEntry entry;
    entry.syncId = version.syncId;
    entry.title = document.name;
    entry.width = document.width;
    entry.height = document.height;
    entry.contentHash = version.hash;
    entry.cloudRev = content.cloudRev;
    entry.folderSyncId = version.folderSyncId;
    // The entry carries the same hash that markSynced just got as base, so the next comparison
    // sees no newer version in the cloud. It is noted first, then marked as downloaded.
    noteCloudVersion(connection, entry);
    markCatalogDownloaded(connection, {{version.syncId, id}});
}

void fillPlaceholder(Connection &connection, const CloudContent &content, const QString &documentId)
{
    connection.transaction([&] {
        // No placeholder any more: deleted, or filled in another way. Writing now could destroy
        // what was drawn since.
        if (cloudPlaceholderIds(connection, {documentId}).isEmpty())
            return;
        const auto state = syncState(connection, SyncEntity::document, documentId);
        // The sync id may have changed during the download; the content would then land in the
        // wrong document.
        if (!state || state->syncId != content.version.syncId)
            throw Failure("the document stands for another one now", "syncContentUnknown");
        place(connection, content, *state);
    });
}

bool replaceRevision(Connection &connection, const CloudContent &content, qint64 localRev)
{
    return connection.transaction([&] {
        // Looked up by sync id, as the id inside the content may be another computer's.
        const auto state = syncStateBySyncId(connection, SyncEntity::document, content.version.syncId);
        // If the caller decided at local revision 7 and the user has drawn on to 8, nothing is
        // written and the answer is false.
        if (!state || state->localRev != localRev || !hasDocument(connection, state->entityId))
            return false;
        place(connection, content, *state);
        return true;
    });
}
