/*
 * Derives the even output size of an AI picture and its price from the board size.
 */
#include "ConvertSize.h"

#include <algorithm>
#include <cmath>

int normalizeOutputSide(int side) { return std::clamp(side, 32, 200) / 2 * 2; }

QSize computeOutputSize(int boardSize, std::optional<double> ratio)
{
    const double shape = ratio && *ratio > 0 && std::isfinite(*ratio) ? *ratio : 1;
    const double width = shape >= 1 ? boardSize : boardSize * shape;
    const double height = shape >= 1 ? boardSize / shape : boardSize;
    // Sides are limited one by one: 200 with ratio 10 gives 200 by 20, which becomes 200 by 32.
    return {normalizeOutputSide(int(std::lround(width))), normalizeOutputSide(int(std::lround(height)))};
}

int aiPictureCost(int boardSize, bool isPro)
{
    if (isPro)
        return 15;
    return boardSize <= 64 ? 3 : boardSize <= 128 ? 4 : 5;
}
