/*
 * Parses a project while keeping the cells out of the JSON values. takeCellsOut scans the raw text
 * for "pixels" keys, reads each object behind them straight into LayerCells, and leaves its number
 * in the list instead. What remains is small enough for the usual parser.
 */
#include "ProjectText.h"

#include "core/json/JsonText.h"
#include "patterns/cells/CellsJson.h"

/// What a hostile file can make us hold as JSON values.
static constexpr qsizetype longestRest = 1 << 25;

/// The length of the text that the JSON starts with.
static qsizetype lengthOfText(QByteArrayView json)
{
    // Starts behind the opening quote. A backslash skips the next sign, so the quote inside "a\"b"
    // does not end the text. Without a closing quote, the text takes up the rest.
    for (qsizetype i = 1; i < json.size(); ++i) {
        if (json[i] == '"')
            return i + 1;
        if (json[i] == '\\')
            ++i;
    }
    return json.size();
}

static bool isPixels(QByteArrayView text)
{
    // Each letter may be written as an escape, which makes 38 signs at most. Longer texts are not
    // worth parsing.
    constexpr QByteArrayView longest = R"("\u0070\u0069\u0078\u0065\u006C\u0073")";
    return text == "\"pixels\""
        || (text.size() > 8 && text.size() <= longest.size() && text.contains('\\') && parseJson(text) == "pixels");
}

static QByteArrayView skipBlanks(QByteArrayView json)
{
    const auto start = std::ranges::find_if(json, [](char sign) { return !QByteArrayView(" \n\r\t").contains(sign); });
    return {start, json.end()};
}

/// Moves the cells of all layers into a list.
static QByteArray takeCellsOut(QByteArrayView json, QList<LayerCells> &cells)
{
    QByteArray rest;
    // One budget for the whole document, which each layer draws from, so many layers cannot each
    // use the full limit.
    qsizetype tilesLeft = mostTilesOfDocument(json.size());
    const auto keep = [&](qsizetype length) {
        if (rest.size() + length > longestRest)
            throw RecordError("the project is too large");
        rest += json.first(length);
        json = json.sliced(length);
    };
    for (qsizetype quote; (quote = json.indexOf('"')) >= 0;) {
        keep(quote);
        const qsizetype length = lengthOfText(json);
        // A text is a key only when a colon follows. A layer named "pixels" is copied like any
        // other text.
        const QByteArrayView afterText =
            isPixels(json.first(length)) ? skipBlanks(json.sliced(length)) : QByteArrayView();
        if (!afterText.startsWith(':')) {
            keep(length);
            continue;
        }
        json = skipBlanks(afterText.sliced(1));
        if (!json.startsWith('{')) {
            rest += "\"\":"; // no cells, and the value must not pass for a number of our list
            continue;
        }
        // The first cells become 0, the next 1. The number is written before they are appended,
        // while the size is still their place.
        rest += "\"pixels\":" + QByteArray::number(cells.size());
        cells += takeCells(json, std::min(tilesLeft, mostTilesOfLayer));
        tilesLeft -= cells.last().numbers().tileCount();
    }
    keep(json.size());
    return rest;
}

ProjectText readProjectText(QByteArrayView json)
{
    constexpr QByteArrayView byteOrderMark = "\xEF\xBB\xBF";
    if (json.startsWith(byteOrderMark))
        json = json.sliced(byteOrderMark.size());
    // Checked on the whole input, as the scan that follows goes byte by byte.
    if (!QUtf8StringView(json.data(), json.size()).isValidUtf8())
        throw JsonError("no UTF-8");

    ProjectText project;
    project.json = FieldForm<QJsonObject>::read(parseJson(takeCellsOut(json, project.cells)));
    return project;
}
