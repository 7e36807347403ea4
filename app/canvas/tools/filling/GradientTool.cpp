#include "GradientTool.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/filling/Gradient.h"

void GradientTool::drag(QPoint cell)
{
    const ToolSettings &settings = m_tools.settings();
    const bool isRegion = settings.gradientApplyMode == GradientApplyMode::region;
    // Angles are measured at the start, wherever the drag goes.
    if (settings.gradientType == GradientType::angular && !isRegion && m_preview.cells.tileCount() > 0)
        return;
    m_preview.cells.clear();
    const QList<CellColor> colors = gradientColors(m_tools.colorSet(), m_drawing.colors());
    if (colors.isEmpty() || (isRegion && cell == m_start))
        return;
    // The whole canvas means just that: the chosen region confines only the rectangle of a drag.
    const QPoint corner(std::min(cell.x(), m_start.x()), std::min(cell.y(), m_start.y()));
    const QPoint opposite(std::max(cell.x(), m_start.x()), std::max(cell.y(), m_start.y()));
    const QRect area = isRegion ? QRect(corner, opposite) & m_drawing.drawableArea() : m_drawing.area();
    m_preview.cells = gradientCells(settings.gradientType, colors, area, m_start, cell);
}

void GradientTool::release(QPoint) { drawPreviewedCells(m_drawing, m_preview.cells, m_drawing.area()); }
