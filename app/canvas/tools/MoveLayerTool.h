#pragma once

#include "canvas/tools/CanvasTool.h"

/// Moves the active layer, when the pan tool does not move the view.
class MoveLayerTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    bool mayBegin() override;
    void press(QPoint cell) override;
    void drag(QPoint cell) override;
    void release(QPoint cell) override;
    void cancel() override;

    TouchStart touchStart() const override { return TouchStart::atOnce; }
    bool marksHoveredCell() const override { return false; }

private:
    QPoint m_last;
};
