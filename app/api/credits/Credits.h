#pragma once

#include "api/credits/CreditBalance.h"
#include "api/credits/CreditTransaction.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
class HttpClient;

/// The credits of whoever is signed in.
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

    [[nodiscard]] QCoro::Task<CreditBalance> fetchBalance();
    [[nodiscard]] QCoro::Task<CreditTransactionPage> fetchTransactions(int page);

private:
    HttpClient &m_client;
    LoadedValue m_balance;
    QHash<int, LoadedValue *> m_transactions;
};
