/*
 * Collects the colours of a spray and sets the cells of a disc directly in the layer. The colours
 * passed to spray must not be empty, since one is picked for every cell that is hit.
 */
#include "Spray.h"

#include "canvas/tools/filling/Dither.h"
#include "patterns/colors/HexColor.h"

#include <QRandomGenerator>

QList<CellColor> sprayColors(const MultiColorSet &chosen, const QList<PixelColor> &palette)
{
    QList<CellColor> colors;
    const auto add = [&](const PixelColor &entry) {
        // Entries whose colour cannot be parsed are left out, from the choice as well as from the
        // whole palette.
        if (parseHexColor(entry.color))
            colors += CellColor(entry);
    };
    if (chosen.indices.size() < 2) {
        std::ranges::for_each(palette, add);
    } else {
        for (const int index : chosen.indices) {
            if (index >= 0 && index < palette.size())
                add(palette[index]);
        }
    }
    return colors;
}

void spray(EditorLayer &layer, const QRect &area, QPoint center, int radius, const QList<CellColor> &colors,
           bool isEven)
{
    const int count = int(colors.size());
    QRandomGenerator *random = QRandomGenerator::global();
    const QRect square(center.x() - radius, center.y() - radius, 2 * radius + 1, 2 * radius + 1);
    const QRect cells = square & area;
    for (int y = cells.top(); y <= cells.bottom(); ++y) {
        for (int x = cells.left(); x <= cells.right(); ++x) {
            const QPoint distance = QPoint(x, y) - center;
            if (QPoint::dotProduct(distance, distance) > radius * radius || (!isEven && random->bounded(2) == 0))
                continue;
            // Three colours share the 16 levels as 0 to 5, 6 to 10 and 11 to 15. An even spray
            // therefore repeats itself when it passes a cell again.
            const CellColor color = colors[isEven ? ditherLevel(x, y) * count / 16 : random->bounded(count)];
            // Disc and pattern are in canvas cells, the pixels in those of the layer.
            layer.pixels.set(x - layer.offsetX, y - layer.offsetY, color);
        }
    }
}
