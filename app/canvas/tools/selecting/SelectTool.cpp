/*
 * Decides at the press whether the gesture drags floating cells or chooses something, and keeps to
 * that until the release. Dragging is handed on to m_adjusting; otherwise the start, the end and
 * m_isDragged are collected, and the release makes a region or a choice of cells from them. The
 * mode is also fixed at the press, while the other settings are read at the release.
 */
#include "SelectTool.h"

#include "canvas/selection/SimilarCells.h"
#include "canvas/tools/CellPainting.h"

void SelectTool::press(QPoint cell)
{
    const FloatingCells &floating = m_drawing.selection().state().floating;
    m_mode = m_tools.settings().selectMode;
    m_start = m_end = cell;
    m_isDragged = false;
    // In region mode floating cells are ignored, so a region can be dragged out across them.
    m_isAdjusting = m_mode != SelectMode::region && floating.area().contains(cell);
    if (m_isAdjusting)
        m_adjusting.press(cell);
    else if (m_mode == SelectMode::region || floating.isEmpty())
        drag(cell);
}

void SelectTool::drag(QPoint cell)
{
    if (m_isAdjusting) {
        m_adjusting.drag(cell);
        return;
    }
    m_end = cell;
    if (m_mode == SelectMode::color) { // whoever means an area may slip a little
        constexpr int slack = 3;
        const QPoint way = cell - m_start;
        // Up to 3 cells each way still count as a click, 4 do not. Once set, the flag stays, even
        // if the pointer comes back.
        m_isDragged |= std::abs(way.x()) > slack || std::abs(way.y()) > slack;
        return;
    }
    m_isDragged |= cell != m_start;
    if (m_mode == SelectMode::region || !m_drawing.selection().isFloating())
        m_preview.frame = {frame(), m_mode == SelectMode::region};
}

QRect SelectTool::frame() const
{
    // The braces matter: they make minmax return values instead of references to temporaries.
    const auto [left, right] = std::minmax({m_start.x(), m_end.x()});
    const auto [top, bottom] = std::minmax({m_start.y(), m_end.y()});
    return {QPoint(left, top), QPoint(right, bottom)};
}

void SelectTool::release(QPoint cell)
{
    if (m_isAdjusting)
        m_adjusting.release(cell);
    else if (m_mode == SelectMode::region)
        m_drawing.selection().chooseRegion(frame());
    else if (const EditorLayer *layer = m_drawing.activeLayer())
        chooseCells(*layer);
}

void SelectTool::chooseCells(const EditorLayer &layer)
{
    const ToolSettings &settings = m_tools.settings();
    const QRect canvas = m_drawing.area();
    CanvasSelection &selection = m_drawing.selection();
    if (m_mode == SelectMode::color) {
        // A real drag in colour mode chooses nothing.
        if (!m_isDragged)
            selection.choose(
                similarCells(layer, canvas, m_start, settings.selectColorMatchMode, settings.selectColorTolerance),
                !settings.selectSubtract);
    } else if (m_isDragged) {
        CellMask cells;
        if (settings.selectSubtract) // also those that were erased since
            fillCells(cells, frame() & canvas, true);
        else
            cells = paintedCells(layer, frame() & canvas);
        selection.choose(cells, !settings.selectSubtract);
    } else if (selection.state().mask.at(m_start.x(), m_start.y())) {
        // A click on a chosen cell takes just this cell out of the choice, whatever selectSubtract
        // says.
        CellMask cell;
        cell.set(m_start.x(), m_start.y(), true);
        selection.choose(cell, false);
    } else {
        // After a click the frame is a single cell, so at most that one is chosen.
        selection.choose(paintedCells(layer, frame() & canvas));
    }
}

void SelectTool::cancel()
{
    if (m_isAdjusting)
        m_adjusting.cancel();
}
