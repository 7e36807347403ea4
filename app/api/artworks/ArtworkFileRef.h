#pragma once

#include "core/record/Record.h"

/// Where a file of a work lies.
struct ArtworkFileRef {
    Q_GADGET
    /// Empty when there is none.
    FIELD(QString, fileUrl)
};
