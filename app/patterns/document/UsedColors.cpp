/*
 * Finds the colours that the cells of a document use. usedColorValues gathers the distinct texts
 * over the frames and layers, hidden ones too, and usedColorGroup matches them with the palette.
 * seenDocument merges the layers beforehand.
 */
#include "UsedColors.h"

#include "patterns/colors/HexColor.h"
#include "patterns/publishing/PublishedLayers.h"

#include <QSet>

PatternDocument seenDocument(const PatternDocument &document)
{
    return normalizeLayersForPublish(document, {.areMerged = true});
}

QStringList usedColorValues(const PatternDocument &document)
{
    QStringList values;
    QSet<QString> known;
    for (const PatternFrame &frame : document.frames) {
        for (const PatternLayer &layer : frame.layers) {
            // Numbers index this list directly, so a layer looks up each text once; the extra
            // place leaves room for a number equal to the count of texts.
            QList<bool> isSeen(layer.pixels.texts().size() + 1);
            layer.pixels.numbers().visit([&](int, int, LayerCells::Number number) {
                if (std::exchange(isSeen[number], true))
                    return;
                const QString value = layer.pixels.textOf(number);
                if (!known.contains(value)) {
                    known.insert(value);
                    values += value;
                }
            });
        }
    }
    return values;
}

QList<PixelColor> usedColorGroup(const PatternDocument &document)
{
    const QStringList values = usedColorValues(document);
    QSet<QString> missing(values.begin(), values.end());
    QList<PixelColor> used;
    // Of entries with the same code the last one counts.
    for (auto entry = document.colors.rbegin(); entry != document.colors.rend(); ++entry) {
        // remove() succeeds once per code, so an earlier entry with the same code is skipped.
        // Prepending restores the palette's order.
        if (missing.remove(entry->code))
            used.prepend(*entry);
    }
    for (const QString &value : values) {
        const auto color = value.size() == 7 && value.startsWith('#') ? parseHexColor(value) : std::nullopt;
        if (color && missing.contains(value))
            used += {value, hexOf(*color)};
    }
    return used;
}
