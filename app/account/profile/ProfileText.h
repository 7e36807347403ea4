#pragma once

#include "account/signin/AskForWriter.h"
#include "components/forms/Form.h"

/// Changes a text of the user's profile: the "nickname" or the "signature". Its only value is the "text".
class ProfileText : public Form {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString field READ field WRITE setField)

public:
    explicit ProfileText(QObject *parent = nullptr);

    const QString &field() const { return m_field; }
    void setField(const QString &field);

protected:
    QCoro::Task<bool> askForAccount() override { return askForWriter(*this); }
    /// Answers whether the text is another one than before.
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &isNew) const override { return isNew.toBool() ? "profileUpdateSuccess" : ""; }

private:
    QString faultOf(const QString &typed) const;

    QString m_field;
};
