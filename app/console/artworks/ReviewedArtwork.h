#pragma once

#include "api/artworks/ArtworkSummary.h"

ENUMERATION(ArtworkModerationStage, pending, preReview, manualReview, aiReview, completed)
ENUM_CODES(ArtworkModerationStage, {pending, 0}, {preReview, 1}, {manualReview, 2}, {aiReview, 3}, {completed, 4})

/// A work as moderators get it.
struct ReviewedArtwork : ArtworkSummary {
    Q_GADGET
    FIELD(ArtworkModerationStage, reviewStage)
    FIELD(std::optional<QString>, reviewRemark)
    /// Works with more of it stand further up in the feed.
    FIELD(int, weightScore)
    /// 1 for yes.
    FIELD(int, isRecommended)

    bool operator==(const ReviewedArtwork &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(status, reviewStage, title, description, previewUrl); }
};
