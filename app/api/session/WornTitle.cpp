/*
 * Changes the title at the server first and in the state afterwards, so a Failure on the way
 * leaves the shown title as it was.
 */
#include "api/session/AuthNotifier.h"

#include <QPointer>

QCoro::Task<> AuthNotifier::wearTitle(UserTitle title)
{
    const QPointer<AuthNotifier> self = this;
    co_await m_accounts.wearTitle(title.id);
    if (self)
        showWornTitle(title);
}

QCoro::Task<> AuthNotifier::removeTitle()
{
    const QPointer<AuthNotifier> self = this;
    co_await m_accounts.removeTitle();
    if (self)
        showWornTitle(std::nullopt);
}

void AuthNotifier::showWornTitle(const std::optional<UserTitle> &title)
{
    // The user may have signed out during the request, and then nobody is there to wear it.
    if (m_state.status != AuthStatus::authenticated || !m_state.user)
        return;
    change([&](AuthState &state) {
        state.currentTitle = title;
        state.user->currentTitleId = title ? std::optional(title->id) : std::nullopt;
    });
}
