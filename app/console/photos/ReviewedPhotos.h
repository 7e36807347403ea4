#pragma once

#include "api/artworks/Artwork.h"

/// Photos of the beads of a work as moderators get them, with what the automatic review has found.
struct ReviewedPhotos : RealPhotos {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(qint64, artworkId)
    FIELD(QString, artworkTitle)
    FIELD(QString, authorNickname)
    FIELD(int, aiReviewScore)

    bool operator==(const ReviewedPhotos &) const = default;
    /// What counts for a decision about them.
    auto judged() const { return std::tie(status, images); }
};
