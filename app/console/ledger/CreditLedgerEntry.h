#pragma once

#include "core/record/Record.h"

/// Credits that somebody got or spent, in the ledger of all users.
struct CreditLedgerEntry {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, userUuid)
    /// 2 and 3 bring credits, all others cost some.
    FIELD(int, txType, 1)
    FIELD(qint64, amount)
    /// The code of what caused it.
    FIELD(QString, scene)
    FIELD(qint64, balanceAfter)
    FIELD(QString, createdAt)
    FIELD(std::optional<QString>, nickname)
    FIELD(std::optional<QString>, avatar)
    FIELD(std::optional<qint64>, publicId)
    /// That of the AI job which the credits were spent on. From 3 on, it has failed.
    FIELD(int, jobStatus)
    FIELD(std::optional<QString>, jobImageUrl)

    bool operator==(const CreditLedgerEntry &) const = default;
};
