/*
 * Describes credits as the server sends them: a balance with the batches behind it. Each batch
 * names its source by a code from 1 to 14, and has its own amounts and expiry.
 */
#pragma once

#include "core/record/Record.h"

/// Where credits came from. Unknown ones count as the first.
ENUMERATION(CreditBatchSource, registerBonus, monthlyGrant, adminGrant, campaignBonus, inviteBonus, checkin, task,
            achievement, creatorReward, downloadRevenue, memberDownloadSubsidy, tipRevenue, paidRecharge,
            temporaryGrant)
ENUM_CODES(CreditBatchSource, {registerBonus, 1}, {monthlyGrant, 2}, {adminGrant, 3}, {campaignBonus, 4},
           {inviteBonus, 5}, {checkin, 6}, {task, 7}, {achievement, 8}, {creatorReward, 9}, {downloadRevenue, 10},
           {memberDownloadSubsidy, 11}, {tipRevenue, 12}, {paidRecharge, 13}, {temporaryGrant, 14})

/// Credits that came together and expire together.
struct CreditBatch {
    // Both times are optional and stay texts, as they were sent.
    Q_GADGET
    FIELD(qint64, id)
    FIELD(CreditBatchSource, source)
    FIELD(qint64, remaining)
    FIELD(qint64, total)
    FIELD(std::optional<QString>, expireAt)
    FIELD(std::optional<QString>, createdAt)

    bool operator==(const CreditBatch &) const = default;
};

// Credits::fetchBalance reads this and copies the balance into the AuthState. The role starts as
// "normal".
struct CreditBalance {
    Q_GADGET
    FIELD(qint64, balance)
    FIELD(qint64, todayEarned)
    FIELD(QString, role, "normal")
    FIELD(QList<CreditBatch>, batches)

    bool operator==(const CreditBalance &) const = default;
};
