#pragma once

#include "account/form/EmailForm.h"

/// Makes an account with the fields "username", "nickname", "email", "code", "password", "repeatedPassword" and
/// "inviteCode", and signs in with it.
class SignUpForm : public EmailForm {
    Q_OBJECT
    QML_ELEMENT

    /// Whether the server wants an e-mail address and its code.
    Q_PROPERTY(bool asksForEmail READ asksForEmail NOTIFY emailWanted)
    /// The code of the link that led here, if any.
    Q_PROPERTY(QString inviteCode MEMBER m_inviteCode)

public:
    using EmailForm::EmailForm;

    void componentComplete() override;

    bool asksForEmail() const;

    Q_INVOKABLE void submit() override;

signals:
    void emailWanted();

protected:
    QCoro::Task<> sendCode(QString email) const override;

private:
    QString usernameFault() const;
    /// The server may have changed its mind about the address, or could not be asked before.
    void learnFromRefusal();

    QString m_inviteCode;
    std::optional<bool> m_isEmailWanted;
};
