/*
 * Counts the cells of a drawing and translates what they hold into entries of the palette. The
 * translation goes through one cache, which the constructor fills with the palette itself and
 * which grows with each new kind of cell. Counting used colours and swapping colours both rest on
 * it, so cells that are stored differently but mean the same entry are treated alike.
 */
#include "ColorMeanings.h"

#include "canvas/colors/CellTally.h"
#include "patterns/colors/ColorUsage.h"
#include "patterns/colors/HexColor.h"

QHash<CellColor, int> countSeenCells(const QList<EditorLayer> &layers, const QRect &canvas)
{
    const QList<const EditorLayer *> shown = layersToCompose(layers);
    CellTally tally;
    visitTiles(canvas, [&](TilePosition, const QRect &cells) {
        for (const CellColor seen : seenCells(shown, cells)) {
            // Empty cells would otherwise be counted as a colour of their own.
            if (seen != CellColor())
                tally.add(seen);
        }
    });
    return tally.counts();
}

QHash<CellColor, int> countPaintedCells(const QList<EditorLayer> &layers)
{
    CellTally tally;
    for (const EditorLayer &layer : layers)
        layer.pixels.visit([&](int, int, CellColor cell) { tally.add(cell); });
    return tally.counts();
}

ColorMeanings::ColorMeanings(const QList<PixelColor> &palette)
    : m_codes(codesByColor(palette, colorsByCode(palette)))
{
    // Each entry means itself from the start, so one that shares its look with another entry still
    // keeps its own code.
    for (const PixelColor &entry : palette) {
        const CellColor color(entry);
        m_meanings.insert(color, color);
    }
}

CellColor ColorMeanings::of(CellColor cell)
{
    if (const auto known = m_meanings.constFind(cell); known != m_meanings.cend())
        return *known;
    const auto value = cell.storedValue();
    CellColor meaning = cell;
    if (!value || value->color) { // else it is an unknown code, which only shows a neutral colour
        // A look that the palette lacks is tried once more as opaque: 0x80FF0000 is then looked up
        // as 0xFFFF0000.
        const QRgb look = m_codes.contains(cell.look()) ? cell.look() : cell.look() | 0xFF000000;
        if (m_codes.contains(look))
            meaning = CellColor(m_codes[look], look);
        else if (value && isHexColorText(value->text))
            meaning = cell.look();
    }
    return *m_meanings.insert(cell, meaning);
}

QString ColorMeanings::codeOf(CellColor cell)
{
    const auto value = of(cell).storedValue();
    return value ? value->text : QString();
}

QList<UsedColor> ColorMeanings::usedColors(const QList<EditorLayer> &layers)
{
    QHash<CellColor, int> counts;
    const QHash<CellColor, int> cells = countPaintedCells(layers);
    for (auto cell = cells.cbegin(); cell != cells.cend(); ++cell) {
        // Several kinds of cells can share a meaning, so their counts add up. A look of 0 must
        // stay out: made opaque, it could pass for black.
        if (cell.key().look())
            counts[of(cell.key())] += *cell;
    }
    QList<UsedColor> used;
    for (auto color = counts.cbegin(); color != counts.cend(); ++color)
        used += {color.key(), *color};
    // The negative count puts 7 cells before 3. Look and name settle ties, because the order of a
    // hash is not stable.
    std::ranges::sort(used, {}, [](const UsedColor &entry) {
        return std::tuple(-entry.count, entry.color.look(), nameOf(entry.color));
    });
    return used;
}

int ColorMeanings::swapColors(LayerPixels &pixels, const QHash<CellColor, CellColor> &targets)
{
    int changed = 0;
    // The walk goes over a copy, so each cell is judged by its old colour and writing does not
    // disturb the visit. The keys of the targets must be meanings, as of() returns them.
    const LayerPixels before = pixels;
    before.visit([&](int x, int y, CellColor cell) {
        const auto target = targets.constFind(of(cell));
        if (target == targets.cend())
            return;
        pixels.set(x, y, *target);
        ++changed;
    });
    return changed;
}

QString nameOf(CellColor color)
{
    const auto value = color.storedValue();
    return value ? value->text : hexOf(color.look());
}
