/*
 * Finds the colour around a motif and the cells through which it reaches in from the edge. The
 * layers are first flattened into one picture, in which cells covered by a foreign layer count as
 * empty. The edge of that picture votes for the colour, and a search from the edge collects the
 * cells near to it. A similar area that the motif encloses is thus left out.
 */
#include "Background.h"

#include "canvas/tools/filling/ConnectedCells.h"

#include <cmath>

/// What is seen of these layers.
static LayerPixels seenOf(const QList<EditorLayer> &layers, const QSet<QString> &layerIds, const QRect &canvas)
{
    LayerPixels seen;
    for (const EditorLayer *layer : layersToCompose(layers)) {
        const bool belongs = layerIds.contains(layer->id);
        const QPoint offset(layer->offsetX, layer->offsetY);
        layer->pixels.visit(canvas.translated(-offset), [&](int x, int y, CellColor cell) {
            // A later layer overwrites an earlier one, and a foreign cell leaves an empty one, so
            // that nothing is taken from beneath it. A cell whose alpha rounds to 0 covers
            // nothing: 255 at an opacity of 0.001 gives 0.255.
            if (std::lround(qAlpha(cell.look()) * layer->opacity) > 0)
                seen.set(x + offset.x(), y + offset.y(), belongs ? cell : CellColor());
        });
    }
    return seen;
}

/// Corners come twice: a colour that has them more likely lies behind the motif.
static QList<QPoint> edgeOf(const QRect &canvas)
{
    QList<QPoint> edge;
    for (int x = canvas.left(); x <= canvas.right(); ++x)
        edge << QPoint(x, canvas.top()) << QPoint(x, canvas.bottom());
    for (int y = canvas.top(); y <= canvas.bottom(); ++y)
        edge << QPoint(canvas.left(), y) << QPoint(canvas.right(), y);
    return edge;
}

Background findBackground(const QList<EditorLayer> &layers, const QSet<QString> &layerIds, const QRect &canvas,
                          int tolerance)
{
    const LayerPixels seen = seenOf(layers, layerIds, canvas);
    const QList<QPoint> edge = edgeOf(canvas);
    QHash<QRgb, int> counts;
    // Keeps the order in which colours are first met, because that of a QHash is not fixed and a
    // tie has to come out the same each time.
    QList<QRgb> met;
    for (const QPoint cell : edge) {
        const QRgb color = seen.at(cell.x(), cell.y()).look();
        if (color && counts[color]++ == 0)
            met += color;
    }
    if (met.isEmpty())
        return {};
    QRgb background = met.first();
    for (const QRgb color : met) { // of equally frequent ones the last
        if (counts[color] >= counts[background])
            background = color;
    }

    const auto isNear = [&](QRgb color) {
        const int red = qRed(color) - qRed(background);
        const int green = qGreen(color) - qGreen(background);
        const int blue = qBlue(color) - qBlue(background);
        // At a tolerance of 30, differences of 20, 20 and 10 give 900 and just pass. The distance
        // is that to the background, not to the neighbouring cell, so a gradient cannot lead
        // further and further away.
        return color && red * red + green * green + blue * blue <= tolerance * tolerance;
    };
    ConnectedCells connected(seen, canvas, isNear);
    for (const QPoint cell : edge)
        connected.findFrom(cell);
    Background found{background, {}};
    connected.visitFound(canvas, [&](int x, int y, int length) {
        for (int i = 0; i < length; ++i)
            found.cells.set(x + i, y, true);
    });
    return found;
}
