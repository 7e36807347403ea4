#include "PlacedContent.h"

#include "patterns/document/DocumentIds.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/CloudCatalog.h"
#include "store/sync/SyncStates.h"

QString localFolder(Connection &connection, const std::optional<QString> &folderSyncId)
{
    const auto state = syncStateBySyncId(connection, SyncEntity::folder, folderSyncId.value_or(QString()));
    return state && libraryFolder(connection, state->entityId) ? state->entityId : QString();
}

static void place(Connection &connection, const CloudContent &content, const SyncEntityState &state)
{
    const QString id = state.entityId;
    PatternDocument document = content.document.id == id ? content.document : rekeyDocument(content.document, id);
    document.docType = "local";
    document.category = localFolder(connection, content.folderSyncId);
    // It belongs to this computer.
    const QVariant session = connection.value("SELECT active_craft_session_id FROM documents WHERE id = ?", {id});
    document.activeCraftSessionId = session.isNull() ? std::nullopt : std::optional(session.toString());
    storeDocument(connection, document);
    markPendingForOthers(connection, SyncEntity::document, id);
    markSynced(connection, SyncEntity::document, id, content.cloudRev, content.hash, state.localRev);

    CloudCatalogEntry entry;
    entry.syncId = content.syncId;
    entry.title = document.name;
    entry.width = document.width;
    entry.height = document.height;
    entry.contentHash = content.hash;
    entry.cloudRev = content.cloudRev;
    entry.folderSyncId = content.folderSyncId;
    noteCloudVersion(connection, entry);
    markCatalogDownloaded(connection, {{content.syncId, id}});
}

void fillPlaceholder(Connection &connection, const CloudContent &content, const QString &documentId)
{
    connection.transaction([&] {
        if (cloudPlaceholderIds(connection, {documentId}).isEmpty())
            return;
        const auto state = syncState(connection, SyncEntity::document, documentId);
        if (!state || state->syncId != content.syncId)
            throw Failure("the document stands for another one now", "syncContentUnknown");
        place(connection, content, *state);
    });
}

bool replaceRevision(Connection &connection, const CloudContent &content, qint64 localRev)
{
    return connection.transaction([&] {
        const auto state = syncStateBySyncId(connection, SyncEntity::document, content.syncId);
        if (!state || state->localRev != localRev || !hasDocument(connection, state->entityId))
            return false;
        place(connection, content, *state);
        return true;
    });
}
