#pragma once

#include "account/form/AccountValues.h"
#include "account/form/Countdown.h"
#include "components/forms/Form.h"

/// A form with an e-mail address and the code that the server sends there.
class EmailForm : public Form {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

    Q_PROPERTY(PageAction *sendingCode MEMBER sendingCode CONSTANT)
    /// How long the server sends no other code.
    Q_PROPERTY(int secondsToWait READ secondsToWait NOTIFY waited)

public:
    EmailForm(const QList<FormValue> &fields, QObject *parent);

    int secondsToWait() const { return m_pause.secondsLeft(); }
    QString loss() const override { return {}; }

    PageAction *const sendingCode = addAction();

    Q_INVOKABLE void requestCode();

signals:
    void waited();

protected:
    [[nodiscard]] virtual QCoro::Task<> sendCode(QString email) const = 0;

private:
    Countdown m_pause{this};
};
