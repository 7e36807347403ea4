#pragma once

#include "components/forms/LoadedForm.h"
#include "console/credits/CreditGrant.h"
#include "console/credits/UserCredits.h"

/// Gives credits to somebody. It shows first what he will have then. After a lost answer, it shows what has come since,
/// and nothing else can be given until the administrator has decided whether that was it.
class CreditGrantForm : public LoadedForm {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(UserCredits *credits READ credits WRITE setCredits REQUIRED)
    Q_PROPERTY(qint64 balance READ balance NOTIFY changed)
    /// Undefined until there is an amount.
    Q_PROPERTY(QVariant balanceAfter READ balanceAfter NOTIFY changed)
    /// The CreditGrant of which nobody knows whether it has arrived. Undefined without one.
    Q_PROPERTY(QVariant unanswered READ unanswered NOTIFY changed)
    /// The CreditTransactions that have brought credits since.
    Q_PROPERTY(QVariantList arrived READ arrived NOTIFY changed)

public:
    explicit CreditGrantForm(QObject *parent = nullptr);

    UserCredits *credits() const { return m_credits; }
    void setCredits(UserCredits *credits);
    qint64 balance() const { return m_account.balance; }
    QVariant balanceAfter() const;
    QVariant unanswered() const { return m_unanswered ? QVariant::fromValue(*m_unanswered) : QVariant(); }
    QVariantList arrived() const;

    /// What the administrator says of the unanswered one. If it has not arrived, it is filled in again.
    Q_INVOKABLE void settle(bool hasArrived);

    /// The credits of somebody at one moment.
    struct Account {
        qint64 balance = 0;
        /// The id of the latest entry in the ledger.
        qint64 latestId = 0;
        /// What brought credits after some entry.
        QList<CreditTransaction> arrived = {};

        bool operator==(const Account &) const = default;
    };

protected:
    QCoro::Task<Beginning> load() override;
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &balance) const override;

private:
    UnansweredGrants grants() const;

    /// Its page may close first.
    QPointer<UserCredits> m_credits;
    QString m_userUuid;
    Account m_account;
    std::optional<CreditGrant> m_unanswered;
};
