#include "SelectionOutline.h"

QList<ViewPicture> selectionOutline(const QRectF &area, QRgb color, int phase, QSizeF view, double pixelRatio)
{
    const qint64 step = std::max(std::lround(pixelRatio), 1l);
    const qint64 period = outlinePhases * step;
    const double width = std::max(1.0, std::round(1.5 * pixelRatio)) / pixelRatio;
    const auto onPixel = [pixelRatio](double place) { return std::round(place * pixelRatio) / pixelRatio; };
    const QRectF outline(QPointF(onPixel(area.left()), onPixel(area.top())),
                         QPointF(onPixel(area.right()), onPixel(area.bottom())));
    const QRectF seen = outline.adjusted(-width, -width, width, width) & QRectF({}, view);

    // One pixel of the screen after the other, measured from the corner, whatever the view hides.
    const auto dashes = [&](double from, double to, double corner, int way) {
        QImage image(int(std::ceil((to - from) * pixelRatio)), 1, QImage::Format_ARGB32_Premultiplied);
        auto *pixels = reinterpret_cast<QRgb *>(image.scanLine(0));
        const qint64 start =
            std::llround((from - corner) * pixelRatio) + (way < 0 ? phase : outlinePhases - phase) * step;
        for (int i = 0; i < image.width(); ++i)
            pixels[i] = (start + i + period) % period < period / 2 ? color : 0xFF000000;
        return image;
    };
    QList<ViewPicture> pictures;
    if (seen.isEmpty())
        return pictures;
    for (const auto &[y, way] : {std::pair(outline.top() - width, 1), std::pair(outline.bottom(), -1)}) {
        if (y + width > 0 && y < view.height())
            pictures += {{seen.left(), y, seen.width(), width}, dashes(seen.left(), seen.right(), outline.left(), way)};
    }
    for (const auto &[x, way] : {std::pair(outline.left() - width, -1), std::pair(outline.right(), 1)}) {
        if (x + width > 0 && x < view.width())
            pictures += {{x, seen.top(), width, seen.height()},
                         dashes(seen.top(), seen.bottom(), outline.top(), way).transformed(QTransform().rotate(90))};
    }
    return pictures;
}
