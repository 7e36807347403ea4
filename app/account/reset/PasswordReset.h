#pragma once

#include "account/form/EmailForm.h"

/// Sets a new password. It lies in the page below its dialog, which so shows again what was typed when it was closed
/// too early.
class PasswordReset : public EmailForm {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit PasswordReset(QObject *parent = nullptr);

protected:
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "authResetPasswordSuccess"; }
    QCoro::Task<> sendCode(QString email) const override;
};
