/*
 * Makes small pictures for the view to show the selection: four dashed strips around a rectangle,
 * or one image of the edges of a mask. Both work in whole device pixels and divide by the pixel
 * ratio again only for the rectangle where a picture belongs, so lines stay sharp at fractional
 * ratios. Neither function keeps anything between calls; the dashes move because the caller passes
 * another phase.
 */
#include "SelectionOutline.h"

QList<ViewPicture> selectionOutline(const QRectF &area, QRgb color, int phase, QSizeF view, double pixelRatio)
{
    const qint64 step = std::max(std::lround(pixelRatio), 1l);
    const qint64 period = outlinePhases * step;
    // A whole number of device pixels, at least one: a ratio of 2 gives 3 pixels, which is 1.5 in
    // the view.
    const double width = std::max(1.0, std::round(1.5 * pixelRatio)) / pixelRatio;
    const auto onPixel = [pixelRatio](double place) { return std::round(place * pixelRatio) / pixelRatio; };
    const QRectF outline(QPointF(onPixel(area.left()), onPixel(area.top())),
                         QPointF(onPixel(area.right()), onPixel(area.bottom())));
    const QRectF seen = outline.adjusted(-width, -width, width, width) & QRectF({}, view);

    // One pixel of the screen after the other, measured from the corner, whatever the view hides.
    const auto dashes = [&](double from, double to, double corner, int way) {
        // One pixel thick, as the rectangle beside it in the picture carries the real width.
        QImage image(int(std::ceil((to - from) * pixelRatio)), 1, QImage::Format_ARGB32_Premultiplied);
        auto *pixels = reinterpret_cast<QRgb *>(image.scanLine(0));
        // With way 1 a higher phase lowers the start and the dashes move on; with -1 they move
        // back. At ratio 1 and from the corner itself, phase 0 colours pixels 0 to 3 and phase 1
        // pixels 1 to 4. The strip may begin one line width before the corner, so a period is
        // added below to keep the remainder from being negative.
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
    // The ways are opposite to those above, so the dashes run clockwise. Turning by 90 degrees
    // puts the left end of a strip at the top.
    for (const auto &[x, way] : {std::pair(outline.left() - width, -1), std::pair(outline.right(), 1)}) {
        if (x + width > 0 && x < view.width())
            pictures += {{x, seen.top(), width, seen.height()},
                         dashes(seen.top(), seen.bottom(), outline.top(), way).transformed(QTransform().rotate(90))};
    }
    return pictures;
}

ViewPicture contourOf(const CellMask &mask, const QRect &area, const ViewPlace &place, double pixelRatio)
{
    constexpr double smallestCell = 6;
    if (area.isEmpty() || place.cell() < smallestCell)
        return {};
    const int line = std::max(int(std::lround(pixelRatio)), 1);
    const auto toPixels = [&](QPoint cell) { return (place.toView(QPointF(cell)) * pixelRatio).toPoint(); };
    const QPoint corner = toPixels(area.topLeft());
    // The bottom right of a QRect is still inside it, hence one cell more for the end.
    const QPoint end = toPixels(area.bottomRight() + QPoint(1, 1));
    QImage image(end.x() - corner.x(), end.y() - corner.y(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    const auto fill = [&image](const QRect &pixels, QRgb color) {
        for (int y = pixels.top(); y <= pixels.bottom(); ++y)
            std::fill_n(reinterpret_cast<QRgb *>(image.scanLine(y)) + pixels.left(), pixels.width(), color);
    };

    // Side by side, as looking up each neighbour in its tile takes long.
    const QRect around = area.adjusted(-1, -1, 1, 1);
    const int width = around.width();
    // Chars, not bools, as a vector of bools could not hand out the pointers that at() returns.
    // The margin of one cell lets the neighbours of border cells be read, and no edge appears
    // where the selection goes on outside the area.
    std::vector<char> chosen(size_t(width) * size_t(around.height()));
    const auto at = [&](int x, int y) { return &chosen[size_t((y - around.top()) * width + x - around.left())]; };
    mask.visit(around, [&](int x, int y, bool) { *at(x, y) = true; });
    mask.visit(area, [&](int x, int y, bool) {
        const char *place = at(x, y);
        const bool isLeft = !place[-1];
        const bool isTop = !place[-width];
        const bool isRight = !place[1];
        const bool isBottom = !place[width];
        if (!isLeft && !isTop && !isRight && !isBottom)
            return;
        // Both ends are rounded by themselves, so neighbours meet without a gap: edges at 0, 6.5
        // and 13 pixels give cells from 0 to 6 and from 7 to 12.
        const QRect cell(toPixels({x, y}) - corner, toPixels({x + 1, y + 1}) - corner - QPoint(1, 1));
        // The light line lies inside the dark one. Only sides with an edge are inset; on the
        // others the light line runs up to the next cell.
        for (const auto &[color, inset] : {std::pair(0xFFFFFFFF, line), std::pair(0xFF000000, 0)}) {
            const QRect frame = cell.adjusted(isLeft * inset, isTop * inset, -isRight * inset, -isBottom * inset);
            if (isLeft)
                fill({frame.left(), frame.top(), line, frame.height()}, color);
            if (isTop)
                fill({frame.left(), frame.top(), frame.width(), line}, color);
            // right() is the last pixel inside: with 7 and a line of 2, pixels 6 and 7 are filled.
            if (isRight)
                fill({frame.right() - line + 1, frame.top(), line, frame.height()}, color);
            if (isBottom)
                fill({frame.left(), frame.bottom() - line + 1, frame.width(), line}, color);
        }
    });
    return {QRectF(QPointF(corner) / pixelRatio, QSizeF(image.size()) / pixelRatio), image};
}
