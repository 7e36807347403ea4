#pragma once

#include "people/rewards/RewardTask.h"

/// Who comes by every day gets more and more, until the cycle begins anew.
struct CheckinStatus {
    Q_GADGET
    FIELD(StrictTruth, checkedToday)
    /// How many days in a row.
    FIELD(int, streak)
    /// The present day, or the next one to check in on. From 1.
    FIELD(int, cycleDay, 1)
    /// For each day of the cycle.
    FIELD(QList<int>, rewards)

    bool operator==(const CheckinStatus &) const = default;
};

/// Once the credits have come, nothing in the answer makes that a failure.
struct CheckinResult {
    Q_GADGET
    FIELD(qint64, reward)
    FIELD(StrictTruth, alreadyChecked)
};
