/*
 * Replaces a placeholder with the document that the server holds. The steps run in a fixed order:
 * read the sync state, ask for the metadata, download the file, check and parse it in the
 * background, then store it in one change of the library. The library is written to only in that
 * last step, so an earlier failure leaves it as it was.
 */
#include "CloudDocuments.h"

#include "api/client/HttpClient.h"
#include "core/json/JsonText.h"
#include "core/tasks/InBackground.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/sync/SyncBlobMeta.h"
#include "patterns/sync/SyncPayload.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/CloudCatalog.h"
#include "store/sync/SyncStates.h"

#include <QCryptographicHash>

static constexpr Endpoint<1> documentContent{"/api/sync/documents/*"};

namespace {

struct CloudContent {
    PatternDocument document;
    QString folderSyncId;
    QString syncId;
    qint64 cloudRev = 0;
    QString hash;
};

} // namespace

static CloudContent readContent(const QByteArray &file, const SyncBlobMeta &meta, const SyncEntityState &state)
{
    const QString hash = QCryptographicHash::hash(file, QCryptographicHash::Sha256).toHex();
    // Compared without regard to case, since toHex() writes small letters and the other hash may
    // use capitals.
    if (!meta.contentHash.isEmpty() && meta.contentHash.compare(hash, Qt::CaseInsensitive) != 0)
        throw Failure("Content hash mismatch", "syncContentDamaged");
    try {
        const QJsonObject payload = parseJson(file).toObject();
        CloudContent content{readSyncPayload(payload), payload["folderSyncId"].toString(), state.syncId, meta.rev,
                             hash};
        // The library knows the document by the id in its sync state, and storeContent() looks it
        // up by that, so a different id in the file has to give way.
        if (content.document.id != state.entityId)
            content.document = rekeyDocument(content.document, state.entityId);
        content.document.docType = "local";
        return content;
    } catch (const RecordError &error) {
        throw Failure(error.what(), "syncContentDamaged");
    }
}

// The content names its folder by sync id, which is translated to the id used here. A folder that
// is unknown or gone gives an empty id, and so the top.
static QString folderOf(Connection &connection, const CloudContent &content)
{
    const auto state = syncStateBySyncId(connection, SyncEntity::folder, content.folderSyncId);
    return state && libraryFolder(connection, state->entityId) ? state->entityId : QString();
}

static void storeContent(Connection &connection, const CloudContent &content)
{
    connection.transaction([&] {
        const QString id = content.document.id;
        // It may have come meanwhile in another way, and be drawn in already; or the user has deleted it.
        if (cloudPlaceholderIds(connection, {id}).isEmpty())
            return;
        // Read again, since the state that fetch() started with may be outdated by now. Its local
        // revision is also the one marked as synced below.
        const auto state = syncState(connection, SyncEntity::document, id);
        if (!state || state->syncId != content.syncId)
            throw Failure("the document stands for another one now", "syncContentUnknown");
        PatternDocument document = content.document;
        document.category = folderOf(connection, content);
        storeDocument(connection, document);
        markSynced(connection, SyncEntity::document, id, content.cloudRev, content.hash, state->localRev);
        markCatalogDownloaded(connection, {{content.syncId, id}});
    });
}

QCoro::Task<> CloudDocuments::fetch(QString documentId)
{
    // This object may be deleted during any wait, so its members are used again only after a look
    // at this pointer.
    const QPointer self(this);
    const int timesAborted = m_files.timesAborted();
    const auto state = co_await m_library.read(syncState, SyncEntity::document, documentId);
    if (!state)
        throw Failure("MISSING_SYNC_ID", "syncContentUnknown");
    if (!self)
        co_return;
    const Query query{{"meta", 1}};
    const auto meta = readRecord<SyncBlobMeta>(co_await m_client.getApi(documentContent.of({state->syncId}), query));
    if (!self)
        co_return;
    // While only the metadata was awaited, there was no download yet that giveUp() could end; the
    // changed count tells of it here.
    if (timesAborted != m_files.timesAborted())
        throw Failure("nobody waits for the document any more");
    const QByteArray file = co_await m_files.fetch(meta.url);
    // Holds copies and uses no member, so it can run in the background even if this object goes
    // away.
    const auto read = [=] { return readContent(file, meta, *state); };
    const CloudContent content = co_await inBackground(read);
    if (self)
        co_await m_library.change(storeContent, content);
}
