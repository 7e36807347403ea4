/*
 * Previews the chosen shape in a square that grows with the drag, and hands the cells to the
 * selection at the release.
 */
#include "StampTool.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/shapes/StampShape.h"

void StampTool::press(QPoint cell)
{
    m_corner = cell;
    drag(cell);
}

void StampTool::drag(QPoint cell)
{
    const QPoint distance = cell - m_corner;
    // The longer way decides, whatever its direction: from (5, 5) both (8, 6) and (2, 5) give a
    // side of 4, to the right and down.
    const int side = std::max(std::abs(distance.x()), std::abs(distance.y())) + 1;
    // The shape's box begins at (0, 0), so the canvas is moved into its coordinates.
    const QRect wanted = m_drawing.area().translated(-m_corner);
    m_preview.cells.clear();
    for (const QRect &row : stampShape(m_tools.stampShape()).rows({side, side}, wanted))
        fillCells(m_preview.cells, row.translated(m_corner), previewOf(color()));
}

void StampTool::release(QPoint) { m_drawing.selection().letFloat(m_preview.cells); }
