/*
 * Leads the ways of signing in through signIn, which shows progress, awaits the request and shows
 * either the new user or the key of a failure text. Accounts pass through signInWithAccount, which
 * then merges the guest and emits signedIn, while a guest goes to signIn directly. The coroutines
 * watch the notifier with a QPointer, as it may be gone when an answer comes.
 */
#include "api/client/ApiException.h"
#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>

/// Only the server's own refusals have a text of their own.
static QString signInFailureText(const Failure &error)
{
    return dynamic_cast<const ApiException *>(&error) ? error.textKey() : "apiUnknownError";
}

/// The server would speak of a password here, which nobody typed.
static QString weChatFailureText(const Failure &error)
{
    static const QStringList understandable{"apiAccountDisabled", "apiAccountDeactivated", "apiAccountDeactivating"};
    return understandable.contains(error.textKey()) ? error.textKey() : "authWechatLoginFailed";
}

QCoro::Task<bool> AuthNotifier::login(QString username, QString password)
{
    return signInWithAccount(m_accounts.login(username, password), signInFailureText);
}

QCoro::Task<bool> AuthNotifier::loginWithWeChat(QString code)
{
    return signInWithAccount(m_accounts.loginWithWeChatCode(code), weChatFailureText);
}

QCoro::Task<bool> AuthNotifier::loginAsGuest()
{
    const QPointer<AuthNotifier> self = this;
    // Until the restoring is done the token is empty, and a stored session would be taken for none
    // and replaced by a new guest.
    co_await m_session.waitForSessionRestore();
    if (!self)
        co_return false;
    // A session that is there is kept, also that of an account. A refused one counts as none.
    if (!m_session.accessToken().isEmpty() && !isRefused()) {
        catchUp(); // a start without a connection has not learnt yet who it is
        co_return true;
    }
    co_return co_await signIn(m_accounts.loginAsGuest(), signInFailureText);
}

QCoro::Task<bool> AuthNotifier::register_(Registration user)
{
    const QPointer<AuthNotifier> self = this;
    showProgress();
    try {
        co_await m_accounts.register_(user);
    } catch (const Failure &error) {
        if (self)
            showFailure(signInFailureText(error));
        co_return false;
    }
    // The order matters: login is a member and may be called only while the notifier lives. Its
    // result becomes that of the registration.
    co_return self &&co_await login(user.username, user.password);
}

QCoro::Task<bool> AuthNotifier::signInWithAccount(QCoro::Task<GuestLoginResult> request, FailureText textKeyOf)
{
    const QPointer<AuthNotifier> self = this;
    const bool isSignedIn = co_await signIn(std::move(request), textKeyOf);
    if (!isSignedIn || !self)
        co_return isSignedIn;
    // The merge is awaited first, so that the refresh asks for the user's numbers after it.
    co_await m_accounts.mergeGuest();
    if (self) {
        // Runs by itself, so that signedIn does not wait for the answer.
        runAlone(refreshBootstrap());
        emit signedIn();
    }
    co_return true;
}

QCoro::Task<bool> AuthNotifier::signIn(QCoro::Task<GuestLoginResult> request, FailureText textKeyOf)
{
    const QPointer<AuthNotifier> self = this;
    showProgress();
    try {
        const GuestLoginResult result = co_await request;
        // A new state rather than an edited one: the unread count, credit balance and invite code
        // of whoever was there before are left behind.
        if (self)
            show({.status = AuthStatus::authenticated,
                  .user = result.user,
                  .currentTitle = result.currentTitle,
                  .appConfig = m_state.appConfig,
                  .announcements = m_state.announcements});
        co_return true;
    } catch (const ApiException &error) {
        // This catch stands before the one for Failure, which would take the exception as well and
        // lose its code.
        if (self)
            showFailure(textKeyOf(error), error.code());
    } catch (const Failure &error) {
        if (self)
            showFailure(textKeyOf(error));
    }
    co_return false;
}

void AuthNotifier::showProgress()
{
    change([](AuthState &state) {
        state.isLoading = true;
        state.clearError();
    });
}

void AuthNotifier::showFailure(const QString &textKey, std::optional<int> code)
{
    change([&](AuthState &state) {
        if (m_session.accessToken().isEmpty()) // else whoever was there stays
            state.status = AuthStatus::unauthenticated;
        state.isLoading = false;
        state.errorMessage = textKey;
        state.errorCode = code;
    });
}

QCoro::Task<> AuthNotifier::logout() { return signOut(m_accounts.logout(), ForGood); }
