#pragma once

#include <QPointF>
#include <QRectF>
#include <cmath>

/// How the canvas lies in its view: how large it is shown, and where its corner is.
struct ViewPlace {
    /// Pixels that a cell takes at zoom 1.
    static constexpr double cellSize = 20;
    /// Shows the largest canvas as a whole even in a small window.
    static constexpr double smallest = 0.005;
    /// Below it, others would be lost to sight.
    static constexpr double usualSmallest = 0.05;
    static constexpr double largest = 40;

    double zoom = 1;
    QPointF origin;

    double cell() const { return cellSize * zoom; }
    /// How much thicker lines become. On huge cells they would only hide the picture.
    double lineScale() const { return std::min(zoom, 2.0); }
    QPointF toCells(QPointF position) const { return (position - origin) / cell(); }
    QPointF toView(QPointF cells) const { return cells * cell() + origin; }
    QRectF toView(const QRectF &cells) const { return {toView(cells.topLeft()), cells.size() * cell()}; }

    /// Zooms by a factor, but not below a limit, and keeps what lies under a position.
    ViewPlace zoomedAt(QPointF position, double factor, double limit) const
    {
        const double next = std::clamp(zoom * factor, limit, largest);
        return {next, position - (position - origin) * (next / zoom)};
    }

    /// The whole canvas in the middle of a part of the view, of which it takes a share.
    static ViewPlace fitting(QSizeF canvas, const QRectF &room, double share)
    {
        const QSizeF size = canvas * cellSize;
        const double fitted = std::min(room.width() / size.width(), room.height() / size.height()) * share;
        const double zoom = std::clamp(fitted, smallest, largest);
        return {zoom, room.center() - QPointF(size.width(), size.height()) * zoom / 2};
    }

    bool operator==(const ViewPlace &) const = default;
};
