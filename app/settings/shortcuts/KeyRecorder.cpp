/*
 * Sorts key presses for a dialog that records a shortcut: those that steer the dialog are left to
 * it, the others end in a signal, either with the binding or with the reason for refusing it.
 */
#include "KeyRecorder.h"

bool KeyRecorder::wants(const QKeyEvent &event) const
{
    static const QList<int> leading{Qt::Key_Escape, Qt::Key_Tab,   Qt::Key_Return, Qt::Key_Enter, Qt::Key_Space,
                                    Qt::Key_Left,   Qt::Key_Right, Qt::Key_Up,     Qt::Key_Down};
    // Keys of the number pad carry this flag without any modifier being held.
    const Qt::KeyboardModifiers held = event.modifiers() & ~Qt::KeypadModifier;
    // Qt reports Shift+Tab as a key of its own with Shift held, which would otherwise count as a
    // combination to record.
    const bool isShiftTab = event.key() == Qt::Key_Backtab && held == Qt::ShiftModifier;
    return !isShiftTab && (held || !leading.contains(event.key()));
}

/// Whatever writes, deletes or moves in a text, so all but the function keys, as long as it is no command.
static bool isForTyping(const QKeyEvent &event)
{
    const bool isFunctionKey = event.key() >= Qt::Key_F1 && event.key() <= Qt::Key_F35;
    // Shift alone still types: Shift+A is refused, Ctrl+A and F5 are not.
    return !isFunctionKey && !(event.modifiers() & (Qt::ControlModifier | Qt::AltModifier | Qt::MetaModifier));
}

void KeyRecorder::press(const QKeyEvent &event)
{
    const KeyBinding key = KeyBinding::pressedIn(event);
    if (!key.keyId || event.isAutoRepeat())
        return;
    if (m_isForSystem && !systemKey(key))
        emit refused("shortcutUnsupportedMessage");
    else if (m_isForAllPrograms && isForTyping(event))
        emit refused("shortcutTypesMessage");
    else
        emit recorded(key);
}
