#pragma once

#include "console/account/AccountForm.h"

/// What an account may publish.
class PolicyForm : public AccountForm {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit PolicyForm(QObject *parent = nullptr);

    /// Shows what holds for it now, as saving replaces that. What the user has changed stays.
    Q_INVOKABLE void chooseAction(const QString &actionType);

protected:
    std::optional<AccountChange> change() override;
};
