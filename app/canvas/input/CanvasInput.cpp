#include "CanvasInput.h"

#include "canvas/tools/EyedropperTool.h"
#include "canvas/tools/MoveLayerTool.h"
#include "canvas/tools/TextTool.h"
#include "canvas/tools/brush/EraserTool.h"
#include "canvas/tools/brush/PenTool.h"
#include "canvas/tools/filling/BucketTool.h"
#include "canvas/tools/filling/GradientTool.h"
#include "canvas/tools/selecting/SelectTool.h"
#include "canvas/tools/shapes/LineTool.h"
#include "canvas/tools/shapes/StampTool.h"

using namespace std::chrono_literals;

/// A finger that hardly moves means the cell that it touched first.
static bool isDrag(QPointF from, QPointF to)
{
    constexpr double shortest = 0.5;
    const QPointF way = to - from;
    return QPointF::dotProduct(way, way) >= shortest * shortest;
}

static bool isSame(const CanvasPointer &first, const CanvasPointer &second)
{
    return first.id == second.id && first.isTouch == second.isTouch;
}

CanvasInput::CanvasInput(Drawing &drawing, ToolBox &tools, QObject *parent)
    : QObject(parent)
    , m_drawing(drawing)
    , m_tools(tools)
    , m_adjustInHand(drawing, tools)
{
    addTool<PenTool>(DrawingTool::pen);
    addTool<EraserTool>(DrawingTool::eraser);
    addTool<BucketTool>(DrawingTool::bucket);
    addTool<EyedropperTool>(DrawingTool::eyedropper);
    addTool<LineTool>(DrawingTool::line);
    addTool<GradientTool>(DrawingTool::gradient);
    addTool<StampTool>(DrawingTool::stampShape);
    addTool<MoveLayerTool>(DrawingTool::pan);
    addTool<SelectTool>(DrawingTool::select);
    addTool<AdjustTool>(DrawingTool::adjust);
    m_canvasTools[DrawingTool::text] =
        std::make_unique<TextTool>(drawing, tools, m_preview, [this](QPoint cell) { emit textWanted(cell); });

    m_touchDelay.setSingleShot(true);
    m_touchDelay.setInterval(150ms);
    connect(&m_touchDelay, &QTimer::timeout, this, &CanvasInput::beginWaitingTouch);
    connect(&tools, &ToolBox::settingsChanged, this, &CanvasInput::refreshPreview);
    connect(&tools, &ToolBox::colorChanged, this, &CanvasInput::refreshPreview);
    // A gesture never goes on in another layer or another picture.
    connect(&drawing, &Drawing::layersChanged, this, &CanvasInput::takeBack);
    connect(&drawing, &Drawing::activeLayerChanged, this, &CanvasInput::takeBack);
    refreshPreview();
}

CanvasInput::~CanvasInput() = default;

template <class Tool> void CanvasInput::addTool(DrawingTool kind)
{
    m_canvasTools[kind] = std::make_unique<Tool>(m_drawing, m_tools, m_preview);
}

CanvasTool *CanvasInput::toolInHand() const
{
    const auto tool = m_canvasTools.find(m_tools.settings().tool);
    return tool == m_canvasTools.end() || m_tools.showsViewControls() ? nullptr : tool->second.get();
}

void CanvasInput::press(const CanvasPointer &pointer)
{
    if (pointer.isTouch)
        m_fingers += pointer.id;
    if (m_gesture || (pointer.isTouch && m_fingers.size() > 1)) {
        takeBack();
        return;
    }
    forgetWaitingTouch(); // a mouse or a pen goes first
    CanvasTool *tool = toolInHand();
    if (!tool)
        return;
    if (!pointer.isTouch || tool->touchStart() == CanvasTool::TouchStart::atOnce) {
        begin(*tool, pointer);
        return;
    }
    m_waitingTouch = {tool, pointer, pointer.position};
    if (tool->touchStart() == CanvasTool::TouchStart::afterDelay)
        m_touchDelay.start();
    m_preview.hoveredCell = cellAt(pointer.position);
    emit previewChanged();
}

void CanvasInput::move(const CanvasPointer &pointer)
{
    if (m_gesture && isSame(m_gesture->pointer, pointer)) {
        drag(pointer.position);
    } else if (m_waitingTouch && isSame(m_waitingTouch->start, pointer)) {
        m_waitingTouch->position = pointer.position;
        m_preview.hoveredCell = cellAt(pointer.position);
        emit previewChanged();
    }
}

void CanvasInput::release(const CanvasPointer &pointer)
{
    if (pointer.isTouch)
        m_fingers.remove(pointer.id);
    if (m_gesture && isSame(m_gesture->pointer, pointer)) {
        finish(cellAt(pointer.position));
    } else if (m_waitingTouch && isSame(m_waitingTouch->start, pointer)) {
        m_waitingTouch->position = pointer.position;
        beginWaitingTouch();
        if (m_gesture)
            finish(m_gesture->cell);
    }
}

void CanvasInput::cancelMouse()
{
    if (m_gesture && !m_gesture->pointer.isTouch)
        takeBack();
}

void CanvasInput::cancelFingers()
{
    m_fingers.clear();
    if (m_waitingTouch || (m_gesture && m_gesture->pointer.isTouch))
        takeBack();
}

void CanvasInput::hover(QPointF position)
{
    const CanvasTool *tool = toolInHand();
    if (!tool || !tool->marksHoveredCell())
        return;
    const QPoint cell = cellAt(position);
    if (std::exchange(m_preview.hoveredCell, cell) != cell)
        emit previewChanged();
}

void CanvasInput::leave()
{
    if (std::exchange(m_preview.hoveredCell, std::nullopt))
        emit previewChanged();
}

// Gestures -----------------------------------------------------------------------------------------------------------

void CanvasInput::begin(CanvasTool &tool, const CanvasPointer &pointer)
{
    if (!tool.mayBegin()) {
        clearPreview();
        return;
    }
    const QPoint cell = cellAt(pointer.position);
    m_gesture = {&tool, pointer, cell};
    m_preview.hoveredCell = cell;
    tool.press(cell);
    refreshPreview();
}

void CanvasInput::drag(QPointF position)
{
    const QPoint cell = cellAt(position);
    if (std::exchange(m_gesture->cell, cell) == cell)
        return;
    m_preview.hoveredCell = cell;
    m_gesture->tool->drag(cell);
    refreshPreview();
}

void CanvasInput::finish(QPoint cell)
{
    std::exchange(m_gesture, std::nullopt)->tool->release(cell);
    clearPreview();
}

void CanvasInput::takeBack()
{
    if (!m_gesture && !m_waitingTouch)
        return;
    forgetWaitingTouch();
    if (const auto gesture = std::exchange(m_gesture, std::nullopt))
        gesture->tool->cancel();
    clearPreview();
}

void CanvasInput::forgetWaitingTouch()
{
    m_touchDelay.stop();
    m_waitingTouch.reset();
}

void CanvasInput::beginWaitingTouch()
{
    WaitingTouch touch = *m_waitingTouch;
    forgetWaitingTouch();
    if (touch.tool != toolInHand()) {
        clearPreview();
        return;
    }
    if (touch.tool->touchStart() == CanvasTool::TouchStart::onRelease)
        touch.start.position = touch.position;
    begin(*touch.tool, touch.start);
    if (m_gesture && isDrag(touch.start.position, touch.position))
        drag(touch.position);
}

// Preview ------------------------------------------------------------------------------------------------------------

void CanvasInput::clearPreview()
{
    m_preview.cells.clear();
    m_preview.frame.reset();
    m_preview.showsLoupe = false;
    m_preview.hoveredCell.reset();
    refreshPreview();
}

void CanvasInput::refreshPreview()
{
    const CanvasTool *tool = m_gesture ? m_gesture->tool : toolInHand();
    if (!tool || !tool->marksHoveredCell())
        m_preview.hoveredCell.reset();
    m_preview.isOpaque = tool && tool->isPreviewOpaque();
    m_preview.brushSize = tool ? tool->brushSize() : 1;
    m_preview.brushColor = tool ? tool->brushColor() : 0;
    emit previewChanged();
}
