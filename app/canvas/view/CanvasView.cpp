#include "CanvasView.h"

#include "canvas/selection/SelectionOutline.h"
#include "canvas/view/CanvasNodes.h"
#include "canvas/view/FingerMove.h"

CanvasView::CanvasView(QQuickItem *parent)
    : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    setAcceptedMouseButtons(Qt::LeftButton | Qt::MiddleButton);
    setAcceptHoverEvents(true);
    setAcceptTouchEvents(true);
    setClip(true);
    m_outlineClock.setInterval(120);
    connect(&m_outlineClock, &QTimer::timeout, this, [this] {
        m_outlinePhase = (m_outlinePhase + 1) % outlinePhases;
        update();
    });
    connect(this, &CanvasView::insetsChanged, this, &CanvasView::polish);
    connect(this, &CanvasView::sourcesChanged, this, [this] {
        if (m_input)
            connectSources();
    });
}

CanvasView::~CanvasView() = default;

void CanvasView::componentComplete()
{
    connectSources();
    QQuickItem::componentComplete();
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
    });
    connect(m_drawing, &Drawing::tilesChanged, input, [this](const QList<TilePosition> &tiles) {
        for (const TilePosition tile : tiles)
            m_painter.changedTiles += tile;
        update();
    });
    connect(&m_drawing->selection(), &CanvasSelection::changed, input, [this] { updateSelection(); });
    connect(m_drawing, &Drawing::sizeChanged, input, [this] { showAnew(); });
    connect(m_drawing, &Drawing::colorsChanged, input, [this] { update(); }); // the codes in the cells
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
    if (!selection.hasCells() && !selection.isFloating() && !selection.hasRegion() && !m_input->preview().frame)
        m_outlineClock.stop();
    else if (!m_outlineClock.isActive())
        m_outlineClock.start();
    update();
}

void CanvasView::showAnew()
{
    m_painter.changeAll();
    m_mustFit = true;
    polish();
    update();
}

static bool movesCells(DrawingTool tool) { return tool == DrawingTool::pan || tool == DrawingTool::adjust; }

void CanvasView::chooseCursor()
{
    if (m_dragPosition)
        setCursor(Qt::ClosedHandCursor);
    else if (dragMovesView())
        setCursor(Qt::OpenHandCursor);
    else
        setCursor(movesCells(m_tools->settings().tool) ? Qt::SizeAllCursor : Qt::CrossCursor);
}

void CanvasView::itemChange(ItemChange change, const ItemChangeData &value)
{
    if (change == ItemDevicePixelRatioHasChanged) {
        m_painter.linesChanged = true;
        update();
    }
    QQuickItem::itemChange(change, value);
}

void CanvasView::geometryChange(const QRectF &geometry, const QRectF &before)
{
    QQuickItem::geometryChange(geometry, before);
    if (geometry.size() != before.size()) {
        m_painter.linesChanged = true;
        polish();
        update();
    }
}

QRectF CanvasView::freeArea() const
{
    return {m_leftInset, m_topInset, std::max(width() - m_leftInset - m_rightInset, 40.0),
            std::max(height() - m_topInset - m_bottomInset, 40.0)};
}

void CanvasView::updatePolish()
{
    // Only now are the size and all insets known.
    const QPointF shift = freeArea().center() - m_middle;
    if (std::exchange(m_mustFit, false) || !m_isMovedByUser)
        fitToView();
    else if (!shift.isNull())
        setPlace({m_place.zoom, m_place.origin + shift});
    m_middle += shift;
}

void CanvasView::fitToView()
{
    m_isMovedByUser = false;
    setPlace(ViewPlace::fitting(m_drawing->size(), freeArea(), m_share));
}

double CanvasView::smallestZoom() const
{
    return std::min(ViewPlace::usualSmallest, ViewPlace::fitting(m_drawing->size(), freeArea(), m_share).zoom);
}

QPoint CanvasView::cornerInMiddle() const
{
    const QPoint corner = m_place.toCells(freeArea().center()).toPoint();
    return {std::clamp(corner.x(), 0, m_drawing->size().width()),
            std::clamp(corner.y(), 0, m_drawing->size().height())};
}

void CanvasView::setPlace(const ViewPlace &place)
{
    if (place == m_place)
        return;
    m_place = place;
    m_painter.linesChanged = true;
    emit placeChanged();
    update();
}

void CanvasView::moveTo(const ViewPlace &place)
{
    m_isMovedByUser = true;
    setPlace(place);
}

void CanvasView::setHoveredCell(std::optional<QPoint> cell)
{
    if (std::exchange(m_hoveredCell, cell) != cell)
        emit hoveredCellChanged();
}

QSGNode *CanvasView::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    auto *nodes = static_cast<CanvasNodes *>(node);
    if (!nodes) {
        nodes = new CanvasNodes;
        m_painter.changeAll();
    }
    const CanvasPainter::Scene scene{.window = *window(),
                                     .view = size(),
                                     .place = m_place,
                                     .drawing = *m_drawing,
                                     .display = m_display->settings(),
                                     .tools = m_tools->settings(),
                                     .preview = m_input->preview(),
                                     .outlinePhase = m_outlinePhase};
    if (!m_painter.draw(*nodes, scene))
        update();
    return nodes;
}

bool CanvasView::dragMovesView() const
{
    const ToolSettings &settings = m_tools->settings();
    return m_tools->showsViewControls() || (settings.tool == DrawingTool::pan && settings.panMode == PanMode::view);
}

static constexpr int mouseId = -1;

void CanvasView::mousePressEvent(QMouseEvent *event)
{
    setKeepMouseGrab(true);
    forceActiveFocus(Qt::MouseFocusReason);
    if (event->buttons() & m_button & ~event->button())
        return; // the other button is at work
    m_button = event->button();
    if (dragMovesView() || m_button == Qt::MiddleButton) {
        m_dragPosition = event->position();
        chooseCursor();
    } else {
        m_input->press({mouseId, false, m_place.toCells(event->position())});
    }
}

void CanvasView::mouseMoveEvent(QMouseEvent *event)
{
    const QPointF cells = m_place.toCells(event->position());
    setHoveredCell(cellAt(cells));
    if (m_dragPosition) {
        const QPointF step = event->position() - std::exchange(*m_dragPosition, event->position());
        moveTo({m_place.zoom, m_place.origin + step});
    } else {
        m_input->move({mouseId, false, cells});
    }
}

void CanvasView::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->button() != m_button)
        return;
    m_button = Qt::NoButton;
    if (std::exchange(m_dragPosition, std::nullopt))
        chooseCursor();
    else
        m_input->release({mouseId, false, m_place.toCells(event->position())});
}

void CanvasView::mouseUngrabEvent()
{
    m_button = Qt::NoButton;
    if (std::exchange(m_dragPosition, std::nullopt))
        chooseCursor();
    else
        m_input->cancelMouse();
}

void CanvasView::hoverMoveEvent(QHoverEvent *event)
{
    if (!m_fingers.isEmpty()) // the mouse only rests there
        return;
    const QPointF cells = m_place.toCells(event->position());
    setHoveredCell(cellAt(cells));
    m_input->hover(cells);
}

void CanvasView::hoverLeaveEvent(QHoverEvent *)
{
    if (!m_fingers.isEmpty())
        return;
    setHoveredCell(std::nullopt);
    m_input->leave();
}

void CanvasView::wheelEvent(QWheelEvent *event)
{
    // One notch of a wheel is 120 and zooms by a fifth.
    moveTo(m_place.zoomedAt(event->position(), std::pow(1.2, event->angleDelta().y() / 120.0), smallestZoom()));
    event->accept();
}

void CanvasView::touchEvent(QTouchEvent *event)
{
    event->accept();
    setKeepTouchGrab(true);
    if (event->type() == QEvent::TouchCancel) {
        touchUngrabEvent();
        return;
    }
    const QHash<int, QPointF> before = m_fingers;
    for (const QEventPoint &point : event->points()) {
        const CanvasPointer pointer{point.id(), true, m_place.toCells(point.position())};
        m_fingers[point.id()] = point.position();
        if (point.state() == QEventPoint::Pressed) {
            forceActiveFocus(Qt::MouseFocusReason);
            m_input->press(pointer);
        } else if (point.state() == QEventPoint::Updated) {
            m_input->move(pointer);
        } else if (point.state() == QEventPoint::Released) {
            m_input->release(pointer);
            m_fingers.remove(point.id());
        }
    }
    moveByFingers(before);
    if (m_fingers.size() == 1)
        setHoveredCell(cellAt(m_place.toCells(*m_fingers.cbegin())));
    else
        setHoveredCell(std::nullopt);
}

void CanvasView::touchUngrabEvent()
{
    m_fingers.clear();
    m_input->cancelFingers();
    setHoveredCell(std::nullopt);
}

void CanvasView::moveByFingers(const QHash<int, QPointF> &before)
{
    const FingerMove move(before, m_fingers);
    if (!move.isNone() && (move.count() > 1 || dragMovesView()))
        moveTo(move.applyTo(m_place, smallestZoom()));
}
