#include "SignInForm.h"

#include "account/form/AccountValues.h"
#include "api/session/AuthNotifier.h"

static QString usernameFault(const QString &typed)
{
    const qsizetype length = typed.trimmed().size();
    return length == 0 ? "authUsernameHint" : length < 6 ? "authUsernameMin" : "";
}

SignInForm::SignInForm(QObject *parent)
    : Form({usernameValue(usernameFault), passwordValue()}, parent)
{
}

QCoro::Task<QVariant> SignInForm::send()
{
    auto &auth = shared<AuthNotifier>();
    return signedIn(auth, auth.login(text("username"), typed("password")));
}

void SignInForm::enterAsGuest()
{
    forgetFailure();
    auto &auth = shared<AuthNotifier>();
    enteringAsGuest->run([&] { return signedIn(auth, auth.loginAsGuest()); },
                         [this](const QVariant &answer) { emit succeeded(answer); });
}
