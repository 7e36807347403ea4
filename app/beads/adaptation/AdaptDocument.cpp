/*
 * Repaints a copy of a document in the colours of another palette. First the cells are counted by
 * their text, each text with a known colour is mapped to a target code, and the layers are
 * rewritten. If wanted, a second round moves the cells of rare codes to the nearest code that
 * stays. Last, the document's palette is cut down to the codes in use.
 */
#include "AdaptDocument.h"

#include "patterns/cells/RecodeCells.h"
#include "patterns/colors/HexColor.h"
#include "patterns/document/UsedColors.h"

namespace {

using Codes = QHash<QString, QString>;

struct CellValue {
    QString text;
    int cells = 0;
};

/// What the cells hold, in the order in which it first occurs.
QList<CellValue> countCellValues(const PatternDocument &document)
{
    QList<CellValue> values;
    // Where each text stands in values. Sums go by text and not by number, since each layer turns
    // its numbers into texts itself.
    QHash<QString, qsizetype> places;
    for (const PatternFrame &frame : document.frames) {
        for (const PatternLayer &layer : frame.layers) {
            const QList<int> cells = layer.pixels.countByNumber();
            for (LayerCells::Number number = 1; number < cells.size(); ++number) {
                if (!cells[number])
                    continue;
                const QString text = layer.pixels.textOf(number);
                if (!places.contains(text)) {
                    places.insert(text, values.size());
                    values.append({text});
                }
                values[places[text]].cells += cells[number];
            }
        }
    }
    return values;
}

void recode(PatternDocument &document, const Codes &codes)
{
    for (PatternFrame &frame : document.frames) {
        // A text without a mapping answers itself and so stays. The lookup is a single step: with
        // A to B and B to C, it answers B for A.
        for (PatternLayer &layer : frame.layers)
            layer.pixels = recodeCells(layer.pixels, [&](const QString &code) { return codes.value(code, code); });
    }
}

/// A user's own system may hold a code twice, but a cell can only mean one of its colours: the last.
QList<PixelColor> withUniqueCodes(const QList<PixelColor> &palette)
{
    // A later insert overwrites the earlier place, so the last one remains. Of A1 red, B2, A1 blue
    // the places are A1 = 2 and B2 = 1, which leaves B2 and the blue A1 in palette order.
    QHash<QString, qsizetype> places;
    for (qsizetype place = 0; place < palette.size(); ++place)
        places.insert(palette[place].code, place);
    QList<PixelColor> unique;
    for (qsizetype place = 0; place < palette.size(); ++place) {
        if (places[palette[place].code] == place)
            unique += palette[place];
    }
    return unique;
}

template <class Wanted> QList<PixelColor> entriesOf(const QList<PixelColor> &palette, Wanted wanted)
{
    QList<PixelColor> entries;
    std::ranges::copy_if(palette, std::back_inserter(entries), wanted, &PixelColor::code);
    return entries;
}

QList<ColorMappingRow> mapColors(const PatternDocument &document, const QList<PixelColor> &target,
                                 const AdaptationOptions &options, Codes &codes)
{
    QList<CellValue> values = countCellValues(document);
    // Texts with equally many cells keep the order in which they first occur.
    std::ranges::stable_sort(values, std::greater(), &CellValue::cells);
    const QHash<QString, QRgb> sourceColors = colorsByCode(document.colors);
    const QHash<QString, QRgb> targetColors = colorsByCode(target);
    const PaletteMatcher matcher(target, options.algorithm);

    QList<ColorMappingRow> rows;
    for (const auto &[value, cells] : values) {
        // The document's own palette goes first, so a code that begins with # still means its
        // entry there.
        std::optional<QRgb> color;
        if (const auto entry = sourceColors.constFind(value); entry != sourceColors.cend())
            color = *entry;
        else if (value.startsWith('#'))
            color = parseHexColor(value);
        // Without a colour there is neither a row nor a mapping, and recode() leaves these cells
        // alone.
        if (!color)
            continue;
        const auto chosen = options.manualChoices.constFind(value);
        // A choice that the target does not have is dropped, and the nearest colour takes its
        // place.
        const bool manual = chosen != options.manualChoices.cend() && targetColors.contains(*chosen);
        // The matcher answers a place in the very list it was built from, so both must be the same
        // palette.
        const QString code = manual ? *chosen : target[matcher.findNearestColor(*color)].code;
        codes.insert(value, code);
        rows.append({value, *color, code, targetColors[code], manual});
    }
    return rows;
}

void mergeRareColors(const QList<PixelColor> &target, const AdaptationOptions &options, AdaptationResult &result)
{
    // Counted after the recoding, because several colours may have met in one code: two with 2
    // cells each make 4, which is no longer rare at a threshold of 3.
    const QList<CellValue> values = countCellValues(result.document);
    QSet<QString> keptCodes;
    for (const auto &[code, cells] : values) {
        if (cells > options.rareThreshold)
            keptCodes += code;
    }
    // Texts that are no codes of the target drop out here, however many cells they have, so
    // nothing is merged into them.
    const QList<PixelColor> kept = entriesOf(target, [&](const QString &code) { return keptCodes.contains(code); });
    // If every code is rare, there is nothing to merge into, and all stay.
    if (kept.isEmpty())
        return;
    const QHash<QString, QRgb> colors = colorsByCode(target);
    const PaletteMatcher matcher(kept, options.algorithm);
    Codes codes;
    for (const auto &[code, cells] : values) {
        // Loose texts outside the target have no colour to compare, so they stay even when rare.
        if (keptCodes.contains(code) || !colors.contains(code))
            continue;
        codes.insert(code, kept[matcher.findNearestColor(colors[code])].code);
        result.changedPixelCount += cells;
        ++result.mergedColorCount;
    }
    recode(result.document, codes);
}

} // namespace

// If more codes are in use than a document can hold, it starts anew from the untouched original
// with only the first mostColors entries. What is used of those cannot exceed the limit, so this
// happens at most once. Manual choices beyond the cut then give way to the nearest colour.
AdaptationResult adaptDocumentToColorSystem(const QString &brandKey, const PatternDocument &document,
                                            const QList<PixelColor> &target, const AdaptationOptions &options)
{
    // With each code only once, the colour that the matcher finds is also the one that its code
    // stands for.
    const QList<PixelColor> palette = withUniqueCodes(target);
    AdaptationResult result;
    result.document = document;
    Codes codes;
    result.rows = mapColors(document, palette, options, codes);
    recode(result.document, codes);
    if (options.mergeRareColors)
        mergeRareColors(palette, options, result);

    const QStringList values = usedColorValues(result.document);
    const QSet<QString> used(values.begin(), values.end());
    result.usedColorCount = int(used.size());

    QList<PixelColor> colors = entriesOf(palette, [&](const QString &code) { return used.contains(code); });
    // When no cell uses the palette, the document still gets its first colours, as many as it can
    // hold.
    if (colors.isEmpty())
        colors = palette.first(std::min<qsizetype>(palette.size(), PatternDocument::mostColors));
    // Only a document full of loose colours needs more than it can hold.
    if (colors.size() > PatternDocument::mostColors)
        return adaptDocumentToColorSystem(brandKey, document, palette.first(PatternDocument::mostColors), options);

    result.document.colors = colors;
    result.document.noteBeads(brandKey);
    result.document.updatedAt = QDateTime::currentDateTime();
    return result;
}
