#pragma once

#include <QHash>
#include <QList>
#include <QRect>
#include <QSharedData>
#include <algorithm>
#include <array>

/// The place of a tile, counted in tiles. Cell -1 lies in tile -1.
struct TilePosition {
    int column = 0;
    int row = 0;

    static constexpr int side = 16;
    static constexpr TilePosition ofCell(int x, int y) { return {x >> 4, y >> 4}; }

    /// The cells of the tile.
    QRect cells() const { return {column * side, row * side, side, side}; }

    bool operator==(const TilePosition &) const = default;
};

inline size_t qHash(TilePosition position, size_t seed = 0)
{
    return qHash(quint64(quint32(position.row)) << 32 | quint32(position.column), seed);
}

/// Calls visit(tile, cells) for each tile under a rectangle, with the part of the rectangle that lies in it.
template <class Visit> void visitTiles(const QRect &area, Visit visit)
{
    if (area.isEmpty())
        return;
    const auto first = TilePosition::ofCell(area.left(), area.top());
    const auto last = TilePosition::ofCell(area.right(), area.bottom());
    for (int row = first.row; row <= last.row; ++row) {
        for (int column = first.column; column <= last.column; ++column) {
            const TilePosition tile{column, row};
            visit(tile, tile.cells() & area);
        }
    }
}

/// A picture of cells without borders, kept in tiles of 16 × 16, so that its size follows what is painted. A cell with
/// the value 0 is empty. Copies are cheap and share their tiles until one of them changes; a copy may go to another
/// thread.
template <class Cell> class TileGrid {
public:
    static constexpr int side = TilePosition::side;

    struct Tile : QSharedData {
        std::array<Cell, side * side> cells{};

        Cell at(int x, int y) const { return cells[placeOf(x, y)]; }
    };

    /// Where a cell lies in its tile.
    static constexpr int placeOf(int x, int y) { return (y & (side - 1)) * side + (x & (side - 1)); }

    Cell at(int x, int y) const
    {
        const Tile *tile = this->tile(TilePosition::ofCell(x, y));
        return tile ? tile->at(x, y) : Cell{};
    }

    void set(int x, int y, Cell cell)
    {
        if (const auto position = TilePosition::ofCell(x, y); cell != Cell{} || m_tiles.contains(position))
            edit(position).cells[placeOf(x, y)] = cell;
    }

    /// Nothing when no cell was ever painted there.
    const Tile *tile(TilePosition position) const
    {
        const auto found = m_tiles.constFind(position);
        return found == m_tiles.cend() ? nullptr : found->constData();
    }

    /// Makes the tile if needed. The reference holds until the next call.
    Tile &edit(TilePosition position)
    {
        auto &tile = m_tiles[position];
        if (!tile)
            tile = new Tile;
        return *tile;
    }

    /// Shows here what another place, maybe of another picture, shows. Both share one tile until one of them changes.
    void shareTile(TilePosition position, const TileGrid &other, TilePosition place)
    {
        const QSharedDataPointer<Tile> tile = other.m_tiles[place];
        m_tiles[position] = tile;
    }

    void removeTile(TilePosition position) { m_tiles.remove(position); }
    void clear() { m_tiles.clear(); }

    /// From top to bottom, then from left to right.
    QList<TilePosition> tiles() const
    {
        QList<TilePosition> positions = m_tiles.keys();
        std::ranges::sort(positions, [](TilePosition a, TilePosition b) {
            return a.row != b.row ? a.row < b.row : a.column < b.column;
        });
        return positions;
    }
    qsizetype tileCount() const { return m_tiles.size(); }

    /// Calls visit(x, y, cell) for each painted cell, tile by tile.
    template <class Visit> void visit(Visit visit) const
    {
        for (const TilePosition position : tiles())
            visitTile(position, position.cells(), visit);
    }

    /// The same for those in a rectangle.
    template <class Visit> void visit(const QRect &area, Visit visit) const
    {
        visitTiles(area, [&](TilePosition tile, const QRect &cells) { visitTile(tile, cells, visit); });
    }

    qsizetype count() const
    {
        qsizetype painted = 0;
        for (const auto &tile : m_tiles)
            painted += side * side - std::ranges::count(tile->cells, Cell{});
        return painted;
    }

    bool isEmpty() const { return count() == 0; }

    /// Where two pictures differ. Tiles that they share cost nothing, so this is quick between a picture and its copy.
    static QList<TilePosition> tilesThatDiffer(const TileGrid &first, const TileGrid &second)
    {
        static const Tile empty;
        const auto orEmpty = [](const Tile *tile) { return tile ? tile : &empty; };
        QList<TilePosition> positions;
        for (auto tile = first.m_tiles.cbegin(); tile != first.m_tiles.cend(); ++tile) {
            const Tile *other = orEmpty(second.tile(tile.key()));
            if (tile->constData() != other && tile->constData()->cells != other->cells)
                positions += tile.key();
        }
        for (auto tile = second.m_tiles.cbegin(); tile != second.m_tiles.cend(); ++tile) {
            if (!first.m_tiles.contains(tile.key()) && tile->constData()->cells != empty.cells)
                positions += tile.key();
        }
        return positions;
    }

private:
    template <class Visit> void visitTile(TilePosition position, const QRect &area, Visit &visit) const
    {
        const Tile *tile = this->tile(position);
        if (!tile)
            return;
        for (int y = area.top(); y <= area.bottom(); ++y) {
            for (int x = area.left(); x <= area.right(); ++x) {
                if (const Cell cell = tile->at(x, y); cell != Cell{})
                    visit(x, y, cell);
            }
        }
    }

    QHash<TilePosition, QSharedDataPointer<Tile>> m_tiles;
};
