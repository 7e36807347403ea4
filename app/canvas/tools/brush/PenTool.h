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

protected:
    virtual bool isSingle() const { return m_tools.settings().penMode == PenMode::single; }

private:
    QPoint m_last;
};

/// Draws over single cells, however the pen is set.
class ColorReplaceTool : public PenTool {
public:
    using PenTool::PenTool;

    int brushSize() const override { return 1; }

protected:
    bool isSingle() const override { return false; }
};
