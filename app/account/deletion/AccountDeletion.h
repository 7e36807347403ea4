#pragma once

#include "account/form/Countdown.h"
#include "components/pages/PageObject.h"

/// Deletes the account of the user, who first gets some time to think about it.
class AccountDeletion : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *deleting MEMBER deleting CONSTANT)
    Q_PROPERTY(int secondsToWait READ secondsToWait NOTIFY waited)

public:
    explicit AccountDeletion(QObject *parent = nullptr);

    int secondsToWait() const { return m_pause.secondsLeft(); }

    PageAction *const deleting = new PageAction(this);

    Q_INVOKABLE void deleteAccount();

signals:
    void waited();
    /// The user is about to be signed out.
    void succeeded();

private:
    Countdown m_pause{this};
};
