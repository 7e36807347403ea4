#include "FollowChanges.h"

#include "core/tasks/RunAlone.h"

#include <QPointer>
#include <QScopeGuard>

ChangeFollower::ChangeFollower(std::function<QCoro::Task<>()> load, QObject *parent)
    : QObject(parent)
    , m_load(std::move(load))
{
}

void ChangeFollower::catchUp()
{
    m_isOutdated = true;
    if (!m_isLoading)
        runAlone(loadUntilUpToDate());
}

QCoro::Task<> ChangeFollower::loadUntilUpToDate()
{
    const QPointer self(this);
    const auto load = m_load; // lasts as long as its task, even if this object does not
    const auto ended = qScopeGuard([self] {
        if (self)
            self->m_isLoading = false;
    });
    m_isLoading = true;
    while (self && std::exchange(m_isOutdated, false)) {
        try {
            co_await load();
        } catch (const std::exception &) {
            if (!self || !m_isOutdated) // else the next loading counts
                throw;
        }
    }
}
