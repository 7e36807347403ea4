#pragma once

#include <QObject>
#include <QPointF>

class QPointerEvent;
class QWindow;
class Router;

/// Keeps the second press of a double-click from the page that the first one opened or came back to: there it would
/// draw, or press whatever happens to lie below the pointer.
class DoubleClickGuard : public QObject {
public:
    /// Belongs to the window that it guards.
    DoubleClickGuard(Router &router, QWindow &window);

    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    bool holdsBack(const QEvent &event);
    bool isMeantForPageBelow(const QPointerEvent &press);

    quint64 m_pressTime = 0;
    QPointF m_pressPlace;
    /// Another page has come since the last press.
    bool m_pageHasCome = false;
    /// From such a press until its release.
    bool m_isHoldingBack = false;
};
