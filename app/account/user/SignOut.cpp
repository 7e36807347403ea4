/*
 * Asks for confirmation, goes home, and signs out only when the router calls back. If the view has
 * gone or the user says no, nothing happens.
 */
#include "SignOut.h"

#include "api/session/AuthNotifier.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"

void SignOut::ask() { runAlone(askAndSignOut()); }

QCoro::Task<> SignOut::askAndSignOut()
{
    const QPointer self(this);
    const auto &language = shared<LanguageController>();
    const QString message = language.translate("profileLogoutConfirm");
    const bool isSure =
        co_await confirm(shared<Layers>(), "profileLogout", message, "profileLogout", Confirmation::Destructive);
    if (!self || !isSure)
        co_return;
    // Holds the AuthNotifier and not this object, which may be gone with its page by the time the
    // router calls it.
    const auto signOut = [auth = &shared<AuthNotifier>()] {
        // Once the page has closed, as some lead to the sign-in page then.
        QMetaObject::invokeMethod(
            auth, [auth] { runAlone(auth->logout()); }, Qt::QueuedConnection);
    };
    shared<Router>().go("home", {}, {}, signOut);
}
