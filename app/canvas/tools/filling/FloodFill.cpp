#include "FloodFill.h"

#include "canvas/tools/CellPainting.h"

namespace {

/// The cells of an area, one byte each, which is quicker to walk through than tiles.
class Region {
public:
    enum Cell : char { different, similar, filled };

    Region(const LayerPixels &pixels, const QRect &area, QRgb look)
        : m_area(area)
        , m_cells(size_t(area.width()) * size_t(area.height()), look == 0 ? similar : different)
    {
        visitTiles(area, [&](TilePosition position, const QRect &cells) {
            const auto *tile = pixels.tile(position);
            for (int y = cells.top(); tile && y <= cells.bottom(); ++y) {
                Cell *row = rowAt(y);
                for (int x = cells.left(); x <= cells.right(); ++x)
                    row[x - m_area.left()] = tile->at(x, y).look() == look ? similar : different;
            }
        });
    }

    void fillFrom(QPoint start)
    {
        std::vector<QPoint> open{start};
        while (!open.empty()) {
            const QPoint cell = open.back();
            open.pop_back();
            Cell *row = rowAt(cell.y());
            int first = cell.x() - m_area.left();
            if (row[first] != similar)
                continue;
            int last = first;
            while (first > 0 && row[first - 1] == similar)
                --first;
            while (last + 1 < m_area.width() && row[last + 1] == similar)
                ++last;
            std::fill(row + first, row + last + 1, filled);
            for (const int y : {cell.y() - 1, cell.y() + 1}) {
                if (y < m_area.top() || y > m_area.bottom())
                    continue;
                const Cell *next = rowAt(y);
                for (int x = first; x <= last; ++x) {
                    if (next[x] == similar && (x == first || next[x - 1] != similar))
                        open.push_back({x + m_area.left(), y});
                }
            }
        }
    }

    /// Calls visit(x, y, length) for each piece of a row that is filled.
    template <class Visit> void visitFilled(const QRect &cells, Visit visit)
    {
        for (int y = cells.top(); y <= cells.bottom(); ++y) {
            const Cell *row = rowAt(y) - m_area.left();
            int start = cells.left();
            for (int x = start; x <= cells.right() + 1; ++x) {
                if (x <= cells.right() && row[x] == filled)
                    continue;
                if (x > start)
                    visit(start, y, x - start);
                start = x + 1;
            }
        }
    }

    bool isFilled(const QRect &cells)
    {
        int count = 0;
        visitFilled(cells, [&](int, int, int length) { count += length; });
        return count == cells.width() * cells.height();
    }

private:
    Cell *rowAt(int y) { return &m_cells[size_t(y - m_area.top()) * size_t(m_area.width())]; }

    QRect m_area;
    std::vector<Cell> m_cells;
};

} // namespace

void floodFill(LayerPixels &pixels, const QRect &area, QPoint start, CellColor color)
{
    const QRgb before = pixels.at(start.x(), start.y()).look();
    if (before == color.look())
        return;
    Region region(pixels, area, before);
    region.fillFrom(start);

    std::optional<TilePosition> plain;
    visitTiles(area, [&](TilePosition position, const QRect &cells) {
        if (cells != position.cells() || !region.isFilled(cells)) {
            region.visitFilled(cells, [&](int x, int y, int length) { fillCells(pixels, {x, y, length, 1}, color); });
        } else if (plain) { // all tiles of one colour are the same, which keeps undo steps small
            pixels.shareTile(position, pixels, *plain);
        } else {
            fillCells(pixels, cells, color);
            plain = position;
        }
    });
}
