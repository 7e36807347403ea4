#pragma once

#include <QObject>
#include <QPointF>

class QPointerEvent;
class QWindow;
class Router;

/// Keeps the second press of a double-click from the page that the first one opened: there it would draw, or press
/// whatever happens to lie below the pointer.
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
    /// A page has opened since the last press.
    bool m_pageHasOpened = false;
    /// From such a press until its release.
    bool m_isHoldingBack = false;
};
