/*
 * Prepares the lines over the canvas as pictures and bars in view coordinates. canvasLines cuts
 * the canvas to what is seen, then adds grid and centre lines, and after them the dashed axes of
 * symmetry with their arrows. Parallel lines are gathered in one strip along the side they cross,
 * which is then spread over the other side as a single picture. outlinedArea stands apart and
 * makes a tinted rectangle with a border.
 */
#include "CanvasLines.h"

#include "canvas/view/LineStrip.h"

#include <QPainter>

namespace {

constexpr QRgb centerLineColor = 0xCCFF4081;
constexpr QRgb axisColor = 0xCC00CFFF;
constexpr QRgb arrowColor = 0xDD00CFFF;
constexpr double largestArrow = 24;

/// Points to the right.
QImage arrowPicture()
{
    QImage image(64, 64, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor::fromRgba(arrowColor));
    const QPointF tip(64, 32);
    // Both corners lie 64 from the tip, about 55 back and 33 up or down, so the arrow takes up the
    // whole height of the picture.
    const auto corner = [&](double angle) { return tip - QPointF(std::cos(angle), std::sin(angle)) * 64; };
    painter.drawPolygon(QPolygonF{tip, corner(0.55), corner(-0.55)});
    return image;
}

/// The arrow points into a direction: (1, 0) to the right, (0, 1) down.
ViewPicture arrow(QPointF tip, QPoint direction, double length)
{
    // Drawn and turned once, then shared by all later calls. Positive angles turn clockwise here,
    // as y grows downwards.
    static const QImage right = arrowPicture();
    static const QImage down = right.transformed(QTransform().rotate(90));
    static const QImage left = right.transformed(QTransform().rotate(180));
    static const QImage up = right.transformed(QTransform().rotate(270));
    const QImage &image = direction.x() > 0 ? right : direction.x() < 0 ? left : direction.y() > 0 ? down : up;
    // Half a length back from the tip: for a tip at (100, 50), pointing right with length 20, the
    // picture covers 80 to 100 across and 40 to 60 down.
    const QPointF middle = tip - QPointF(direction) * length / 2;
    return {{middle - QPointF(length, length) / 2, QSizeF(length, length)}, image, true};
}

/// All lines that cross the canvas from one side to the other, by their places along the other two sides.
LineStrip crossingLines(double from, double to, int cells, double origin, double cell, double lineScale,
                        const CanvasDisplaySettings &display, double pixelRatio)
{
    LineStrip strip(from, to, pixelRatio);
    // Where lines stand closer than this, moving them to whole pixels would make waves.
    const bool isSharp = cell * pixelRatio >= 4;
    const auto drawEvery = [&](int interval, double width, QRgb color) {
        const int first = std::max(int((from - origin) / cell) / interval, 0) * interval;
        // The extra 1 keeps a line whose middle is just past the end, as part of its width may
        // still be seen.
        for (int i = first; i <= cells && i * cell + origin <= to + 1; i += interval) {
            // Section lines leave out the edge at 0, which the plain grid does draw.
            if (interval == 1 || i > 0)
                strip.draw(i * cell + origin, width * lineScale, color, isSharp);
        }
    };
    if (display.showGrid)
        drawEvery(1, 1, display.gridColor);
    if (display.showGrid && display.showSectionGrid) {
        // An interval below 2 means no such lines. It also keeps 0 away from drawEvery, which
        // divides by it and would never move on.
        if (display.sectionMinorInterval >= 2)
            drawEvery(display.sectionMinorInterval, display.sectionMinorWidth, display.sectionMinorColor);
        if (display.sectionMajorInterval >= 2)
            drawEvery(display.sectionMajorInterval, display.sectionMajorWidth, display.sectionMajorColor);
    }
    // An odd number of cells puts this line through the middle of a cell: 9 cells give 4.5.
    if (display.showCenterLines)
        strip.draw(cells / 2.0 * cell + origin, lineScale, centerLineColor);
    return strip;
}

/// Dashes of two cells with gaps of one and a half.
LineStrip dashes(double from, double to, int cells, double origin, double cell, double pixelRatio)
{
    LineStrip strip(from, to, pixelRatio);
    // Each dash and its gap take 3.5 cells. With 8 cells the dashes begin at 0, 3.5 and 7, and the
    // last is cut to 1 cell.
    for (double start = 0; start < cells; start += 3.5) {
        const double length = std::min(2.0, cells - start);
        // The strip takes the middle of a line and its width, so a dash is just a very wide line.
        strip.draw((start + length / 2) * cell + origin, length * cell, axisColor);
    }
    return strip;
}

} // namespace

QList<ViewPicture> canvasLines(QSize canvas, const CanvasDisplaySettings &display, SymmetryMode symmetry,
                               const ViewPlace &place, QSizeF view, double pixelRatio)
{
    // Nothing is made for parts of the canvas outside the view, which bounds the strips at any
    // zoom.
    const QRectF seen = QRectF({}, view) & place.toView(QRectF({}, canvas));
    if (seen.isEmpty())
        return {};
    const double cell = place.cell();
    QList<ViewPicture> pictures;
    if (display.showGrid || display.showCenterLines) {
        pictures += crossingLines(seen.left(), seen.right(), canvas.width(), place.origin.x(), cell, place.lineScale(),
                                  display, pixelRatio)
                        .picture(Qt::Horizontal, seen.top(), seen.bottom());
        pictures += crossingLines(seen.top(), seen.bottom(), canvas.height(), place.origin.y(), cell, place.lineScale(),
                                  display, pixelRatio)
                        .picture(Qt::Vertical, seen.left(), seen.right());
    }

    const QPointF middle = place.toView(QPointF(canvas.width(), canvas.height()) / 2);
    const QPointF end = place.toView(QPointF(canvas.width(), canvas.height()));
    const double axisWidth = std::max(1.5 * place.lineScale(), 1.0);
    // Two cells long, but no more than 24: cells of 8 give 16, cells of 20 give 24.
    const double arrowLength = std::min(2 * cell, largestArrow);
    // Two arrows face each other, each up to two cells long, so fewer than 4 cells could make them
    // overlap.
    const bool fitArrows = std::min(canvas.width(), canvas.height()) >= 4;
    const QPointF along(arrowLength, 0);
    const QPointF across(0, arrowLength);
    if (symmetry == SymmetryMode::horizontal || symmetry == SymmetryMode::both) {
        // Horizontal symmetry swaps left and right, so its axis stands upright and the dashes run
        // along the height.
        const LineStrip axis = dashes(seen.top(), seen.bottom(), canvas.height(), place.origin.y(), cell, pixelRatio);
        pictures += axis.picture(Qt::Vertical, middle.x() - axisWidth / 2, middle.x() + axisWidth / 2);
        if (fitArrows) {
            // The tip lies one arrow length inside the edge, so the arrow begins at the edge and
            // points inwards.
            pictures += arrow(QPointF(place.origin.x(), middle.y()) + along, {1, 0}, arrowLength);
            pictures += arrow(QPointF(end.x(), middle.y()) - along, {-1, 0}, arrowLength);
        }
    }
    if (symmetry == SymmetryMode::vertical || symmetry == SymmetryMode::both) {
        const LineStrip axis = dashes(seen.left(), seen.right(), canvas.width(), place.origin.x(), cell, pixelRatio);
        pictures += axis.picture(Qt::Horizontal, middle.y() - axisWidth / 2, middle.y() + axisWidth / 2);
        if (fitArrows) {
            pictures += arrow(QPointF(middle.x(), place.origin.y()) + across, {0, 1}, arrowLength);
            pictures += arrow(QPointF(middle.x(), end.y()) - across, {0, -1}, arrowLength);
        }
    }
    return pictures;
}

QList<Bar> outlinedArea(const QRectF &area, QRgb color, double border)
{
    // Scales only the alpha and keeps the colour channels: an alpha of 200 becomes 70 for the fill
    // and 140 for the border.
    const auto faded = [color](double opacity) { return (color & 0xFFFFFF) | uint(qAlpha(color) * opacity) << 24; };
    const QRgb line = faded(0.7);
    const double width = std::max(border, 1.0);
    // The border straddles the edge: a width of 2 lies 1 outside the area and 1 inside.
    const QRectF outer = area.adjusted(-width / 2, -width / 2, width / 2, width / 2);
    const QRectF inner = area.adjusted(width / 2, width / 2, -width / 2, -width / 2);
    // The fill comes first, then the bars. Those at the sides only span the height between the
    // upper and lower ones, because translucent bars that overlap would show darker corners.
    return {
        {area, faded(0.35)},
        {{outer.left(), outer.top(), outer.width(), width}, line},
        {{outer.left(), outer.bottom() - width, outer.width(), width}, line},
        {{outer.left(), inner.top(), width, inner.height()}, line},
        {{outer.right() - width, inner.top(), width, inner.height()}, line},
    };
}
