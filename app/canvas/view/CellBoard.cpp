/*
 * Shows a board at a place that can be moved and zoomed, and turns mouse, touch and keys into
 * positions in cells for the input. New places pass through setPlace, which limits them; m_sight
 * remembers the chosen one, so that findPlace can restore it for another size. A pressed pointer
 * is offered to the input first. If that refuses, the pointer drags the board or, without a drag,
 * presses a cell. The mark of the keys acts as a further pointer and gives way to the others.
 */
#include "CellBoard.h"

#include "canvas/view/CellMark.h"
#include "canvas/view/FingerMove.h"

#include <QCursor>
#include <QGuiApplication>
#include <QStyleHints>

// These stand beside the ids of touch points, so they must differ from them.
constexpr int mouse = -1;
constexpr int keys = -2;

static QPointF middleOf(QPoint cell) { return QPointF(cell) + QPointF(0.5, 0.5); }

CellBoard::CellBoard(QQuickItem *parent)
    : QQuickItem(parent)
    , m_mark(new CellMark(this))
{
    setFlag(ItemHasContents);
    setAcceptedMouseButtons(Qt::LeftButton | Qt::MiddleButton);
    setAcceptHoverEvents(true);
    setAcceptTouchEvents(true);
    setClip(true);
    connect(this, &CellBoard::insetsChanged, this, &QQuickItem::polish);
    connect(this, &CellBoard::placeChanged, this, &CellBoard::showMark);
}

// The place ----------------------------------------------------------------------------------------------------------

void CellBoard::drawAnew()
{
    m_hasMoved = true;
    update();
}

void CellBoard::itemChange(ItemChange change, const ItemChangeData &value)
{
    if (change == ItemDevicePixelRatioHasChanged)
        drawAnew();
    QQuickItem::itemChange(change, value);
}

void CellBoard::geometryChange(const QRectF &geometry, const QRectF &before)
{
    QQuickItem::geometryChange(geometry, before);
    // The place is counted within the item, so moving the item alone changes nothing.
    if (geometry.size() == before.size())
        return;
    polish();
    drawAnew();
}

void CellBoard::updatePolish() { findPlace(); } // only now are the size and all insets known

QRectF CellBoard::freeArea() const
{
    // The insets may be larger than the item; at least 40 units remain, so that the board is never
    // fitted into an empty or negative area.
    return {m_leftInset, m_topInset, std::max(width() - m_leftInset - m_rightInset, 40.0),
            std::max(height() - m_topInset - m_bottomInset, 40.0)};
}

ViewPlace CellBoard::wholeBoard() const { return ViewPlace::fitting(boardSize(), freeArea(), m_share); }

void CellBoard::findPlace()
{
    if (boardSize().isEmpty())
        return;
    ViewPlace place = wholeBoard();
    // Without a zoom the whole board is shown. Otherwise x and y are the cells that belong in the
    // middle of the free area: for a centre at 400, x = 10 and cells of 20 units the origin lies
    // at 200.
    if (m_sight.zoom > 0) {
        place.zoom = std::clamp(m_sight.zoom, smallestZoom(), ViewPlace::largest);
        place.origin = freeArea().center() - QPointF(m_sight.x, m_sight.y) * place.cell();
    }
    setPlace(place);
}

void CellBoard::setSight(const BoardSight &sight)
{
    if (sight == m_sight)
        return;
    m_sight = sight;
    polish();
    emit sightChanged();
}

void CellBoard::fitToView()
{
    setSight({});
    // setSight does nothing if the sight is the same and otherwise leaves the place to the next
    // polish, so it is found here at once.
    findPlace();
}

ViewPlace CellBoard::inSight(ViewPlace place) const
{
    const QRectF room = freeArea();
    // Limits the start of the board so that enough of it stays in the room. With a room from 0 to
    // 800, a kept share of 0.25 and a length of 1000, 200 must be seen, so the start may lie from
    // -800 to 600. A board shorter than that must be seen as a whole.
    const auto keep = [this](double start, double length, double from, double to) {
        constexpr double least = 100; // more than a button hides
        const double seen = std::min({length, to - from, std::max(least, m_keptShare * (to - from))});
        return std::min(std::max(start, from + seen - length), to - seen);
    };
    const QSizeF size = QSizeF(boardSize()) * place.cell();
    place.origin = {keep(place.origin.x(), size.width(), room.left(), room.right()),
                    keep(place.origin.y(), size.height(), room.top(), room.bottom())};
    return place;
}

void CellBoard::setPlace(const ViewPlace &wanted)
{
    const ViewPlace place = inSight(wanted);
    // Compared after limiting, so pushing on against the limit causes neither a frame nor a signal
    // here.
    if (place == m_place)
        return;
    m_place = place;
    drawAnew();
    emit placeChanged();
}

void CellBoard::moveTo(const ViewPlace &place)
{
    setPlace(place);
    // Read back from the limited place, so the sight holds what was reached and not what was
    // wished for.
    const QPointF middle = m_place.toCells(freeArea().center());
    m_sight = {middle.x(), middle.y(), m_place.zoom};
    emit sightChanged();
}

void CellBoard::zoomBy(qreal factor) { moveTo(m_place.zoomedAt(freeArea().center(), factor, smallestZoom())); }

void CellBoard::wheelEvent(QWheelEvent *event)
{
    // One notch of a wheel is 120 and zooms by a fifth.
    if (const int turn = event->angleDelta().y())
        moveTo(m_place.zoomedAt(event->position(), std::pow(1.2, turn / 120.0), smallestZoom()));
    // Also accepted without a vertical turn, so that sideways scrolling doesn't reach an item
    // behind the board.
    event->accept();
}

// Pointers -----------------------------------------------------------------------------------------------------------

void CellBoard::setHoveredCell(std::optional<QPoint> cell)
{
    if (std::exchange(m_hoveredCell, cell) != cell)
        emit hoveredCellChanged();
}

void CellBoard::chooseCursor() { setCursor(m_moveBoard && m_isDragging ? Qt::ClosedHandCursor : restingCursor()); }

void CellBoard::press(int pointer, QPointF position, bool mayWork)
{
    m_wasMarked = false;
    // Must come before the input hears of the press: unmark abandons the stroke under way, which
    // would then be the new one.
    unmark();
    // A finger that comes while the mouse is down, or the mouse while fingers are, drops the
    // earlier pointers. A second finger joins the first.
    if (m_pointers.contains(mouse) != (pointer == mouse)) // a hand beside a pen does not zoom
        m_pointers.clear();
    const QPointF cells = m_place.toCells(position);
    m_moveBoard = !mayWork || !input() || !input()->press({pointer, pointer != mouse, cells});
    // Counts as a drag from the start if no cell can be pressed: when another pointer is down, the
    // button may not work or the cell doesn't allow it. Then move skips the start distance and
    // release presses nothing.
    m_isDragging = !m_pointers.isEmpty() || !mayWork || !canPress(cellAt(cells));
    m_pointers[pointer] = m_pressedAt = position;
    chooseCursor();
}

void CellBoard::move(const QHash<int, QPointF> &pointers)
{
    if (pointers.isEmpty())
        return;
    const QPointF way = *pointers.cbegin() - m_pressedAt;
    // A slight tremble still counts as a press. Until the distance is reached m_pointers keeps the
    // pressed position, so the first step of the drag contains the whole way.
    if (m_moveBoard && !m_isDragging && way.manhattanLength() < QGuiApplication::styleHints()->startDragDistance())
        return;
    m_isDragging = true;
    // The positions are replaced even when the input is at work and the board stays, so that the
    // next step is measured from here.
    const FingerMove move(std::exchange(m_pointers, pointers), pointers);
    if (!m_moveBoard || move.isNone())
        return;
    chooseCursor();
    moveTo(move.applyTo(m_place, smallestZoom()));
}

void CellBoard::release(int pointer, QPointF position)
{
    if (input())
        input()->release({pointer, pointer != mouse, m_place.toCells(position)});
    const bool wasDown = m_pointers.remove(pointer) > 0;
    // Must be asked before m_moveBoard is reset for the last pointer.
    const bool isPress = wasDown && m_moveBoard && !m_isDragging;
    if (m_pointers.isEmpty())
        m_moveBoard = false;
    chooseCursor();
    // Takes the cell where the press began, so a small slip doesn't hit its neighbour.
    if (isPress)
        pressCell(cellAt(m_place.toCells(m_pressedAt)));
}

void CellBoard::mousePressEvent(QMouseEvent *event)
{
    // Keeps an item around the board, such as a Flickable, from taking over the drag.
    setKeepMouseGrab(true);
    forceActiveFocus(Qt::MouseFocusReason);
    // The list of buttons contains the new one, so that is masked out. If the middle button comes
    // while the left one draws, m_button stays the left one, and the release of the middle one is
    // ignored as well.
    if (event->buttons() & m_button & ~event->button())
        return; // the other button is at work
    m_button = event->button();
    press(mouse, event->position(), m_button == Qt::LeftButton);
}

void CellBoard::mouseMoveEvent(QMouseEvent *event)
{
    const QPointF cells = m_place.toCells(event->position());
    setHoveredCell(cellAt(cells));
    if (input())
        input()->move({mouse, false, cells});
    if (m_pointers.contains(mouse))
        move({{mouse, event->position()}});
}

void CellBoard::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->button() != m_button)
        return;
    m_button = Qt::NoButton;
    release(mouse, event->position());
}

void CellBoard::mouseUngrabEvent()
{
    // When the grab is lost no release follows, so the button and the pointer are forgotten here;
    // otherwise the board would go on following the mouse.
    m_button = Qt::NoButton;
    if (m_pointers.remove(mouse)) {
        m_moveBoard = false;
        chooseCursor();
    }
    if (input())
        input()->cancelMouse();
}

void CellBoard::hoverMoveEvent(QHoverEvent *event)
{
    // A mouse that only rests there says so again and again.
    const bool rests = std::exchange(m_restingPointer, event->position()) == event->position();
    // After the keys have set a mark the mouse must really move to take over, or its repeated
    // events would remove the mark at once.
    if (!m_pointers.isEmpty() || (m_wasMarked && rests))
        return;
    m_wasMarked = false;
    unmark();
    const QPointF cells = m_place.toCells(event->position());
    setHoveredCell(cellAt(cells));
    if (input())
        input()->hover(cells);
}

void CellBoard::hoverLeaveEvent(QHoverEvent *)
{
    // While there is a mark, the hovered cell is the marked one, and a mouse that leaves must not
    // clear it.
    if (!m_pointers.isEmpty() || m_isMarking)
        return;
    setHoveredCell({});
    if (input())
        input()->leave();
}

void CellBoard::touchEvent(QTouchEvent *event)
{
    event->accept();
    setKeepTouchGrab(true);
    if (event->type() == QEvent::TouchCancel) {
        touchUngrabEvent();
        return;
    }
    // Presses come first, then the movement of all fingers together, then the releases. So a pinch
    // is worked out from positions of the same moment, and a finger has reached its last position
    // before it is lifted.
    for (const QEventPoint &point : event->points()) {
        if (point.state() == QEventPoint::Pressed) {
            forceActiveFocus(Qt::MouseFocusReason);
            press(point.id(), point.position());
        }
    }
    QHash<int, QPointF> pointers = m_pointers;
    for (const QEventPoint &point : event->points()) {
        // A finger that was dropped when the mouse took over is not in the list and must not come
        // back by moving.
        if (point.state() != QEventPoint::Stationary && pointers.contains(point.id()))
            pointers[point.id()] = point.position();
        if (point.state() == QEventPoint::Updated && input())
            input()->move({point.id(), true, m_place.toCells(point.position())});
    }
    move(pointers);
    // A single finger hovers over the cell below it; with several, or once the last is lifted,
    // none is hovered.
    const bool isAlone = pointers.size() == 1 && !event->isEndEvent();
    setHoveredCell(isAlone ? std::optional(cellAt(m_place.toCells(*pointers.cbegin()))) : std::nullopt);
    for (const QEventPoint &point : event->points()) {
        if (point.state() == QEventPoint::Released)
            release(point.id(), point.position());
    }
}

void CellBoard::touchUngrabEvent()
{
    m_pointers.clear();
    m_moveBoard = false;
    if (input())
        input()->cancelFingers();
    setHoveredCell({});
}

// Keys ---------------------------------------------------------------------------------------------------------------

void CellBoard::mark(QPoint cell)
{
    // A step over the edge stays on the last cell. The board must have cells, since std::clamp
    // needs a lower limit that is not above the upper one.
    m_markedCell = {std::clamp(cell.x(), 0, boardSize().width() - 1),
                    std::clamp(cell.y(), 0, boardSize().height() - 1)};
    m_isMarking = m_wasMarked = true;
    const QRectF area = m_place.toView(QRectF(m_markedCell, QSizeF(1, 1)));
    const QRectF room = freeArea();
    // The shortest way into the room, 0 if the cell lies within: one that ends at 830 in a room up
    // to 800 moves by -30. A cell larger than the room is aligned with its start.
    const auto wayInto = [](double from, double to, double start, double end) {
        return from < start || to - from > end - start ? start - from : std::min(end - to, 0.0);
    };
    const QPointF way(wayInto(area.left(), area.right(), room.left(), room.right()),
                      wayInto(area.top(), area.bottom(), room.top(), room.bottom()));
    if (!way.isNull())
        moveTo({m_place.zoom, m_place.origin + way});
    // A changed place has already moved the mark by its signal, but without a change it must be
    // shown from here.
    showMark();
    setHoveredCell(m_markedCell);
    input()->hover(middleOf(m_markedCell));
    input()->move(markPointer());
    emit markedCellChanged();
}

void CellBoard::markWhereUserIs()
{
    // A cell qualifies if its middle lies in the free area, so the mark starts where the user is
    // looking: at the hovered cell, else at the last marked one, else in the middle.
    const auto isInSight = [this](QPoint cell) {
        return board().contains(cell) && freeArea().contains(m_place.toView(middleOf(cell)));
    };
    const QPoint middle = cellAt(m_place.toCells(freeArea().center()));
    mark(m_hoveredCell && isInSight(*m_hoveredCell) ? *m_hoveredCell : isInSight(m_markedCell) ? m_markedCell : middle);
}

void CellBoard::unmark()
{
    // Callers don't ask whether there is a mark. Without one it ends before input() is used, which
    // may be null then.
    if (!std::exchange(m_isMarking, false))
        return;
    input()->abandon(); // nobody sees any more where it would end
    showMark();
    setHoveredCell({});
    input()->leave();
    emit markedCellChanged();
}

void CellBoard::showMark()
{
    m_mark->setVisible(m_isMarking);
    if (m_isMarking)
        m_mark->surround(m_place.toView(QRectF(m_markedCell, QSizeF(1, 1))));
}

CellPointer CellBoard::markPointer() const { return {keys, false, middleOf(m_markedCell)}; }

void CellBoard::pressMark()
{
    if (!input()->pressByKey(markPointer()) && canPress(m_markedCell))
        pressCell(m_markedCell);
    // Asked again because the press may have removed the mark, as CanvasView does when the
    // selection begins to float.
    if (m_isMarking)
        input()->hover(middleOf(m_markedCell));
}

void CellBoard::keyPressEvent(QKeyEvent *event)
{
    const int key = event->key();
    // The comparisons count as 0 or 1: left gives (-1, 0), down gives (0, 1), and a key that is no
    // arrow gives a null step.
    const QPoint step((key == Qt::Key_Right) - (key == Qt::Key_Left), (key == Qt::Key_Down) - (key == Qt::Key_Up));
    const bool isPress = key == Qt::Key_Space || key == Qt::Key_Return || key == Qt::Key_Enter;
    const auto modifiers = event->modifiers() & ~Qt::KeypadModifier;
    const bool isFar = modifiers == Qt::ShiftModifier && !isPress;
    // Whatever is not accepted, such as Ctrl with an arrow or Shift with Space, is left to others.
    // The arrows of the keypad count, as their modifier was removed.
    event->setAccepted(canMark() && (isPress || !step.isNull()) && (!modifiers || isFar));
    if (!event->isAccepted())
        return;
    if (!m_isMarking) // whoever sees no mark yet doesn't know where he would press
        markWhereUserIs();
    else if (!isPress)
        mark(m_markedCell + step * (isFar ? 10 : 1));
    else if (!event->isAutoRepeat())
        pressMark();
}

void CellBoard::focusInEvent(QFocusEvent *event)
{
    QQuickItem::focusInEvent(event);
    // Only Tab brings up the mark: whoever clicks has a pointer already, and press sets the focus
    // for another reason.
    m_visualFocus = QList{Qt::TabFocusReason, Qt::BacktabFocusReason}.contains(event->reason());
    if (m_visualFocus && canMark())
        markWhereUserIs();
    emit visualFocusChanged();
}

void CellBoard::focusOutEvent(QFocusEvent *event)
{
    QQuickItem::focusOutEvent(event);
    unmark();
    if (event->reason() == Qt::PopupFocusReason) { // a key has opened a dialog, which does not take the pointers
        mouseUngrabEvent();
        touchUngrabEvent();
    }
    m_visualFocus = false;
    emit visualFocusChanged();
}
