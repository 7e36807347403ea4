#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QJSValue>
#include <QObject>

class AuthNotifier;
class Layers;
class Router;
class Session;

/// Leads to an account whoever does something that needs one, and back to it:
///
///     LoginPrompt.ask(Texts.translate("loginPromptMessage"), signedIn => { if (signedIn) people.follow(id) })
class LoginPrompt : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(LoginPrompt)

public:
    enum Visitors {
        AccountsOnly,
        GuestsToo, ///< who may then go on without an account
    };
    Q_ENUM(Visitors)

    LoginPrompt(AuthNotifier &auth, const Session &session, Layers &layers, Router &router);

    /// Tells what the account is for. The answer is true once the user may go on, at once for those who are signed in.
    [[nodiscard]] QCoro::Task<bool> loginPrompt(QString message, Visitors visitors = AccountsOnly,
                                                QString titleKey = "loginPromptTitle");
    Q_INVOKABLE void ask(const QString &message, const QJSValue &answered = {}, Visitors visitors = AccountsOnly);

    /// Opens the sign-in page above the present one at once, and tells whether somebody has signed in there.
    [[nodiscard]] QCoro::Task<bool> openSignIn(Visitors visitors = AccountsOnly);

private:
    bool mayGoOn(Visitors visitors) const;

    AuthNotifier &m_auth;
    const Session &m_session;
    Layers &m_layers;
    Router &m_router;
};
