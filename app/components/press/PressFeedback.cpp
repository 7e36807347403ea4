/*
 * Follows one pointer from its press to its release and turns that into the pressed look. The
 * item's own handlers see only the press, which they ignore so that it goes on to the content.
 * From then on an event filter on the window reports moves and releases, until forgetPointer()
 * removes it. A lift starts a timer that ends the look, while too long a move or a change of
 * window ends it at once.
 */
#include "PressFeedback.h"

#include <QLineF>
#include <QQuickWindow>

static constexpr int mousePointer = -1; // fingers count from 0
static constexpr int releaseDelay = 150;

PressFeedback::PressFeedback(QQuickItem *parent)
    : QQuickItem(parent)
{
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    setZ(1000); // sees a press before the content can take it
}

bool PressFeedback::contains(const QPointF &point) const
{
    // The point comes in this item's coordinates, and the parent's own contains() decides, so a
    // parent with a special shape keeps it here.
    return parentItem() && parentItem()->contains(mapToItem(parentItem(), point));
}

void PressFeedback::mousePressEvent(QMouseEvent *event)
{
    event->ignore();
    // A mouse event made from a touch is left out, because touchEvent() already reports that
    // finger under its own id.
    if (event->source() == Qt::MouseEventNotSynthesized)
        press(mousePointer, event->scenePosition());
}

void PressFeedback::touchEvent(QTouchEvent *event)
{
    event->ignore();
    for (const QEventPoint &point : event->points()) {
        if (point.state() == QEventPoint::Pressed)
            press(point.id(), point.scenePosition());
    }
}

// Whoever takes the press also takes what follows, so that is read from the window. There the position is that in the
// window, while the scenePosition of a finger is still its place on the screen.
bool PressFeedback::eventFilter(QObject *, QEvent *event)
{
    switch (event->type()) {
    case QEvent::MouseMove:
        move(mousePointer, static_cast<QMouseEvent *>(event)->position());
        break;
    case QEvent::MouseButtonRelease:
        if (static_cast<QMouseEvent *>(event)->button() == Qt::LeftButton)
            lift(mousePointer);
        break;
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
        for (const QEventPoint &point : static_cast<QTouchEvent *>(event)->points()) {
            if (point.state() == QEventPoint::Released)
                lift(point.id());
            else
                move(point.id(), point.position());
        }
        break;
    case QEvent::TouchCancel:
        // A cancelled touch says nothing about the mouse, so a mouse press stays.
        if (m_pointer && *m_pointer != mousePointer)
            lift(*m_pointer);
        break;
    default:
        break;
    }
    return false;
}

void PressFeedback::press(int pointer, QPointF position)
{
    // A new press within the delay of the last tap would otherwise lose its look when the old
    // timer runs out.
    m_releaseTimer.stop();
    // The latest pointer wins: once a second finger is down, moves and releases of the first no
    // longer count.
    m_pointer = pointer;
    m_downPosition = position;
    if (!m_watchedWindow) {
        m_watchedWindow = window();
        m_watchedWindow->installEventFilter(this);
    }
    setPressed(true);
}

void PressFeedback::move(int pointer, QPointF position)
{
    // Without a pointer the comparison is false. With the tolerance of 10, a move by (6, 8) is
    // exactly 10 long and keeps the look, while (8, 8) is about 11.3 and ends it.
    if (m_pointer == pointer && QLineF(m_downPosition, position).length() > m_tolerance)
        releaseNow();
}

void PressFeedback::lift(int pointer)
{
    if (m_pointer != pointer)
        return;
    // The filter goes at once, but m_pressed stays true until the timer fires.
    forgetPointer();
    m_releaseTimer.start(releaseDelay, this);
}

void PressFeedback::timerEvent(QTimerEvent *event)
{
    if (event->timerId() == m_releaseTimer.timerId())
        releaseNow();
    else
        QQuickItem::timerEvent(event);
}

void PressFeedback::itemChange(ItemChange change, const ItemChangeData &value)
{
    // The filter sits on the old window and has to come off before the item works in another one.
    if (change == ItemSceneChange)
        releaseNow();
    QQuickItem::itemChange(change, value);
}

void PressFeedback::releaseNow()
{
    m_releaseTimer.stop();
    forgetPointer();
    setPressed(false);
}

void PressFeedback::forgetPointer()
{
    m_pointer.reset();
    if (m_watchedWindow)
        m_watchedWindow->removeEventFilter(this);
    m_watchedWindow = nullptr;
}

void PressFeedback::setPressed(bool pressed)
{
    if (pressed == m_pressed)
        return;
    m_pressed = pressed;
    emit pressedChanged();
}
