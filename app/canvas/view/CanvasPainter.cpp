/*
 * Brings the nodes of the canvas up to date for one frame. Flags and the set of changed tiles
 * gather between frames and are taken and reset here, so background, lines and tiles are built
 * anew only when that was noted, while stroke, footprint and loupe are worked out in each call.
 * The tiles come before the codes and the selection, because drawTiles tells both which tiles are
 * out of date.
 */
#include "CanvasPainter.h"

#include "canvas/drawing/Drawing.h"
#include "canvas/selection/SelectionOutline.h"
#include "canvas/tools/brush/BrushPath.h"
#include "canvas/view/CanvasNodes.h"
#include "canvas/view/Loupe.h"
#include "canvas/view/TileComposer.h"

#include <QQuickWindow>

bool CanvasPainter::draw(CanvasNodes &nodes, const Scene &scene)
{
    drawBackground(nodes, scene);
    drawTiles(nodes, scene);
    if (std::exchange(linesChanged, false))
        nodes.lines.show(scene.window,
                         canvasLines(scene.drawing.size(), scene.display, scene.tools.symmetryMode, scene.place,
                                     scene.view, scene.window.effectiveDevicePixelRatio()));
    // The codes are the one step that may stay unfinished, and their answer is passed on so that
    // the caller can ask for another frame.
    const bool isDone = drawCodes(nodes, scene);
    drawStroke(nodes, scene);
    drawFootprint(nodes, scene);
    drawLoupe(nodes, scene);
    nodes.selection.show(scene.window, scene.drawing, scene.preview, scene.place, scene.view, scene.outlinePhase);
    return isDone;
}

// Averages the four channels at once: the bits in common plus half of those that differ. The mask
// drops the lowest bit of each channel, which the shift would otherwise push into its neighbour.
// For 0x10 and 0x20 this gives 0 + 0x30 / 2 = 0x18.
static QRgb mean(QRgb a, QRgb b) { return (a & b) + (((a ^ b) & 0xFEFEFEFE) >> 1); }

void CanvasPainter::drawBackground(CanvasNodes &nodes, const Scene &scene)
{
    const QRectF area = scene.place.toView(QRectF(scene.drawing.area()));
    if (std::exchange(backgroundChanged, false)) {
        const auto [a, b] = scene.display.ground();
        // With one ground colour a single pixel is stretched over the canvas; with two, each cell
        // has a pixel of the chequered pattern.
        m_background = QImage(a == b ? QSize(1, 1) : scene.drawing.size(), QImage::Format_ARGB32);
        for (int y = 0; y < m_background.height(); ++y) {
            auto *row = reinterpret_cast<QRgb *>(m_background.scanLine(y));
            for (int x = 0; x < m_background.width(); ++x)
                row[x] = (x + y) & 1 ? b : a;
        }
        m_distantBackground = QImage(1, 1, QImage::Format_ARGB32);
        m_distantBackground.setPixel(0, 0, mean(a, b));
    }
    QList<ViewPicture> pictures{{area, m_background}};
    if (scene.place.cell() < 2) // cells so small would only flicker
        pictures += {area, m_distantBackground};
    nodes.background.show(scene.window, pictures);
}

void CanvasPainter::drawTiles(CanvasNodes &nodes, const Scene &scene)
{
    nodes.tiles.place(scene.window, scene.place);
    QList<TilePosition> changed = std::exchange(changedTiles, {}).values();
    const QRect canvas = scene.drawing.area();
    if (std::exchange(allTilesChanged, false)) {
        nodes.tiles.clear(canvas);
        nodes.stroke.clear(canvas);
        nodes.selection.clear(canvas);
        // The nodes of the stroke are empty now, so what they show must be empty too: then
        // drawStroke finds the tiles of the present preview different and draws them again.
        m_shownStroke.clear();
        changed.clear();
        visitTiles(canvas, [&](TilePosition tile, const QRect &) { changed += tile; });
    }
    if (changed.isEmpty())
        return;
    nodes.selection.noteChanged(changed);
    nodes.codes.forget(changed);
    const auto layers = layersToCompose(scene.drawing.layers());
    nodes.tiles.draw(scene.window, changed, [&](TilePosition tile) { return composeTile(layers, tile, canvas); });
}

bool CanvasPainter::drawCodes(CanvasNodes &nodes, const Scene &scene)
{
    if (scene.display.showColorCodes) {
        const auto layers = layersToCompose(scene.drawing.layers());
        const auto seen = [&](const QRect &area) { return seenCells(layers, area); };
        return nodes.codes.show(scene.window, {scene.drawing.area(), scene.drawing.colors(), seen}, scene.place,
                                scene.view);
    }
    nodes.codes.clear();
    return true;
}

void CanvasPainter::drawStroke(CanvasNodes &nodes, const Scene &scene)
{
    const CanvasPreview &preview = scene.preview;
    nodes.stroke.place(scene.window, scene.place);
    nodes.strokeOpacity.setOpacity(preview.isOpaque ? 1 : 0.55);
    const QRect canvas = scene.drawing.area();
    const auto changed = LayerPixels::tilesThatDiffer(m_shownStroke, preview.cells);
    m_shownStroke = preview.cells;
    // A preview that has become empty is wiped at once instead of tile by tile. When nothing was
    // shown before either, the list is empty and the other branch has nothing to draw.
    if (preview.cells.tileCount() == 0 && !changed.isEmpty())
        nodes.stroke.clear(canvas);
    else
        nodes.stroke.draw(scene.window, changed,
                          [&](TilePosition tile) { return pictureOfTile(preview.cells, tile, canvas); });
}

void CanvasPainter::drawFootprint(CanvasNodes &nodes, const Scene &scene)
{
    const CanvasPreview &preview = scene.preview;
    QList<Bar> footprint;
    if (preview.hoveredCell) {
        // Outside the canvas nothing is left of the footprint, and the empty list then removes the
        // bars of the last frame.
        const QRect cells = brushFootprint(*preview.hoveredCell, preview.brushSize) & scene.drawing.area();
        if (!cells.isEmpty())
            footprint =
                outlinedArea(scene.place.toView(QRectF(cells)), preview.brushColor, 1.2 * scene.place.lineScale());
    }
    nodes.footprint.show(scene.window, footprint);
}

void CanvasPainter::drawLoupe(CanvasNodes &nodes, const Scene &scene)
{
    const std::optional<QPoint> cell = scene.preview.hoveredCell;
    QList<ViewPicture> loupe;
    if (scene.preview.showsLoupe && cell) {
        const QPointF middle = scene.place.toView(QPointF(*cell) + QPointF(0.5, 0.5));
        const QRectF canvas = scene.place.toView(QRectF(scene.drawing.area()));
        // Only the part of the canvas within the view is given as room, so what reaches beyond the
        // window does not count.
        const QPointF centre = Loupe::centre(middle, canvas & QRectF({}, scene.view));
        const QPoint corner = (centre - QPointF(Loupe::side, Loupe::side) / 2).toPoint(); // of a pixel: sharp lines
        loupe += {{corner, QSizeF(Loupe::side, Loupe::side)},
                  Loupe::picture(scene.drawing.layers(), scene.drawing.size(), *cell,
                                 scene.window.effectiveDevicePixelRatio())};
    }
    nodes.loupe.show(scene.window, loupe);
}
