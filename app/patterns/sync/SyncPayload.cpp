/*
 * Converts documents to the JSON of the cloud and back, and derives fingerprints from the same
 * JSON. Writing nests the layer rows in their frames and the frames beside the document row.
 * Reading goes the other way and refuses with a RecordError what it cannot take over. The
 * fingerprints remove from a payload what should not count and hash the rest, so a field added to
 * the rows counts in them too unless it is taken out here.
 */
#include "SyncPayload.h"

#include "core/record/FieldForm.h"
#include "patterns/cells/CellsJson.h"
#include "patterns/document/DocumentRows.h"

#include <QCryptographicHash>
#include <QJsonDocument>

static QJsonObject toJson(QVariantMap row)
{
    // The row holds the cells as UTF-8 bytes, while JSON needs text. Rows without cells pass
    // unchanged.
    if (const auto pixels = row.find("pixels"); pixels != row.end())
        *pixels = QString::fromUtf8(pixels->toByteArray());
    return QJsonObject::fromVariantMap(row);
}

// Works on its own copy, so the caller's object keeps the keys.
static QJsonObject without(QJsonObject json, const QStringList &keys)
{
    for (const QString &key : keys)
        json.remove(key);
    return json;
}

QJsonObject buildSyncPayload(const PatternDocument &document, const std::optional<QString> &folderSyncId,
                             const QString &syncId)
{
    QJsonArray frames;
    for (const PatternFrame &frame : document.frames) {
        QJsonArray layers;
        for (const PatternLayer &layer : frame.layers)
            layers += toJson(layerToRow(layer, frame.id));
        frames += QJsonObject{{"frame", toJson(frameToRow(frame, document.id))}, {"layers", layers}};
    }
    // Without a folder its id is written as null. The category and the active craft session do not
    // travel with the document.
    return {
        {"schema", 1},
        {"syncId", syncId},
        {"folderSyncId", folderSyncId ? QJsonValue(*folderSyncId) : QJsonValue()},
        {"deviceUpdatedAt", document.updatedAt.toMSecsSinceEpoch()},
        {"document", without(toJson(documentToRow(document)), {"category", "active_craft_session_id"})},
        {"frames", frames},
    };
}

/// What is missing is empty, but anything else would be lost with the next save.
static QJsonArray listOf(const QJsonValue &json)
{
    if (!json.isArray() && !json.isNull() && !json.isUndefined())
        throw RecordError("not a list");
    return json.toArray();
}

namespace {

/// Reads the layers of a document, as long as they don't take much more memory than they are worth.
class LayersReader {
public:
    // Called once for each frame on the same reader, so the totals below run over the whole
    // document.
    QList<PatternLayer> read(const QJsonValue &json)
    {
        QList<PatternLayer> layers;
        for (const QJsonValue layer : listOf(json)) {
            // Entries that are no objects are passed over, unlike a list that is no list.
            if (!layer.isObject())
                continue;
            layers += readLayerRow(layer.toObject().toVariantMap());
            m_length += layer["pixels"].toString().size();
            m_tiles += layers.last().pixels.numbers().tileCount();
            // The room for tiles grows with the length of the cell texts read so far. Few cells
            // scattered far apart would need many tiles for little text. Checking after each layer
            // stops before the next one adds to them.
            if (m_tiles > mostTilesOfDocument(m_length))
                throw RecordError("the cells lie too far apart");
        }
        return layers;
    }

private:
    // Characters of the cell texts so far.
    qsizetype m_length = 0;
    // Tiles that the cells read from them take up.
    qsizetype m_tiles = 0;
};

} // namespace

PatternDocument readSyncPayload(const QJsonObject &payload)
{
    // Checked first, so that no layers are read for a payload without a document.
    if (!payload["document"].isObject())
        throw RecordError("Missing document payload");

    QList<PatternFrame> frames;
    LayersReader layers;
    for (const QJsonValue entry : listOf(payload["frames"])) {
        const QJsonValue own = entry["frame"];
        // An entry either wraps its frame under "frame" or is the frame row itself, with "layers"
        // among its fields.
        const QJsonValue frame = own.isNull() || own.isUndefined() ? entry : own;
        if (frame.isObject())
            frames += readFrameRow(frame.toObject().toVariantMap(), layers.read(entry["layers"]));
    }
    const PatternDocument document = readDocumentRow(payload["document"].toObject().toVariantMap(), frames);
    // The sides come from the payload and must be possible before anyone renders or allocates by
    // them.
    if (!document.isPossibleSide(document.width) || !document.isPossibleSide(document.height))
        throw RecordError("no size of a pattern");
    return document;
}

QString documentFingerprint(const PatternDocument &document, const QString &folderId)
{
    // The fixed sync id keeps the real one out of the fingerprint. The folder does count, so
    // moving a document changes it.
    QJsonObject payload = buildSyncPayload(document, folderId, "local");
    payload["deviceUpdatedAt"] = 0;
    payload["document"] = without(payload["document"].toObject(),
                                  {"updated_at", "revision", "thumbnail", "palette_adapted_at", "published_picture"});
    QJsonArray frames;
    // Reading a JSON value gives a copy, so the changed frames are collected in a new list and put
    // back.
    for (const QJsonValue entry : payload["frames"].toArray()) {
        QJsonObject frame = entry.toObject();
        frame["frame"] = without(frame["frame"].toObject(), {"thumbnail"});
        frames += frame;
    }
    payload["frames"] = frames;
    // Objects are written in the order of their keys, so that equal contents give equal texts.
    const QByteArray text = QJsonDocument(payload).toJson(QJsonDocument::Compact);
    return QCryptographicHash::hash(text, QCryptographicHash::Sha256).toHex();
}

// Takes the document by value, as the clearing below must not reach the caller's.
QString drawingFingerprint(PatternDocument document)
{
    document.id.clear();
    document.name.clear();
    document.docType = "local";
    document.designStage = {};
    document.craftStage = {};
    document.publishState = {};
    document.artworkId.reset();
    document.publishedRevision.reset();
    document.cloudSyncId.reset();
    document.cloudColorCount.reset();
    document.cloudContentHash.reset();
    // The rows are built from these ids too. Two copies of one drawing would differ by them alone.
    for (PatternFrame &frame : document.frames) {
        frame.id.clear();
        for (PatternLayer &layer : frame.layers)
            layer.id.clear();
    }
    // The same empty folder for all, so it makes no difference where a drawing is kept.
    return documentFingerprint(document, {});
}
