#pragma once

#include "canvas/selection/CellMask.h"
#include "canvas/selection/FloatingCells.h"

#include <optional>

/// What is chosen at one moment. Copies share their cells, so undo steps can keep it.
struct SelectionState {
    /// Tools may draw only there.
    std::optional<QRect> region;
    CellMask mask;
    FloatingCells floating;

    bool operator==(const SelectionState &other) const
    {
        return region == other.region && CellMask::tilesThatDiffer(mask, other.mask).isEmpty()
            && floating == other.floating;
    }

    /// What this keeps in memory beside another one, in bytes.
    qsizetype memoryBeside(const SelectionState &other) const
    {
        const auto memory = [](const auto &cells, const auto &others) {
            return cells.memoryOf(cells.tilesThatDiffer(cells, others));
        };
        return memory(mask, other.mask) + memory(floating.cells, other.floating.cells)
            + memory(floating.lifted, other.floating.lifted);
    }
};
