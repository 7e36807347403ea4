#pragma once

#include "components/forms/Form.h"

/// Signs in with a user name and a password, or without either.
class SignInForm : public Form {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit SignInForm(QObject *parent = nullptr);

    QString loss() const override { return {}; }

    Q_INVOKABLE void enterAsGuest();

protected:
    void forgetUser() override { } // the next one has filled it in
    QCoro::Task<QVariant> send() override;

private:
    PageAction *const m_enteringAsGuest = addAction();
};
