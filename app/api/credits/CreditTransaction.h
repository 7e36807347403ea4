/*
 * Describes the history of credits: single movements with the balance after each, and the page
 * that brings them. Credits::fetchTransactions reads such a page.
 */
#pragma once

#include "core/record/Record.h"

ENUMERATION(CreditTransactionType, consume, refund, grant)
ENUM_CODES(CreditTransactionType, {consume, 1}, {refund, 2}, {grant, 3})

ENUMERATION(CreditKind, gift, earned, paid, temporary, revenue)
ENUM_CODES(CreditKind, {gift, 1}, {earned, 2}, {paid, 3}, {temporary, 4}, {revenue, 5})

struct CreditTransaction {
    // The type comes from txType and the kind from creditType, which may be missing.
    Q_GADGET
    FIELD(qint64, id)
    FIELD_FROM("txType", CreditTransactionType, type)
    FIELD(qint64, amount)
    /// The code of what caused it.
    FIELD(QString, scene)
    FIELD(std::optional<QString>, refId)
    FIELD_FROM("creditType", std::optional<CreditKind>, kind)
    FIELD(qint64, balanceAfter)
    FIELD(std::optional<QString>, createdAt)

    bool operator==(const CreditTransaction &) const = default;
};

// The default size of 20 matches what Credits asks for.
struct CreditTransactionPage {
    Q_GADGET
    FIELD(QList<CreditTransaction>, list)
    FIELD(qint64, total)
    FIELD(int, page, 1)
    FIELD(int, pageSize, 20)

    bool operator==(const CreditTransactionPage &) const = default;
};
