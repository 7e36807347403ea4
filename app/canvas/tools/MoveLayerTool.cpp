#include "MoveLayerTool.h"

void MoveLayerTool::press(QPoint cell)
{
    m_isMoving = m_tools.settings().panMode == PanMode::move && m_drawing.activeLayer();
    if (!m_isMoving)
        return;
    m_drawing.beginStep();
    m_last = cell;
}

void MoveLayerTool::drag(QPoint cell)
{
    const QPoint way = cell - std::exchange(m_last, cell);
    if (!m_isMoving || !m_drawing.isInStep() || !m_drawing.activeLayer()) // an undo may have ended the step
        return;
    m_drawing.changeActiveLayer([&](EditorLayer &layer) {
        layer.offsetX += way.x();
        layer.offsetY += way.y();
    });
}

void MoveLayerTool::release(QPoint)
{
    if (m_isMoving)
        m_drawing.endStep();
}

void MoveLayerTool::cancel()
{
    if (m_isMoving)
        m_drawing.cancelStep();
}
