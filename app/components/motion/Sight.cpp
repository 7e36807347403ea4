#include "Sight.h"

Sight::Sight(QQuickItem &view)
    : QObject(&view)
    , m_view(view)
{
    connect(&view, &QQuickItem::visibleChanged, this, &Sight::look);
    connect(&view, &QQuickItem::windowChanged, this, &Sight::watch);
    watch(view.window());
}

void Sight::watch(QQuickWindow *window)
{
    if (m_window)
        m_window->disconnect(this);
    m_window = window;
    if (window) {
        connect(window, &QWindow::visibilityChanged, this, &Sight::look);
        connect(window, &QQuickWindow::afterAnimating, this, &Sight::look); // whatever moves a view is drawn
    }
    look();
}

static bool isInSight(const QQuickItem &view)
{
    QRectF seen = view.mapRectToScene(view.boundingRect());
    for (const QQuickItem *part = view.parentItem(); part; part = part->parentItem()) {
        const bool isWindow = !part->parentItem();
        if (part->clip() || isWindow)
            seen &= part->mapRectToScene(part->boundingRect());
    }
    return !seen.isEmpty();
}

void Sight::look()
{
    const bool isShown =
        m_window && m_window->isVisible() && m_window->visibility() != QWindow::Minimized && m_view.isVisible();
    const bool isSeen = isShown && isInSight(m_view);
    if (std::exchange(m_isSeen, isSeen) != isSeen)
        emit changed();
}
