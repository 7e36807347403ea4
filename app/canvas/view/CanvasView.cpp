#include "CanvasView.h"

#include "canvas/view/CanvasNodes.h"
#include "canvas/view/Loupe.h"
#include "canvas/view/TileComposer.h"

CanvasView::CanvasView(QQuickItem *parent)
    : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    setAcceptedMouseButtons(Qt::LeftButton | Qt::MiddleButton);
    setAcceptHoverEvents(true);
    setAcceptTouchEvents(true);
    setClip(true);
    connect(this, &CanvasView::insetsChanged, this, &CanvasView::fitAgain);
    connect(this, &CanvasView::navigatingChanged, this, [this] {
        m_input->setLocked(m_navigating);
        chooseCursor();
    });
}

CanvasView::~CanvasView() = default;

void CanvasView::componentComplete()
{
    m_input = std::make_unique<CanvasInput>(*m_drawing, *m_tools);
    m_input->setLocked(m_navigating);
    connectSources();
    chooseCursor();
    QQuickItem::componentComplete();
}

void CanvasView::connectSources()
{
    connect(m_input.get(), &CanvasInput::previewChanged, this, &CanvasView::update);
    connect(m_drawing, &Drawing::layersChanged, this, [this] {
        m_allTilesChanged = true;
        update();
    });
    connect(m_drawing, &Drawing::tilesChanged, this, [this](const QList<TilePosition> &tiles) {
        for (const TilePosition tile : tiles)
            m_changedTiles += tile;
        update();
    });
    connect(m_drawing, &Drawing::sizeChanged, this, [this] {
        m_backgroundChanged = m_allTilesChanged = m_mustFit = true;
        polish();
        update();
    });
    connect(m_display, &CanvasDisplay::changed, this, [this] {
        m_backgroundChanged = m_linesChanged = true;
        update();
    });
    connect(m_tools, &ToolBox::settingsChanged, this, [this] {
        m_linesChanged = true; // the mirror axes
        chooseCursor();
        update();
    });
    connect(m_tools, &ToolBox::colorChanged, this, &CanvasView::update);
}

void CanvasView::chooseCursor()
{
    if (m_dragPosition)
        setCursor(Qt::ClosedHandCursor);
    else if (dragMovesView())
        setCursor(Qt::OpenHandCursor);
    else
        setCursor(m_tools->settings().tool == DrawingTool::pan ? Qt::SizeAllCursor : Qt::CrossCursor);
}

void CanvasView::geometryChange(const QRectF &geometry, const QRectF &before)
{
    QQuickItem::geometryChange(geometry, before);
    if (geometry.size() != before.size()) {
        m_linesChanged = true;
        fitAgain();
        update();
    }
}

void CanvasView::fitAgain()
{
    m_mustFit |= !m_isMovedByUser;
    polish();
}

void CanvasView::updatePolish()
{
    // Only now are the size and all insets known.
    if (std::exchange(m_mustFit, false))
        fitToView();
}

void CanvasView::fitToView()
{
    m_isMovedByUser = false;
    setPlace(ViewPlace::fitting(m_drawing->size(), size(), {m_leftInset, m_topInset, m_rightInset, m_bottomInset}));
}

void CanvasView::setPlace(const ViewPlace &place)
{
    if (place == m_place)
        return;
    m_place = place;
    m_linesChanged = true;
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

// Drawing ------------------------------------------------------------------------------------------------------------

static QRgb mean(QRgb a, QRgb b) { return (a & b) + (((a ^ b) & 0xFEFEFEFE) >> 1); }

QSGNode *CanvasView::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    auto *nodes = static_cast<CanvasNodes *>(node);
    if (!nodes) {
        nodes = new CanvasNodes;
        m_backgroundChanged = m_linesChanged = m_allTilesChanged = true;
        m_shownStroke.clear();
    }
    drawBackground(*nodes);
    drawTiles(*nodes);
    if (std::exchange(m_linesChanged, false))
        drawLines(*nodes);
    drawPreview(*nodes);
    return nodes;
}

void CanvasView::drawBackground(CanvasNodes &nodes)
{
    const QRectF area = m_place.toView(QRectF(m_drawing->area()));
    if (std::exchange(m_backgroundChanged, false)) {
        const CanvasDisplaySettings &display = m_display->settings();
        const QRgb a = display.checkerboardBackground ? display.checkerColorA : display.backgroundColor;
        const QRgb b = display.checkerboardBackground ? display.checkerColorB : a;
        m_background = QImage(a == b ? QSize(1, 1) : m_drawing->size(), QImage::Format_ARGB32);
        for (int y = 0; y < m_background.height(); ++y) {
            auto *row = reinterpret_cast<QRgb *>(m_background.scanLine(y));
            for (int x = 0; x < m_background.width(); ++x)
                row[x] = (x + y) & 1 ? b : a;
        }
        m_distantBackground = QImage(1, 1, QImage::Format_ARGB32);
        m_distantBackground.setPixel(0, 0, mean(a, b));
    }
    QList<ViewPicture> pictures{{area, m_background}};
    if (m_place.cell() < 2) // cells so small would only flicker
        pictures += {area, m_distantBackground};
    nodes.background.show(*window(), pictures);
}

void CanvasView::drawTiles(CanvasNodes &nodes)
{
    nodes.tiles.place(*window(), m_place);
    if (std::exchange(m_allTilesChanged, false)) {
        for (const TilePosition tile : nodes.tiles.tiles())
            m_changedTiles += tile;
        for (const EditorLayer &layer : m_drawing->layers()) {
            for (const TilePosition tile : layer.pixels.tiles())
                m_changedTiles += canvasTilesUnder(tile, layer);
        }
    }
    if (m_changedTiles.isEmpty())
        return;
    const auto layers = layersToCompose(m_drawing->layers());
    for (const TilePosition tile : std::exchange(m_changedTiles, {}))
        nodes.tiles.show(*window(), tile, composeTile(layers, tile, m_drawing->area()));
}

void CanvasView::drawLines(CanvasNodes &nodes)
{
    nodes.lines.show(*window(),
                     canvasLines(m_drawing->size(), m_display->settings(), m_tools->settings().symmetryMode, m_place,
                                 size(), window()->effectiveDevicePixelRatio()));
}

void CanvasView::drawPreview(CanvasNodes &nodes)
{
    const CanvasPreview &preview = m_input->preview();
    nodes.stroke.place(*window(), m_place);
    nodes.strokeOpacity.setOpacity(preview.isOpaque ? 1 : 0.55);
    for (const TilePosition tile : LayerPixels::tilesThatDiffer(m_shownStroke, preview.cells))
        nodes.stroke.show(*window(), tile, pictureOfTile(preview.cells, tile, m_drawing->area()));
    m_shownStroke = preview.cells;

    QList<Bar> footprint;
    if (preview.hoveredCell) {
        const QPoint corner = *preview.hoveredCell - QPoint(1, 1) * ((preview.brushSize - 1) / 2);
        const QRect cells = QRect(corner, QSize(1, 1) * preview.brushSize) & m_drawing->area();
        if (!cells.isEmpty())
            footprint = outlinedArea(m_place.toView(QRectF(cells)), preview.brushColor, 1.2 * m_place.zoom);
    }
    nodes.footprint.show(*window(), footprint);

    QList<ViewPicture> loupe;
    if (preview.showsLoupe && preview.hoveredCell) {
        const QPointF middle = m_place.toView(QPointF(*preview.hoveredCell) + QPointF(0.5, 0.5));
        const QPointF centre = Loupe::centre(middle, m_place.toView(QRectF(m_drawing->area())) & boundingRect());
        const QPoint corner = (centre - QPointF(Loupe::side, Loupe::side) / 2).toPoint(); // of a pixel: sharp lines
        loupe += {{corner, QSizeF(Loupe::side, Loupe::side)},
                  Loupe::picture(m_drawing->layers(), m_drawing->size(), *preview.hoveredCell,
                                 window()->effectiveDevicePixelRatio())};
    }
    nodes.loupe.show(*window(), loupe);
}

// Input --------------------------------------------------------------------------------------------------------------

bool CanvasView::dragMovesView() const
{
    const ToolSettings &settings = m_tools->settings();
    return m_navigating || (settings.tool == DrawingTool::pan && settings.panMode == PanMode::view);
}

static constexpr int mouseId = -1;

void CanvasView::mousePressEvent(QMouseEvent *event)
{
    setKeepMouseGrab(true);
    if (event->buttons() & acceptedMouseButtons() & ~event->button())
        return; // the other button is at work
    if (dragMovesView() || event->button() == Qt::MiddleButton) {
        m_dragPosition = event->position();
        chooseCursor();
    } else {
        m_input->press({mouseId, false, m_place.toCells(event->position())});
    }
}

void CanvasView::mouseMoveEvent(QMouseEvent *event)
{
    const QPointF cell = m_place.toCells(event->position());
    setHoveredCell(QPoint(int(std::floor(cell.x())), int(std::floor(cell.y()))));
    if (m_dragPosition) {
        const QPointF step = event->position() - std::exchange(*m_dragPosition, event->position());
        moveTo({m_place.zoom, m_place.origin + step});
    } else {
        m_input->move({mouseId, false, cell});
    }
}

void CanvasView::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->buttons() & acceptedMouseButtons())
        return;
    if (std::exchange(m_dragPosition, std::nullopt))
        chooseCursor();
    else
        m_input->release({mouseId, false, m_place.toCells(event->position())});
}

void CanvasView::mouseUngrabEvent()
{
    if (std::exchange(m_dragPosition, std::nullopt))
        chooseCursor();
    else
        m_input->cancel({mouseId, false, {}});
}

void CanvasView::hoverMoveEvent(QHoverEvent *event)
{
    const QPointF cell = m_place.toCells(event->position());
    setHoveredCell(QPoint(int(std::floor(cell.x())), int(std::floor(cell.y()))));
    m_input->hover(cell);
}

void CanvasView::hoverLeaveEvent(QHoverEvent *)
{
    setHoveredCell(std::nullopt);
    m_input->leave();
}

void CanvasView::wheelEvent(QWheelEvent *event)
{
    // One notch of a wheel is 120 and zooms by a fifth.
    moveTo(m_place.zoomedAt(event->position(), std::pow(1.2, event->angleDelta().y() / 120.0)));
    event->accept();
}

void CanvasView::touchEvent(QTouchEvent *event)
{
    event->accept();
    setKeepTouchGrab(true);
    QList<QEventPoint> fingers;
    for (const QEventPoint &point : event->points()) {
        const CanvasPointer pointer{point.id(), true, m_place.toCells(point.position())};
        if (event->type() == QEvent::TouchCancel)
            m_input->cancel(pointer);
        else if (point.state() == QEventPoint::Pressed)
            m_input->press(pointer);
        else if (point.state() == QEventPoint::Updated)
            m_input->move(pointer);
        else if (point.state() == QEventPoint::Released)
            m_input->release(pointer);
        if (point.state() == QEventPoint::Updated || point.state() == QEventPoint::Stationary)
            fingers.append(point);
    }
    if (fingers.size() > 1 || (fingers.size() == 1 && dragMovesView()))
        moveByFingers(fingers);
}

void CanvasView::moveByFingers(const QList<QEventPoint> &fingers)
{
    const auto middleOf = [&](auto position) {
        QPointF sum;
        for (const QEventPoint &finger : fingers)
            sum += position(finger);
        return sum / fingers.size();
    };
    const auto reachOf = [&](auto position) {
        const QPointF middle = middleOf(position);
        double sum = 0;
        for (const QEventPoint &finger : fingers)
            sum += QLineF(middle, position(finger)).length();
        return sum;
    };
    const auto now = [](const QEventPoint &finger) { return finger.position(); };
    const auto before = [this](const QEventPoint &finger) { return mapFromScene(finger.sceneLastPosition()); };

    ViewPlace place = m_place;
    place.origin += middleOf(now) - middleOf(before);
    if (reachOf(before) > 1)
        place = place.zoomedAt(middleOf(now), reachOf(now) / reachOf(before));
    moveTo(place);
}
