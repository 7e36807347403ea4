/*
 * Turns shared palettes into custom colour systems, either from one at hand or from an id that is
 * fetched first. Both ways run through the saving action and build the system with systemFrom. The
 * success handlers tell the user, and an import also emits imported.
 */
#include "PaletteSaving.h"

#include "api/palettes/SharedPalettes.h"
#include "beads/systems/CustomColorSystems.h"

static CustomColorSystem systemFrom(const SharedPalette &palette, const QString &name)
{
    QList<PixelColor> colors;
    for (const SharedPaletteColor &color : palette.colors)
        colors += {color.code, color.color};
    return newCustomColorSystem(colors, name, palette.description);
}

void PaletteSaving::save(const SharedPalette &palette, const QString &name)
{
    // Built before the action starts and captured as a copy, so the caller's palette need not live
    // on.
    const CustomColorSystem system = systemFrom(palette, name);
    saving->run([=, this] { return shared<CustomColorSystems>().addCustomColorSystem(system); },
                [this] {
                    tell("paletteSavedToLocal", {}, {{"tone", "success"}});
                });
}

void PaletteSaving::importById(qint64 id)
{
    saving->run([=, this] { return fetchAndKeep(id); },
                [this](const QString &name) {
                    tell("paletteImportedSaved", {{"name", name}}, {{"tone", "success"}});
                    emit imported();
                });
}

// The name it returns reaches the success handler of importById, which has only the id otherwise.
QCoro::Task<QString> PaletteSaving::fetchAndKeep(qint64 id)
{
    CustomColorSystems &systems = shared<CustomColorSystems>(); // outlives this page
    const SharedPalette palette = co_await shared<SharedPalettes>().importPalette(id);
    co_await systems.addCustomColorSystem(systemFrom(palette, palette.name));
    co_return palette.name;
}
