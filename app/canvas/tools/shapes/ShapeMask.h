#pragma once

#include <QPolygonF>
#include <QRect>
#include <cmath>
#include <vector>

/// Collects the cells of a shape in a box.
class ShapeMask {
public:
    ShapeMask(QSize box, const QRect &wanted)
        : width(box.width())
        , height(box.height())
        , m_area(wanted & QRect({}, box))
        , m_cells(size_t(m_area.width()) * size_t(m_area.height()))
    {
    }

    const double width;
    const double height;
    const double centerX = (width - 1) / 2;
    const double centerY = (height - 1) / 2;
    const double radius = std::min(centerX, centerY);

    /// Adds the cells for which isInside(x, y) holds.
    template <class Test> void add(Test isInside)
    {
        for (int y = m_area.top(); y <= m_area.bottom(); ++y) {
            for (int x = m_area.left(); x <= m_area.right(); ++x) {
                if (isInside(x, y))
                    mark(x, y);
            }
        }
    }

    /// Adds a filled polygon. Rows are measured at the middle of their cells, columns at the left.
    void addPolygon(const QPolygonF &corners);

    /// How far the middle of a cell lies from a point, squared.
    static double squaredDistance(int x, int y, double pointX, double pointY)
    {
        const double distanceX = x + 0.5 - pointX;
        const double distanceY = y + 0.5 - pointY;
        return distanceX * distanceX + distanceY * distanceY;
    }
    double squaredDistanceFromCenter(int x, int y) const { return squaredDistance(x, y, centerX, centerY); }

    QList<QRect> rows() const;

private:
    size_t placeOf(int x, int y) const
    {
        return size_t(y - m_area.top()) * size_t(m_area.width()) + size_t(x - m_area.left());
    }
    void mark(int x, int y) { m_cells[placeOf(x, y)] = true; }

    QRect m_area;
    std::vector<bool> m_cells;
};
