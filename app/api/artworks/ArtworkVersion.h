#pragma once

#include "core/record/Record.h"

/// One of the states that a published work has been in.
struct ArtworkVersion {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(int, versionNo, 1)
    /// 2 for an animated one.
    FIELD(int, artworkType, 1)
    FIELD(std::optional<QString>, previewUrl)
    FIELD(std::optional<QString>, animationPreviewUrl)
    FIELD(bool, isCurrent)
    FIELD(std::optional<QDateTime>, deletedAt)
    FIELD(std::optional<QDateTime>, createdAt)

    bool operator==(const ArtworkVersion &) const = default;
};
