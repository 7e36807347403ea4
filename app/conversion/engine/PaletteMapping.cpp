/*
 * Chooses a place in the palette for each pixel, row by row from the top left. What is looked up
 * is the pixel's own colour, a rounded one, one shifted by a fixed pattern, or one corrected by
 * the errors of earlier pixels. The last kind depends on the order of the walk, because errors are
 * handed only to pixels that are still to come.
 */
#include "PaletteMapping.h"

#include "conversion/engine/VisiblePixels.h"

#include <cmath>
#include <span>

namespace {

double clampChannel(double value) { return std::clamp(value, 0.0, 255.0); }

/// Where a share of a pixel's error goes, and how large it is.
struct ErrorShare {
    // Steps from the present pixel. None may point up, or to the left in the same row, as those
    // pixels are done.
    int right, down;
    double share;
};
// These shares add up to 1, so the whole error is handed on.
constexpr ErrorShare floydSteinbergShares[] = {{1, 0, 7 / 16.0}, {-1, 1, 3 / 16.0}, {0, 1, 5 / 16.0}, {1, 1, 1 / 16.0}};
// Six eighths hand on three quarters of the error; the rest is dropped.
constexpr ErrorShare atkinsonShares[] = {{1, 0, 1 / 8.0}, {2, 0, 1 / 8.0}, {-1, 1, 1 / 8.0},
                                         {0, 1, 1 / 8.0}, {1, 1, 1 / 8.0}, {0, 2, 1 / 8.0}};

std::span<const ErrorShare> sharesOf(ImagePixelAlgorithm algorithm)
{
    switch (algorithm) {
    case ImagePixelAlgorithm::floydSteinberg:
        return floydSteinbergShares;
    case ImagePixelAlgorithm::atkinson:
        return atkinsonShares;
    // Without shares spread does nothing.
    default:
        return {};
    }
}

/// What the palette's colours missed so far, for the pixels that are still to come.
class ErrorDiffusion {
public:
    // With no shares there is no buffer either, so corrected may be called only for an algorithm
    // that has some.
    ErrorDiffusion(QSize size, std::span<const ErrorShare> shares)
        : m_size(size)
        , m_shares(shares)
        , m_errors(shares.empty() ? 0 : size_t(size.width()) * size.height())
    {
    }

    RealColor corrected(const RealColor &color, int x, int y) const
    {
        const RealColor &error = m_errors[placeOf(x, y)];
        return {clampChannel(color[0] + error[0]), clampChannel(color[1] + error[1]),
                clampChannel(color[2] + error[2])};
    }

    // The wanted colour already contains the errors received, so they travel on. If a channel
    // wants 100 and gets 84, Floyd-Steinberg hands 7 of the 16 to the right and 3, 5 and 1 to the
    // row below.
    void spread(const RealColor &wanted, const RealColor &chosen, int x, int y)
    {
        for (const auto &[right, down, share] : m_shares) {
            // Shares that fall beyond the left, right or lower edge are lost. The upper edge needs
            // no test, as no share goes up.
            if (x + right < 0 || x + right >= m_size.width() || y + down >= m_size.height())
                continue;
            RealColor &error = m_errors[placeOf(x + right, y + down)];
            for (size_t channel = 0; channel < error.size(); ++channel)
                error[channel] += (wanted[channel] - chosen[channel]) * share;
        }
    }

private:
    size_t placeOf(int x, int y) const { return size_t(y) * m_size.width() + x; }

    QSize m_size;
    std::span<const ErrorShare> m_shares;
    std::vector<RealColor> m_errors;
};

/// Levels of 24, which give calm areas.
double quantized(double channel) { return clampChannel(std::round(channel / 24) * 24); }

/// A fixed pattern of lighter and darker pixels.
double bayerOffset(int x, int y)
{
    // The entries 0 to 15 become offsets from -30 to 30. Their mean is zero, so an area keeps its
    // brightness on the whole.
    constexpr int matrix[4][4] = {{0, 8, 2, 10}, {12, 4, 14, 6}, {3, 11, 1, 9}, {15, 7, 13, 5}};
    return (matrix[y % 4][x % 4] - 7.5) * 4;
}

} // namespace

QList<qint16> mapToPalette(const QImage &picture, const PaletteTable &palette, ImagePixelAlgorithm algorithm,
                           const Progress &progress)
{
    ErrorDiffusion diffusion(picture.size(), sharesOf(algorithm));
    const auto wantedColor = [&](QRgb pixel, int x, int y) -> RealColor {
        const RealColor color{double(qRed(pixel)), double(qGreen(pixel)), double(qBlue(pixel))};
        switch (algorithm) {
        case ImagePixelAlgorithm::nearest:
            return color;
        case ImagePixelAlgorithm::quantized:
            // A channel of 130 becomes 120. 255 would become 264 and is held at 255.
            return {quantized(color[0]), quantized(color[1]), quantized(color[2])};
        case ImagePixelAlgorithm::bayerDither: {
            // One offset for all three channels shifts the brightness rather than the hue.
            const double offset = bayerOffset(x, y);
            return {clampChannel(color[0] + offset), clampChannel(color[1] + offset), clampChannel(color[2] + offset)};
        }
        case ImagePixelAlgorithm::floydSteinberg:
        case ImagePixelAlgorithm::atkinson:
            break;
        }
        return diffusion.corrected(color, x, y);
    };

    QList<qint16> cells;
    cells.reserve(qsizetype(picture.width()) * picture.height());
    for (int y = 0; y < picture.height(); ++y) {
        progress.reach(double(y) / picture.height());
        const auto *line = reinterpret_cast<const QRgb *>(picture.constScanLine(y));
        for (int x = 0; x < picture.width(); ++x) {
            // An empty cell hands nothing on, and errors that it has received end here.
            if (qAlpha(line[x]) < leastAlpha) {
                cells += -1;
                continue;
            }
            const RealColor wanted = wantedColor(line[x], x, y);
            const int nearest = palette.findNearestPaletteColor(wanted);
            // Must come before the next pixel is looked up, since that one may take a share of
            // this error.
            diffusion.spread(wanted, palette[nearest], x, y);
            cells += qint16(nearest);
        }
    }
    return cells;
}
