#include "HeldKeys.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QWindow>

/// In milliseconds. Nobody lifts a key and presses it again so fast.
static constexpr quint64 shortestPause = 10;

HeldKeys::HeldKeys(QWindow &window)
    : QObject(&window)
{
    qGuiApp->installEventFilter(this); // so that the PressGuard, which was there before, hears what this tells
}

bool HeldKeys::eventFilter(QObject *receiver, QEvent *event)
{
    if (receiver != parent() || (event->type() != QEvent::KeyPress && event->type() != QEvent::KeyRelease))
        return false;
    const auto &key = static_cast<const QKeyEvent &>(*event);
    if (event->type() == QEvent::KeyRelease) {
        m_lifted = key.nativeScanCode();
        m_liftTime = key.timestamp();
        return false;
    }
    if (key.isAutoRepeat() || !isStillHeld(key))
        return false;
    QKeyEvent repeated(QEvent::KeyPress, key.key(), key.modifiers(), key.nativeScanCode(), key.nativeVirtualKey(),
                       key.nativeModifiers(), key.text(), true, quint16(key.count()));
    repeated.setTimestamp(key.timestamp());
    QCoreApplication::sendEvent(receiver, &repeated);
    event->setAccepted(repeated.isAccepted());
    return true;
}

bool HeldKeys::isStillHeld(const QKeyEvent &press) const
{
    // While a screen reader listens, keys may come without their time.
    return m_lifted != 0 && press.nativeScanCode() == m_lifted && press.timestamp() != 0
        && press.timestamp() - m_liftTime < shortestPause;
}
