#pragma once

#include "account/form/EmailForm.h"

/// Sets a new password with the fields "email", "code", "password" and "repeatedPassword". It lies in the page below
/// its dialog, which so shows again what was typed when it was closed too early.
class PasswordReset : public EmailForm {
    Q_OBJECT
    QML_ELEMENT

public:
    using EmailForm::EmailForm;

    Q_INVOKABLE void submit() override;

protected:
    QCoro::Task<> sendCode(QString email) const override;
};
