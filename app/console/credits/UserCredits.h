#pragma once

#include "api/credits/CreditBalance.h"
#include "api/credits/CreditTransaction.h"
#include "console/list/ConsoleList.h"
#include "core/sharing/LoadedValue.h"

class HttpClient;

[[nodiscard]] QCoro::Task<CreditBalance> fetchCreditBalance(HttpClient &client, QString userUuid);
/// The latest first. Without a scene, it is the whole ledger of the user.
[[nodiscard]] QCoro::Task<ListPage<CreditTransaction>> fetchCreditLedger(HttpClient &client, QString userUuid, int page,
                                                                         int pageSize, QString scene = {});

/// The credits of somebody, for administrators, and how they came and went. Its parts are the codes of scenes, or ""
/// for all.
class UserCredits : public ConsoleListOf<CreditTransaction> {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString userUuid MEMBER m_userUuid REQUIRED)
    /// A CreditBalance.
    Q_PROPERTY(LoadedValue *balance READ balance CONSTANT)

public:
    using ConsoleListOf::ConsoleListOf;
    void classBegin() override;

    const QString &userUuid() const { return m_userUuid; }
    LoadedValue *balance() { return &m_balance; }
    /// After somebody has got credits. The old balance goes at once, as it would invite to give them again.
    void renew();

protected:
    QCoro::Task<ListPage<CreditTransaction>> fetch(int page, int pageSize) override;

private:
    [[nodiscard]] QCoro::Task<CreditBalance> fetchBalance();

    QString m_userUuid;
    LoadedValue m_balance{[this] { return fetchBalance(); }};
};
