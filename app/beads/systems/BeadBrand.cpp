/*
 * Builds brands and tells the user's own systems from those of makers by the prefix of their key.
 */
#include "BeadBrand.h"

static const QString customPrefix = QStringLiteral("custom:");

static BeadBrand brand(const QString &key, const QString &name, bool isCustom)
{
    BeadBrand brand;
    brand.key = key;
    brand.name = name;
    brand.isCustom = isCustom;
    return brand;
}

BeadBrand officialBrand(const QString &key, const QString &name) { return brand(key, name, false); }

BeadBrand customBrand(const QString &id, const QString &name) { return brand(customPrefix + id, name, true); }

// Reverses customBrand: "custom:7" gives 7, and "mard" gives nothing. A bare "custom:" gives an
// empty id, which is not the same as nothing.
std::optional<QString> customIdOf(const QString &brandKey)
{
    return brandKey.startsWith(customPrefix) ? std::optional(brandKey.sliced(customPrefix.size())) : std::nullopt;
}
