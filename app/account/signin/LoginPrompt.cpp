#include "LoginPrompt.h"

#include "account/signin/PageAnswer.h"
#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

#include <QCoro/QCoroFuture>

LoginPrompt::LoginPrompt(AuthNotifier &auth, const Session &session, Layers &layers, Router &router,
                         const LanguageController &language)
    : m_auth(auth)
    , m_session(session)
    , m_layers(layers)
    , m_router(router)
    , m_language(language)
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
    const bool isSignedIn = (isUndecided || state.status == AuthStatus::authenticated) && !state.sessionExpired;
    const bool isGuest = state.user ? state.user->isGuest : m_session.isGuest();
    return isSignedIn && (visitors == GuestsToo || !isGuest);
}

QCoro::Task<bool> LoginPrompt::loginPrompt(QString message, Visitors visitors)
{
    if (mayGoOn(visitors))
        co_return true;
    const QPointer<LoginPrompt> self = this;
    const int page = m_router.pages()->topId();
    const QVariantMap question{{"title", m_language.translate("loginPromptTitle")},
                               {"message", message},
                               {"confirmLabel", m_language.translate("loginPromptAction")}};
    const QVariant isWanted = co_await m_layers.ask("Tessellane.Components/ConfirmDialog", question);
    // Another page may have opened meanwhile, from outside.
    if (!isWanted.toBool() || !self || m_router.pages()->topId() != page)
        co_return false;
    co_return co_await openSignIn(visitors);
}

QCoro::Task<bool> LoginPrompt::openSignIn(Visitors visitors)
{
    QQmlEngine *engine = qmlEngine(m_layers.host());
    auto *answer = new PageAnswer; // lives as long as the page can call it
    const QFuture<bool> given = answer->future();
    const QJSValue finished =
        engine->evaluate("page => answer => page.give(answer === true)").call({engine->newQObject(answer)});
    m_router.pushView("Tessellane.Account/SignInPage", {{"offersGuest", visitors == GuestsToo}}, finished);
    co_return co_await given;
}
