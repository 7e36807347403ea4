/*
 * Joins a drawing, the tools and the display settings to the board of cells and its painter.
 * Signals of these sources mostly note in m_painter what is out of date and ask for an update; the
 * drawing itself happens in updatePaintNode. connectSources runs when the component is complete
 * and again when a source is exchanged, each time with a new CanvasInput, on whose life the
 * connections depend.
 */
#include "CanvasView.h"

#include "canvas/colors/ColorMeanings.h"
#include "canvas/selection/SelectionOutline.h"
#include "canvas/view/CanvasNodes.h"

#include <QGuiApplication>

CanvasView::CanvasView(QQuickItem *parent)
    : CellBoard(parent)
{
    m_outlineClock.setInterval(120);
    connect(&m_outlineClock, &QTimer::timeout, this, [this] {
        m_outlinePhase = (m_outlinePhase + 1) % outlinePhases;
        update();
    });
    // Until componentComplete there is no input. The sources are set one after another in that
    // time, and connecting them sooner would use pointers that are still null.
    connect(this, &CanvasView::sourcesChanged, this, [this] {
        if (m_input)
            connectSources();
    });
    // Visibility and the state of the application can change before the sources are connected, and
    // updateSelection needs both of these.
    const auto rest = [this] {
        if (m_input && m_drawing)
            updateSelection();
    };
    connect(this, &CanvasView::visibleChanged, this, rest);
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, rest);
    connect(this, &CanvasView::markedCellChanged, this, &CanvasView::markedColorChanged);
}

CanvasView::~CanvasView() = default;

void CanvasView::componentComplete()
{
    connectSources();
    CellBoard::componentComplete();
}

void CanvasView::connectSources()
{
    // The old one takes its connections along.
    m_input = std::make_unique<CanvasInput>(*m_drawing, *m_tools);
    CanvasInput *input = m_input.get();
    connect(input, &CanvasInput::previewChanged, this, &CanvasView::updateSelection);
    connect(input, &CanvasInput::textWanted, this, &CanvasView::textWanted);
    connect(m_drawing, &Drawing::layersChanged, input, [this] {
        m_painter.allTilesChanged = true;
        update();
        emit markedColorChanged();
    });
    connect(m_drawing, &Drawing::tilesChanged, input, [this](const QList<TilePosition> &tiles) {
        // Tiles gather in a set until the next frame, so one that changes several times in between
        // is composed once.
        for (const TilePosition tile : tiles)
            m_painter.changedTiles += tile;
        update();
        emit markedColorChanged();
    });
    connect(&m_drawing->selection(), &CanvasSelection::changed, input, [this] {
        if (m_drawing->selection().isFloating()) // the keys move that
            unmark();
        updateSelection();
    });
    connect(m_drawing, &Drawing::sizeChanged, input, [this] { showAnew(); });
    connect(m_drawing, &Drawing::colorsChanged, input, [this] { // the codes in the cells
        update();
        emit markedColorChanged();
    });
    connect(m_display, &CanvasDisplay::changed, input, [this] {
        m_painter.backgroundChanged = m_painter.linesChanged = true;
        update();
    });
    connect(m_tools, &ToolBox::settingsChanged, input, [this] {
        m_painter.linesChanged = true; // the mirror axes
        chooseCursor();
        update();
    });
    connect(m_tools, &ToolBox::colorChanged, input, [this] { update(); });
    chooseCursor();
    showAnew();
}

void CanvasView::updateSelection()
{
    const CanvasSelection &selection = m_drawing->selection();
    const bool isOutlined =
        selection.hasCells() || selection.isFloating() || selection.hasRegion() || m_input->preview().frame;
    // Another program in front may cover it.
    const bool isSeen = isVisible() && qGuiApp->applicationState() == Qt::ApplicationActive;
    // The clock asks for a frame with each tick, so it stands still while nothing is outlined or
    // nobody can see it. A running one is left alone: starting it again with each change of the
    // preview would put off its next tick time after time.
    if (!isOutlined || !isSeen)
        m_outlineClock.stop();
    else if (!m_outlineClock.isActive())
        m_outlineClock.start();
    // Needed without outlines too, as each change of the preview arrives here.
    update();
}

void CanvasView::showAnew()
{
    m_painter.changeAll();
    setSight({});
    polish(); // also where the whole was shown, but of another canvas
    update();
}

Qt::CursorShape CanvasView::restingCursor() const
{
    if (!m_input->toolInHand())
        return Qt::OpenHandCursor;
    const DrawingTool tool = m_tools->settings().tool;
    return tool == DrawingTool::pan || tool == DrawingTool::adjust ? Qt::SizeAllCursor : Qt::CrossCursor;
}

QString CanvasView::markedColor() const
{
    const QVariant cell = markedCell();
    const CellColor seen =
        cell.isValid() ? seenCell(layersToCompose(m_drawing->layers()), cell.toPoint()) : CellColor();
    return seen.look() ? nameOf(ColorMeanings(m_drawing->colors()).of(seen)) : QString();
}

QPoint CanvasView::cornerInMiddle() const
{
    // Rounding finds the nearest crossing of cell edges, not a cell: 12.6 becomes 13. The limits
    // include the full width and height, so the far edges can be the answer.
    const QPoint corner = place().toCells(freeArea().center()).toPoint();
    return {std::clamp(corner.x(), 0, boardSize().width()), std::clamp(corner.y(), 0, boardSize().height())};
}

// Qt calls this on the render thread while the GUI thread waits, which is why it may read the
// drawing and change the painter's notes.
QSGNode *CanvasView::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    auto *nodes = static_cast<CanvasNodes *>(node);
    if (!nodes) {
        nodes = new CanvasNodes;
        // New nodes are empty, whatever was drawn into earlier ones, so everything must be noted
        // as changed.
        m_painter.changeAll();
    }
    // The line images are made for one place of the canvas and don't fit after a move, whereas the
    // tiles are only placed anew.
    if (hasMoved())
        m_painter.linesChanged = true;
    const CanvasPainter::Scene scene{.window = *window(),
                                     .view = size(),
                                     .place = place(),
                                     .drawing = *m_drawing,
                                     .display = m_display->settings(),
                                     .tools = m_tools->settings(),
                                     .preview = m_input->preview(),
                                     .outlinePhase = m_outlinePhase};
    // Some codes are still to come, so frames are asked for until the painter says that it is
    // done.
    if (!m_painter.draw(*nodes, scene))
        update();
    return nodes;
}
