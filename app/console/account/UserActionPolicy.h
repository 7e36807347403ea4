#pragma once

#include "core/record/Record.h"

/// What holds for one account and one kind of publishing, whatever holds for others.
struct UserActionPolicy {
    Q_GADGET
    /// Such as "publish_work". An account has one policy for each.
    FIELD(QString, actionType)
    /// Only 1 allows it.
    FIELD(int, isAllowed, 1)
    FIELD(int, reviewExempt)
    FIELD(std::optional<qint64>, dailyLimit)
    FIELD(std::optional<QString>, expireAt)
    FIELD(std::optional<QString>, remark)

    bool operator==(const UserActionPolicy &) const = default;
};
