#include "ColoringLook.h"

#include "canvas/view/Blend.h"
#include "patterns/colors/HexColor.h"
#include "patterns/colors/Lab.h"

#include <QColor>

static bool standsOutFromGreys(QRgb color)
{
    constexpr double leastChroma = 30;
    const Lab seen = labFromRgb(color);
    return std::hypot(seen.a, seen.b) >= leastChroma && qGray(color) >= 90 && qGray(color) <= 230;
}

static QRgb highlightOf(QRgb color)
{
    constexpr QRgb green = 0xFF10B981;
    const QRgb greener = mix(color, green, 0.6); // grey, if the colour is a red
    return standsOutFromGreys(color) ? color : standsOutFromGreys(greener) ? greener : green;
}

/// Of a cell without its bead. It never gets as dark as a black bead, nor as light as a white one, or a picture in
/// black and white would look finished before it is begun.
static QRgb groundOf(QRgb color, double fading, bool isDark)
{
    constexpr double leastFading = 0.5;
    constexpr int lightest = 238;
    const QRgb ground = mix(grayOfColor(color), isDark ? 0xFFF5F5F5 : 0xFFFFFFFF, std::max(fading, leastFading));
    const int lightness = std::min(qGray(ground), lightest);
    return qRgb(lightness, lightness, lightness);
}

ColoringLook::ColoringLook(const ColoringPuzzle &puzzle, int selectedPlace, double fading, bool isDark)
    : m_empty(isDark ? 0xFF5C5C76 : 0xFFE0E0E0)
{
    for (int place = 0; place < puzzle.palette.size(); ++place) {
        const QRgb color = colorOf(puzzle.palette[place]) | 0xFF000000;
        QRgb ground = groundOf(color, fading, isDark);
        m_colors += color;
        m_grounds += place == selectedPlace ? 0 : ground;
        if (place == selectedPlace) {
            m_highlight = highlightOf(color);
            m_highlightFill = ground = mix(ground, m_highlight, 0.45);
        }
        // Only the ink depends on the ground: so numbers need not be written anew for each shade of it.
        const bool isInkDark = inkOn(ground) == 0xFF000000;
        m_numbers += {QString::number(place + 1), isInkDark ? "#FFFFFF" : "#000000"};
        m_labels += CellColor(m_numbers.last());
    }
}

QImage ColoringLook::picture(const ColoringPuzzle &puzzle, const QRect &area) const
{
    QImage image(area.size(), QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < area.height(); ++y) {
        auto *row = reinterpret_cast<QRgb *>(image.scanLine(y));
        qsizetype cell = puzzle.numberOf(area.topLeft() + QPoint(0, y));
        for (int x = 0; x < area.width(); ++x)
            row[x] = of(puzzle, cell++);
    }
    return image;
}
