#pragma once

#include "account/form/AccountForm.h"

/// Changes a text of the user's profile, which is the only field of this form: "nickname" or "signature".
class ProfileText : public AccountForm {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString field MEMBER m_field)

public:
    using AccountForm::AccountForm;

    /// Shows the present text.
    Q_INVOKABLE void begin();
    Q_INVOKABLE void submit() override;

private:
    QString presentText() const;

    QString m_field;
};
