/*
 * Reads and writes documents as rows of three tables: documents, animation_frames and layers. A
 * load gathers the rows of all three and builds one PatternDocument, while a store replaces the
 * frames and layers as a whole. What the user does runs through saveDocument, changeDocuments or
 * deleteDocument, which also leave a mark or a removal record for the server in the same
 * transaction. storeDocument, removeDocument and the functions for publications write without one.
 * The connection stays on the calling thread, and only the conversion of layer rows goes to other
 * threads.
 */
#include "StoredDocuments.h"

#include "patterns/document/DocumentIds.h"
#include "patterns/document/DocumentRows.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DocumentList.h"
#include "store/sync/SyncEntityStates.h"

#include <QQueue>
#include <QtConcurrent>

// QFuture wraps an exception that is not a QException in QUnhandledException. Unwrapping it lets
// callers of loadDocument catch the type that readLayerRow threw.
static PatternLayer resultOf(QFuture<PatternLayer> &layer)
{
    try {
        return layer.takeResult();
    } catch (const QUnhandledException &wrapped) {
        std::rethrow_exception(wrapped.exception());
    }
}

std::optional<PatternDocument> loadDocument(Connection &connection, const QString &id)
{
    const auto document = connection.first("SELECT * FROM documents WHERE id = ?", {id}, std::mem_fn(&Row::values));
    if (!document)
        return std::nullopt;
    const auto frameRows = connection.list(
        "SELECT * FROM animation_frames WHERE doc_id = ? ORDER BY order_index, rowid", {id}, std::mem_fn(&Row::values));

    // While this thread fetches the next layer, others read the cells of the last ones.
    QList<QList<QFuture<PatternLayer>>> layersOfFrames;
    for (const QVariantMap &frame : frameRows) {
        // The worker gets the row's values rather than the row, so it needs neither the query nor
        // the connection.
        layersOfFrames += connection.list("SELECT id, name, z_index, is_visible, is_locked, opacity, offset_x, "
                                          "offset_y, CAST(pixels AS BLOB) AS pixels"
                                          " FROM layers WHERE frame_id = ? ORDER BY order_index, rowid",
                                          {frame["id"]},
                                          [](const Row &row) { return QtConcurrent::run(readLayerRow, row.values()); });
    }

    QList<PatternFrame> frames;
    for (qsizetype i = 0; i < frameRows.size(); ++i) {
        QList<PatternLayer> layers;
        // Results are taken in the order of the query, whichever worker is done first, so the
        // layers keep their stacking. An error in a layer comes out here and ends the load.
        for (QFuture<PatternLayer> &layer : layersOfFrames[i])
            layers += resultOf(layer);
        frames += readFrameRow(frameRows[i], layers);
    }
    return readDocumentRow(*document, frames);
}

bool hasDocument(Connection &connection, const QString &id)
{
    return connection.value("SELECT 1 FROM documents WHERE id = ?", {id}).isValid();
}

void saveDocument(Connection &connection, const PatternDocument &document)
{
    // The mark belongs to the same transaction, so a stored change cannot miss its upload because
    // the mark failed.
    connection.transaction([&] {
        storeDocument(connection, document);
        markPending(connection, SyncEntity::document, document.id);
    });
}

std::optional<DocumentSettings> saveChangedDocument(Connection &connection, const PatternDocument &document,
                                                    const DocumentVersion &changed, const DocumentSettings &known)
{
    // Comparing the version and writing share a transaction, so that no other save can come
    // between them.
    return connection.transaction([&]() -> std::optional<DocumentSettings> {
        PatternDocument merged = document;
        const QList<DocumentSummary> stored = summariesOf(connection, {document.id});
        // A valid time means that the document was stored before, so a missing row means that it
        // was deleted. One that was never stored goes on and is saved as new.
        if (stored.isEmpty() && changed.updatedAt.isValid())
            return std::nullopt;
        if (!stored.isEmpty()) {
            const DocumentSummary &present = stored.first();
            // If revision 4 was changed here and the store has 5, nothing is written. The time
            // tells apart two contents that both have revision 4 after a restore.
            if (!changed.isOf(present))
                return std::nullopt;
            // The drawing comes from the caller, the settings from a merge of three sides. With
            // "A" known, "A" here and "B" stored, the name becomes "B"; with "C" here it becomes
            // "C", whatever the store has.
            DocumentSettings::of(document).mergedWith(DocumentSettings::of(present), known).applyTo(merged);
            DocumentPublication::of(present).applyTo(merged);
        }
        saveDocument(connection, merged);
        return DocumentSettings::of(merged);
    });
}

/// Keeps an id unless it is empty or taken.
static QString freeId(Connection &connection, const QString &table, const QString &id)
{
    // Rows stored earlier in the same save count as taken too, so the second of two frames with
    // the same id gets a new one. The table name becomes part of the SQL text and has to be a
    // fixed name.
    const bool isFree = !id.isEmpty() && connection.value("SELECT 1 FROM " + table + " WHERE id = ?", {id}).isNull();
    return isFree ? id : newId();
}

static void removeFrames(Connection &connection, const QString &documentId)
{
    // Layers go first, because they are found through the frame rows that the next statement
    // deletes.
    connection.execute("DELETE FROM layers WHERE frame_id IN (SELECT id FROM animation_frames WHERE doc_id = ?)",
                       {documentId});
    connection.execute("DELETE FROM animation_frames WHERE doc_id = ?", {documentId});
}

static void storeLayers(Connection &connection, const QList<std::pair<PatternLayer, QString>> &layersAndFrames)
{
    // While this thread stores a layer, others write the cells of the next ones as text, but not of all: they are long.
    constexpr int ahead = 16;
    QQueue<QFuture<QVariantMap>> rows;
    // Turn i starts converting layer i and stores layer i - 16, so the loop runs 16 turns past the
    // end to empty the queue. With 20 layers, turn 16 starts the 17th and stores the first; turns
    // 20 to 35 only store. At most 17 rows wait at once.
    for (qsizetype i = 0; i < layersAndFrames.size() + ahead; ++i) {
        if (i < layersAndFrames.size())
            rows.enqueue(QtConcurrent::run(layerToRow, layersAndFrames[i].first, layersAndFrames[i].second));
        if (i >= ahead) {
            QVariantMap row = rows.dequeue().takeResult();
            // The id is settled here and not in the worker, since the check needs the connection
            // and must see the layers stored just before.
            row["id"] = freeId(connection, "layers", row["id"].toString());
            connection.store("layers", row);
        }
    }
}

void storeDocument(Connection &connection, const PatternDocument &document)
{
    if (document.id.isEmpty())
        throw DatabaseError("a document without an id would take the place of others");
    connection.transaction([&] {
        // Removing the old frames first frees their ids. Otherwise every save would find them
        // taken and give all frames and layers new ones.
        removeFrames(connection, document.id);
        connection.store("documents", documentToRow(document));
        QList<std::pair<PatternLayer, QString>> layersAndFrames;
        for (const PatternFrame &frame : document.frames) {
            QVariantMap row = frameToRow(frame, document.id);
            const QString id = freeId(connection, "animation_frames", frame.id);
            row["id"] = id;
            connection.store("animation_frames", row);
            // What a deleted frame of that id left behind.
            connection.execute("DELETE FROM layers WHERE frame_id = ?", {id});
            // Layers of all frames go into one list, so that the workers can run ahead across the
            // end of a frame.
            for (const PatternLayer &layer : frame.layers)
                layersAndFrames.emplaceBack(layer, id);
        }
        storeLayers(connection, layersAndFrames);
    });
}

/// Only what is given.
static QVariantMap columnsOf(const DocumentWorkflow &workflow)
{
    QVariantMap columns = writeRow(workflow);
    // An update leaves columns alone that are not in the map. It follows that a workflow can set a
    // column but never clear it.
    columns.removeIf([](const auto &column) { return column.value().isNull(); });
    return columns;
}

void updateDocumentWorkflow(Connection &connection, const QString &id, const DocumentWorkflow &workflow)
{
    connection.transaction([&] {
        const bool isChanged = connection.update("documents", columnsOf(workflow), "id = ?", {id});
        // A new publish state, published revision or picture alone sets no mark; a design stage or
        // an artwork id does, if the update changed something.
        if (isChanged && (workflow.designStage || workflow.artworkId))
            markPending(connection, SyncEntity::document, id);
    });
}

void storePublication(Connection &connection, const DocumentSummary &document, const DocumentPublication &publication,
                      bool isOfDrawing)
{
    // Knowledge about another drawing first passes through before(), with the revision and picture
    // that the document has.
    const DocumentPublication known =
        isOfDrawing ? publication : publication.before(document.revision, document.publishedPicture);
    const DocumentWorkflow workflow{.publishState = known.state,
                                    .artworkId = known.artworkId,
                                    .publishedRevision = known.revision,
                                    .publishedPicture = known.picture};
    connection.update("documents", columnsOf(workflow), "id = ?", {document.id});
}

DocumentWorkflow workflowAfterPublishing(const PatternDocument &sent, PublishState state, qint64 artworkId)
{
    // The revision is that of the document as sent, which may be behind the stored one by now. An
    // artwork id of 0 becomes absent, so an id that is already stored survives.
    return {.publishState = state,
            .artworkId = artworkId > 0 ? std::optional(artworkId) : std::nullopt,
            .publishedRevision = sent.revision};
}

/// Gives a column this value in those of the documents that have another one and meet the condition.
static void changeDocuments(Connection &connection, const QStringList &ids, const QString &column,
                            const QVariant &value, const QString &condition = "1")
{
    connection.transaction([&] {
        // Called only for its Failure when none of the documents is there.
        presentDocuments(connection, ids);
        // The ids are listed before the update, because afterwards the changed rows look like the
        // others. IS NOT also finds rows where the column is NULL, which != would pass over.
        // Moving a from folder F and b from G to F lists, updates and marks only b.
        const QStringList changing =
            connection.list("SELECT id FROM documents WHERE id IN (SELECT value FROM json_each(?)) AND " + column
                                + " IS NOT ? AND " + condition,
                            {idList(ids), value}, readId);
        connection.update("documents", {{column, value}}, "id IN (SELECT value FROM json_each(?))", {idList(changing)});
        for (const QString &id : changing)
            markPending(connection, SyncEntity::document, id);
    });
}

void renameDocument(Connection &connection, const QString &id, const QString &name)
{
    changeDocuments(connection, {id}, "name", name);
}

void moveDocuments(Connection &connection, const QStringList &ids, const QString &folderId)
{
    changeDocuments(connection, ids, "category", folderId);
}

void followArtwork(Connection &connection, qint64 artworkId, PublishState state)
{
    // The one entry of the map holds the state in its stored form, so the condition below can
    // compare with the same value.
    const QVariantMap columns = columnsOf({.publishState = state});
    connection.update("documents", columns,
                      "artwork_id = ? AND publish_state NOT IN ('local', ?) AND doc_type IS NOT 'cloud'",
                      {artworkId, columns.first()});
}

void forgetArtwork(Connection &connection, qint64 artworkId)
{
    // Only the state changes: absent members drop out in columnsOf, so artwork_id and the
    // published columns keep their values.
    connection.update("documents", columnsOf({.publishState = PublishState::local}),
                      "artwork_id = ? AND publish_state != 'local'", {artworkId});
}

void finalizeDocuments(Connection &connection, const QStringList &ids)
{
    changeDocuments(connection, ids, "design_stage", nameOf(DesignStage::done));
}

void reopenDocuments(Connection &connection, const QStringList &ids)
{
    // Published documents are passed over without a Failure, even if that leaves nothing to
    // change.
    changeDocuments(connection, ids, "design_stage", nameOf(DesignStage::draft), "publish_state = 'local'");
}

void deleteDocument(Connection &connection, const QString &id)
{
    connection.transaction([&] {
        removeDocument(connection, id);
        recordRemoval(connection, SyncEntity::document, id);
    });
}

void deleteDocuments(Connection &connection, const QStringList &ids)
{
    // The outer transaction makes the deletion of all the documents one step: if one fails, none
    // is deleted.
    connection.transaction([&] {
        for (const QString &id : ids)
            deleteDocument(connection, id);
    });
}

void removeDocument(Connection &connection, const QString &id)
{
    connection.transaction([&] {
        removeFrames(connection, id);
        connection.execute("DELETE FROM documents WHERE id = ?", {id});
    });
}
