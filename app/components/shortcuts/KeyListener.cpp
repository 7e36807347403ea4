/*
 * Filters the events of one window, so that a subclass gets a key before the items of that window
 * do. A key is taken when the listener is enabled, wants() agrees and mayHave() finds neither a
 * layer nor a field that needs it. ShortcutOverride and KeyPress go through the same test, but of
 * the two only KeyPress leads to press() or miss().
 */
#include "KeyListener.h"

#include "components/shortcuts/KeyBinding.h"

#include <QCoreApplication>
#include <QQuickItem>

void KeyListener::setWindow(QQuickWindow *window)
{
    if (m_window)
        m_window->removeEventFilter(this);
    m_window = window;
    if (m_window)
        m_window->installEventFilter(this);
}

bool KeyListener::isInLayer() const
{
    const QQuickItem *item = m_window->activeFocusItem();
    while (item && !item->inherits("QQuickOverlay"))
        item = item->parentItem();
    return item;
}

QQuickItem *KeyListener::field() const
{
    QQuickItem *item = m_window->activeFocusItem();
    return item && item->flags().testFlag(QQuickItem::ItemAcceptsInputMethod) ? item : nullptr;
}

/// On Windows, AltGr is Ctrl + Alt. Where the keyboard has nothing for both, the key still tells its own sign.
static bool typesWithAltGr(const QKeyEvent &key)
{
    // The id without modifiers gives the key's own sign. Where AltGr + Q types "@", that differs
    // from "Q" and the field gets it; "s" from the S key equals "S" in upper case and can be a
    // shortcut.
    const KeyBinding own{.keyId = KeyBinding::pressedIn(key).keyId};
    const QString sign = key.text();
    return key.modifiers().testFlags(Qt::ControlModifier | Qt::AltModifier) && !sign.isEmpty() && sign[0].isPrint()
        && sign.toUpper() != own.text();
}

static bool isNeededBy(QQuickItem &field, const QKeyEvent &key)
{
    if (typesWithAltGr(key))
        return true;
    QKeyEvent question(QEvent::ShortcutOverride, key.key(), key.modifiers(), key.text());
    // A new event counts as accepted, so without this a field that ignores the question would seem
    // to need every key.
    question.ignore();
    QCoreApplication::sendEvent(&field, &question);
    return question.isAccepted();
}

bool KeyListener::mayHave(const QKeyEvent &key) const
{
    return !isInLayer() && (!field() || !isNeededBy(*field(), key));
}

bool KeyListener::eventFilter(QObject *, QEvent *event)
{
    switch (event->type()) {
    case QEvent::ShortcutOverride: // asks who wants the key, before it is pressed
    case QEvent::KeyPress: {
        const auto &key = *static_cast<QKeyEvent *>(event);
        const bool isPressed = event->type() == QEvent::KeyPress;
        if (m_isEnabled && wants(key) && mayHave(key)) {
            // Accepting a ShortcutOverride makes Qt deliver the key as a KeyPress instead of
            // triggering a Shortcut; that KeyPress then comes through here again.
            event->accept();
            if (isPressed)
                press(key);
            return true;
        }
        if (isPressed)
            miss();
        return false;
    }
    case QEvent::KeyRelease:
        return release(*static_cast<QKeyEvent *>(event));
    case QEvent::FocusOut: // Alt + Tab
        miss();
        return false;
    default:
        return false;
    }
}
