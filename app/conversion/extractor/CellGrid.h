#pragma once

#include "patterns/colors/Lab.h"

#include <vector>

/// A board of cells, row by row from the top.
template <class Cell> struct Grid {
    int columns = 0;
    int rows = 0;
    std::vector<Cell> cells;

    Grid(int columns, int rows, Cell cell = {})
        : columns(columns)
        , rows(rows)
        , cells(size_t(columns) * rows, cell)
    {
    }

    int count() const { return int(cells.size()); }
    Cell &operator[](int place) { return cells[place]; }
    const Cell &operator[](int place) const { return cells[place]; }

    /// Calls visit(place) for the cells to the right, left, below and above, so far away. The order decides ties.
    template <class Visit> void visitSides(int place, Visit visit, int distance = 1) const
    {
        const int x = place % columns;
        const int down = distance * columns;
        if (x + distance < columns)
            visit(place + distance);
        if (x >= distance)
            visit(place - distance);
        if (place + down < count())
            visit(place + down);
        if (place >= down)
            visit(place - down);
    }

    /// Goes straight ahead from a cell, by at most so many cells and for as long as visit(place) returns true. The
    /// directions go round in a circle, from 0 above; the odd ones are slanting.
    template <class Visit> void walk(int place, int direction, int most, Visit visit) const
    {
        constexpr int steps[8][2] = {{0, -1}, {1, -1}, {1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}};
        int x = place % columns;
        int y = place / columns;
        for (int distance = 1; distance <= most; ++distance) {
            x += steps[direction][0];
            y += steps[direction][1];
            if (x < 0 || x >= columns || y < 0 || y >= rows || !visit(y * columns + x))
                return;
        }
    }

    /// Calls visit(direction, place) for the up to eight cells around one.
    template <class Visit> void visitAround(int place, Visit visit) const
    {
        for (int direction = 0; direction < 8; ++direction)
            walk(place, direction, 1, [&](int other) {
                visit(direction, other);
                return true;
            });
    }

    /// The cells that hang together with the first one and belong to it, nearest first. Each cell is visited once.
    template <class Belongs> std::vector<int> takeRegion(int first, std::vector<bool> &visited, Belongs belongs) const
    {
        return takeRegion(first, visited, belongs, [&](int place, auto visit) { visitSides(place, visit); });
    }
    /// Takes a region in which cells that touch only at a corner hang together, too.
    template <class Belongs>
    std::vector<int> takeLooseRegion(int first, std::vector<bool> &visited, Belongs belongs) const
    {
        return takeRegion(first, visited, belongs,
                          [&](int place, auto visit) { visitAround(place, [&](int, int other) { visit(other); }); });
    }
    template <class Belongs, class VisitBeside>
    std::vector<int> takeRegion(int first, std::vector<bool> &visited, Belongs belongs, VisitBeside visitBeside) const
    {
        std::vector<int> region = {first};
        visited[first] = true;
        for (size_t next = 0; next < region.size(); ++next) {
            visitBeside(region[next], [&](int beside) {
                if (!visited[beside] && belongs(beside)) {
                    visited[beside] = true;
                    region.push_back(beside);
                }
            });
        }
        return region;
    }
};

/// What the picture shows under one bead.
struct ExtractCell {
    QRgb color = 0xFF000000;
    /// The evenColor.
    Lab look;
    /// Too little of the picture lies here for a bead.
    bool empty = true;
    /// The number of the line that crosses it and is thinner than a bead, or 0. In a drawing with dark lines, those of
    /// light ones are negative, and the other way round.
    int line = 0;
    /// On a border or a line.
    bool isDetail = false;
};

/// A cell of which less is covered stays empty, unless something thin crosses it. In some files, half
/// covered is 127 of 255.
constexpr float leastCover = 0.49F;

struct CellGrid : Grid<ExtractCell> {
    using Grid::Grid;

    /// False if the cells are too few to show the lines of a drawing beside its colours.
    bool hasRoomForLines = true;
};

/// The place of each cell's bead in the palette, or -1.
using IndexGrid = Grid<int>;
