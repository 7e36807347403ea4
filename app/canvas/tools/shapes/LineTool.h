#pragma once

#include "canvas/tools/CanvasTool.h"

/// Draws a straight line from the press to the release.
class LineTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    void press(QPoint cell) override;
    void drag(QPoint cell) override;
    void release(QPoint cell) override;

    bool spansCells() const override { return true; }
    bool isPreviewOpaque() const override { return true; }

private:
    QPoint m_start;
};
