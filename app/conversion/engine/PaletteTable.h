#pragma once

#include "conversion/engine/ImageConvertRequest.h"
#include "patterns/colors/Lab.h"

#include <QList>
#include <array>
#include <vector>

/// Red, green and blue from 0 to 255. Dithering gives fractions.
using RealColor = std::array<double, 3>;

/// The conversion's own way to Lab, with rounded constants: white is not quite neutral in it. With the exact ones of
/// labFromRgb the same picture would give another pattern.
Lab rgbToLab(const RealColor &color);

/// A palette made ready for many searches. It must not be empty.
class PaletteTable {
public:
    PaletteTable(const QList<QRgb> &palette, ImageColorDistanceMethod method);

    const RealColor &operator[](int place) const { return m_colors[place]; }

    /// The place of the colour nearest to another, the first of equally near ones.
    int findNearestPaletteColor(const RealColor &color) const;

private:
    ImageColorDistanceMethod m_method;
    std::vector<RealColor> m_colors;
    std::vector<Lab> m_labs;
};
