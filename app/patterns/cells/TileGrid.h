#pragma once

#include <QHash>
#include <QList>
#include <QRect>
#include <QSet>
#include <QSharedData>
#include <algorithm>
#include <array>
#include <cstring>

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

        bool operator==(const Tile &other) const
        {
            static_assert(std::has_unique_object_representations_v<Cell>);
            return std::memcmp(cells.data(), other.cells.data(), sizeof(cells)) == 0;
        }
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
        if (const auto position = TilePosition::ofCell(x, y); cell != Cell{} || tile(position))
            edit(position).cells[placeOf(x, y)] = cell;
    }

    /// Nothing when no cell was ever painted there.
    const Tile *tile(TilePosition position) const { return pointer(position).constData(); }

    /// Makes the tile if needed. The reference holds until the next call.
    Tile &edit(TilePosition position)
    {
        TilePointer &tile = editPointer(position);
        if (!tile) {
            tile = new Tile;
            ++m_tileCount;
        }
        return *tile;
    }

    /// Shows here what another place, maybe of another picture, shows. Both share one tile until one of them changes.
    void shareTile(TilePosition position, const TileGrid &other, TilePosition place)
    {
        const TilePointer shared = other.pointer(place);
        TilePointer &tile = editPointer(position);
        m_tileCount += int(bool(shared)) - int(bool(tile));
        tile = shared;
    }

    void clear() { *this = {}; }

    /// From top to bottom, then from left to right.
    QList<TilePosition> tiles() const
    {
        QList<TilePosition> positions;
        positions.reserve(m_tileCount);
        forEachTile([&](TilePosition position, const Tile &) { positions += position; });
        std::ranges::sort(positions, [](TilePosition a, TilePosition b) {
            return a.row != b.row ? a.row < b.row : a.column < b.column;
        });
        return positions;
    }
    qsizetype tileCount() const { return m_tileCount; }

    /// The bytes of some of its tiles. One that stands at many places counts once.
    qsizetype memoryOf(const QList<TilePosition> &positions) const
    {
        QSet<const Tile *> tiles;
        for (const TilePosition position : positions)
            tiles += tile(position);
        tiles.remove(nullptr);
        return tiles.size() * qsizetype(sizeof(Tile));
    }

    /// Calls visit(x, y, cell) for each painted cell, tile by tile.
    template <class Visit> void visit(Visit visit) const
    {
        for (const TilePosition position : tiles())
            visitCells(position, position.cells(), visit);
    }

    /// Visits the cells in a rectangle.
    template <class Visit> void visit(const QRect &area, Visit visit) const
    {
        visitTiles(area, [&](TilePosition tile, const QRect &cells) { visitCells(tile, cells, visit); });
    }

    qsizetype count() const
    {
        qsizetype painted = 0;
        forEachTile(
            [&](TilePosition, const Tile &tile) { painted += side * side - std::ranges::count(tile.cells, Cell{}); });
        return painted;
    }

    bool isEmpty() const { return count() == 0; }

    /// Where two pictures differ. What they share costs nothing, so this is quick between a picture and its copy.
    static QList<TilePosition> tilesThatDiffer(const TileGrid &first, const TileGrid &second)
    {
        static const Block noBlock;
        QList<TilePosition> positions;
        const auto compare = [&](TilePosition place, const Block &a, const Block &b) {
            for (int i = 0; &a != &b && i < Block::side * Block::side; ++i) {
                if (differ(a.tiles[i].constData(), b.tiles[i].constData()))
                    positions += Block::tileAt(place, i);
            }
        };
        for (auto block = first.m_blocks.cbegin(); block != first.m_blocks.cend(); ++block) {
            const auto other = second.m_blocks.constFind(block.key());
            compare(block.key(), **block, other == second.m_blocks.cend() ? noBlock : **other);
        }
        for (auto block = second.m_blocks.cbegin(); block != second.m_blocks.cend(); ++block) {
            if (!first.m_blocks.contains(block.key()))
                compare(block.key(), noBlock, **block);
        }
        return positions;
    }

private:
    using TilePointer = QSharedDataPointer<Tile>;

    /// 8 × 8 tiles that pictures share as well: so a step on a huge canvas costs no more than on a small one.
    struct Block : QSharedData {
        static constexpr int side = 8;

        /// The place of the tile's block, counted in blocks.
        static constexpr TilePosition of(TilePosition tile) { return {tile.column >> 3, tile.row >> 3}; }
        static constexpr int indexOf(TilePosition tile) { return (tile.row & 7) * side + (tile.column & 7); }
        static constexpr TilePosition tileAt(TilePosition block, int index)
        {
            return {block.column * side + index % side, block.row * side + index / side};
        }

        std::array<TilePointer, side * side> tiles;
    };

    const TilePointer &pointer(TilePosition position) const
    {
        static const TilePointer nothing;
        const auto block = m_blocks.constFind(Block::of(position));
        return block == m_blocks.cend() ? nothing : (*block)->tiles[Block::indexOf(position)];
    }

    TilePointer &editPointer(TilePosition position)
    {
        auto &block = m_blocks[Block::of(position)];
        if (!block)
            block = new Block;
        return block->tiles[Block::indexOf(position)];
    }

    static bool differ(const Tile *first, const Tile *second)
    {
        static const Tile empty;
        return first != second && !(*(first ? first : &empty) == *(second ? second : &empty));
    }

    template <class Visit> void forEachTile(Visit visit) const
    {
        for (auto block = m_blocks.cbegin(); block != m_blocks.cend(); ++block) {
            for (int i = 0; i < Block::side * Block::side; ++i) {
                if (const Tile *tile = (*block)->tiles[i].constData())
                    visit(Block::tileAt(block.key(), i), *tile);
            }
        }
    }

    template <class Visit> void visitCells(TilePosition position, const QRect &area, Visit &visit) const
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

    QHash<TilePosition, QSharedDataPointer<Block>> m_blocks;
    qsizetype m_tileCount = 0;
};
