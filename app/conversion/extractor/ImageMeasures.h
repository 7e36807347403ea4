#pragma once

#include "conversion/extractor/ExtractorProfiles.h"

#include <QImage>
#include <array>

inline double lumaOf(QRgb color) { return 0.2126 * qRed(color) + 0.7152 * qGreen(color) + 0.0722 * qBlue(color); }

/// How often each brightness occurs.
class LumaHistogram {
public:
    void add(double luma)
    {
        ++m_counts[std::min(255, int(luma + 0.5))];
        ++m_total;
    }
    /// The brightness that a fraction of the pixels does not exceed.
    int percentile(double fraction) const;

private:
    std::array<int, 256> m_counts{};
    int m_total = 0;
};

/// What tells a drawing from a photo.
struct ImageMeasures {
    double distinctColorRatio = 0;
    double meanGradient = 0;
    int lumaSpread = 0;
};

/// For pictures in ARGB32.
ImageMeasures measureImage(const QImage &image);
const ExtractorProfile &chooseProfile(const QImage &image, PixelConvertStyle style);
