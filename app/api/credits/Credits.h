#pragma once

#include "api/credits/CreditBalance.h"
#include "api/credits/CreditTransaction.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

#include <QPointer>
#include <QScopeGuard>

class AuthNotifier;
class HttpClient;

/// The credits of whoever is signed in. The balance in the AuthState is the same.
class Credits : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Credits)

    /// A CreditBalance.
    Q_PROPERTY(LoadedValue *balance READ balance CONSTANT)

public:
    Credits(HttpClient &client, AuthNotifier &auth, QObject *parent = nullptr);

    LoadedValue *balance() { return &m_balance; }
    /// A CreditTransactionPage. They count from 1, and each loads for itself.
    Q_INVOKABLE LoadedValue *transactions(int page);
    /// For whatever has brought or cost credits, or may have: a request whose answer is lost counts as well.
    void renew();
    /// For a request that costs credits: renews them once its caller lets go of this, also after a lost answer.
    [[nodiscard]] auto renewAfterwards()
    {
        return qScopeGuard([self = QPointer(this)] {
            if (self)
                self->renew();
        });
    }

    [[nodiscard]] QCoro::Task<CreditBalance> fetchBalance();
    [[nodiscard]] QCoro::Task<CreditTransactionPage> fetchTransactions(int page);

private:
    void followStartUpData();

    HttpClient &m_client;
    AuthNotifier &m_auth;
    LoadedValue m_balance;
    QHash<int, LoadedValue *> m_transactions;
    /// As the AuthState showed it last.
    std::optional<qint64> m_shownBalance;
    /// Counts the requests for it, and the users.
    int m_request = 0;
};
