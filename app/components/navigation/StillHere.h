#pragma once

#include "components/navigation/Router.h"

#include <QPointer>

/// Tells after a wait whether whoever waits is still there, and the user where he began:
///
///     const StillHere isAwaited(m_router, this);
///     const auto project = co_await fetchProject(artwork);
///     if (!isAwaited())
///         co_return;
///
/// It may outlive both and be handed on as a function.
class StillHere {
public:
    /// Is nowhere yet.
    StillHere() = default;
    StillHere(Router &router, const QObject *asker)
        : m_router(&router)
        , m_asker(asker)
        , m_section(router.sectionIndex())
        , m_page(router.pages()->topId())
    {
    }

    /// Whether the user sees the page now. One that he left lives on until it is out of sight.
    bool operator()() const
    {
        return m_asker && m_router && m_router->sectionIndex() == m_section && m_router->pages()->topId() == m_page;
    }
    /// Whether the page is still open, maybe below other ones. A section is none.
    bool isOpen() const { return m_asker && m_router && m_router->pages()->isOpen(m_page); }

private:
    QPointer<Router> m_router;
    QPointer<const QObject> m_asker;
    int m_section = 0;
    int m_page = 0;
};
