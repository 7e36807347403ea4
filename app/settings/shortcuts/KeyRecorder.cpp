#include "KeyRecorder.h"

bool KeyRecorder::wants(const QKeyEvent &event) const
{
    static const QList<int> leading{Qt::Key_Escape, Qt::Key_Tab,   Qt::Key_Return, Qt::Key_Enter, Qt::Key_Space,
                                    Qt::Key_Left,   Qt::Key_Right, Qt::Key_Up,     Qt::Key_Down};
    const Qt::KeyboardModifiers held = event.modifiers() & ~Qt::KeypadModifier;
    const bool isShiftTab = event.key() == Qt::Key_Backtab && held == Qt::ShiftModifier;
    return !isShiftTab && (held || !leading.contains(event.key()));
}

/// Letters, digits and signs, as long as they are no command.
static bool typesSomething(const KeyBinding &key)
{
    return key.keyId < 0x100000000 && !key.ctrl && !key.alt && !key.meta;
}

void KeyRecorder::press(const QKeyEvent &event)
{
    const KeyBinding key = KeyBinding::pressedIn(event);
    if (!key.keyId || event.isAutoRepeat())
        return;
    if (m_isForSystem && !systemKey(key))
        emit refused("shortcutUnsupportedMessage");
    else if (m_isForAllPrograms && typesSomething(key))
        emit refused("shortcutTypesMessage");
    else
        emit recorded(key);
}
