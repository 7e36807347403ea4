#include "AdaptationTarget.h"

#include "beads/inventory/InventoryController.h"
#include "components/texts/LanguageController.h"

QString AdaptationTarget::text(const LanguageController &language) const
{
    const QString set = setSize ? language.translate("beadAdaptSetSuffix", {{"size", *setSize}}) : QString();
    return name + set + language.translate("beadAdaptColorCountSuffix", {{"count", colors.size()}});
}

QCoro::Task<AdaptationTarget> adaptationTarget(InventoryController &inventory)
{
    const QPointer there(&inventory);
    try {
        co_await inventory.requireActiveBrand();
    } catch (const Failure &failure) {
        qWarning("There is no brand to adapt to: %s", failure.what());
    }
    if (!there || !there->state().brand)
        co_return {};
    const InventoryState &state = there->state();
    co_return {state.brand->key, state.brand->name, state.setSize, there->activeColors()};
}
