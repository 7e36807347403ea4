/*
 * Reads a project file into a PatternDocument. readProjectText has already moved the cells out of
 * the JSON into a list, and the layers refer to them by number. The helpers below read single
 * fields with their defaults, and readLayer, readFrame and readDocument build on them from the
 * inside out. decodeProjectFile is the way in for files and turns errors into PxaFormatException,
 * while documentFromProjectText takes text that was read before.
 */
#include "ProjectFile.h"

#include "core/json/JsonText.h"
#include "patterns/cells/CellsJson.h"
#include "patterns/colors/HexColor.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/rendering/DocumentPreview.h"

#include <QJsonDocument>

/// An animation has some hundred frames and layers. Millions, as a damaged file may name them, take minutes.
static constexpr qsizetype longestList = 100'000;

// Null counts as missing. A value of the wrong kind throws, with the key put in front so that the
// message tells where it was.
template <class Type> static std::optional<Type> find(const QJsonObject &json, const QString &key)
{
    const QJsonValue value = json[key];
    if (value.isNull() || value.isUndefined())
        return std::nullopt;
    try {
        return FieldForm<Type>::read(value);
    } catch (const RecordError &error) {
        throw RecordError(QString("%1: %2").arg(key, error.what()));
    }
}

/// The first of the keys that has a value.
template <class Type> static std::optional<Type> find(const QJsonObject &json, const QString &key, const QString &other)
{
    // The second key is tried only when the first is missing or null; a wrong kind under the first
    // one throws.
    const auto value = find<Type>(json, key);
    return value ? value : find<Type>(json, other);
}

static QString text(const QJsonObject &json, const QString &key) { return find<QString>(json, key).value_or(""); }

// Where no time can be read, the current one stands in, so a damaged date does not fail the whole
// file.
static QDateTime time(const QJsonObject &json, const QString &key)
{
    return parseDateTime(text(json, key)).value_or(QDateTime::currentDateTime());
}

static QList<QJsonObject> objects(const QJsonObject &json, const QString &key)
{
    // Counted before the conversion, which would be the costly part. Anything but an array counts
    // as 0 here and is left to find() to judge.
    if (json[key].toArray().size() > longestList)
        throw RecordError(key + ": too many");
    return find<QList<QJsonObject>>(json, key).value_or(QList<QJsonObject>());
}

static PatternLayer readLayer(const QJsonObject &json, const QList<LayerCells> &cells)
{
    // "pixels" is the number that readProjectText put in place of the cells. A layer without one
    // asks for -1, and value() then gives empty cells, as it does for a number past the end of the
    // list.
    return {
        .id = text(json, "id"),
        .name = text(json, "name"),
        .zIndex = find<int>(json, "zIndex").value_or(0),
        .isVisible = find<bool>(json, "isVisible").value_or(true),
        .isLocked = find<bool>(json, "isLocked").value_or(false),
        .opacity = find<double>(json, "opacity").value_or(1),
        .offsetX = reachableOffset(find<int>(json, "offsetX").value_or(0)),
        .offsetY = reachableOffset(find<int>(json, "offsetY").value_or(0)),
        .pixels = cells.value(find<int>(json, "pixels").value_or(-1)),
    };
}

static PatternFrame readFrame(const QJsonObject &json, const QList<LayerCells> &cells)
{
    PatternFrame frame{
        .id = text(json, "id"),
        .name = text(json, "name"),
        .order = find<int>(json, "order", "order_index").value_or(0),
        .delayMs = find<int>(json, "delayMs", "delay_ms").value_or(100),
        .thumbnail = find<QString>(json, "thumbnail"),
        .createdAt = time(json, "createdAt"),
    };
    for (const QJsonObject &layer : objects(json, "layers"))
        frame.layers += readLayer(layer, cells);
    return frame;
}

/// The known side is below 1 when nobody knows it.
static int readSide(const QJsonObject &json, const QString &key, int known)
{
    const auto told = find<int>(json, key);
    // The known side replaces a missing one or one below 1: told 0 and known 50 gives 50, told 20
    // and known 50 gives 20. With nothing known, a missing side becomes 32, but a told 0 stays and
    // is refused below.
    const int side = known >= 1 && told.value_or(0) < 1 ? known : told.value_or(usualCanvas.width());
    if (!PatternDocument::isPossibleSide(side))
        throw RecordError(key + ": no size of a canvas");
    return side;
}

static PatternDocument readDocument(const QJsonObject &json, const QList<LayerCells> &cells, QSize knownSize = {})
{
    PatternDocument document{
        .id = text(json, "id"),
        .name = text(json, "name"),
        .width = readSide(json, "width", knownSize.width()),
        .height = readSide(json, "height", knownSize.height()),
        .createdAt = time(json, "createdAt"),
        .updatedAt = time(json, "updatedAt"),
        .thumbnail = find<QString>(json, "thumbnail"),
        .category = text(json, "category"),
        .docType = find<QString>(json, "docType").value_or("local"),
        .artworkId = find<qint64>(json, "artworkId"),
    };
    // Entries past the limit are dropped and do not fail the file.
    for (const QJsonObject &entry : objects(json, "colorGroup").mid(0, PatternDocument::mostColors))
        document.colors += {text(entry, "code"), withHash(find<QString>(entry, "color", "hex").value_or(""))};
    qsizetype layers = 0;
    for (const QJsonObject &frame : objects(json, "frames")) {
        document.frames += readFrame(frame, cells);
        layers += document.frames.last().layers.size();
        // objects() limits each list by itself, which would still let many frames hold many layers
        // each. This sum limits them together and is checked after each frame, before more are
        // read.
        if (layers > longestList)
            throw RecordError("layers: too many");
    }
    // The preview is drawn from the document, so the size, colours and frames must be complete by
    // now.
    if (!document.thumbnail)
        document.thumbnail = buildAnimatedPreview(document);
    return mendIds(document);
}

/// The document may stand alone or in an envelope.
static QJsonObject findData(const QJsonObject &json)
{
    // An object with only some of these keys is taken for the document itself, and its own
    // "frames" is what counts.
    const bool isEnvelope = json.contains("version") && json.contains("type") && json["data"].isObject();
    const QJsonObject data = isEnvelope ? json["data"].toObject() : json;
    if (!data["frames"].isArray())
        throw PxaFormatException("Unrecognized format: expected project data with frames array");
    return data;
}

/// Half a download, for instance, or nothing where the disk was full.
static bool isBeginning(QByteArrayView file)
{
    constexpr QByteArrayView usual = "{\n  \"version\": ";
    // Only as much as both have is compared, so a file of 5 bytes must match the first 5, and an
    // empty one passes. The pattern has to follow how encodeProjectFile starts its text.
    const qsizetype length = std::min(file.size(), usual.size());
    return file.first(length) == usual.first(length);
}

bool looksLikeProjectFile(QByteArrayView file)
{
    try {
        findData(readProjectText(file).json);
        return true;
    } catch (const JsonError &) {
        // A file cut off in the middle no longer parses, so a JsonError alone does not rule it
        // out. Other failures come from text that did parse, or was refused for its content.
        return isBeginning(file);
    } catch (const Failure &) {
        return false;
    }
}

PatternDocument decodeProjectFile(QByteArrayView file, QSize knownSize)
{
    try {
        // The numbers in the JSON are places in this list of cells, so the two must stay together
        // until the document is read.
        const auto [json, cells] = readProjectText(file);
        PatternDocument document = readDocument(findData(json), cells, knownSize);
        // These speak of the library that the file came from. Here they would hide the document, or let it replace an
        // artwork of whoever opens it.
        document.category.clear();
        document.docType = "local";
        document.artworkId.reset();
        return document;
    } catch (const JsonError &error) {
        throw PxaFormatException(QString("Invalid JSON format: ") + error.what());
    } catch (const RecordError &error) {
        throw PxaFormatException(QString("Failed to parse document: ") + error.what());
    }
}

// Unlike decodeProjectFile, this keeps the folder, docType and artworkId, knows no size to fall
// back on, and does not insist on frames: a missing list gives a document without any.
PatternDocument documentFromProjectText(const ProjectText &text) { return readDocument(text.json, text.cells); }
