#include "BeadPalette.h"

#include "conversion/extractor/EvenColor.h"
#include "patterns/colors/HexColor.h"
#include "patterns/colors/NearestLook.h"

#include <QSet>

/// Also knows the short form "#RGB". What cannot be read is black.
static QRgb beadColor(const QString &text)
{
    QString digits = text.trimmed();
    if (digits.startsWith('#'))
        digits.remove(0, 1);
    if (digits.size() == 3) {
        for (const int place : {2, 1, 0})
            digits.insert(place, digits[place]);
    }
    return parseHexColor(digits).value_or(0) | 0xFF000000;
}

PreparedPalette::PreparedPalette(const QList<PixelColor> &palette)
{
    QSet<QString> codes;
    for (const PixelColor &entry : palette) {
        // Cells name their bead by its code, so a code that comes again could never be told from the first one.
        if (codes.contains(entry.code))
            continue;
        codes += entry.code;
        const QRgb color = beadColor(entry.color);
        const Lab look = evenColor(color);
        m_entries.push_back({entry.code, color, look, chromaOf(look)});
    }
}

double PreparedPalette::lossOf(const Lab &look, double chroma, int bead) const
{
    const PreparedColor &entry = m_entries[bead];
    const double lightness = look.lightness - entry.look.lightness;
    const double a = look.a - entry.look.a;
    const double b = look.b - entry.look.b;
    const double excess = std::max(0.0, entry.chroma - chroma);
    const double warmth = std::clamp((look.a + 1) / 4, 0.0, 1.0);
    const double green = std::max(0.0, -entry.look.a - entry.look.b / 4);
    return lightness * lightness + a * a + b * b + 0.5 * excess * excess + 8 * warmth * green * green;
}

int PreparedPalette::nearestPaletteIndex(const Lab &look, const std::vector<int> &beads) const
{
    const double chroma = chromaOf(look);
    return beads[placeOfSmallest(qsizetype(beads.size()), [&](qsizetype i) { return lossOf(look, chroma, beads[i]); })];
}
