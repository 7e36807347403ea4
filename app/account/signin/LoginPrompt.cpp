/*
 * Decides whether somebody may go on, and otherwise leads him through a question to the sign-in
 * page. loginPrompt() answers at once if mayGoOn() agrees; else it asks for confirmation and
 * returns what openSignIn() learns from the page. ask() does the same for QML, with a callback.
 */
#include "LoginPrompt.h"

#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"

LoginPrompt::LoginPrompt(AuthNotifier &auth, const Session &session, Layers &layers, Router &router)
    : m_auth(auth)
    , m_session(session)
    , m_layers(layers)
    , m_router(router)
{
}

void LoginPrompt::ask(const QString &message, const QJSValue &answered, Visitors visitors)
{
    m_layers.handOn(loginPrompt(message, visitors), answered);
}

bool LoginPrompt::mayGoOn(Visitors visitors) const
{
    const AuthState &state = m_auth.state();
    // A slow server has not told yet whose session it is, and without a connection none will.
    const bool isUndecided = state.status == AuthStatus::unknown && !m_session.accessToken().isEmpty();
    // An expired session outweighs both: even an authenticated user has to sign in again.
    const bool isSignedIn = (isUndecided || state.status == AuthStatus::authenticated) && !state.sessionExpired;
    // The session tells it as long as no user is loaded.
    const bool isGuest = state.user ? state.user->isGuest : m_session.isGuest();
    return isSignedIn && (visitors == GuestsToo || !isGuest);
}

QCoro::Task<bool> LoginPrompt::loginPrompt(QString message, Visitors visitors, QString titleKey)
{
    if (mayGoOn(visitors))
        co_return true;
    // Made before the question, so that it can tell afterwards whether the user is still where he
    // was.
    const StillHere isAwaited(m_router, this); // another page may open meanwhile, from outside
    const bool isWanted = co_await confirm(m_layers, titleKey, message, "loginPromptAction");
    if (!isWanted || !isAwaited())
        co_return false;
    co_return co_await openSignIn(visitors);
}

QCoro::Task<bool> LoginPrompt::openSignIn(Visitors visitors)
{
    const QVariantMap properties{{"offersGuest", visitors == GuestsToo}};
    // A page that gives an empty answer counts as no sign-in.
    const QVariant isSignedIn = co_await m_router.askView("Tessellane.Account/SignInPage", properties);
    co_return isSignedIn.toBool();
}
