#include "BoardView.h"

#include "canvas/view/FingerMove.h"
#include "patterns/colors/ColorUsage.h"
#include "tasks/viewer/board/BoardNodes.h"

#include <QGuiApplication>
#include <QStyleHints>

constexpr int mouse = -1;
/// Smaller cells would not help anybody to find his place, but for a board that is as a whole smaller.
constexpr double smallestUsualZoom = 0.24;

BoardView::BoardView(QQuickItem *parent)
    : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    setAcceptedMouseButtons(Qt::LeftButton | Qt::MiddleButton);
    setAcceptHoverEvents(true);
    setAcceptTouchEvents(true);
    setClip(true);
    connect(this, &BoardView::patternChanged, this, &BoardView::lookChanged);
    connect(this, &BoardView::patternChanged, this, &BoardView::findPlace);
    connect(this, &BoardView::lookChanged, this, [this] {
        m_lookChanged = true;
        polish(); // once for all that changes now
    });
    connect(this, &BoardView::crosshairChanged, this, &QQuickItem::update);
    connect(this, &BoardView::insetChanged, this, &BoardView::findPlace);
    connect(this, &BoardView::sightChanged, this, &BoardView::findPlace);
}

void BoardView::updatePolish()
{
    if (std::exchange(m_lookChanged, false))
        takeLook();
}

void BoardView::takeLook()
{
    m_look.selected = m_selectedKey.isEmpty() ? -1 : m_pattern.placeOf(m_selectedKey);
    m_look.done.clear();
    for (const QString &key : m_doneKeys)
        m_look.done += m_pattern.placeOf(key);
    m_look.done.remove(-1);

    m_codes.clear();
    m_codedColors = {CellColor()};
    for (int place = 0; place < m_pattern.colors.size(); ++place) {
        const BoardColor &color = m_pattern.colors[place];
        m_codes += {isHexColorText(color.code) ? color.code.left(4) : color.code, color.hex};
        const bool isCoded = m_look.selected < 0 || place == m_look.selected;
        m_codedColors.push_back(isCoded ? CellColor(m_codes.last()) : CellColor());
    }
    m_picturesChanged = m_linesChanged = true;
    update();
}

void BoardView::geometryChange(const QRectF &geometry, const QRectF &before)
{
    QQuickItem::geometryChange(geometry, before);
    m_linesChanged = true;
    findPlace();
    update();
}

void BoardView::itemChange(ItemChange change, const ItemChangeData &value)
{
    if (change == ItemDevicePixelRatioHasChanged) {
        m_linesChanged = true;
        update();
    }
    QQuickItem::itemChange(change, value);
}

QRectF BoardView::freeArea() const
{
    return {m_inset, m_inset, std::max(width() - m_inset, 1.0), std::max(height() - m_inset - m_footInset, 1.0)};
}

static ViewPlace wholeBoard(const BoardPattern &pattern, const QRectF &room)
{
    return ViewPlace::fitting(pattern.size, room, 0.92);
}

double BoardView::smallestZoom() const { return std::min(smallestUsualZoom, wholeBoard(m_pattern, freeArea()).zoom); }

void BoardView::findPlace()
{
    if (m_pattern.size.isEmpty())
        return;
    ViewPlace place = wholeBoard(m_pattern, freeArea());
    if (m_sight.zoom > 0) {
        place.zoom = std::clamp(m_sight.zoom, smallestZoom(), ViewPlace::largest);
        place.origin = freeArea().center() - QPointF(m_sight.x, m_sight.y) * place.cell();
    }
    if (std::exchange(m_place, place) == place)
        return;
    m_linesChanged = true;
    emit placeChanged();
    update();
}

void BoardView::moveTo(const ViewPlace &place)
{
    const QPointF middle = place.toCells(freeArea().center());
    m_sight = {middle.x(), middle.y(), place.zoom};
    emit sightChanged();
}

void BoardView::zoom(qreal factor) { moveTo(m_place.zoomedAt(freeArea().center(), factor, smallestZoom())); }

std::vector<CellColor> BoardView::codedCells(const QRect &area) const
{
    std::vector<CellColor> cells;
    cells.reserve(size_t(area.width()) * size_t(area.height()));
    for (int y = area.top(); y <= area.bottom(); ++y) {
        for (int x = area.left(); x <= area.right(); ++x)
            cells.push_back(m_codedColors[size_t(m_pattern.placeAt(x, y) + 1)]);
    }
    return cells;
}

QList<Bar> BoardView::marks() const
{
    QList<Bar> bars;
    const auto lineAt = [&](QPointF cells, Qt::Orientation orientation, const QRectF &reach, double width, QRgb color) {
        const QPointF at = m_place.toView(cells);
        bars += {orientation == Qt::Vertical ? QRectF(at.x() - width / 2, reach.top(), width, reach.height())
                                             : QRectF(reach.left(), at.y() - width / 2, reach.width(), width),
                 color};
    };
    for (const ViewerGuide &guide : m_settings.verticalGuides)
        lineAt({guide.value, 0}, Qt::Vertical, boundingRect(), 2, guide.color);
    for (const ViewerGuide &guide : m_settings.horizontalGuides)
        lineAt({0, guide.value}, Qt::Horizontal, boundingRect(), 2, guide.color);
    if (m_settings.showCrosshair && m_crosshair.isValid()) {
        const QPointF cell = m_crosshair.toPoint();
        const QPointF middle = cell + QPointF(0.5, 0.5);
        const QRectF board = m_place.toView(QRectF({}, m_pattern.size)) & QRectF({}, size());
        const double width = 1.4 * std::max(m_place.lineScale(), 1.0);
        lineAt(middle, Qt::Vertical, board, width, 0x8C2563EB);
        lineAt(middle, Qt::Horizontal, board, width, 0x8C2563EB);
        bars += {m_place.toView(QRectF(cell, QSizeF(1, 1))), 0x1F2563EB};
    }
    return bars;
}

QSGNode *BoardView::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (m_pattern.size.isEmpty()) {
        delete node;
        return nullptr;
    }
    auto *nodes = static_cast<BoardNodes *>(node);
    if (!nodes) {
        nodes = new BoardNodes;
        m_picturesChanged = m_linesChanged = true;
    }
    QQuickWindow &window = *this->window();
    if (std::exchange(m_picturesChanged, false)) {
        m_picture = boardPicture(m_look);
        nodes->codes.forgetAll();
    }
    nodes->ground.show(window, {{QRectF({}, size()), m_settings.canvasBackgroundColor}});
    nodes->beads.show(window, {{m_place.toView(QRectF({}, m_pattern.size)), m_picture}});
    if (std::exchange(m_linesChanged, false)) {
        const double ratio = window.effectiveDevicePixelRatio();
        nodes->outlined.show(window, outlinedCells(m_look, m_place, size(), ratio));
        nodes->lines.show(window, boardLines(m_look, m_place, size(), ratio));
    }
    nodes->marks.show(window, marks());
    const auto seen = [this](const QRect &area) { return codedCells(area); };
    if (!nodes->codes.show(window, {QRect({}, m_pattern.size), m_codes, seen}, m_place, size()))
        update(); // the rest follows in the next frame
    return nodes;
}

std::optional<QPoint> BoardView::cellAt(QPointF position) const
{
    const QPointF cells = m_place.toCells(position);
    const QPoint cell(int(std::floor(cells.x())), int(std::floor(cells.y())));
    return QRect({}, m_pattern.size).contains(cell) ? std::optional(cell) : std::nullopt;
}

void BoardView::press(int pointer, QPointF position)
{
    m_isDragging = !m_pointers.isEmpty();
    m_pointers[pointer] = m_pressedAt = position;
}

void BoardView::drag(const QHash<int, QPointF> &pointers)
{
    const QPointF way = pointers.isEmpty() ? QPointF() : *pointers.cbegin() - m_pressedAt;
    if (!m_isDragging && way.manhattanLength() < QGuiApplication::styleHints()->startDragDistance())
        return; // a hand is not that steady
    m_isDragging = true;
    const FingerMove move(std::exchange(m_pointers, pointers), pointers);
    if (!move.isNone())
        moveTo(move.applyTo(m_place, smallestZoom()));
}

void BoardView::release(int pointer)
{
    const bool wasPressed = m_pointers.remove(pointer) > 0;
    if (!wasPressed || m_isDragging)
        return;
    if (const auto cell = cellAt(m_pressedAt))
        emit cellPressed(*cell);
}

void BoardView::hover(QPointF position)
{
    if (const auto cell = cellAt(position))
        emit cellHovered(*cell);
    else
        emit pointerLeft();
}

void BoardView::mousePressEvent(QMouseEvent *event)
{
    setKeepMouseGrab(true);
    forceActiveFocus(Qt::MouseFocusReason);
    press(mouse, event->position());
}

void BoardView::mouseMoveEvent(QMouseEvent *event) { drag({{mouse, event->position()}}); }

void BoardView::mouseReleaseEvent(QMouseEvent *) { release(mouse); }

void BoardView::hoverMoveEvent(QHoverEvent *event)
{
    if (m_pointers.isEmpty())
        hover(event->position());
}

void BoardView::wheelEvent(QWheelEvent *event)
{
    // One notch of a wheel is 120 and zooms by a fifth.
    moveTo(m_place.zoomedAt(event->position(), std::pow(1.2, event->angleDelta().y() / 120.0), smallestZoom()));
    event->accept();
}

void BoardView::touchEvent(QTouchEvent *event)
{
    event->accept();
    setKeepTouchGrab(true);
    if (event->type() == QEvent::TouchCancel) {
        touchUngrabEvent();
        return;
    }
    QHash<int, QPointF> pointers = m_pointers;
    for (const QEventPoint &point : event->points()) {
        if (point.state() == QEventPoint::Pressed)
            press(point.id(), point.position());
        pointers[point.id()] = point.position();
    }
    drag(pointers);
    for (const QEventPoint &point : event->points()) {
        if (point.state() == QEventPoint::Released)
            release(point.id());
    }
}
