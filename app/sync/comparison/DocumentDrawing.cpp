/*
 * Gives the fingerprint of a document's drawing, from the table sync_drawings where it can. A kept
 * row counts only while both revision and update time are those of the summary passed in;
 * otherwise the document is loaded, fingerprinted and stored again.
 */
#include "DocumentDrawing.h"

#include "patterns/sync/SyncPayload.h"
#include "store/documents/StoredDocuments.h"

static QString findDrawing(Connection &connection, const QString &id)
{
    try {
        const auto document = loadDocument(connection, id);
        return document ? drawingFingerprint(*document) : QString();
    } catch (const RecordError &error) {
        // The empty text is kept like any other result, so a damaged document is not read again
        // until its revision or time changes.
        qInfo("A damaged document is compared with none: %s", error.what());
        return {};
    }
}

QString documentDrawing(Connection &connection, const DocumentSummary &document)
{
    const qint64 updatedAt = document.updatedAt.toMSecsSinceEpoch();
    const QVariant kept =
        connection.value("SELECT drawing FROM sync_drawings WHERE document_id = ? AND revision = ? AND updated_at = ?",
                         {document.id, document.revision, updatedAt});
    // Asks for a row, not for a text: a kept empty fingerprint is an answer too.
    if (kept.isValid())
        return kept.toString();
    const QString drawing = findDrawing(connection, document.id);
    connection.store("sync_drawings",
                     {{"document_id", document.id},
                      {"revision", document.revision},
                      {"updated_at", updatedAt},
                      {"drawing", drawing}});
    // Rows of deleted documents go here, so only when a new fingerprint is stored.
    connection.execute("DELETE FROM sync_drawings WHERE document_id NOT IN (SELECT id FROM documents)");
    return drawing;
}
