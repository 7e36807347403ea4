#pragma once

#include <QSize>
#include <optional>

/// A side that the AI can draw: even, 32 to 200.
int normalizeOutputSide(int side);
/// The size of a picture whose long side has so many cells. Without a ratio of width to height it is square.
QSize computeOutputSize(int boardSize, std::optional<double> ratio = {});
/// What a picture costs whose long side has so many cells.
int aiPictureCost(int boardSize, bool isPro = false);
