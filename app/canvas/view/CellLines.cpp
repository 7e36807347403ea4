/*
 * Each direction of the board is drawn once into a strip, which becomes a picture spanning the
 * visible part of the other direction. drawAcross clips the board to the view and calls the given
 * function for both directions; outlinedCells puts a plain fill first and adds two such pictures
 * for each frame.
 */
#include "CellLines.h"

#include "canvas/view/LineStrip.h"

QList<ViewPicture> drawAcross(QSize board, const ViewPlace &place, QSizeF view, double pixelRatio,
                              const std::function<void(LineStrip &, double origin, int first, int last)> &draw)
{
    const QRectF seen = QRectF({}, view) & place.toView(QRectF({}, board));
    if (seen.isEmpty())
        return {};
    const auto strip = [&](double from, double to, double origin, int cells) {
        LineStrip strip(from, to, pixelRatio);
        // Rounded down here and up below, so cells cut by the edge count: with cells of 10, origin
        // -25 and a strip from 0 to 100, first is 2 and last 13, unless the board ends earlier.
        const int first = std::clamp(int((from - origin) / place.cell()), 0, cells);
        const int last = std::clamp(int(std::ceil((to - origin) / place.cell())), 0, cells);
        draw(strip, origin, first, last);
        return strip;
    };
    return {strip(seen.left(), seen.right(), place.origin.x(), board.width())
                .picture(Qt::Horizontal, seen.top(), seen.bottom()),
            strip(seen.top(), seen.bottom(), place.origin.y(), board.height())
                .picture(Qt::Vertical, seen.left(), seen.right())};
}

QList<ViewPicture> outlinedCells(QSize board, QRgb fill, const QList<CellFrame> &frames, const ViewPlace &place,
                                 QSizeF view, double pixelRatio)
{
    QImage ground(1, 1, QImage::Format_ARGB32_Premultiplied);
    // This format stores premultiplied colours, and setPixel does not convert.
    ground.setPixel(0, 0, qPremultiply(fill));
    QList<ViewPicture> pictures{{place.toView(QRectF({}, board)) & QRectF({}, view), ground}};
    const double cell = place.cell();
    for (const CellFrame &frame : frames) {
        const auto draw = [&](LineStrip &strip, double origin, int first, int last) {
            // The last border closes cell last - 1, so no cell starts there.
            for (int i = first; i < last; ++i) {
                strip.draw(origin + (i + frame.inset) * cell, frame.width * cell, frame.color, false);
                strip.draw(origin + (i + 1 - frame.inset) * cell, frame.width * cell, frame.color, false);
            }
        };
        pictures += drawAcross(board, place, view, pixelRatio, draw);
    }
    return pictures;
}
