#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/telemetry/Tracking.h"

namespace standin {

/// How administrators find accounts, see what they have done, and decide what they may do.
class AccountManagement {
public:
    AccountManagement(Administrators &administrators, Accounts &accounts, const Tracking &tracking);

private:
    void answerLists(Administrators &administrators);
    void answerDetails(Administrators &administrators);
    void answerChanges(Administrators &administrators);
    void answerPolicies(Administrators &administrators);

    QJsonObject recordFor(const Account &account) const;

    Accounts &m_accounts;
    const Tracking &m_tracking;
    qint64 m_latestPolicy = 60;
};

} // namespace standin
