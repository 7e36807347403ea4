#include "AuthNotifier.h"

#include "api/session/Session.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroTimer>
#include <QPointer>

AuthNotifier::AuthNotifier(Session &session, QObject *parent)
    : QObject(parent)
    , m_session(session)
{
}

void AuthNotifier::change(const std::function<void(AuthState &)> &edit)
{
    AuthState state = m_state;
    state.sessionExpired = false;
    edit(state);
    show(state);
}

void AuthNotifier::show(const AuthState &state)
{
    if (state == m_state)
        return;
    m_state = state;
    emit changed();
}

QCoro::Task<> AuthNotifier::bootstrapSession()
{
    if (std::exchange(m_bootstrapped, true))
        co_return;
    const QPointer<AuthNotifier> self = this;
    co_await m_session.restoreSession();
    if (!self)
        co_return;
    const std::optional<AppBootstrap> data = co_await tryFetching(3);
    if (!self || m_state.status != AuthStatus::unknown) // somebody signed in meanwhile
        co_return;
    change([&](AuthState &state) {
        // Without an answer, a signed-in user stays signed in.
        const bool isSignedIn = !data && !m_session.accessToken().isEmpty();
        state.status = isSignedIn ? AuthStatus::authenticated : AuthStatus::unauthenticated;
        if (data)
            state.takeOver(*data);
    });
}

QCoro::Task<> AuthNotifier::refreshBootstrap()
{
    const QPointer<AuthNotifier> self = this;
    const QString asker = m_session.userUuid();
    const std::optional<AppBootstrap> data = co_await tryFetching(1);
    if (!self || !data)
        co_return;
    // The user may have signed out meanwhile, or somebody else in.
    const bool isLate = m_session.userUuid() != asker || (data->user && m_session.accessToken().isEmpty());
    if (!isLate)
        change([&](AuthState &state) { state.takeOver(*data); });
}

QCoro::Task<std::optional<AppBootstrap>> AuthNotifier::tryFetching(int attempts)
{
    const QPointer<AuthNotifier> self = this;
    const BootstrapSource fetch = fetchBootstrap; // lasts as long as its request, even if this object does not
    while (self && fetch) {
        try {
            co_return co_await fetch();
        } catch (const std::exception &) {
            if (--attempts == 0)
                break;
        }
        if (self)
            co_await QCoro::sleepFor(pauseBetweenAttempts);
    }
    co_return std::nullopt;
}

void AuthNotifier::handleUnauthorized()
{
    // The start decides for itself what a refused token means.
    if (m_state.status == AuthStatus::unknown || m_session.accessToken().isEmpty())
        return;
    if (!isGuestSession()) {
        change([](AuthState &state) { state.sessionExpired = true; });
        return;
    }
    runAlone(m_session.clearTokens());
    change([](AuthState &state) {
        state.status = AuthStatus::unauthenticated;
        state.clearUser();
    });
}

QCoro::Task<> AuthNotifier::logoutLocally()
{
    const auto cleared = m_session.clearTokens();
    show({.status = AuthStatus::unauthenticated});
    co_await cleared;
}
