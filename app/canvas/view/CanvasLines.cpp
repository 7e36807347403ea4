#include "CanvasLines.h"

namespace {

constexpr QRgb centerLineColor = 0xCCFF4081;
constexpr QRgb axisColor = 0xCC00CFFF;

class Lines {
public:
    Lines(QSize canvas, const ViewPlace &place, QSizeF view)
        : m_canvas(canvas)
        , m_place(place)
        , m_seen(QRectF({}, view) & place.toView(QRectF({}, canvas)))
    {
    }

    /// A line along a column border, from one row to another; rows and columns change places for a horizontal one.
    void draw(Qt::Orientation orientation, double position, double width, QRgb color, double from, double to)
    {
        const QPointF start = orientation == Qt::Vertical ? QPointF(position, from) : QPointF(from, position);
        const double length = (to - from) * m_place.cell();
        const double shown = width * m_place.zoom;
        // A line thinner than a pixel is drawn fainter instead.
        const double thickness = std::max(shown, 1.0);
        const double alpha = qAlpha(color) * std::min(shown, 1.0);
        const QPointF corner = m_place.toView(start);
        const QRectF line = orientation == Qt::Vertical
            ? QRectF(corner.x() - thickness / 2, corner.y(), thickness, length)
            : QRectF(corner.x(), corner.y() - thickness / 2, length, thickness);
        const QRectF area = line & m_seen.adjusted(-thickness, -thickness, thickness, thickness);
        if (alpha >= 2 && !area.isEmpty())
            bars.append({area, (color & 0xFFFFFF) | uint(alpha) << 24});
    }

    void drawEvery(int interval, double width, QRgb color)
    {
        const QPointF first = m_place.toCells(m_seen.topLeft());
        const QPointF last = m_place.toCells(m_seen.bottomRight());
        const auto draw = [&](Qt::Orientation orientation, double from, double to, int length) {
            const int start = int(std::ceil(std::floor(from) / interval)) * interval;
            for (int position = start; position <= std::ceil(to); position += interval) {
                if (interval == 1 || position > 0)
                    this->draw(orientation, position, width, color, 0, length);
            }
        };
        draw(Qt::Vertical, first.x(), last.x(), m_canvas.height());
        draw(Qt::Horizontal, first.y(), last.y(), m_canvas.width());
    }

    /// A dash of two cells, then a gap of one and a half.
    void drawAxis(Qt::Orientation orientation)
    {
        const bool isVertical = orientation == Qt::Vertical;
        const double middle = (isVertical ? m_canvas.width() : m_canvas.height()) / 2.0;
        const double length = isVertical ? m_canvas.height() : m_canvas.width();
        for (double from = 0; from < length; from += 3.5)
            draw(orientation, middle, 1.5, axisColor, from, std::min(from + 2, length));
    }

    QList<Bar> bars;

private:
    QSize m_canvas;
    ViewPlace m_place;
    QRectF m_seen;
};

bool mirrorsSideways(SymmetryMode mode) { return mode == SymmetryMode::horizontal || mode == SymmetryMode::both; }
bool mirrorsUpright(SymmetryMode mode) { return mode == SymmetryMode::vertical || mode == SymmetryMode::both; }

} // namespace

QList<Bar> canvasLines(QSize canvas, const CanvasDisplaySettings &display, SymmetryMode symmetry,
                       const ViewPlace &place, QSizeF view)
{
    Lines lines(canvas, place, view);
    if (display.showGrid)
        lines.drawEvery(1, 1, display.gridColor);
    if (display.showGrid && display.showSectionGrid) {
        if (display.sectionMinorInterval >= 2)
            lines.drawEvery(display.sectionMinorInterval, display.sectionMinorWidth, display.sectionMinorColor);
        if (display.sectionMajorInterval >= 2)
            lines.drawEvery(display.sectionMajorInterval, display.sectionMajorWidth, display.sectionMajorColor);
    }
    if (display.showCenterLines) {
        lines.draw(Qt::Vertical, canvas.width() / 2.0, 1, centerLineColor, 0, canvas.height());
        lines.draw(Qt::Horizontal, canvas.height() / 2.0, 1, centerLineColor, 0, canvas.width());
    }
    if (mirrorsSideways(symmetry))
        lines.drawAxis(Qt::Vertical);
    if (mirrorsUpright(symmetry))
        lines.drawAxis(Qt::Horizontal);
    return lines.bars;
}

QList<Bar> outlinedArea(const QRectF &area, QRgb color, double border)
{
    const auto faded = [color](double opacity) { return (color & 0xFFFFFF) | uint(qAlpha(color) * opacity) << 24; };
    const QRgb line = faded(0.7);
    const double width = std::max(border, 1.0);
    const QRectF outer = area.adjusted(-width / 2, -width / 2, width / 2, width / 2);
    const QRectF inner = area.adjusted(width / 2, width / 2, -width / 2, -width / 2);
    return {
        {area, faded(0.35)},
        {{outer.left(), outer.top(), outer.width(), width}, line},
        {{outer.left(), outer.bottom() - width, outer.width(), width}, line},
        {{outer.left(), inner.top(), width, inner.height()}, line},
        {{outer.right() - width, inner.top(), width, inner.height()}, line},
    };
}

QList<AxisArrow> axisArrows(QSize canvas, SymmetryMode symmetry, const ViewPlace &place)
{
    const double width = canvas.width();
    const double height = canvas.height();
    QList<AxisArrow> arrows;
    if (mirrorsSideways(symmetry))
        arrows += {{place.toView({2, height / 2}), 0}, {place.toView({width - 2, height / 2}), 180}};
    if (mirrorsUpright(symmetry))
        arrows += {{place.toView({width / 2, 2}), 90}, {place.toView({width / 2, height - 2}), 270}};
    return arrows;
}
