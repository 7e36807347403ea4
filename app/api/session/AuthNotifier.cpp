/*
 * Holds who is signed in, and changes that state as the server answers or refuses.
 * bootstrapSession restores the session and settles the first status; until then the signals of
 * the client start no question and end no session. Later, each successful request calls catchUp,
 * which asks for the bootstrap data if it is still lacking. Answers reach the state through
 * takeOver and change, and show emits the signals. As sessions may change during a wait, the
 * session's number is compared before an answer is used.
 */
#include "AuthNotifier.h"

#include "api/client/HttpClient.h"
#include "api/session/Session.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroTimer>
#include <QPointer>

AuthNotifier::AuthNotifier(Session &session, HttpClient &client, AccountApi &accounts, QObject *parent)
    : QObject(parent)
    , m_session(session)
    , m_accounts(accounts)
{
    connect(&client, &HttpClient::unauthorized, this, &AuthNotifier::handleUnauthorized);
    connect(&client, &HttpClient::succeeded, this, &AuthNotifier::catchUp);
}

void AuthNotifier::change(const std::function<void(AuthState &)> &edit)
{
    AuthState state = m_state;
    // Cleared before the edit, so any change lifts the expiry unless it sets it again.
    state.sessionExpired = false;
    edit(state);
    show(state);
}

void AuthNotifier::show(const AuthState &state, Leaving leaving)
{
    if (state == m_state)
        return;
    // Must be taken before m_state is replaced, or userChanged could not tell the two users apart.
    const QString before = idOfUser();
    m_state = state;
    // After leaving for now, m_writer stays. If A signs out so and returns, nobody has left; if B
    // or a guest comes instead, userLeft is emitted for A. Leaving for good emits it at once.
    if (m_state.user || leaving == ForGood) {
        const QString writer = std::exchange(m_writer, isRegisteredUser() ? idOfUser() : QString());
        if (leaving == ForGood || (!writer.isEmpty() && writer != m_writer))
            emit userLeft();
    }
    if (before != idOfUser())
        emit userChanged();
    emit changed();
}

QCoro::Task<> AuthNotifier::bootstrapSession()
{
    // Only the first call does anything, even while it is still waiting.
    if (std::exchange(m_bootstrapped, true))
        co_return;
    const QPointer<AuthNotifier> self = this;
    co_await m_session.restoreSession();
    if (!self)
        co_return;
    if (!m_session.isGuest())
        m_writer = m_session.userUuid(); // who works here without a connection, too
    runAlone(m_accounts.protectGuestKey());
    const int asker = m_session.number();
    // The status stays unknown throughout these attempts, so a refusal is merely noted in
    // m_isRefused.
    const std::optional<AppBootstrap> data = co_await tryFetching(3);
    if (!self || m_session.number() != asker) // somebody signed in meanwhile
        co_return;
    change([&](AuthState &state) {
        // Without an answer, a signed-in user stays signed in.
        state.status = m_session.accessToken().isEmpty() ? AuthStatus::unauthenticated : AuthStatus::authenticated;
        if (data)
            takeOver(*data, state);
    });
    // The status is known by now, so this call acts on the refusal noted earlier: the guest's
    // tokens go, and the server is asked again without them. A registered user stays signed in.
    if (!data && m_isRefused && m_session.isGuest())
        handleUnauthorized();
}

void AuthNotifier::catchUp()
{
    // Runs after every successful request, so each condition matters: without m_isAsking, a
    // request that succeeds during a question would start another, and a refused token would be
    // tried again and again.
    if (m_state.status != AuthStatus::unknown && !m_isInformed && !m_isAsking && !isRefused())
        runAlone(refreshBootstrap());
}

QCoro::Task<> AuthNotifier::refreshBootstrap()
{
    const QPointer<AuthNotifier> self = this;
    const int asker = m_session.number();
    // Questions are numbered because answers may overtake each other. If 2 is answered before 1,
    // m_latestTaken is 2 and the late answer to 1 is dropped. A failed question leaves
    // m_latestTaken alone, so an earlier one can still count.
    const int question = ++m_latestAsked;
    const std::optional<AppBootstrap> data = co_await tryFetching(1);
    // The user may have signed out meanwhile, or somebody else in.
    if (!self || !data || m_session.number() != asker || question < m_latestTaken)
        co_return;
    m_latestTaken = question;
    change([&](AuthState &state) { takeOver(*data, state); });
}

void AuthNotifier::refresh() { runAlone(refreshBootstrap()); }

void AuthNotifier::takeOver(AppBootstrap data, AuthState &state)
{
    m_isInformed = true;
    if (m_session.accessToken().isEmpty())
        data.user.reset(); // meant for somebody else, such as an answer that a cache has kept
    state.takeOver(data);
    if (data.user)
        runAlone(m_session.saveUser(data.user->userUuid, data.user->isGuest));
}

QCoro::Task<std::optional<AppBootstrap>> AuthNotifier::tryFetching(int attempts)
{
    const QPointer<AuthNotifier> self = this;
    const int asker = m_session.number();
    std::optional<AppBootstrap> data;
    m_isAsking = true;
    // With three attempts there are at most two pauses, as the last failure leaves the loop at
    // once. With one attempt there is none.
    while (self && !data) {
        try {
            data = co_await m_accounts.fetchBootstrap();
        } catch (const Failure &) {
            if (--attempts == 0)
                break;
        }
        // The pause stands outside the handler because C++ allows no co_await within a catch
        // block.
        if (self && !data)
            co_await QCoro::sleepFor(pauseBetweenAttempts);
    }
    if (self) {
        m_isAsking = false;
        if (m_session.number() != asker)
            catchUp(); // whoever is here now had to wait with his own question
    }
    co_return data;
}

// A new token differs from the refused one and so lifts the refusal by itself. The check for an
// empty one keeps a signed-out session from counting as refused.
bool AuthNotifier::isRefused() const { return !m_refusedToken.isEmpty() && m_refusedToken == m_session.accessToken(); }

void AuthNotifier::handleUnauthorized()
{
    // The start decides for itself what a refused token means.
    if (m_state.status == AuthStatus::unknown) {
        m_isRefused = true;
        return;
    }
    // Without a token there is no session to end.
    if (m_session.accessToken().isEmpty())
        return;
    // A registered user keeps his token and his place and is only shown as expired. Remembering
    // the token stops catchUp from asking with it again. A guest session falls through and is
    // ended.
    if (!isGuestSession() && (m_state.user || !m_session.isGuest())) {
        m_refusedToken = m_session.accessToken();
        change([](AuthState &state) { state.sessionExpired = true; });
        return;
    }
    runAlone(m_session.clearTokens());
    change([](AuthState &state) {
        state.status = AuthStatus::unauthenticated;
        state.clearUser();
    });
    catchUp(); // signed out, the server answers
}

QCoro::Task<> AuthNotifier::logoutLocally() { return signOut(m_session.clearTokens(), ForGood); }

QCoro::Task<> AuthNotifier::logoutForNow() { return signOut(m_session.clearTokens(), ForNow); }

QCoro::Task<> AuthNotifier::signOut(QCoro::Task<> end, Leaving leaving)
{
    const QPointer<AuthNotifier> self = this;
    // Shown before the wait, so views need not wait for the tokens to be cleared. The state is a
    // new one, which drops the user and any expiry together.
    show({.status = AuthStatus::unauthenticated}, leaving);
    co_await end;
    if (!self)
        co_return;
    // While this is true, catchUp would not ask.
    m_isInformed = false; // what the server offers has gone with the user
    catchUp();
}
