/*
 * Finds the brand and colours that a document can be adapted to, and words them for the user.
 * Without a brand, the target is empty instead of an error.
 */
#include "AdaptationTarget.h"

#include "beads/inventory/InventoryController.h"
#include "components/texts/LanguageController.h"

QString AdaptationTarget::text(const LanguageController &language) const
{
    const QString set = setSize ? language.translate("beadAdaptSetSuffix", {{"size", *setSize}}) : QString();
    return name + set + language.translate("beadAdaptColorCountSuffix", {{"count", colors.size()}});
}

AdaptationTarget adaptationTarget(InventoryController &inventory, const QString &brandKey)
{
    try {
        // Asked even when the key names another brand, so a Failure here empties that target, too.
        const BeadBrand brand = inventory.activeBrand();
        // Name and set size keep their defaults here.
        if (!brandKey.isEmpty() && brandKey != brand.key)
            return {.brandKey = brandKey, .colors = inventory.colorsOf(brandKey)};
        return {brand.key, brand.name, inventory.state().setSize, inventory.activeColors()};
    } catch (const Failure &failure) {
        qWarning("There is no brand to adapt to: %s", failure.what());
        return {};
    }
}
