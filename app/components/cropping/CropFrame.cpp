/*
 * Turns mouse, touch, wheel and keys into changes of the frame over a picture. The lasting state
 * is m_frame, whose area is a part of the picture from 0 to 1; m_place holds the same in
 * coordinates of the view. Pointer and keys change m_place, and keepArea writes the result back to
 * the area. Turning, flipping and resizing the view go the other way: arrange lays out m_place
 * from the area.
 */
#include "CropFrame.h"

#include <QCursor>

/// How far from an edge it can be grasped.
static constexpr qreal reach = 20;
static constexpr qreal keyStep = 8;

CropFrame::CropFrame(QQuickItem *parent)
    : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptHoverEvents(true);
    setAcceptTouchEvents(true);
    setActiveFocusOnTab(true);
    connect(this, &CropFrame::sourceChanged, this, &CropFrame::startAnew);
}

void CropFrame::componentComplete()
{
    QQuickItem::componentComplete();
    startAnew();
}

void CropFrame::geometryChange(const QRectF &now, const QRectF &before)
{
    QQuickItem::geometryChange(now, before);
    if (now.size() != before.size())
        arrange();
}

void CropFrame::startAnew()
{
    // While QML creates the item, its properties arrive one by one; componentComplete calls this
    // again when all of them are set.
    if (!isComponentComplete())
        return;
    m_place.zoom = 1;
    m_place.ratio = m_ratio;
    if (!m_image.isNull())
        m_frame.area = m_place.freshArea(lyingSize(), m_initialSize);
    arrange();
}

void CropFrame::arrange()
{
    m_place.room = boundingRect().adjusted(m_margin, m_margin, -m_margin, -m_margin);
    if (m_image.isNull() || m_place.room.isEmpty())
        return;
    m_place.arrange(lyingSize(), m_frame.area);
    // A drag in progress started from a layout that no longer holds, so the next move begins it
    // afresh.
    m_before.reset();
    emit changed();
}

void CropFrame::keepArea()
{
    m_frame.area = m_place.area();
    emit changed();
}

void CropFrame::reset()
{
    // Cleared first, because lyingSize depends on the quarter turns.
    m_frame = {};
    startAnew();
}

void CropFrame::turn()
{
    // The flip applies after the turns, so in a flipped picture a turn to the right counts as one
    // to the left, which is three to the right.
    m_frame.quarterTurns = (m_frame.quarterTurns + (m_frame.isFlipped ? 3 : 1)) % 4;
    const QRectF area = m_frame.area;
    // The old bottom edge becomes the left one. An area at 0, 0 of 0.5 by 0.2 goes from the top
    // left to the top right: 0.8, 0 of 0.2 by 0.5.
    m_frame.area = QRectF(1 - area.bottom(), area.left(), area.height(), area.width());
    if (m_ratio > 0 && !qFuzzyCompare(m_ratio, 1)) // a frame that is to stay broad cannot turn along
        startAnew();
    else
        arrange();
}

void CropFrame::flip()
{
    m_frame.isFlipped = !m_frame.isFlipped;
    m_frame.area.moveLeft(1 - m_frame.area.right());
    arrange();
}

void CropFrame::zoom(qreal factor, QPointF around)
{
    m_place.zoomPicture(factor, around);
    m_before.reset();
    keepArea();
}

CropFrame::Grasp CropFrame::graspAt(QPointF position) const
{
    const QRectF frame = m_place.frame;
    if (!frame.adjusted(-reach, -reach, reach, reach).contains(position))
        return {Outside};
    // In a small frame the edges leave room for the middle.
    const auto edge = [](qreal place, qreal from, qreal to) {
        // A frame 40 wide has edges of 10 on the inside, not 20, which leaves 20 for the middle.
        const qreal inner = std::min(reach, (to - from) / 4);
        return place < from + inner ? -1 : place > to - inner ? 1 : 0;
    };
    const CropPlace::Grip grip{edge(position.x(), frame.left(), frame.right()),
                               edge(position.y(), frame.top(), frame.bottom())};
    return {grip.x || grip.y ? Edge : Middle, grip};
}

void CropFrame::mousePressEvent(QMouseEvent *event)
{
    forceActiveFocus(Qt::MouseFocusReason);
    // Keeps a surrounding Flickable from taking over the drag.
    setKeepMouseGrab(true);
    startDrag(event->position());
}

void CropFrame::startDrag(QPointF position)
{
    m_pressed = position;
    m_grasp = graspAt(position);
    m_before = m_place;
}

void CropFrame::mouseMoveEvent(QMouseEvent *event) { drag(event->position()); }

void CropFrame::touchEvent(QTouchEvent *event)
{
    setKeepTouchGrab(true);
    QList<QPointF> fingers;
    for (const QEventPoint &point : event->points()) {
        if (point.state() != QEventPoint::Released)
            fingers << point.position();
    }
    // Only an unchanged number of fingers is a movement. When one of two fingers is lifted, the
    // drag starts anew at the other, so that the frame doesn't jump. Two fingers that go from 100
    // to 150 apart zoom by 1.5.
    const QList<QPointF> before = std::exchange(m_fingers, fingers);
    if (fingers.size() == 1 && before.size() == 1)
        drag(fingers[0]);
    else if (fingers.size() == 1)
        startDrag(fingers[0]);
    else if (fingers.size() == 2 && before.size() == 2)
        zoom(QLineF(fingers[0], fingers[1]).length() / std::max(1.0, QLineF(before[0], before[1]).length()),
             (fingers[0] + fingers[1]) / 2);
}

void CropFrame::touchUngrabEvent() { m_fingers.clear(); }

void CropFrame::drag(QPointF position)
{
    if (!m_before) // something else has changed meanwhile
        startDrag(position);
    const QPointF way = position - m_pressed;
    // Each move is applied to the place as it was at the press, not to the last result. A pointer
    // that overshoots a limit and returns thus finds the frame below it again.
    m_place = *m_before;
    if (m_grasp.part == Middle)
        m_place.moveFrame(way);
    else if (m_grasp.part == Edge)
        m_place.resizeFrame(m_grasp.grip, way);
    else
        m_place.movePicture(way);
    keepArea();
}

void CropFrame::hoverMoveEvent(QHoverEvent *event)
{
    const auto [part, grip] = graspAt(event->position());
    setCursor(part == Outside        ? m_place.zoom > 1 ? Qt::OpenHandCursor : Qt::ArrowCursor
                  : part == Middle   ? Qt::SizeAllCursor
                  : !grip.x          ? Qt::SizeVerCursor
                  : !grip.y          ? Qt::SizeHorCursor
                  : grip.x == grip.y ? Qt::SizeFDiagCursor
                                     : Qt::SizeBDiagCursor);
}

// A usual wheel notch is 120, so four of them double the size.
void CropFrame::wheelEvent(QWheelEvent *event) { zoom(std::exp2(event->angleDelta().y() / 480.0), event->position()); }

void CropFrame::keyPressEvent(QKeyEvent *event)
{
    const int key = event->key();
    const QPointF step(keyStep * ((key == Qt::Key_Right) - (key == Qt::Key_Left)),
                       keyStep * ((key == Qt::Key_Down) - (key == Qt::Key_Up)));
    if (key == Qt::Key_Plus || key == Qt::Key_Equal || key == Qt::Key_Minus) {
        zoom(key == Qt::Key_Minus ? 1 / 1.2 : 1.2, m_place.frame.center());
    } else if (step.isNull()) {
        // Other keys go on to the parent item.
        event->ignore();
    } else {
        // The grip is the right or the bottom edge, so Shift with Left makes the frame 8 narrower
        // and leaves its left edge in place.
        if (event->modifiers() & Qt::ShiftModifier)
            m_place.resizeFrame({step.x() != 0, step.y() != 0}, step);
        else
            m_place.moveFrame(step);
        keepArea();
    }
}
