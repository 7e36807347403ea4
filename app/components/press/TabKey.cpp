/*
 * Takes Tab presses out of the normal delivery to its window and carries them out while
 * s_isLeading is set, which TouchButton reads when it gets the keyboard. If the place of the
 * keyboard is hidden or disabled, the focus chain is followed from there. Otherwise the same event
 * is sent once more.
 */
#include "TabKey.h"

#include <QGuiApplication>
#include <QQuickItem>
#include <QQuickWindow>
#include <QScopedValueRollback>

TabKey::TabKey(QQuickWindow &window)
    : QObject(&window)
    , m_window(window)
{
    qGuiApp->installEventFilter(this);
}

/// What had the keyboard until it was hidden, or disabled, when Qt gives that to what lies around it.
static QQuickItem *lostPlace(const QQuickWindow &window)
{
    QQuickItem *item = window.activeFocusItem();
    // The active item may be just a scope, so this goes down through nested scopes to the item
    // that they remember.
    while (item && item->isFocusScope() && item->scopedFocusItem())
        item = item->scopedFocusItem();
    const bool isInSight = item && item->parentItem() && item->parentItem()->isVisible();
    return isInSight && !(item->isVisible() && item->isEnabled()) ? item : nullptr;
}

bool TabKey::eventFilter(QObject *receiver, QEvent *event)
{
    // The flag lets the event sent below pass this filter, which would otherwise catch it again
    // without end.
    if (receiver != parent() || event->type() != QEvent::KeyPress || s_isLeading)
        return false;
    const auto &key = static_cast<const QKeyEvent &>(*event);
    const bool isTab = key.key() == Qt::Key_Tab || key.key() == Qt::Key_Backtab;
    // Tab with Ctrl, Alt or the like is left to others.
    if (!isTab || key.modifiers() & ~Qt::ShiftModifier)
        return false;
    const QScopedValueRollback leading(s_isLeading, true);
    if (QQuickItem *place = lostPlace(m_window)) {
        const bool isForward = key.key() == Qt::Key_Tab && !key.modifiers();
        place->nextItemInFocusChain(isForward)->forceActiveFocus(isForward ? Qt::TabFocusReason
                                                                           : Qt::BacktabFocusReason);
    } else {
        QCoreApplication::sendEvent(receiver, event);
    }
    return true;
}
