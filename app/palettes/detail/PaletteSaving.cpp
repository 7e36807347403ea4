#include "PaletteSaving.h"

#include "api/palettes/SharedPalette.h"
#include "beads/systems/CustomColorSystems.h"

void PaletteSaving::save(const QVariant &palette, const QString &name)
{
    const auto original = palette.value<SharedPalette>();
    QList<PixelColor> colors;
    for (const SharedPaletteColor &color : original.colors)
        colors += {color.code, color.color};
    const CustomColorSystem system = newCustomColorSystem(colors, name, original.description);
    saving->run([=, this] { return shared<CustomColorSystems>().addCustomColorSystem(system); },
                [this] {
                    tell("paletteSavedToLocal", {}, {{"tone", "success"}});
                });
}
