#pragma once

#include "core/record/Record.h"

/// An author whose works members have downloaded.
struct SubsidyTopAuthor {
    Q_GADGET
    FIELD(QString, nickname)
    FIELD(qint64, count)
    FIELD(qint64, credits)

    bool operator==(const SubsidyTopAuthor &) const = default;
};

/// What authors get for the downloads of members, and how much there is for it.
struct SubsidyStats {
    Q_GADGET
    FIELD(QString, date)
    FIELD(bool, enabled, true)
    FIELD(qint64, dailyUserLimit, 10)
    FIELD(qint64, dailyAuthorLimit, 30)
    /// Without a limit when it is less than 1.
    FIELD(qint64, monthlyBudget, 20000)
    FIELD(qint64, monthlySpent)
    FIELD(qint64, monthlyRemaining, -1)
    FIELD(qint64, totalCount)
    FIELD(qint64, totalCredits)
    FIELD(qint64, uniqueAuthors)
    FIELD(QList<SubsidyTopAuthor>, topAuthors)

    bool operator==(const SubsidyStats &) const = default;
};
