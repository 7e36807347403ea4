#pragma once

#include "core/record/Record.h"

/// How many beads of one colour the user has.
struct BeadItem {
    Q_GADGET
    /// Given by the database.
    FIELD(std::optional<qint64>, id)
    /// The key and the name of the colour's brand.
    FIELD(QString, groupKey)
    FIELD(QString, groupName)
    FIELD(QString, code)
    FIELD(QString, name)
    FIELD(QString, hex)
    FIELD(QString, series)
    FIELD(int, quantity)
    /// From this quantity on the user wants to buy new ones.
    FIELD(int, warnThreshold)
    FIELD(QString, note)
    FIELD(int, sort)
    FIELD(bool, isDeleted)
    FIELD(QDateTime, createTime)
    FIELD(QDateTime, updateTime)

    static constexpr int mostBeads = 1 << 30;

    bool operator==(const BeadItem &) const = default;
};

/// Why a quantity changes, as the ledger keeps it.
struct StockChange {
    Q_GADGET
    /// The beads that come in, or go out if negative.
    FIELD(qint64, change)
    FIELD(QString, remark)
    /// Such as "craft_out" and "craft_undo".
    FIELD(QString, type)
    /// What caused it.
    FIELD(QString, refType)
    FIELD(QString, refId)
    // Filled in when it is noted.
    FIELD(qint64, beadId)
    FIELD(QString, beadCode)
    FIELD(QDateTime, createTime)
};
