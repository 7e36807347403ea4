#pragma once

#include "canvas/tools/CanvasTool.h"

/// Asks what to write where the user clicks. The text then floats, so the layer may be locked.
class TextTool : public CanvasTool {
public:
    TextTool(Drawing &drawing, ToolBox &tools, CanvasPreview &preview, std::function<void(QPoint cell)> ask)
        : CanvasTool(drawing, tools, preview)
        , m_ask(std::move(ask))
    {
    }

    bool mayBegin() override { return true; }
    void press(QPoint) override { }
    void release(QPoint cell) override
    {
        if (m_drawing.area().contains(cell))
            m_ask(cell);
    }

    TouchStart touchStart() const override { return TouchStart::onRelease; }

private:
    std::function<void(QPoint)> m_ask;
};
