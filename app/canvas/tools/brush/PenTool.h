#pragma once

#include "canvas/tools/CanvasTool.h"

/// Draws a line that follows the pointer, or a single dot that moves along with it.
class PenTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    void press(QPoint cell) override;
    void drag(QPoint cell) override;
    void release(QPoint cell) override;

    int brushSize() const override { return m_tools.settings().penSize; }

private:
    bool isSingle() const { return m_tools.settings().penMode == PenMode::single; }

    QPoint m_last;
};
