/*
 * Moves a document to another palette. The target palette is first freed of double colours and
 * codes, then each value found in the cells is mapped once to the code of its nearest entry, and
 * all layers of all frames are rewritten with that mapping. Limiting the colours is the same
 * operation, with the document's own most used entries as the target.
 */
#include "RemapDocument.h"

#include "core/failure/Failure.h"
#include "patterns/cells/RecodeCells.h"
#include "patterns/colors/HexColor.h"

#include <map>

// Expects the taken codes in upper case, but keeps the case of the given one. With A1 taken, "A"
// becomes "A2".
static QString unusedCode(const QString &code, const QSet<QString> &taken)
{
    int number = 1;
    while (taken.contains(code.toUpper() + QString::number(number)))
        ++number;
    return code + QString::number(number);
}

QList<PixelColor> prepareTargetPalette(const QList<PixelColor> &palette)
{
    QList<PixelColor> prepared;
    QSet<QString> colors;
    // A new code must not take that of an entry still to come: that one would then name another bead.
    QSet<QString> given;
    for (const PixelColor &entry : palette) {
        // "#ff0000" and "FF0000" count as the same colour.
        const QString color = QString(entry.color).remove('#').toUpper();
        if (colors.contains(color))
            continue;
        colors += color;
        prepared += entry;
        given += entry.code.toUpper();
    }
    // Cut only after equal colours are gone, so that they take no room from different ones.
    if (prepared.size() > PatternDocument::mostColors)
        prepared.resize(PatternDocument::mostColors);

    QSet<QString> taken;
    for (PixelColor &entry : prepared) {
        // The first entry keeps its code. In A, A, A1 the second becomes A2, since A1 is already
        // given to the third.
        if (taken.contains(entry.code.toUpper())) {
            entry.code = unusedCode(entry.code, given);
            // Noted at once, so that a further A gets another number.
            given += entry.code.toUpper();
        }
        taken += entry.code.toUpper();
    }
    return prepared;
}

// Turns an unreadable colour into a Failure that names the entry, rather than matching it to
// something arbitrary.
static QRgb readableColorOf(const PixelColor &entry)
{
    const auto color = parseHexColor(entry.color);
    if (!color)
        throw Failure(QString("the colour of %1 cannot be read: %2").arg(entry.code, entry.color));
    return *color;
}

PatternDocument remapDocumentPalette(PaletteMatchAlgorithm algorithm, const QList<PixelColor> &target,
                                     const PatternDocument &document)
{
    QList<PixelColor> palette = prepareTargetPalette(target);
    if (palette.isEmpty())
        return document;

    // The editor reads eight digits in another order, so a document gets only six.
    for (PixelColor &entry : palette)
        entry.color = hexOf(readableColorOf(entry));
    // The matcher's results are used as indexes into this palette, so its order must not change
    // from here on.
    const PaletteMatcher matcher(palette, algorithm);
    const auto nearestCode = [&](QRgb color) { return palette[matcher.findNearestColor(color)].code; };
    // Begins with the codes of the document's own palette. Other values are added as cells bring
    // them up.
    QHash<QString, QString> codes;
    for (const PixelColor &entry : document.colors)
        codes.insert(entry.code, nearestCode(readableColorOf(entry)));

    // Layers and frames share most of their values, so each is looked for only once.
    const auto newCode = [&](const QString &value) {
        const auto known = codes.constFind(value);
        if (known != codes.cend())
            return *known;
        // A cell may hold a colour itself instead of a code. A code that the document's palette
        // lacks has no colour to compare and ends at the first entry.
        const auto color = value.startsWith('#') ? parseHexColor(value) : std::nullopt;
        return *codes.insert(value, color ? nearestCode(*color) : palette.first().code);
    };
    PatternDocument remapped = document;
    for (PatternFrame &frame : remapped.frames) {
        for (PatternLayer &layer : frame.layers)
            layer.pixels = recodeCells(layer.pixels, newCode);
    }
    remapped.colors = palette;
    remapped.updatedAt = QDateTime::currentDateTime();
    return remapped;
}

PatternDocument limitDocumentColors(const PatternDocument &document, int limit, PaletteMatchAlgorithm algorithm)
{
    // Sorted by code, which together with the stable sort below settles ties: with A 5 times, B
    // and C 3 times each and a limit of 2, A and B stay.
    std::map<QString, int> counts;
    // Hidden layers count too.
    for (const PatternLayer &layer : document.frames.value(0).layers)
        layer.pixels.visit([&](int, int, const QString &code) { ++counts[code]; });
    if (limit >= int(counts.size()))
        return document;

    std::vector<std::pair<QString, int>> sorted(counts.begin(), counts.end());
    std::ranges::stable_sort(sorted, std::greater(), &std::pair<QString, int>::second);
    // A negative limit would otherwise become a huge size.
    sorted.resize(std::max(limit, 0));
    QList<PixelColor> kept;
    // The kept entries stay in the order of the palette, not in that of their counts.
    std::ranges::copy_if(document.colors, std::back_inserter(kept), [&](const PixelColor &entry) {
        return std::ranges::find(sorted, entry.code, &std::pair<QString, int>::first) != sorted.end();
    });
    return remapDocumentPalette(algorithm, kept, document);
}
