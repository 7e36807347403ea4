/*
 * Selects by colour: the layer's cells are sorted into similar and different ones, a search
 * spreads from the start, and what it finds is written into a mask. The search runs in the layer's
 * own places, the mask in those of the canvas, and the layer's offset leads from one to the other.
 */
#include "SimilarCells.h"

#include "canvas/tools/filling/ConnectedCells.h"

double perceivedDistance(QRgb first, QRgb second)
{
    const double red = (qRed(first) + qRed(second)) / 2.0;
    // The weights of red and blue shift with the mean red. Dividing by the largest sum under the
    // same weights keeps the result from 0 to 1, so black and white are 1 apart. Alpha does not
    // count.
    const double weights[] = {red / 256 + 2, 4, (255 - red) / 256 + 2};
    const int ways[] = {qRed(first) - qRed(second), qGreen(first) - qGreen(second), qBlue(first) - qBlue(second)};
    double distance = 0;
    double largest = 0;
    for (int i = 0; i < 3; ++i) {
        distance += weights[i] * ways[i] * ways[i];
        largest += weights[i] * 255 * 255;
    }
    return std::sqrt(distance / largest);
}

static bool isSimilar(QRgb color, QRgb wanted, SelectColorMatchMode mode, int tolerance)
{
    const auto isNear = [&](int (*channel)(QRgb)) { return std::abs(channel(color) - channel(wanted)) <= tolerance; };
    // Empty cells never match, and alpha must be near in both modes.
    if (!color || !isNear(qAlpha))
        return false;
    return mode == SelectColorMatchMode::perceptual ? perceivedDistance(color, wanted) <= tolerance / 255.0
                                                    : isNear(qRed) && isNear(qGreen) && isNear(qBlue);
}

CellMask similarCells(const EditorLayer &layer, const QRect &canvas, QPoint start, SelectColorMatchMode mode,
                      int tolerance)
{
    const QPoint offset(layer.offsetX, layer.offsetY);
    const QPoint cell = start - offset;
    const QRgb wanted = layer.pixels.at(cell.x(), cell.y()).look();
    CellMask mask;
    // The search does not check its start, so one outside the canvas has to end here.
    if (!wanted || !canvas.contains(start))
        return mask;
    // Neighbours mostly have the same colour.
    QRgb last = wanted;
    bool isLastSimilar = true;
    ConnectedCells connected(layer.pixels, canvas.translated(-offset), [&](QRgb color) {
        if (std::exchange(last, color) != color)
            isLastSimilar = isSimilar(color, wanted, mode, tolerance);
        return isLastSimilar;
    });
    connected.findFrom(cell);
    visitTiles(canvas, [&](TilePosition position, const QRect &cells) {
        // Made at the first piece found, so tiles without any stay out of the mask.
        CellMask::Tile *tile = nullptr;
        connected.visitFound(cells.translated(-offset), [&](int x, int y, int length) {
            if (!tile)
                tile = &mask.edit(position);
            std::fill_n(&tile->cells[CellMask::placeOf(x + offset.x(), y + offset.y())], length, true);
        });
    });
    return mask;
}
