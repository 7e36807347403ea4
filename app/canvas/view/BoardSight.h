#pragma once

#include "core/record/Record.h"

/// What of a board lies before the user's eyes. By default it is the whole.
struct BoardSight {
    Q_GADGET
    /// In the middle of the view, in cells.
    FIELD(double, x)
    FIELD(double, y)
    /// 0 for one that lets all cells fit in.
    FIELD(double, zoom)

    bool operator==(const BoardSight &) const = default;
};
