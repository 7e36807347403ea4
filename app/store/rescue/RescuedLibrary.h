#pragma once

#include "core/record/Record.h"

/// What came over from a damaged library.
struct RescuedLibrary {
    Q_GADGET
    FIELD(int, patterns)
    /// Rows that cannot be read: patterns, but also single layers and the like.
    FIELD(int, lostParts)
    /// Where the damaged library lies now.
    FIELD(QString, damagedFile)
};
