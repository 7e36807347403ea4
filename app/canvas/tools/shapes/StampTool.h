#pragma once

#include "canvas/tools/CanvasTool.h"

/// Spans the chosen shape in a square whose top left corner is the pressed cell, and lets it float. So the layer may be
/// locked, and a region does not confine it.
class StampTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    bool mayBegin() override { return true; }
    void press(QPoint cell) override;
    void drag(QPoint cell) override;
    void release(QPoint cell) override;

    bool spansCells() const override { return true; }
    bool isPreviewOpaque() const override { return true; }

private:
    QPoint m_corner;
};
