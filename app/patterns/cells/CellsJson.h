#pragma once

#include "patterns/cells/LayerCells.h"

#include <QByteArray>

// The cells of a layer as JSON: {"12_7":"A01"} for column 12, row 7. A painted picture has millions of them, so they
// are written and read without a tree of JSON values in between.

/// A layer that needs more is no picture: each cell far from the others costs the memory of a whole tile.
constexpr qsizetype mostTilesOfLayer = 1 << 17;

/// The limit for all layers of a document together, whose text is so long: a long animation needs many tiles, but it
/// has many cells to tell of as well.
constexpr qsizetype mostTilesOfDocument(qsizetype length) { return std::max<qsizetype>(1 << 18, length / 64); }

/// No canvas reaches that far, and sums with such a place stay small enough for an int.
constexpr int farthestCell = 1 << 24;
constexpr int reachableOffset(int offset) { return std::clamp(offset, -farthestCell, farthestCell); }

/// Equal cells give equal texts.
QByteArray writeCells(const LayerCells &cells);

/// Values that are no texts become texts; null and cells whose place cannot be read are left out. JSON that is no
/// object has no cells. Throws JsonError for what is no JSON, RecordError for cells that lie too far apart.
LayerCells readCells(QByteArrayView json);

/// Reads the object at the start of a longer text, which is left with what follows.
LayerCells takeCells(QByteArrayView &json, qsizetype mostTiles = mostTilesOfLayer);
