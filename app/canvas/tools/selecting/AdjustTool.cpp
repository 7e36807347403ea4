/*
 * Moves the floating cells within one step from press to release, keeping their distance to the
 * pointer so that they do not jump to it.
 */
#include "AdjustTool.h"

void AdjustTool::press(QPoint cell)
{
    m_drawing.beginStep();
    m_way = m_drawing.selection().place() - cell;
}

void AdjustTool::drag(QPoint cell)
{
    if (m_drawing.isInStep()) // an undo may have ended it
        m_drawing.selection().moveTo(cell + m_way);
}

void AdjustTool::release(QPoint) { m_drawing.endStep(); }

void AdjustTool::cancel() { m_drawing.cancelStep(); }
