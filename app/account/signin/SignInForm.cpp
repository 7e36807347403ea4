/*
 * Signs in by name and password or as a guest, both through signedIn(), so that a refusal becomes
 * a failure of the action and not a message elsewhere.
 */
#include "SignInForm.h"

#include "account/form/AccountValues.h"
#include "api/session/AuthNotifier.h"

SignInForm::SignInForm(QObject *parent)
    : Form({usernameValue(), passwordValue()}, parent)
{
}

QCoro::Task<QVariant> SignInForm::send()
{
    auto &auth = shared<AuthNotifier>();
    return signedIn(auth, auth.login(text("username"), typed("password")));
}

void SignInForm::enterAsGuest()
{
    // Faults of the name and the password do not concern a guest.
    forgetFailure();
    auto &auth = shared<AuthNotifier>();
    m_enteringAsGuest->run([&] { return signedIn(auth, auth.loginAsGuest()); },
                           [this](const QVariant &answer) { emit succeeded(answer); });
}
