#pragma once

#include "beads/stock/BeadItem.h"

/// Whether the user has enough beads of a colour.
ENUMERATION(BeadStatus, ok, low, out)

inline BeadStatus beadStatus(const BeadItem &bead)
{
    if (bead.quantity <= 0)
        return BeadStatus::out;
    return bead.quantity <= bead.warnThreshold ? BeadStatus::low : BeadStatus::ok;
}
