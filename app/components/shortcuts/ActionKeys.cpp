/*
 * Emits the bound action of a key once per press; its repeats are swallowed without a signal.
 */
#include "ActionKeys.h"

QString ActionKeys::actionOf(const QKeyEvent &key) const
{
    const QString action = m_list ? m_list->actionOf(KeyBinding::pressedIn(key)) : QString();
    return m_actions.contains(action) ? action : QString();
}

void ActionKeys::press(const QKeyEvent &key)
{
    if (!key.isAutoRepeat())
        emit pressed(actionOf(key));
}
