/*
 * Writes a document as the JSON that ProjectFileReader.cpp reads. encodeProjectFile writes the
 * envelope, and an overload of write() for each type appends its members to the same JsonLines,
 * going from the document down to the layers. The calls must nest properly, with a close for each
 * open.
 */
#include "ProjectFile.h"

#include "core/json/JsonLines.h"
#include "patterns/cells/CellsJson.h"
#include "patterns/document/UsedColors.h"

static void write(JsonLines &json, const PixelColor &entry)
{
    json.open('{');
    json.member("code", entry.code);
    json.member("color", entry.color);
    json.close('}');
}

static void write(JsonLines &json, const PatternLayer &layer)
{
    json.open('{');
    json.member("id", layer.id);
    json.member("name", layer.name);
    json.member("zIndex", layer.zIndex);
    json.member("isVisible", layer.isVisible);
    json.member("isLocked", layer.isLocked);
    json.member("opacity", layer.opacity);
    json.member("offsetX", layer.offsetX);
    json.member("offsetY", layer.offsetY);
    json.key("pixels");
    json.add(writeCells(layer.pixels)); // a line for each cell would double the file
    json.close('}');
}

template <class Item> static void write(JsonLines &json, const char *key, const QList<Item> &items)
{
    // write(json, item) is chosen by the type of the item. The overload for frames stands further
    // down and is still found, because it is looked up when the template is instantiated.
    json.key(key);
    json.open('[');
    for (const Item &item : items) {
        json.item();
        write(json, item);
    }
    json.close(']');
}

static void write(JsonLines &json, const PatternFrame &frame)
{
    json.open('{');
    json.member("id", frame.id);
    json.member("name", frame.name);
    json.member("order", frame.order);
    json.member("delayMs", frame.delayMs);
    // Null reads back as no thumbnail.
    json.member("thumbnail", frame.thumbnail ? QJsonValue(*frame.thumbnail) : QJsonValue());
    write(json, "layers", frame.layers);
    json.member("createdAt", FieldForm<QDateTime>::write(frame.createdAt));
    json.close('}');
}

static void write(JsonLines &json, const PatternDocument &document)
{
    // Folder, docType, artworkId and thumbnail are not written. The reader draws a new thumbnail
    // and resets the others.
    json.open('{');
    json.member("id", document.id);
    json.member("name", document.name);
    json.member("width", document.width);
    json.member("height", document.height);
    // The palette is cut down to the painted colours, so unused entries do not survive a round
    // trip.
    write(json, "colorGroup", usedColorGroup(document));
    json.member("createdAt", FieldForm<QDateTime>::write(document.createdAt));
    json.member("updatedAt", FieldForm<QDateTime>::write(document.updatedAt));
    write(json, "frames", document.frames);
    json.close('}');
}

QByteArray encodeProjectFile(const PatternDocument &document)
{
    JsonLines json;
    json.open('{');
    // Must stay the first member, as the reader recognises a cut-off file by it. findData needs
    // "version", "type" and "data" together to see an envelope.
    json.member("version", 1);
    json.member("type", "json");
    json.key("data");
    write(json, document);
    json.close('}');
    return json.text();
}
