#pragma once

#include "canvas/tools/CanvasTool.h"

/// Drags the cells that float, wherever it takes hold: so even those outside the canvas come back.
class AdjustTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    bool mayBegin() override { return m_drawing.selection().isFloating(); }
    void press(QPoint cell) override;
    void drag(QPoint cell) override;
    void release(QPoint cell) override;
    void cancel() override;

    bool marksHoveredCell() const override { return false; }

private:
    /// From the pointer to the corner of the cells.
    QPoint m_way;
};
