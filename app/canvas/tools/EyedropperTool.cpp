/*
 * Takes the composed colour while the pointer moves; empty places and those outside the canvas
 * leave the paint alone.
 */
#include "EyedropperTool.h"

void EyedropperTool::press(QPoint cell)
{
    m_preview.showsLoupe = true;
    drag(cell);
}

void EyedropperTool::drag(QPoint cell)
{
    if (!m_drawing.area().contains(cell))
        return;
    if (const CellColor seen = seenCell(layersToCompose(m_drawing.layers()), cell); seen.look())
        m_tools.setPaint(seen);
}
