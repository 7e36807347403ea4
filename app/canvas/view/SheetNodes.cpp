/*
 * Holds the canvas as a grid of images and redraws just the tiles that changed. clear() lays out
 * the grid, draw() sorts tiles into sheets, composes them and hands the images to their nodes, and
 * place() moves the whole. With a graphics card the nodes stay in cell coordinates below one
 * matrix; the software renderer gets a rounded area of the view for each sheet.
 */
#include "SheetNodes.h"

#include "core/tasks/ParallelFor.h"

/// To wake other threads takes longer than to compose fewer tiles.
constexpr int enoughForThreads = 2000;

/// In cells. Smaller sheets cost more on huge canvases, larger ones more for each event of a pen.
constexpr int sheetSide = 256;

void SheetNodes::clear(const QRect &canvas)
{
    // A Sheet does not free its node, so this has to come before the list is emptied.
    for (Sheet &sheet : m_sheets)
        sheet.node.remove();
    m_sheets.clear();
    m_canvas = canvas;
    for (int y = 0; y < canvas.height(); y += sheetSide) {
        for (int x = 0; x < canvas.width(); x += sheetSide)
            m_sheets.push_back({QRect(x, y, sheetSide, sheetSide) & canvas, {}, {}, {}});
    }
}

void SheetNodes::draw(QQuickWindow &window, const QList<TilePosition> &tiles,
                      const std::function<TilePicture(TilePosition)> &compose)
{
    const int columns = (m_canvas.width() + sheetSide - 1) / sheetSide;
    for (const TilePosition tile : tiles) {
        const QPoint corner = tile.cells().topLeft();
        // Only the sheet below the tile's corner gets it, so sheetSide must be a multiple of the
        // tile's side. On a canvas 600 cells wide there are 3 columns, and a corner at (300, 260)
        // goes to sheet 1 * 3 + 1 = 4.
        if (m_canvas.contains(corner))
            m_sheets[size_t(corner.y() / sheetSide * columns + corner.x() / sheetSide)].changedTiles += tile;
    }
    QList<Sheet *> changed;
    for (Sheet &sheet : m_sheets) {
        if (!sheet.changedTiles.isEmpty())
            changed += &sheet;
    }
    // Each call touches one sheet alone, so the calls can run side by side. The nodes wait for the
    // loop below, as they belong to the render thread.
    const auto drawSheet = [&](int i) { draw(*changed[i], compose); };
    if (tiles.size() > enoughForThreads)
        parallelFor(int(changed.size()), drawSheet);
    else
        for (int i = 0; i < changed.size(); ++i)
            drawSheet(i);
    for (Sheet *sheet : changed) {
        if (!sheet->image.isNull())
            sheet->node.show(window, *this, {areaOf(*sheet), sheet->image});
    }
}

void SheetNodes::draw(Sheet &sheet, const std::function<TilePicture(TilePosition)> &compose)
{
    for (const TilePosition tile : std::exchange(sheet.changedTiles, {})) {
        const TilePicture picture = compose(tile);
        if (sheet.image.isNull()) {
            // A sheet without an image needs none for an empty tile. Once it has one, empty tiles
            // are copied too, which wipes what was there.
            if (picture.isEmpty)
                continue;
            sheet.image = QImage(sheet.cells.size(), QImage::Format_ARGB32_Premultiplied);
            sheet.image.fill(Qt::transparent);
        }
        const QRect cells = tile.cells() & sheet.cells;
        for (int y = cells.top(); y <= cells.bottom(); ++y) {
            auto *row = reinterpret_cast<QRgb *>(sheet.image.scanLine(y - sheet.cells.top()));
            std::copy_n(&picture.pixels[LayerPixels::placeOf(cells.left(), y)], cells.width(),
                        row + cells.left() - sheet.cells.left());
        }
    }
}

void SheetNodes::place(const QQuickWindow &window, const ViewPlace &place)
{
    if (std::exchange(m_place, place) == place)
        return;
    m_isSoftware = window.rendererInterface()->graphicsApi() == QSGRendererInterface::Software;
    if (m_isSoftware) {
        for (Sheet &sheet : m_sheets) {
            if (!sheet.image.isNull())
                sheet.node.move(areaOf(sheet));
        }
    } else {
        QMatrix4x4 matrix;
        matrix.translate(float(place.origin.x()), float(place.origin.y()));
        matrix.scale(float(place.cell()));
        setMatrix(matrix);
    }
}

QRectF SheetNodes::areaOf(const Sheet &sheet) const
{
    if (!m_isSoftware)
        return sheet.cells; // the matrix does the rest
    // Without a graphics card, sheets that end within a pixel would have gaps between them.
    const QRectF area = m_place.toView(QRectF(sheet.cells));
    // Neighbours share an edge and so round it to the same pixel: with cells of 1.026 pixels and
    // the origin at 0, the edge at cell 256 lies at 262.656 and becomes 263 for both.
    return {QPointF(area.topLeft().toPoint()), QPointF(area.bottomRight().toPoint())};
}
