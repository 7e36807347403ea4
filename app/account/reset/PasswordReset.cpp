/*
 * Sets the new password with the code from the e-mail, and then empties the code and both
 * passwords while the address stays. If the server refuses, the exception skips the loop, and what
 * was typed remains.
 */
#include "PasswordReset.h"

#include "api/account/AccountApi.h"

PasswordReset::PasswordReset(QObject *parent)
    : EmailForm(
        {emailValue(), codeValue(), passwordValue(), repeatedPasswordValue([this] { return typed("password"); })},
        parent)
{
}

QCoro::Task<QVariant> PasswordReset::send()
{
    const QPointer self(this);
    co_await shared<AccountApi>().resetPassword(text("email"), typed("password"), text("code"));
    for (const char *name : {"code", "password", "repeatedPassword"}) {
        if (self)
            set(name, QString());
    }
    co_return true;
}

QCoro::Task<> PasswordReset::sendCode(QString email) const { return shared<AccountApi>().sendResetCode(email); }
