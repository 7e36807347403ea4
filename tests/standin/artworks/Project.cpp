/*
 * Draws patterns as project JSON and turns project JSON into what a published work needs: the
 * file, a PNG picture and the facts for its summary. Both directions use the same layout, in which
 * a frame holds layers and a layer maps places such as "3_7" to bead codes. Reading paints the
 * layers of the first frame over each other and counts the beads that remain on top.
 */
#include "Project.h"

#include "core/pictures/PngFile.h"

#include <QColor>
#include <QJsonDocument>

namespace standin {

namespace {

struct Bead {
    QString code;
    QString color;
};

} // namespace

/// Real ones of MARD.
static const QMap<QChar, Bead> beads{
    {'k', {"H06", "#2F2B2F"}}, {'w', {"H02", "#FEFFFF"}}, {'r', {"F25", "#E54B4F"}}, {'p', {"F21", "#F7B4C6"}},
    {'o', {"A09", "#FF995B"}}, {'y', {"A20", "#FFD568"}}, {'g', {"B08", "#1C9C4F"}}, {'l', {"B31", "#B0E792"}},
    {'b', {"C06", "#50AAF0"}}, {'v', {"D06", "#AC7BDE"}}, {'n', {"G14", "#8D614C"}},
};

QJsonObject drawProject(const QString &name, const QStringList &rows, int scale)
{
    QJsonObject pixels;
    // Each letter fills a square of scale by scale cells: with two rows and a scale of 3, y runs
    // from 0 to 5 and y / 3 gives 0, 0, 0, 1, 1, 1. There must be a first row, and no row may be
    // shorter than it.
    for (qsizetype y = 0; y < rows.size() * scale; ++y) {
        for (qsizetype x = 0; x < rows.first().size() * scale; ++x) {
            const QChar letter = rows[y / scale][x / scale];
            // A letter without a bead leaves its cells empty.
            if (beads.contains(letter))
                pixels[QString("%1_%2").arg(x).arg(y)] = beads[letter].code;
        }
    }
    QJsonArray palette;
    // The palette lists all known beads, also those that the pattern doesn't use.
    for (const Bead &bead : beads)
        palette += QJsonObject{{"code", bead.code}, {"color", bead.color}};
    const QJsonObject layer{{"id", "layer"}, {"name", "1"}, {"pixels", pixels}};
    const QJsonObject frame{{"id", "frame"}, {"name", "1"}, {"layers", QJsonArray{layer}}};
    return {{"name", name},
            {"width", rows.first().size() * scale},
            {"height", rows.size() * scale},
            {"colorGroup", palette},
            {"frames", QJsonArray{frame}}};
}

Project readProject(const QJsonObject &json)
{
    const QJsonObject data = json.contains("data") ? json["data"].toObject() : json;
    const QSize size(data["width"].toInt(), data["height"].toInt());
    QHash<QString, QString> colorOf;
    for (const QJsonValue color : data["colorGroup"].toArray())
        colorOf[color["code"].toString()] = color["color"].toString();

    // At least one cell each way keeps the image valid and the division for the scale below away
    // from zero. The facts still report the size as it was sent.
    QImage cells(size.expandedTo({1, 1}), QImage::Format_ARGB32);
    cells.fill(Qt::transparent);
    QMap<std::pair<int, int>, QString> beads; // none lies below another
    const QJsonArray frames = data["frames"].toArray();
    for (const QJsonValue layer : frames.first()["layers"].toArray()) { // the lowest first
        const QJsonObject pixels = layer["pixels"].toObject();
        // A layer that doesn't say whether it is visible counts as visible.
        for (auto pixel = pixels.begin(); layer["isVisible"].toBool(true) && pixel != pixels.end(); ++pixel) {
            // The offset of the layer moves the bead: "3_7" with an offsetX of 2 lands in column
            // 5, row 7.
            const QStringList place = pixel.key().split('_');
            const QPoint cell(place.value(0).toInt() + layer["offsetX"].toInt(),
                              place.value(1).toInt() + layer["offsetY"].toInt());
            const QString code = pixel.value().toString();
            // Beads outside the grid are neither drawn nor counted.
            if (!cells.rect().contains(cell))
                continue;
            // A code that the colour group lacks is itself taken as the colour.
            cells.setPixelColor(cell, QColor(colorOf.value(code, code)));
            // A higher layer replaces the code at the same place, so each cell counts as one bead
            // at most.
            beads[{cell.x(), cell.y()}] = code;
        }
    }
    QMap<QString, int> counts;
    for (const QString &code : std::as_const(beads))
        ++counts[code];
    QJsonArray group;
    for (const auto &[code, count] : counts.asKeyValueRange())
        group += QJsonObject{{"code", code}, {"color", colorOf.value(code, code)}, {"count", count}};

    // Whole factors keep the cells square and equally large: 29 cells get 480 / 29 = 16 pixels
    // each, so 464 in all. Above 480 cells the division gives 0, and the lower limit keeps one
    // pixel a cell.
    const int scale = std::max(1, 480 / std::max(cells.width(), cells.height()));
    // The file keeps the JSON as it came, with "data" around it if it was there.
    const QByteArray file = QJsonDocument(json).toJson(QJsonDocument::Compact);
    return {file, pngOf(cells.scaled(cells.size() * scale)),
            QJsonObject{{"grid_cols", size.width()},
                        {"grid_rows", size.height()},
                        {"color_count", group.size()},
                        {"visible_color_count", group.size()},
                        {"color_group", group},
                        {"total_beads", beads.size()},
                        {"has_animation", int(frames.size() > 1)},
                        {"artwork_type", frames.size() > 1 ? 2 : 1},
                        {"file_size", file.size()}}};
}

} // namespace standin
