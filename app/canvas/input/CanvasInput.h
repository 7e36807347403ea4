#pragma once

#include "canvas/input/CanvasPreview.h"
#include "canvas/input/CellInput.h"
#include "canvas/tools/selecting/AdjustInHand.h"

#include <map>
#include <memory>

class CanvasTool;
class Drawing;

/// Turns what happens over the canvas into the work of the tool in hand. The view feeds it and shows the preview.
class CanvasInput : public CellInput {
    Q_OBJECT

public:
    CanvasInput(Drawing &drawing, ToolBox &tools, QObject *parent = nullptr);
    ~CanvasInput() override;

    void hover(QPointF position) override;
    void leave() override;

    /// Nothing for one that does not work on the canvas. Dragging moves the view then.
    CanvasTool *toolInHand() const;
    const CanvasPreview &preview() const { return m_preview; }

signals:
    void previewChanged();
    /// The user wants to write there.
    void textWanted(QPoint cell);

protected:
    CellTool *toolFor(QPoint) override;
    void showPointer(std::optional<QPoint> cell) override;

private:
    template <class Tool> void addTool(DrawingTool kind);
    /// Shows the preview as the tool in hand wants it.
    void refreshPreview();

    Drawing &m_drawing;
    ToolBox &m_tools;
    AdjustInHand m_adjustInHand;
    CanvasPreview m_preview;
    std::map<DrawingTool, std::unique_ptr<CanvasTool>> m_canvasTools;
};
