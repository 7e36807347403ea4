/*
 * Fills polygons row by row into the mask and reads the mask back as runs of cells, both within
 * m_area only.
 */
#include "ShapeMask.h"

void ShapeMask::addPolygon(const QPolygonF &corners)
{
    for (int y = m_area.top(); y <= m_area.bottom(); ++y) {
        const double middle = y + 0.5;
        std::vector<double> crossings;
        for (qsizetype i = 0; i < corners.size(); ++i) {
            const QPointF from = corners[i];
            const QPointF to = corners[(i + 1) % corners.size()];
            // Only one end of an edge counts, so a corner exactly at the middle of a row is not
            // crossed twice. Level edges never pass, which rules out a division by zero.
            if ((from.y() < middle && middle <= to.y()) || (to.y() < middle && middle <= from.y()))
                crossings.push_back(from.x() + (middle - from.y()) / (to.y() - from.y()) * (to.x() - from.x()));
        }
        std::ranges::sort(crossings);
        // Between each pair of crossings lies the inside: 1.2 and 4.7 mark cells 2 to 4.
        for (size_t i = 0; i + 1 < crossings.size(); i += 2) {
            const int first = std::max(int(std::ceil(crossings[i])), m_area.left());
            const int last = std::min(int(std::floor(crossings[i + 1])), m_area.right());
            for (int x = first; x <= last; ++x)
                mark(x, y);
        }
    }
}

QList<QRect> ShapeMask::rows() const
{
    QList<QRect> rows;
    for (int y = m_area.top(); y <= m_area.bottom(); ++y) {
        int start = m_area.left();
        // Goes one past the right side, so that a run reaching it is closed too.
        for (int x = start; x <= m_area.right() + 1; ++x) {
            if (x <= m_area.right() && m_cells[placeOf(x, y)])
                continue;
            if (x > start)
                rows += {start, y, x - start, 1};
            start = x + 1;
        }
    }
    return rows;
}
