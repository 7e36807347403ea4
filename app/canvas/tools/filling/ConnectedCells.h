/*
 * Searches connected cells in a flat copy of an area. The constructor sorts cells into similar and
 * different ones, findFrom turns the similar ones it reaches into found ones, and the other
 * methods read those, so it has to run first. Places are those of the pixels' grid and must lie
 * within the area, as rows are looked up without a check.
 */
#pragma once

#include "canvas/layers/EditorLayer.h"

#include <vector>

/// Finds the cells of an area that are connected by their sides. They are one byte each, which is quicker to walk
/// through than tiles.
class ConnectedCells {
public:
    /// Those whose look is similar may belong to it.
    template <class Test>
    ConnectedCells(const LayerPixels &pixels, const QRect &area, Test isSimilar)
        : m_area(area)
        , m_cells(size_t(area.width()) * size_t(area.height()), isSimilar(0) ? similar : different)
    {
        // Cells without a tile keep the value that colour 0 got above.
        visitTiles(area, [&](TilePosition position, const QRect &cells) {
            const auto *tile = pixels.tile(position);
            for (int y = cells.top(); tile && y <= cells.bottom(); ++y) {
                Cell *row = rowAt(y);
                for (int x = cells.left(); x <= cells.right(); ++x)
                    row[x - m_area.left()] = isSimilar(tile->at(x, y).look()) ? similar : different;
            }
        });
    }

    void findFrom(QPoint start)
    {
        std::vector<QPoint> open{start};
        while (!open.empty()) {
            const QPoint cell = open.back();
            open.pop_back();
            Cell *row = rowAt(cell.y());
            int first = cell.x() - m_area.left();
            // Another run may have found this cell since it was put on the stack. A start that is
            // not similar ends here too.
            if (row[first] != similar)
                continue;
            int last = first;
            while (first > 0 && row[first - 1] == similar)
                --first;
            while (last + 1 < m_area.width() && row[last + 1] == similar)
                ++last;
            std::fill(row + first, row + last + 1, found);
            for (const int y : {cell.y() - 1, cell.y() + 1}) {
                if (y < m_area.top() || y > m_area.bottom())
                    continue;
                const Cell *next = rowAt(y);
                for (int x = first; x <= last; ++x) {
                    // One cell for each run in the next row is enough, as it is widened both ways
                    // once taken. If the row reads similar, similar, different, similar, the first
                    // and the fourth are pushed.
                    if (next[x] == similar && (x == first || next[x - 1] != similar))
                        open.push_back({x + m_area.left(), y});
                }
            }
        }
    }

    /// Calls visit(x, y, length) for each piece of a row that is found.
    template <class Visit> void visitFound(const QRect &cells, Visit visit)
    {
        for (int y = cells.top(); y <= cells.bottom(); ++y) {
            const Cell *row = rowAt(y) - m_area.left();
            int start = cells.left();
            // Goes one place past the end, so that a piece touching it is passed on too. With 3, 4
            // and 6 found in 3 to 6, the calls have start 3 with length 2 and start 6 with length
            // 1.
            for (int x = start; x <= cells.right() + 1; ++x) {
                if (x <= cells.right() && row[x] == found)
                    continue;
                if (x > start)
                    visit(start, y, x - start);
                start = x + 1;
            }
        }
    }

    bool areAllFound(const QRect &cells)
    {
        int count = 0;
        visitFound(cells, [&](int, int, int length) { count += length; });
        return count == cells.width() * cells.height();
    }

private:
    // Found also marks a cell as visited, which is what lets the search end.
    enum Cell : char { different, similar, found };

    Cell *rowAt(int y) { return &m_cells[size_t(y - m_area.top()) * size_t(m_area.width())]; }

    QRect m_area;
    std::vector<Cell> m_cells;
};
