#include "PressGuard.h"

#include <QGuiApplication>
#include <QPointerEvent>
#include <QQuickWindow>
#include <QStyleHints>

/// In pixels. So far apart a double-click may be on the same thing, as fingers are not exact.
static constexpr qreal fingerShake = 24;

PressGuard::PressGuard(QQuickWindow &window)
    : QObject(&window)
    , m_window(window)
{
    qGuiApp->installEventFilter(this); // one of the window itself would not see what those of its dialogs take
    // Queued, so that what leaves has gone by then.
    connect(&window, &QQuickWindow::activeFocusItemChanged, this, &PressGuard::followKeyboard, Qt::QueuedConnection);
}

void PressGuard::expectLatePress(const QQuickWindow &window)
{
    if (auto *guard = window.findChild<PressGuard *>()) {
        guard->m_change.start();
        guard->noticeArrival();
    }
}

bool PressGuard::eventFilter(QObject *receiver, QEvent *event)
{
    if (receiver != parent() || !holdsBack(*event))
        return false;
    event->accept(); // or a touch or a pen would come again as a mouse
    return true;
}

bool PressGuard::holdsBack(const QEvent &event)
{
    switch (event.type()) {
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin:
    case QEvent::TabletPress:
        return m_isHoldingBack = isMeantForOther(static_cast<const QPointerEvent &>(event));
    case QEvent::MouseButtonDblClick:
        return m_isHoldingBack;
    case QEvent::MouseMove:
    case QEvent::TouchUpdate:
    case QEvent::TabletMove:
        if (!isNear(static_cast<const QPointerEvent &>(event).points().first().position()))
            m_pressTime.reset(); // whoever scrolls in between means what lies there now
        return m_isHoldingBack;
    case QEvent::Wheel:
        m_pressTime.reset();
        return false;
    case QEvent::MouseButtonRelease:
    case QEvent::TouchEnd:
    case QEvent::TouchCancel:
    case QEvent::TabletRelease:
        m_click.start();
        return std::exchange(m_isHoldingBack, false);
    case QEvent::KeyPress:
        return isForUnseen(static_cast<const QKeyEvent &>(event));
    default:
        return false;
    }
}

bool PressGuard::isMeantForOther(const QPointerEvent &press)
{
    const QPointF place = press.points().first().position();
    const PressedThing thing = PressedThing::at(*m_window.contentItem(), place);
    const quint64 doubleClickTime = QGuiApplication::styleHints()->mouseDoubleClickInterval();
    const bool isLate = m_change.isValid() && !m_change.hasExpired(qint64(doubleClickTime));
    const bool isRepeated =
        m_pressTime && (press.timestamp() - *m_pressTime < doubleClickTime || isLate) && isNear(place);
    m_change.invalidate();
    m_pressTime = press.timestamp();
    m_pressPlace = place;
    if (isRepeated)
        return thing.isDeaf || !thing.isStill(m_first);
    m_first = thing;
    m_firstArea = thing.item ? thing.item->mapRectToScene(thing.item->boundingRect()) : QRectF();
    return thing.isDeaf;
}

bool PressGuard::isNear(const QPointF &place) const
{
    const qreal way = (place - m_pressPlace).manhattanLength();
    return way <= QGuiApplication::styleHints()->touchDoubleTapDistance()
        || (way <= fingerShake && m_firstArea.contains(place));
}

// Keys

void PressGuard::followKeyboard()
{
    QQuickItem *item = m_window.activeFocusItem();
    if (!item || item == m_focused) // none has it while another program is in front
        return;
    const bool isStillThere = m_focused && m_focused->window() && m_focused->isVisible() && m_focused->isEnabled()
        && layerAround(*m_focused) == layerAround(*item);
    if (!isStillThere)
        noticeArrival();
    m_focused = item;
    if (QQuickItem *scope = scopeWithMainButton(*item)) // the button may come later, as with a price
        connect(scope, SIGNAL(defaultActionChanged()), this, SLOT(followMainButton()), Qt::UniqueConnection);
}

void PressGuard::followMainButton()
{
    constexpr int longestClick = 50;
    if (!m_click.isValid() || m_click.hasExpired(longestClick)) // else he has brought it himself, as by a choice
        noticeArrival();
}

/// Whether a key other than Enter and Space shows that its user sees where the keyboard is. Letters that reach no field
/// were meant for the one before.
static bool isOnPurpose(const QKeyEvent &key, const QQuickItem &focused)
{
    const bool isMoving = key.key() == Qt::Key_Tab || key.key() == Qt::Key_Backtab
        || (key.key() >= Qt::Key_Home && key.key() <= Qt::Key_PageDown);
    return isMoving || focused.flags() & QQuickItem::ItemAcceptsInputMethod;
}

bool PressGuard::isForUnseen(const QKeyEvent &press)
{
    followKeyboard();
    if (!m_focused)
        return false;
    const PressedThing thing = PressedThing::forKey(*m_focused, press.key());
    if (!thing.item) {
        m_keyPress.invalidate();
        if (isOnPurpose(press, *m_focused))
            m_arrival.invalidate();
        return false;
    }
    const bool isStill = thing.isStill(m_pressedByKey);
    if (press.isAutoRepeat())
        return m_isHoldingBackKey || !isStill;
    const int shortest = QGuiApplication::styleHints()->keyboardInputInterval();
    const auto isRecent = [&](const QElapsedTimer &timer) { return timer.isValid() && timer.elapsed() < shortest; };
    m_isHoldingBackKey = !isStill && (isRecent(m_keyPress) || isRecent(m_arrival));
    m_keyPress.start();
    if (!m_isHoldingBackKey)
        m_pressedByKey = thing;
    return m_isHoldingBackKey;
}
