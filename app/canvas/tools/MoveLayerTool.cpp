/*
 * Shifts the layer's offset and not its cells, within one step that lasts from press to release.
 */
#include "MoveLayerTool.h"

bool MoveLayerTool::mayBegin() { return m_drawing.letsUserMove(); }

void MoveLayerTool::press(QPoint cell)
{
    m_drawing.beginStep();
    m_last = cell;
}

void MoveLayerTool::drag(QPoint cell)
{
    // Kept up to date even when nothing may move, so the next way starts here.
    const QPoint way = cell - std::exchange(m_last, cell);
    if (!m_drawing.isInStep() || !m_drawing.activeLayer()) // an undo may have ended the step
        return;
    m_drawing.changeActiveLayer([&](EditorLayer &layer) {
        layer.offsetX += way.x();
        layer.offsetY += way.y();
    });
}

void MoveLayerTool::release(QPoint) { m_drawing.endStep(); }

void MoveLayerTool::cancel() { m_drawing.cancelStep(); }
