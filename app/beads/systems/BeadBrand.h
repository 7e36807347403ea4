#pragma once

#include "core/record/Record.h"

/// Names a colour system: that of a maker, or one that the user made.
struct BeadBrand {
    Q_GADGET
    /// "mard", or "custom:" and the id of the user's system.
    FIELD(QString, key)
    FIELD(QString, name)
    FIELD(bool, isCustom)

    bool operator==(const BeadBrand &) const = default;
};
