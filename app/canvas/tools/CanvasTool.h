#pragma once

#include "canvas/drawing/Drawing.h"
#include "canvas/input/CanvasPreview.h"
#include "canvas/input/CellTool.h"
#include "canvas/tools/ToolBox.h"

/// A tool that draws. What it shows in the preview vanishes at the end of each gesture.
class CanvasTool : public CellTool {
public:
    CanvasTool(Drawing &drawing, ToolBox &tools, CanvasPreview &preview)
        : m_drawing(drawing)
        , m_tools(tools)
        , m_preview(preview)
    {
    }

    bool mayBegin() override { return m_drawing.letsUserEdit(); }

    /// Whether the cell under an idle mouse is marked.
    virtual bool marksHoveredCell() const { return true; }
    virtual bool isPreviewOpaque() const { return false; }
    virtual int brushSize() const { return 1; }
    virtual QRgb brushColor() const { return m_tools.color().rgba(); }

protected:
    CellColor color() const { return m_tools.paint(); }

    Drawing &m_drawing;
    ToolBox &m_tools;
    CanvasPreview &m_preview;
};
