/*
 * Translates the cells of a pattern into places in one list of colours, so that drawing needs no
 * text. Beads outside the board are dropped first; then colorsNeeded gives the colours of the
 * palette, codes found only in cells are added behind them, and at last each bead gets the place
 * of its colour. Cells that no bead reaches keep -1.
 */
#include "BoardPattern.h"

#include "core/failure/Failure.h"
#include "patterns/colors/ColorUsage.h"
#include "patterns/colors/HexColor.h"
#include "patterns/document/PatternDocument.h"
#include "tasks/records/BeadTask.h"

/// The library may be damaged.
static QSize possible(QSize size)
{
    if (!PatternDocument::isPossibleSide(size.width()) || !PatternDocument::isPossibleSide(size.height()))
        throw Failure(QString("it cannot be %1 x %2 cells large").arg(size.width()).arg(size.height()));
    return size;
}

// The member size comes before places, so an impossible size throws before the list for all cells
// is allocated.
BoardPattern::BoardPattern(QSize size, const QList<PixelColor> &palette, const LayerCells &cells)
    : size(possible(size))
    , places(qsizetype(size.width()) * size.height(), -1)
{
    // Only what lies on the board is copied, so beads outside neither count nor bring in colours
    // of their own.
    LayerCells beads;
    cells.numbers().visit(QRect({}, size),
                          [&](int x, int y, LayerCells::Number number) { beads.set(x, y, cells.textOf(number)); });
    QHash<QString, int> placeOfKey;
    for (const BeadTaskColor &color : colorsNeeded({palette, beads, {}})) {
        placeOfKey.insert(normalizeColorKey(color.colorCode), int(colors.size()));
        colors += {normalizeColorKey(color.colorCode), color.colorCode,
                   hexOf(parseHexColor(color.colorHex).value_or(neutralColor)), color.requiredCount};
    }
    // A cell may also name an entry of the palette by its colour: of several the first is meant.
    for (const PixelColor &entry : palette) {
        // Entries whose code is not among the colours needed are passed over, and a key that
        // exists already keeps its place.
        const int place = placeOfKey.value(normalizeColorKey(entry.code), -1);
        if (const QString hex = normalizeColorKey(entry.color); place >= 0 && !placeOfKey.contains(hex))
            placeOfKey.insert(hex, place);
    }

    // The colours before this place have their count from colorsNeeded; adding the cells to them
    // again would double it.
    const qsizetype known = colors.size();
    const QList<int> counts = beads.countByNumber();
    // Its index is the number of a cell text. Number 0 gets -1, and the loop has to add exactly
    // one entry for each further number to keep the two in step.
    QList<int> placeOfNumber{-1};
    for (LayerCells::Number number = 1; number < LayerCells::Number(counts.size()); ++number) {
        const QString text = beads.textOf(number);
        const QString key = normalizeColorKey(text);
        if (!placeOfKey.contains(key)) { // a code that the palette lacks
            placeOfKey.insert(key, int(colors.size()));
            colors += {key, text, hexOf(neutralColor), 0};
        }
        const int place = placeOfKey[key];
        // Spellings with the same key share a place, so their cells add up: 3 of one and 4 of
        // another make 7.
        if (place >= known)
            colors[place].count += counts[number];
        placeOfNumber += place;
    }
    beads.numbers().visit([&](int x, int y, LayerCells::Number number) {
        places[qsizetype(y) * size.width() + x] = placeOfNumber[number];
    });
}

int BoardPattern::placeOf(const QString &key) const
{
    // The key is normalized here, so callers may pass the code in another spelling.
    const auto color = std::ranges::find(colors, normalizeColorKey(key), &BoardColor::key);
    return color == colors.end() ? -1 : int(color - colors.begin());
}
