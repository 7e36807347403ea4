#pragma once

#include "canvas/drawing/Drawing.h"
#include "canvas/input/CanvasPreview.h"
#include "canvas/tools/ToolBox.h"

/// A tool at work. It hears what its pointer does, in canvas cells that may lie outside the picture. What it shows in
/// the preview vanishes at the end of each gesture.
class CanvasTool {
public:
    /// When a finger begins to work, which may be the first of two that zoom.
    enum class TouchStart { atOnce, afterDelay, onRelease };

    CanvasTool(Drawing &drawing, ToolBox &tools, CanvasPreview &preview)
        : m_drawing(drawing)
        , m_tools(tools)
        , m_preview(preview)
    {
    }
    virtual ~CanvasTool() = default;
    CanvasTool(const CanvasTool &) = delete;
    CanvasTool &operator=(const CanvasTool &) = delete;

    /// Whether a gesture may begin now. If not, the user has heard why.
    virtual bool mayBegin() { return m_drawing.letsUserEdit(); }
    virtual void press(QPoint cell) = 0;
    /// The pointer came to another cell.
    virtual void drag(QPoint) { }
    virtual void release(QPoint) { }
    /// Takes back what happened since the press.
    virtual void cancel() { }

    virtual TouchStart touchStart() const { return TouchStart::afterDelay; }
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
