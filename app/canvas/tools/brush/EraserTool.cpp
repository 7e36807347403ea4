/*
 * Empties cells in the layer itself, without a preview, within one step from press to release.
 * Lines between pointer places close the gaps of quick movements.
 */
#include "EraserTool.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/brush/BrushPath.h"

void EraserTool::press(QPoint cell)
{
    m_drawing.beginStep();
    m_last = cell;
    drag(cell);
}

void EraserTool::drag(QPoint cell)
{
    const QPoint last = std::exchange(m_last, cell);
    if (!m_drawing.isInStep() || !m_drawing.editableLayer()) // an undo may have ended the step
        return;
    const QRect area = m_drawing.drawableArea();
    m_drawing.changeActiveLayer([&](EditorLayer &layer) {
        for (const QPoint each : lineCells(last, cell)) {
            const QRect footprint = brushFootprint(each, brushSize());
            // Clipped after mirroring, so a footprint outside the area can still empty cells
            // through its image.
            for (const QRect &part : withMirrorImages(footprint, m_tools.settings().symmetryMode, m_drawing.size()))
                fillCells(layer.pixels, (part & area).translated(-layer.offsetX, -layer.offsetY), 0);
        }
    });
}
