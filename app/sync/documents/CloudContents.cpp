/*
 * Fetches a document from the cloud in two steps: first the record with its address, hash and
 * revision, then the file itself. The file is checked against the hash and parsed in the
 * background. Giving up reaches only the file downloads, so fetch also compares a count before it
 * starts one.
 */
#include "CloudContents.h"

#include "api/client/HttpClient.h"
#include "core/json/JsonText.h"
#include "core/tasks/InBackground.h"
#include "patterns/sync/SyncPayload.h"
#include "sync/documents/SyncBlobMeta.h"

#include <QCryptographicHash>
#include <QPointer>

static constexpr Endpoint<1> documentContent{"/api/sync/documents/*"};

static CloudContent readContent(const QString &syncId, const QByteArray &file, const SyncBlobMeta &meta)
{
    // Taken over the bytes as they came, before parsing. Upper and lower case are the same hash;
    // without one from the server the check is skipped, and the hash computed here names the
    // version.
    const QString hash = QCryptographicHash::hash(file, QCryptographicHash::Sha256).toHex();
    if (!meta.contentHash.isEmpty() && meta.contentHash.compare(hash, Qt::CaseInsensitive) != 0)
        throw Failure("Content hash mismatch", "syncContentDamaged");
    try {
        const QJsonObject payload = parseJson(file).toObject();
        const PatternDocument document = readSyncPayload(payload);
        // The list of the cloud has the hash in the server's writing.
        return {document, meta.rev,
                KnownVersion::of(document, payload["folderSyncId"].toString(), syncId,
                                 meta.contentHash.isEmpty() ? hash : meta.contentHash)};
    } catch (const RecordError &error) {
        throw Failure(error.what(), "syncContentDamaged");
    }
}

static const Query onlyMeta{{"meta", 1}};

QCoro::Task<bool> CloudContents::has(QString syncId)
{
    try {
        co_await m_client.getApi(documentContent.of({syncId}), onlyMeta);
    } catch (const ApiException &failure) {
        // Only 404 means that the document is not there. Other failures go on to the caller, or a
        // lost connection would look like a deletion.
        if (failure.code() != 404)
            throw;
        co_return false;
    }
    co_return true;
}

QCoro::Task<CloudContent> CloudContents::fetch(QString syncId)
{
    const QPointer self(this);
    const int timesBefore = timesGivenUp();
    const auto meta = readRecord<SyncBlobMeta>(co_await m_client.getApi(documentContent.of({syncId}), onlyMeta));
    // A giveUp during the first request has no download to abort yet. Without this check the file
    // would be fetched all the same.
    if (!self || timesBefore != timesGivenUp())
        throw Failure("nobody waits for the document any more");
    const QByteArray file = co_await m_files.fetch(meta.url);
    // Holds copies and no member, so it does not matter if this object goes while it runs.
    const auto read = [=] { return readContent(syncId, file, meta); };
    co_return co_await inBackground(read);
}
