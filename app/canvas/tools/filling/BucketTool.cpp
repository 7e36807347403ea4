/*
 * Changes the active layer once per press, by a flood fill or a spray. The fill works in the
 * layer's places and the spray gets those of the canvas.
 */
#include "BucketTool.h"

#include "canvas/tools/filling/FloodFill.h"
#include "canvas/tools/filling/Spray.h"

void BucketTool::press(QPoint cell)
{
    const ToolSettings &settings = m_tools.settings();
    const QRect area = m_drawing.drawableArea();
    m_drawing.draw([&](EditorLayer &layer) {
        if (settings.bucketMode == BucketMode::fill) {
            const QPoint offset(layer.offsetX, layer.offsetY);
            // A fill must start where drawing is allowed, while a spray may be centred anywhere on
            // the canvas.
            if (area.contains(cell))
                floodFill(layer.pixels, area.translated(-offset), cell - offset, color());
        } else if (m_drawing.area().contains(cell)) {
            QList<CellColor> colors = sprayColors(m_tools.colorSet(), m_drawing.colors());
            // Without colours in the set, the current paint is sprayed.
            if (colors.isEmpty())
                colors += color();
            spray(layer, area, cell, settings.spraySize, colors, settings.bucketMode == BucketMode::sprayUniform);
        }
    });
}
