#include "SignInForm.h"

#include "api/session/AuthNotifier.h"

void SignInForm::submit()
{
    const QString username = trimmed("username");
    const QString password = text("password");
    if (!isFine({{"username",
                  username.isEmpty()        ? "authUsernameHint"
                      : username.size() < 6 ? "authUsernameMin"
                                            : ""},
                 {"password", passwordFault(password)}}))
        return;
    sending->run([=, this] { return shared<AuthNotifier>().login(username, password); },
                 [this](bool isSignedIn) { endSignIn(isSignedIn); });
}

void SignInForm::enterAsGuest()
{
    isFine({});
    enteringAsGuest->run([this] { return shared<AuthNotifier>().loginAsGuest(); },
                         [this](bool isSignedIn) { endSignIn(isSignedIn); });
}
