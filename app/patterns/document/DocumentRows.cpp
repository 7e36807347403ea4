/*
 * Converts documents, frames and layers to database rows and back. Reading goes from the bottom
 * up, as layers must be ready before their frame and frames before their document. Writing adds
 * the parent's id to the rows of frames and layers, which the caller has to supply.
 */
#include "DocumentRows.h"

#include "patterns/cells/CellsJson.h"

QVariantMap documentToRow(const PatternDocument &document) { return writeRow(document); }

// An absent column reads as an invalid value, which is null too, so both cases throw.
static void require(const QVariantMap &row, const QStringList &columns)
{
    for (const QString &column : columns) {
        if (row.value(column).isNull())
            throw RecordError(column + " is missing");
    }
}

PatternDocument readDocumentRow(const QVariantMap &row, const QList<PatternFrame> &frames)
{
    require(row, {"id", "name", "width", "height", "created_at", "updated_at"});
    auto document = readRow<PatternDocument>(row);
    // Colours beyond the limit are dropped from the end; a shorter list stays whole.
    document.colors = document.colors.mid(0, PatternDocument::mostColors);
    document.frames = frames;
    // The moment stays the same; only its time zone changes.
    document.createdAt = document.createdAt.toLocalTime();
    document.updatedAt = document.updatedAt.toLocalTime();
    // Rows from before there were stages hold finished documents.
    if (row.value("design_stage").isNull())
        document.designStage = DesignStage::done;
    // A stored state always wins. Only a row without one is judged by its artwork, and with no
    // artwork either it keeps what readRow gave.
    if (row.value("publish_state").isNull() && document.artworkId)
        document.publishState = PublishState::published;
    return document;
}

QVariantMap frameToRow(const PatternFrame &frame, const QString &documentId)
{
    QVariantMap row = writeRow(frame);
    row["doc_id"] = documentId;
    return row;
}

PatternFrame readFrameRow(const QVariantMap &row, const QList<PatternLayer> &layers)
{
    require(row, {"id", "created_at"});
    auto frame = readRow<PatternFrame>(row);
    frame.layers = layers;
    frame.createdAt = frame.createdAt.toLocalTime();
    return frame;
}

QVariantMap layerToRow(const PatternLayer &layer, const QString &frameId)
{
    QVariantMap row = writeRow(layer);
    row["frame_id"] = frameId;
    // Cells have a format of their own, so this must follow writeRow to have the last word;
    // readLayerRow reads them back with readCells.
    row["pixels"] = writeCells(layer.pixels);
    row["order_index"] = layer.zIndex;
    return row;
}

PatternLayer readLayerRow(const QVariantMap &row)
{
    require(row, {"id"});
    auto layer = readRow<PatternLayer>(row);
    // Stored offsets pass through reachableOffset before anything uses the layer, so one read back
    // may differ from its row.
    layer.offsetX = reachableOffset(layer.offsetX);
    layer.offsetY = reachableOffset(layer.offsetY);
    layer.pixels = readCells(row["pixels"].toByteArray());
    return layer;
}
