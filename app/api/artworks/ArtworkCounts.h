#pragma once

#include "core/record/Record.h"

/// How many works a user has published.
struct ArtworkCounts {
    Q_GADGET
    FIELD(int, all)
    FIELD(int, publicWorks)
    FIELD(int, privateWorks)

    bool operator==(const ArtworkCounts &) const = default;
};
