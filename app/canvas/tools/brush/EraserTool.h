#pragma once

#include "canvas/tools/CanvasTool.h"

/// Empties cells at once, so that the layers below show.
class EraserTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    void press(QPoint cell) override;
    void drag(QPoint cell) override;
    void release(QPoint) override { m_drawing.endStep(); }
    void cancel() override { m_drawing.cancelStep(); }

    int brushSize() const override { return m_tools.settings().eraserSize; }
    QRgb brushColor() const override { return 0xFFFF8A65; }

private:
    QPoint m_last;
};
