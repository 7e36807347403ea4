#pragma once

#include "canvas/tools/selecting/AdjustTool.h"

/// Chooses cells, or the region that all drawing keeps to. Cells that float are dragged.
class SelectTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    bool mayBegin() override { return m_drawing.activeLayer(); }
    void press(QPoint cell) override;
    void drag(QPoint cell) override;
    void release(QPoint cell) override;
    void cancel() override;

    bool spansCells() const override { return m_tools.settings().selectMode == SelectMode::region; }
    bool marksHoveredCell() const override { return false; }

private:
    /// The rectangle that is being dragged out.
    QRect frame() const;
    void chooseCells(const EditorLayer &layer);

    AdjustTool m_adjusting{m_drawing, m_tools, m_preview};
    bool m_isAdjusting = false;
    SelectMode m_mode = SelectMode::element;
    QPoint m_start;
    QPoint m_end;
    bool m_isDragged = false;
};
