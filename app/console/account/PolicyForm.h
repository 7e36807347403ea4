#pragma once

#include "console/account/AccountForm.h"

/// What an account may publish.
class PolicyForm : public AccountForm {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit PolicyForm(QObject *parent = nullptr);

    /// Shows what holds for it now. What the user has changed stays.
    Q_INVOKABLE void chooseAction(const QString &actionType);

protected:
    std::optional<AccountChange> change() override;

private:
    QJsonObject body() const;
    /// Replaces the whole policy, so what the user has not changed goes as the server has it now: a colleague may just
    /// have forbidden something.
    [[nodiscard]] static QCoro::Task<QJsonObject> save(QPointer<PolicyForm> form);
};
