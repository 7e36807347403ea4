#pragma once

#include "account/form/AccountForm.h"

/// Signs in with the fields "username" and "password", or without either.
class SignInForm : public AccountForm {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *enteringAsGuest MEMBER enteringAsGuest CONSTANT)

public:
    using AccountForm::AccountForm;

    PageAction *const enteringAsGuest = new PageAction(this);

    Q_INVOKABLE void submit() override;
    Q_INVOKABLE void enterAsGuest();
};
