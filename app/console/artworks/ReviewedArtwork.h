#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "core/record/SentDay.h"

ENUMERATION(ArtworkModerationStage, pending, preReview, manualReview, aiReview, completed)
ENUM_CODES(ArtworkModerationStage, {pending, 0}, {preReview, 1}, {manualReview, 2}, {aiReview, 3}, {completed, 4})

/// A work as moderators get it.
struct ReviewedArtwork : ArtworkSummary {
    Q_GADGET
    /// The day since which it is public, or else is there.
    Q_PROPERTY(QString day READ day)
    FIELD(ArtworkModerationStage, reviewStage)
    FIELD(std::optional<QString>, reviewRemark)
    /// Works with more of it stand further up in the feed.
    FIELD(int, weightScore)
    /// 1 for yes.
    FIELD(int, isRecommended)

    QString day() const { return sentDay(publishedAt ? publishedAt : createdAt); }

    bool operator==(const ReviewedArtwork &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(status, reviewStage, title, description, previewUrl); }
};
