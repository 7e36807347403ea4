/*
 * Gives moderators report records with their reporters and targets, and moves reports from status
 * to status.
 */
#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/reports/Reports.h"
#include "standin/reviews/Targets.h"

namespace standin {

/// How moderators deal with reports.
class ReportReviews {
public:
    ReportReviews(Administrators &administrators, Accounts &accounts, Reports &reports, const Targets &targets);

private:
    // The id counts from 1 and must exist, which find() checks.
    QJsonObject recordFor(qint64 id) const;
    Reports::Report &find(const Request &request);

    Accounts &m_accounts;
    Reports &m_reports;
    const Targets &m_targets;
};

} // namespace standin
