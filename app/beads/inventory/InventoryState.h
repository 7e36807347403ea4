#pragma once

#include "beads/stock/BeadItem.h"
#include "beads/systems/BeadBrand.h"

/// The colour system that the user works with, and his beads of it.
struct InventoryState {
    std::optional<BeadBrand> brand;
    /// Without one all colours of the brand count.
    std::optional<int> setSize;
    /// Nothing until they are loaded.
    std::optional<QList<BeadItem>> items;
    /// The key of the text that tells why they could not be loaded, or nothing.
    QString failure;
};
