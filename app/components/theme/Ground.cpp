#include "Ground.h"

Ground::Ground(QQuickItem &view)
    : QObject(&view)
    , m_view(view)
{
}

void Ground::setKind(Kind kind)
{
    if (std::exchange(m_kind, kind) != kind)
        emit changed();
}

Ground::Kind Ground::below()
{
    if (!std::exchange(m_isAsked, true))
        m_below = look();
    return m_below;
}

void Ground::lookAgain()
{
    const Kind below = look();
    if (std::exchange(m_below, below) != below)
        emit groundChanged();
}

/// The nearest view around that is a ground decides. Views are made before they get their place, so whoever is
/// outermost yet is watched, too.
Ground::Kind Ground::look()
{
    for (const QMetaObject::Connection &watched : std::as_const(m_watched))
        disconnect(watched);
    m_watched.clear();

    Kind below = Plain;
    QQuickItem *part = &m_view;
    while (QQuickItem *around = part->parentItem()) {
        part = around;
        if (const auto *ground = qobject_cast<Ground *>(qmlAttachedPropertiesObject<Ground>(part, false))) {
            m_watched << connect(ground, &Ground::changed, this, &Ground::lookAgain);
            if (ground->m_kind) {
                below = *ground->m_kind;
                break;
            }
        }
    }
    if (!part->parentItem())
        m_watched << connect(part, &QQuickItem::parentChanged, this, &Ground::lookAgain);
    return below;
}
