#pragma once

/// The ordered pattern by which neighbouring cells share two colours: 0 … 15, the same at every place of the canvas.
constexpr int ditherLevel(int x, int y)
{
    constexpr int levels[4][4] = {{0, 8, 2, 10}, {12, 4, 14, 6}, {3, 11, 1, 9}, {15, 7, 13, 5}};
    return levels[y & 3][x & 3];
}
