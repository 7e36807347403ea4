#pragma once

#include "conversion/extractor/CellGrid.h"
#include "patterns/document/PatternDocument.h"

struct PreparedColor {
    QString code;
    QRgb color;
    /// As evenColor, and how strong it is there.
    Lab look;
    double chroma;
    /// How wrong it is for warm colours.
    double greenness;
};

/// A colour to look for, ready for many comparisons.
struct WantedColor {
    explicit WantedColor(const Lab &look);

    Lab look;
    double chroma;
    /// How much it is one of the warm colours, and how much one of the blue ones and no violet, 0 to 1.
    double warmth;
    double blueness;
};

/// The beads that a pattern may use, ready for many comparisons.
class PreparedPalette {
public:
    explicit PreparedPalette(const QList<PixelColor> &palette);

    const std::vector<PreparedColor> &entries() const { return m_entries; }
    const PreparedColor &operator[](int index) const { return m_entries[index]; }

    /// How badly a bead shows a colour: the square of their distance, and more when the bead is the stronger colour,
    /// green where the colour is warm, or violet where it is blue. A grey wall may become another grey, but not pink;
    /// brown hair any brown, but not green; and the sky has no purple clouds.
    double lossOf(const WantedColor &wanted, int bead) const;
    /// The one of some beads that shows a colour best, the first of equals. There must be one.
    int nearestPaletteIndex(const Lab &look, const std::vector<int> &beads) const;
    /// How different two beads look.
    double pairDistance(int first, int second) const { return cie76(m_entries[first].look, m_entries[second].look); }

private:
    std::vector<PreparedColor> m_entries;
};
