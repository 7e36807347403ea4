/*
 * Sends the new address with its code, has the returned user shown, and then empties the form.
 */
#include "EmailChange.h"

#include "account/profile/SavedUser.h"
#include "api/account/AccountApi.h"
#include "api/session/AuthNotifier.h"

QCoro::Task<QVariant> EmailChange::send()
{
    const QPointer self(this);
    // A failure leaves here as an exception, so the typed values stay for another try.
    co_await showSavedUser(shared<AuthNotifier>(), shared<AccountApi>().updateEmail(text("email"), text("code")));
    if (self)
        clear();
    co_return true;
}

QCoro::Task<> EmailChange::sendCode(QString email) const { return shared<AccountApi>().sendEmailChangeCode(email); }
