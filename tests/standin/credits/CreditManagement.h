#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/ai/AiJobs.h"

namespace standin {

/// How administrators see all credits and grant some.
class CreditManagement {
public:
    CreditManagement(Administrators &administrators, Accounts &accounts, const AiJobs &jobs);

private:
    /// The bookings of all, the newest first, each with its user and the picture that it paid for.
    QJsonArray siteLedger() const;
    QJsonObject subsidies() const;

    Accounts &m_accounts;
    const AiJobs &m_jobs;
};

} // namespace standin
