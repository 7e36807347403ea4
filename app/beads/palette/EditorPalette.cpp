/*
 * Combines a document's colours with those of a colour system, provided that the system contains
 * them all.
 */
#include "EditorPalette.h"

#include "beads/inventory/InventoryState.h"
#include "beads/systems/ColorSystems.h"

bool belongsToSystem(const QList<PixelColor> &palette, const QList<PixelColor> &system)
{
    QHash<QString, PixelColor> entries;
    for (const PixelColor &entry : system)
        entries.insert(entry.code, entry);
    // An empty palette belongs to every system, so without a document the system's colours are
    // offered. The same code with another colour does not belong.
    return std::ranges::all_of(palette, [&](const PixelColor &entry) { return entries.value(entry.code) == entry; });
}

static QList<PixelColor> firstOfEachCode(const QList<PixelColor> &palette)
{
    QSet<QString> codes;
    QList<PixelColor> entries;
    for (const PixelColor &entry : palette) {
        if (codes.contains(entry.code))
            continue;
        codes += entry.code;
        entries += entry;
    }
    return entries;
}

QList<PixelColor> editorPalette(const PatternDocument *document, const InventoryState &inventory,
                                const ColorSystems &systems)
{
    const QList<PixelColor> own = document ? document->colors : QList<PixelColor>();
    QString brandKey = inventory.brand ? inventory.brand->key : QString();
    // The document's brand counts only while none is active.
    if (brandKey.isEmpty() && document)
        brandKey = document->beadBrandKey.value_or(QString());
    const QList<PixelColor> system = systems.systemPalette(brandKey, inventory.setSize);
    if (system.isEmpty() || !belongsToSystem(own, system))
        return own;
    // The document's colours come first and keep their order: B2, A1 with a system of A1, A2, B2
    // gives B2, A1, A2.
    return firstOfEachCode(own + system);
}
