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

BeadBrand officialBrand(const QString &key, const QString &name);
/// The brand of a system that the user made.
BeadBrand customBrand(const QString &id, const QString &name);

/// The id of the user's system that a brand's key names; nothing for a maker's.
std::optional<QString> customIdOf(const QString &brandKey);

/// A colour system and, if the user wants only a part of its colours, the size of the set.
struct BeadSystemChoice {
    Q_GADGET
    FIELD(BeadBrand, brand)
    FIELD(std::optional<int>, setSize)

    bool operator==(const BeadSystemChoice &) const = default;
};
