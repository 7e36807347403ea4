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
    /// In seconds since 1970.
    FIELD(qint64, createTime)
    FIELD(qint64, updateTime)

    static constexpr int mostBeads = 1 << 30;
};

/// Why a quantity changes, as the ledger keeps it.
struct StockChange {
    /// The beads that come in, or go out if negative.
    qint64 change = 0;
    QString remark;
    /// Such as "craft_out" and "craft_undo".
    QString type;
    /// What caused it.
    QString refType;
    QString refId;
};
