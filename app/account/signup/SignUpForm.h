#pragma once

#include "account/form/EmailForm.h"

/// Makes an account, and signs in with it.
class SignUpForm : public EmailForm {
    Q_OBJECT
    QML_ELEMENT

    /// Whether the server wants an e-mail address and its code.
    Q_PROPERTY(bool asksForEmail READ asksForEmail NOTIFY emailWanted)
    /// The code of the link that led here, if any.
    Q_PROPERTY(QString inviteCode MEMBER m_inviteCode)

public:
    explicit SignUpForm(QObject *parent = nullptr);

    void componentComplete() override;

    bool asksForEmail() const;

signals:
    void emailWanted();

protected:
    void forgetUser() override { } // the next one has filled it in
    QCoro::Task<QVariant> send() override;
    QCoro::Task<> sendCode(QString email) const override;

private:
    /// The server may have changed its mind about the address, or could not be asked before.
    void learnFromRefusal();

    QString m_inviteCode;
    std::optional<bool> m_isEmailWanted;
};
