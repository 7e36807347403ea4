/*
 * Paints a row of screen pixels that draw() fills with marks and picture() stretches across a side
 * of the view. Positions inside are device pixels counted from m_start, a whole pixel, so that
 * marks meet the screen's grid.
 */
#include "LineStrip.h"

#include "canvas/view/Blend.h"

#include <QTransform>

LineStrip::LineStrip(double from, double to, double pixelRatio)
    : m_ratio(pixelRatio)
    , m_start(std::floor(from * pixelRatio))
    , m_image(int(std::ceil(to * pixelRatio) - m_start) + 1, 1, QImage::Format_ARGB32_Premultiplied)
{
    m_image.fill(Qt::transparent);
}

void LineStrip::draw(double middle, double width, QRgb color, bool isSharp)
{
    const double thickness = std::max(width * m_ratio, 1.0);
    // A mark 0.5 wide at ratio 1 is drawn one pixel thick with half its alpha.
    const double opacity = std::min(width * m_ratio, 1.0) * qAlpha(color);
    double from = middle * m_ratio - m_start - thickness / 2;
    double to = from + thickness;
    if (isSharp) {
        from = std::floor(from + 0.5);
        to = from + std::round(thickness);
    }
    auto *pixels = reinterpret_cast<QRgb *>(m_image.scanLine(0));
    for (int i = int(std::max(from, 0.0)); i < std::min(to, double(m_image.width())); ++i) {
        // The part of pixel i that is covered: a mark from 2.25 to 3.25 gives pixel 2 a share of
        // 0.75 and pixel 3 one of 0.25.
        const double share = std::min(to, i + 1.0) - std::max(from, double(i));
        const uint alpha = uint(std::lround(opacity * share));
        pixels[i] = blendPremultiplied(qPremultiply((color & 0xFFFFFF) | alpha << 24), pixels[i]);
    }
}

ViewPicture LineStrip::picture(Qt::Orientation orientation, double from, double to) const
{
    const double start = m_start / m_ratio;
    const double length = m_image.width() / m_ratio;
    if (orientation == Qt::Horizontal)
        return {{start, from, length, to - from}, m_image};
    return {{from, start, to - from, length}, m_image.transformed(QTransform().rotate(90))};
}
