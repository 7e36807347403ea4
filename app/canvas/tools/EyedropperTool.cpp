#include "EyedropperTool.h"

#include "canvas/view/TileComposer.h"

void EyedropperTool::press(QPoint cell)
{
    m_preview.showsLoupe = true;
    drag(cell);
}

void EyedropperTool::drag(QPoint cell)
{
    if (!m_drawing.area().contains(cell))
        return;
    const auto layers = layersToCompose(m_drawing.layers());
    for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer) {
        const QRgb color = (*layer)->pixels.at(cell.x() - (*layer)->offsetX, cell.y() - (*layer)->offsetY);
        if (color != 0) {
            m_tools.setColor(QColor::fromRgba(color));
            return;
        }
    }
}
