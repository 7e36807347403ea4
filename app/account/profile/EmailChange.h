#pragma once

#include "account/form/EmailForm.h"

/// Gives the account another e-mail address, or its first one, with the fields "email" and "code". It lies in the page
/// below its dialog, where the wait for another code goes on.
class EmailChange : public EmailForm {
    Q_OBJECT
    QML_ELEMENT

public:
    using EmailForm::EmailForm;

    Q_INVOKABLE void submit() override;

protected:
    QCoro::Task<> sendCode(QString email) const override;
};
