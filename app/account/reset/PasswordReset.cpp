#include "PasswordReset.h"

#include "api/account/AccountApi.h"

void PasswordReset::submit()
{
    const QString email = trimmed("email");
    const QString code = trimmed("code");
    const QString password = text("password");
    if (!isFine({{"email", emailFault(email)},
                 {"code", code.isEmpty() ? "authVerifyCodeRequired" : ""},
                 {"password", passwordFault(password)},
                 {"repeatedPassword", repeatedPasswordFault(text("repeatedPassword"), password)}}))
        return;
    sending->run([=, this] { return shared<AccountApi>().resetPassword(email, password, code); },
                 [this] {
                     for (const QString field : {"code", "password", "repeatedPassword"})
                         type(field, {});
                     tell("authResetPasswordSuccess");
                     emit succeeded();
                 });
}

QCoro::Task<> PasswordReset::sendCode(QString email) const { return shared<AccountApi>().sendResetCode(email); }
