#pragma once

#include "beads/stock/BeadStock.h"

/// What the user has of a colour, if it has a place in the stock.
inline std::optional<BeadItem> beadItem(Connection &connection, const QString &brandKey, const QString &code)
{
    const QList<BeadItem> all = beadItems(connection, brandKey);
    const auto found = std::ranges::find(all, code, &BeadItem::code);
    return found == all.end() ? std::nullopt : std::optional(*found);
}
