#pragma once

#include "components/forms/Form.h"
#include "console/account/ShownAccount.h"

/// A Form that changes something of an account.
class AccountForm : public Form {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

    Q_PROPERTY(ShownAccount *account READ account WRITE setAccount REQUIRED)

public:
    using Form::Form;

    ShownAccount *account() const { return m_account; }
    void setAccount(ShownAccount *account) { m_account = account; }

protected:
    /// Nothing when there is nothing to change.
    virtual std::optional<AccountChange> change() = 0;
    /// Sends {"user_uuid": …} with these values.
    AccountChange put(RequestPath path, QJsonObject values, std::function<bool(const AccountDetail &)> isDone);

    QCoro::Task<QVariant> send() final;
    QString thanks(const QVariant &hasChanged) const override
    {
        return hasChanged.toBool() ? "commonActionSuccess" : "";
    }

private:
    QPointer<ShownAccount> m_account;
};

/// Who somebody is for the service.
class RoleForm : public AccountForm {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit RoleForm(QObject *parent = nullptr);
    void componentComplete() override;

protected:
    std::optional<AccountChange> change() override;
};

/// A new password for somebody who can't sign in.
class PasswordForm : public AccountForm {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit PasswordForm(QObject *parent = nullptr);

protected:
    std::optional<AccountChange> change() override;
};

/// A title that somebody gets.
class GrantForm : public AccountForm {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit GrantForm(QObject *parent = nullptr);

protected:
    std::optional<AccountChange> change() override;
};
