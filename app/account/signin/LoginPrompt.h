#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QJSValue>
#include <QObject>

class AuthNotifier;
class LanguageController;
class Layers;
class Router;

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

    LoginPrompt(AuthNotifier &auth, Layers &layers, Router &router, const LanguageController &language);

    /// Tells what the account is for. The answer is true once the user may go on, at once for those who are signed in.
    [[nodiscard]] QCoro::Task<bool> loginPrompt(QString message, Visitors visitors = AccountsOnly);
    Q_INVOKABLE void ask(const QString &message, const QJSValue &answered, Visitors visitors = AccountsOnly);

private:
    [[nodiscard]] QCoro::Task<bool> openSignIn(Visitors visitors);

    AuthNotifier &m_auth;
    Layers &m_layers;
    Router &m_router;
    const LanguageController &m_language;
};
