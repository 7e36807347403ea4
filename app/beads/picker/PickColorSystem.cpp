/*
 * Opens the picker sheet and turns its answer into a choice; an invalid answer gives an empty
 * optional.
 */
#include "PickColorSystem.h"

#include "components/layers/Layers.h"

QCoro::Task<std::optional<BeadSystemChoice>> pickColorSystem(Layers &layers)
{
    const QVariant answer = co_await layers.ask("Tessellane.Beads/ColorSystemPickerSheet");
    if (!answer.isValid())
        co_return std::nullopt;
    co_return readRecord<BeadSystemChoice>(QJsonObject::fromVariantMap(answer.toMap()));
}
