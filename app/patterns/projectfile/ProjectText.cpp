#include "ProjectText.h"

#include "patterns/cells/CellsJson.h"
#include "patterns/json/JsonText.h"

// What a hostile file can make us hold: the cells as tiles of 1 KB, and the rest as JSON values.
static constexpr qsizetype mostTiles = 1 << 18;
static constexpr qsizetype longestRest = 1 << 25;

static qsizetype endOfText(QByteArrayView json, qsizetype start)
{
    for (qsizetype i = start + 1; i < json.size(); ++i) {
        if (json[i] == '"')
            return i + 1;
        if (json[i] == '\\')
            ++i;
    }
    return json.size();
}

/// Moves the cells of all layers into a list.
static QByteArray takeCellsOut(QByteArrayView json, QList<LayerCells> &cells)
{
    QByteArray rest;
    qsizetype tilesLeft = mostTiles;
    const auto keep = [&](qsizetype length) {
        if (rest.size() + length > longestRest)
            throw RecordError("the project is too large");
        rest += json.first(length);
        json = json.sliced(length);
    };
    for (qsizetype quote; (quote = json.indexOf('"')) >= 0;) {
        keep(quote);
        const qsizetype end = endOfText(json, 0);
        const QByteArrayView afterText = json.sliced(end).trimmed();
        if (json.first(end) != "\"pixels\"" || !afterText.startsWith(':')) {
            keep(end);
            continue;
        }
        json = afterText.sliced(1).trimmed();
        if (!json.startsWith('{')) {
            rest += "\"\":"; // no cells, and the value must not pass for a number of our list
            continue;
        }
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
    if (!QUtf8StringView(json.data(), json.size()).isValidUtf8())
        throw JsonError("no UTF-8");

    ProjectText project;
    project.json = FieldForm<QJsonObject>::read(parseJson(takeCellsOut(json, project.cells)));
    return project;
}
