#include "StoredDocuments.h"

#include "patterns/document/DocumentIds.h"
#include "patterns/document/DocumentRows.h"
#include "store/database/DatabaseError.h"
#include "store/sync/SyncStates.h"

#include <QQueue>
#include <QtConcurrent>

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
        layersOfFrames += connection.list("SELECT id, name, z_index, is_visible, is_locked, opacity, offset_x, "
                                          "offset_y, CAST(pixels AS BLOB) AS pixels"
                                          " FROM layers WHERE frame_id = ? ORDER BY order_index, rowid",
                                          {frame["id"]},
                                          [](const Row &row) { return QtConcurrent::run(readLayerRow, row.values()); });
    }

    QList<PatternFrame> frames;
    for (qsizetype i = 0; i < frameRows.size(); ++i) {
        QList<PatternLayer> layers;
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
    connection.transaction([&] {
        storeDocument(connection, document);
        markPending(connection, SyncEntity::document, document.id);
    });
}

bool saveChangedDocument(Connection &connection, const PatternDocument &document, int changedRevision)
{
    return connection.transaction([&] {
        const QVariant stored =
            connection.value("SELECT ifnull(revision, 1) FROM documents WHERE id = ?", {document.id});
        if (stored.isValid() && stored.toInt() != changedRevision)
            return false;
        saveDocument(connection, document);
        return true;
    });
}

/// Keeps an id unless it is empty or taken.
static QString freeId(Connection &connection, const QString &table, const QString &id)
{
    const bool isFree = !id.isEmpty() && connection.value("SELECT 1 FROM " + table + " WHERE id = ?", {id}).isNull();
    return isFree ? id : newId();
}

static void removeFrames(Connection &connection, const QString &documentId)
{
    connection.execute("DELETE FROM layers WHERE frame_id IN (SELECT id FROM animation_frames WHERE doc_id = ?)",
                       {documentId});
    connection.execute("DELETE FROM animation_frames WHERE doc_id = ?", {documentId});
}

static void storeLayers(Connection &connection, const QList<std::pair<PatternLayer, QString>> &layersAndFrames)
{
    // While this thread stores a layer, others write the cells of the next ones as text, but not of all: they are long.
    constexpr int ahead = 16;
    QQueue<QFuture<QVariantMap>> rows;
    for (qsizetype i = 0; i < layersAndFrames.size() + ahead; ++i) {
        if (i < layersAndFrames.size())
            rows.enqueue(QtConcurrent::run(layerToRow, layersAndFrames[i].first, layersAndFrames[i].second));
        if (i >= ahead) {
            QVariantMap row = rows.dequeue().takeResult();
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
            for (const PatternLayer &layer : frame.layers)
                layersAndFrames.emplaceBack(layer, id);
        }
        storeLayers(connection, layersAndFrames);
    });
}

void updateDocumentWorkflow(Connection &connection, const QString &id, const DocumentWorkflow &workflow)
{
    QVariantMap changes = writeRow(workflow);
    changes.removeIf([](const auto &change) { return change.value().isNull(); });
    connection.transaction([&] {
        if (connection.update("documents", changes, "id = ?", {id}))
            markPending(connection, SyncEntity::document, id);
    });
}

void deleteDocument(Connection &connection, const QString &id)
{
    connection.transaction([&] {
        removeDocument(connection, id);
        recordRemoval(connection, SyncEntity::document, id);
    });
}

void removeDocument(Connection &connection, const QString &id)
{
    connection.transaction([&] {
        removeFrames(connection, id);
        connection.execute("DELETE FROM documents WHERE id = ?", {id});
    });
}
