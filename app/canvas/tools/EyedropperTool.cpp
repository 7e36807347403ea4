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
    if (const QRgb color = seenColor(layersToCompose(m_drawing.layers()), cell))
        m_tools.setColor(QColor::fromRgba(color));
}
