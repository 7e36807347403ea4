/*
 * Counts the cells seen through the layers together and gives one entry for each pair of code and
 * opaque colour, so that cells which differ only beyond that pair are added up.
 */
#include "SeenColors.h"

#include "canvas/colors/ColorMeanings.h"

#include <QMap>

QList<SeenColor> seenColors(const QList<EditorLayer> &layers, QSize canvas, const QList<PixelColor> &palette)
{
    const QHash<CellColor, int> cells = countSeenCells(layers, {{}, canvas});
    ColorMeanings meanings(palette);
    QMap<std::pair<QString, QRgb>, int> counts;
    for (auto cell = cells.cbegin(); cell != cells.cend(); ++cell)
        counts[{meanings.codeOf(cell.key()), meanings.of(cell.key()).look() | 0xFF000000}] += *cell;
    QList<SeenColor> colors;
    for (auto count = counts.cbegin(); count != counts.cend(); ++count)
        colors += {count.key().first, count.key().second, *count};
    // The map is ordered by code and then colour, and the stable sort keeps that order among equal
    // counts, so the result does not hang on the order of the hash.
    std::ranges::stable_sort(colors, std::greater(), &SeenColor::count);
    return colors;
}
