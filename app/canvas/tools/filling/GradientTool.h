#pragma once

#include "canvas/tools/CanvasTool.h"

/// Lets the chosen colours run into each other along a drag, over the whole canvas or the rectangle of the drag.
class GradientTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    void press(QPoint cell) override { m_start = cell; }
    void drag(QPoint cell) override;
    void release(QPoint cell) override;

    bool spansCells() const override { return true; }
    bool isPreviewOpaque() const override { return true; }

private:
    QPoint m_start;
};
