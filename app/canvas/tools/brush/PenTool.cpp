/*
 * Collects the stroke in the preview; the layer changes on release.
 */
#include "PenTool.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/brush/BrushPath.h"

void PenTool::press(QPoint cell)
{
    m_last = cell;
    drag(cell);
}

void PenTool::drag(QPoint cell)
{
    if (isSingle()) {
        // Removes the dot from its former place, and the line below shrinks to one cell.
        m_preview.cells.clear();
        m_last = cell;
    }
    const QRect area = m_drawing.drawableArea();
    for (const QPoint each : lineCells(m_last, cell)) {
        // Clipped before mirroring, so parts outside leave no image, and again afterwards, as an
        // image may fall outside.
        const QRect footprint = brushFootprint(each, brushSize()) & area;
        for (const QRect &part : withMirrorImages(footprint, m_tools.settings().symmetryMode, m_drawing.size()))
            fillCells(m_preview.cells, part & area, previewOf(color()));
    }
    m_last = cell;
}

void PenTool::release(QPoint cell)
{
    if (isSingle())
        drag(cell);
    drawPreviewedCells(m_drawing, m_preview.cells, m_drawing.drawableArea());
}
