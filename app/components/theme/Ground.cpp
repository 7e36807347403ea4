#include "Ground.h"

Ground::Ground(QQuickItem &view)
    : QObject(&view)
    , m_view(view)
{
}

void Ground::setPaper(bool isPaper)
{
    if (std::exchange(m_isPaper, isPaper) != isPaper)
        emit changed();
}

bool Ground::onPaper()
{
    if (!std::exchange(m_isAsked, true))
        m_onPaper = look();
    return m_onPaper;
}

void Ground::lookAgain()
{
    const bool onPaper = look();
    if (std::exchange(m_onPaper, onPaper) != onPaper)
        emit onPaperChanged();
}

/// The nearest view around that is a ground decides. Views are made before they get their place, so whoever is
/// outermost yet is watched, too.
bool Ground::look()
{
    for (const QMetaObject::Connection &watched : std::as_const(m_watched))
        disconnect(watched);
    m_watched.clear();

    bool onPaper = false;
    QQuickItem *part = &m_view;
    while (QQuickItem *around = part->parentItem()) {
        part = around;
        if (const auto *ground = qobject_cast<Ground *>(qmlAttachedPropertiesObject<Ground>(part, false))) {
            m_watched << connect(ground, &Ground::changed, this, &Ground::lookAgain);
            if (ground->m_isPaper) {
                onPaper = *ground->m_isPaper;
                break;
            }
        }
    }
    if (!part->parentItem())
        m_watched << connect(part, &QQuickItem::parentChanged, this, &Ground::lookAgain);
    return onPaper;
}
