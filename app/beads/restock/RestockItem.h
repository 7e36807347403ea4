#pragma once

#include "core/record/Record.h"

/// A line of the shopping list: packs of the beads of one colour.
struct RestockItem {
    Q_GADGET
    /// Given by the database.
    FIELD(std::optional<qint64>, id)
    /// The key and the name of the colour's brand.
    FIELD(QString, brandKey)
    FIELD(QString, brandName)
    FIELD(QString, code)
    FIELD(QString, hex)
    /// How many beads a pack holds.
    FIELD(int, packSize, usualPackSize)
    FIELD(qint64, packs, 1)

    static constexpr int usualPackSize = 1000;

    /// For views, which cannot change a record.
    Q_INVOKABLE QVariant withPacks(qint64 packs) const
    {
        RestockItem item = *this;
        item.packs = packs;
        return QVariant::fromValue(item);
    }

    bool operator==(const RestockItem &) const = default;
};
