/*
 * Chooses the canvas tool that a pointer works with, and keeps the preview up to date. The tools
 * are made once, here, and share one preview; the settings of the tool box decide which of them is
 * in hand. CellInput then leads that tool through its gesture and reports each cell to
 * showPointer(). Changes to the layers take a running gesture back.
 */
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

CanvasInput::CanvasInput(Drawing &drawing, ToolBox &tools, QObject *parent)
    : CellInput(parent)
    , m_drawing(drawing)
    , m_tools(tools)
    , m_adjustInHand(drawing, tools)
{
    addTool<PenTool>(DrawingTool::pen);
    addTool<ColorReplaceTool>(DrawingTool::colorReplace);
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

    connect(&tools, &ToolBox::settingsChanged, this, [this] {
        // Between two keys the user has time to choose another tool, and the second key would
        // still end the work of the old one. Other gestures go on when settings change.
        if (isBetweenKeys() && toolAtWork() != toolInHand())
            takeBack();
        refreshPreview();
    });
    connect(&tools, &ToolBox::colorChanged, this, &CanvasInput::refreshPreview);
    // A gesture never goes on in another layer or another picture.
    connect(&drawing, &Drawing::layersChanged, this, &CanvasInput::takeBack);
    connect(&drawing, &Drawing::activeLayerChanged, this, &CanvasInput::takeBack);
    // While a gesture is running and no step is open, undo takes back just the gesture, and isDone
    // tells the drawing so.
    connect(&drawing, &Drawing::aboutToUndo, this, [this](bool *isDone) {
        if (!toolAtWork() || m_drawing.isInStep())
            return;
        takeBack();
        *isDone = true;
    });
    refreshPreview();
}

// Stands here because the header only declares CanvasTool, and the unique pointers need the whole
// type to delete the tools.
CanvasInput::~CanvasInput() = default;

template <class Tool> void CanvasInput::addTool(DrawingTool kind)
{
    m_canvasTools[kind] = std::make_unique<Tool>(m_drawing, m_tools, m_preview);
}

// Nothing also when the settings name a tool that was not added above. CellInput::press() then
// answers false, which leaves the pointer to the view.
CanvasTool *CanvasInput::toolInHand() const
{
    const ToolSettings &settings = m_tools.settings();
    const auto tool = m_canvasTools.find(settings.tool);
    const bool movesView =
        m_tools.showsViewControls() || (settings.tool == DrawingTool::pan && settings.panMode == PanMode::view);
    return tool == m_canvasTools.end() || movesView ? nullptr : tool->second.get();
}

CellTool *CanvasInput::toolFor(QPoint) { return toolInHand(); }

void CanvasInput::hover(QPointF position)
{
    const CanvasTool *tool = toolInHand();
    if (!tool || !tool->marksHoveredCell())
        return;
    const QPoint cell = cellAt(position);
    // The exchange stores the new cell and returns the old one, so the signal comes once for each
    // new cell and not for each small movement.
    if (std::exchange(m_preview.hoveredCell, cell) != cell)
        emit previewChanged();
}

void CanvasInput::leave()
{
    if (std::exchange(m_preview.hoveredCell, std::nullopt))
        emit previewChanged();
}

void CanvasInput::showPointer(std::optional<QPoint> cell)
{
    m_preview.hoveredCell = cell;
    // The gesture is over, so what its tool left in the preview must go too. During a gesture
    // those parts belong to the tool and stay.
    if (!cell) {
        m_preview.cells.clear();
        m_preview.frame.reset();
        m_preview.showsLoupe = false;
    }
    refreshPreview();
}

void CanvasInput::refreshPreview()
{
    // The tool at work comes first, since another may have been chosen during its gesture. The
    // cast holds because toolFor() gives out nothing but canvas tools.
    const CanvasTool *tool = toolAtWork() ? static_cast<const CanvasTool *>(toolAtWork()) : toolInHand();
    if (!tool || !tool->marksHoveredCell())
        m_preview.hoveredCell.reset();
    m_preview.isOpaque = tool && tool->isPreviewOpaque();
    m_preview.brushSize = tool ? tool->brushSize() : 1;
    m_preview.brushColor = tool ? tool->brushColor() : 0;
    emit previewChanged();
}
