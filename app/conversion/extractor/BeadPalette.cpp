/*
 * Prepares the beads once, with their look and the penalties that depend on them alone, so that
 * comparing a wanted colour with many beads stays cheap. The wanted colour likewise carries its
 * own weights, and the loss combines both sides.
 */
#include "BeadPalette.h"

#include "conversion/extractor/EvenColor.h"
#include "patterns/colors/HexColor.h"
#include "patterns/colors/NearestLook.h"

/// Also knows the short form "#RGB". What cannot be read is black.
static QRgb beadColor(const QString &text)
{
    QString digits = text.trimmed();
    if (digits.startsWith('#'))
        digits.remove(0, 1);
    if (digits.size() == 3) {
        // From the back, so that the digits still to be doubled keep their places: "abc" becomes
        // "abcc", "abbcc", "aabbcc".
        for (const int place : {2, 1, 0})
            digits.insert(place, digits[place]);
    }
    return parseHexColor(digits).value_or(0) | 0xFF000000;
}

PreparedPalette::PreparedPalette(const QList<PixelColor> &palette)
{
    QList<PixelColor> known;
    for (const PixelColor &bead : palette) {
        const PixelColor entry = withFreeCode(bead, known);
        known += entry;
        const QRgb color = beadColor(entry.color);
        const Lab look = evenColor(color);
        // With a = -10 and b = 8, green is 8 and the penalty 512. With b = 40 it is 0, so a
        // strongly yellow green is spared.
        const double green = std::max(0.0, -look.a - std::abs(look.b) / 4);
        m_entries.push_back({entry.code, color, look, chromaOf(look), 8 * green * green});
    }
}

WantedColor::WantedColor(const Lab &look)
    : look(look)
    , chroma(chromaOf(look))
    , warmth(std::clamp((look.a + 1) / 4, 0.0, 1.0))
{
    // A strong blue has a little red, as navy does.
    const double mostRed = std::max(-1.0, -look.b / 2 - 12);
    // At b = -20 the blueness is full up to a = -5 and gone from a = -1; at b = -40 it is still
    // full at a = 4.
    blueness = std::clamp((mostRed - look.a) / 4, 0.0, 1.0) * std::clamp((-look.b - 4) / 8, 0.0, 1.0);
}

double PreparedPalette::lossOf(const WantedColor &wanted, int bead) const
{
    const PreparedColor &entry = m_entries[bead];
    const double lightness = wanted.look.lightness - entry.look.lightness;
    const double a = wanted.look.a - entry.look.a;
    const double b = wanted.look.b - entry.look.b;
    // One-sided: a bead paler than the wanted colour pays nothing extra.
    const double excess = std::max(0.0, entry.chroma - wanted.chroma);
    const double redness = std::max(0.0, entry.look.a - std::max(0.0, wanted.look.a));
    return lightness * lightness + a * a + b * b + 0.5 * excess * excess + wanted.warmth * entry.greenness
        + wanted.blueness * 8 * redness * redness;
}

int PreparedPalette::nearestPaletteIndex(const Lab &look, const std::vector<int> &beads) const
{
    const WantedColor wanted(look);
    // The search gives a place in the list, which is turned back into an index of the palette.
    return beads[placeOfSmallest(qsizetype(beads.size()), [&](qsizetype i) { return lossOf(wanted, beads[i]); })];
}
