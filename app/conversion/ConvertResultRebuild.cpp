/*
 * Gives a pattern new cells and makes all that depends on them fit again. It counts the uses of
 * each old colour, drops the unused ones and numbers the rest anew. The new cells and counts
 * follow from that, and the thumbnail is drawn last because it reads the finished palette and
 * cells.
 */
#include "ConvertResultRebuild.h"

#include "core/failure/Failure.h"
#include "patterns/colors/HexColor.h"

#include <QBuffer>
#include <QImage>

/// Not compressed: it is made anew for each preview.
static QByteArray thumbnailOf(const ImageConvertResult &result)
{
    QImage image(result.width, result.height, QImage::Format_ARGB32);
    image.fill(Qt::transparent);
    QList<QRgb> colors;
    // Colours are made fully opaque, because in the thumbnail transparency stands for an empty
    // cell.
    for (const PixelColor &entry : result.palette)
        colors += colorOf(entry) | 0xFF000000;
    for (int y = 0, place = 0; y < result.height; ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < result.width; ++x, ++place) {
            if (const int color = result.cells[place]; color >= 0)
                line[x] = colors[color];
        }
    }
    QBuffer png;
    png.open(QIODevice::WriteOnly);
    image.save(&png, "PNG", 100);
    return png.data();
}

ImageConvertResult rebuildConvertResult(const ImageConvertResult &previous, const QList<qint16> &cells,
                                        const QList<bool> &externalCells)
{
    const qsizetype count = qsizetype(previous.width) * previous.height;
    if (cells.size() != count || externalCells.size() != count)
        throw Failure("the cells don't fill the pattern");

    // Both passes below must share this rule: a cell outside the subject, a negative one and one
    // beyond the palette all count as empty. If they differed, a cell could refer to a colour that
    // was never counted.
    const auto colorAt = [&](qsizetype place) {
        const int color = externalCells[place] ? -1 : cells[place];
        return color < previous.palette.size() ? color : -1;
    };
    QList<int> uses(previous.palette.size());
    for (qsizetype place = 0; place < count; ++place) {
        if (const int color = colorAt(place); color >= 0)
            ++uses[color];
    }

    ImageConvertResult result{.width = previous.width, .height = previous.height};
    // Uses of 3, 0 and 2 give the new places 0, -1 and 1, so a cell with the old colour 2 gets 1.
    // The kept colours stay in their order.
    QList<qint16> newPlaces(uses.size(), -1);
    for (qsizetype color = 0; color < uses.size(); ++color) {
        if (uses[color] > 0) {
            newPlaces[color] = qint16(result.palette.size());
            result.palette += previous.palette[color];
            result.usageCounts += uses[color];
        }
    }
    result.cells.reserve(count);
    for (qsizetype place = 0; place < count; ++place) {
        const int color = colorAt(place);
        result.cells += color < 0 ? qint16(-1) : newPlaces[color];
    }
    result.externalCells = externalCells;
    result.thumbnail = thumbnailOf(result);
    return result;
}
