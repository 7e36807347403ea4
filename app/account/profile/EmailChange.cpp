#include "EmailChange.h"

#include "account/profile/SavedUser.h"
#include "api/account/AccountApi.h"
#include "api/session/AuthNotifier.h"

void EmailChange::submit()
{
    const QString email = trimmed("email");
    const QString code = trimmed("code");
    if (!isFine({{"email", emailFault(email)}, {"code", code.isEmpty() ? "authVerifyCodeRequired" : ""}}))
        return;
    sending->run(
        [=, this] { return showSavedUser(shared<AuthNotifier>(), shared<AccountApi>().updateEmail(email, code)); },
        [this] {
            type("email", {});
            type("code", {});
            tell("profileUpdateSuccess");
            emit succeeded();
        });
}

QCoro::Task<> EmailChange::sendCode(QString email) const { return shared<AccountApi>().sendEmailChangeCode(email); }
