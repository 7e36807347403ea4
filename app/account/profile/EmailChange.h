#pragma once

#include "account/form/EmailForm.h"

/// Gives the account another e-mail address, or its first one. It lies in the page below its dialog, where the wait for
/// another code goes on.
class EmailChange : public EmailForm {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit EmailChange(QObject *parent = nullptr)
        : EmailForm({emailValue(), codeValue()}, parent)
    {
    }

protected:
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "profileUpdateSuccess"; }
    QCoro::Task<> sendCode(QString email) const override;
};
