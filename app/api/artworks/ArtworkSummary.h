#pragma once

#include "core/record/Record.h"

ENUMERATION(ArtworkStatus, reviewing, normal, private_, takenDown)
ENUM_CODES(ArtworkStatus, {normal, 1}, {private_, 2}, {reviewing, 3}, {takenDown, 4})

/// A work that the community has.
struct ArtworkSummary {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, title)
    /// In cells.
    FIELD(int, gridCols)
    FIELD(int, gridRows)
    FIELD(int, colorCount)
    FIELD(std::optional<QString>, previewUrl)
    FIELD(int, currentVersionNo, 1)
    FIELD(ArtworkStatus, status)
    FIELD(std::optional<QDateTime>, publishedAt)
    FIELD(std::optional<QDateTime>, createdAt)
    FIELD(std::optional<QDateTime>, updatedAt)

    bool operator==(const ArtworkSummary &) const = default;
};
