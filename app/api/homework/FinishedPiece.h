#pragma once

#include "core/record/Record.h"

/// What the user knows of the beads that he has put together.
struct FinishedPiece {
    Q_GADGET
    /// The bead task that it was made with.
    FIELD(std::optional<QString>, taskId)
    FIELD(qint64, spentSeconds)
    FIELD(qint64, totalBeads)
    FIELD(QString, brandKey)
    FIELD(QString, brandName)

    bool operator==(const FinishedPiece &) const = default;
};
