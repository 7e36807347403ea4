#pragma once

#include "components/forms/Form.h"

/// Signs in with a user name and a password, or without either.
class SignInForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *enteringAsGuest MEMBER enteringAsGuest CONSTANT)

public:
    explicit SignInForm(QObject *parent = nullptr);

    QString loss() const override { return {}; }

    PageAction *const enteringAsGuest = addAction();

    Q_INVOKABLE void enterAsGuest();

protected:
    QCoro::Task<QVariant> send() override;
};
