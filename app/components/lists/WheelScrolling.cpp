#include "WheelScrolling.h"

#include <QGuiApplication>
#include <QStyleHints>
#include <QWheelEvent>
#include <QWindow>
#include <private/qquickflickable_p_p.h>

static constexpr int notch = 120; // as Qt counts
static constexpr qreal lineHeight = 32;
static constexpr int duration = 150;

WheelScrolling::WheelScrolling(QWindow &window)
    : QObject(&window)
{
    qGuiApp->installEventFilter(this); // comes before the lists themselves, and before the overlay of the dialogs
}

bool WheelScrolling::eventFilter(QObject *receiver, QEvent *event)
{
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin:
        m_list.clear();
        return false;
    case QEvent::Wheel:
        break;
    default:
        return false;
    }
    if (receiver == parent()) {
        // In Qt 6.4 the overlay keeps it from every dialog that lies above another one.
        receiver->event(event);
        return true;
    }
    auto *list = qobject_cast<QQuickFlickable *>(receiver);
    return list && scroll(*list, *static_cast<QWheelEvent *>(event));
}

/// Answers whether the list itself has nothing to do with it any more.
bool WheelScrolling::scroll(QQuickFlickable &list, QWheelEvent &wheel)
{
    const int way = wheel.angleDelta().y();
    const qreal top = list.originY() - list.topMargin();
    const qreal bottom = std::max(top, list.originY() + list.contentHeight() + list.bottomMargin() - list.height());
    if (way == 0 || !wheel.pixelDelta().isNull() || !list.isInteractive() || top == bottom)
        return false;
    auto &moves = *QQuickFlickablePrivate::get(&list);
    const bool isUnderWay = m_list == &list && moves.timeline.isActive();
    const qreal from = isUnderWay ? m_target : list.contentY();
    const qreal step = lineHeight * QGuiApplication::styleHints()->wheelScrollLines() * way / notch;
    const qreal target = std::clamp(from - step, top, bottom);
    wheel.setAccepted(target != from); // at its end, what lies around it scrolls
    if (target == from)
        return true;

    m_list = &list;
    m_target = target;
    moves.vMoved = true;
    moves.resetTimeline(moves.vData);
    moves.timeline.move(moves.vData.move, -target, QEasingCurve::OutCubic, std::abs(way) < notch ? 1 : duration);
    moves.flickingStarted(false, true);
    QMetaObject::invokeMethod(&list, "movementStarting");
    return true;
}
