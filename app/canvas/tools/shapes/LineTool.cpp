/*
 * Rebuilds the whole line in the preview at each drag, and the release draws what was previewed
 * last.
 */
#include "LineTool.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/brush/BrushPath.h"

void LineTool::press(QPoint cell)
{
    m_start = cell;
    drag(cell);
}

void LineTool::drag(QPoint cell)
{
    const ToolSettings &settings = m_tools.settings();
    const int width = settings.lineWidth;
    // An even width cannot be centred: 4 gives a reach of 1, so one cell before the line and two
    // after it.
    const int reach = (width - 1) / 2;
    // Steep lines are widened sideways, flat ones up and down.
    const bool isSteep = std::abs(cell.x() - m_start.x()) < std::abs(cell.y() - m_start.y());
    m_preview.cells.clear();
    int place = 0;
    for (const QPoint each : lineCells(m_start, cell)) {
        // Two cells are drawn, then two left out.
        if (settings.lineStyle == LineStyle::dashed && place++ % 4 >= 2)
            continue;
        const QRect across =
            isSteep ? QRect(each.x() - reach, each.y(), width, 1) : QRect(each.x(), each.y() - reach, 1, width);
        fillCells(m_preview.cells, across & m_drawing.drawableArea(), previewOf(color()));
    }
}

void LineTool::release(QPoint) { drawPreviewedCells(m_drawing, m_preview.cells, m_drawing.drawableArea()); }
