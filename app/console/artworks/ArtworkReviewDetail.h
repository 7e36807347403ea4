#pragma once

#include "console/artworks/ReviewedArtwork.h"

/// What the automatic review has found in a work.
struct ArtworkRiskSource {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, riskType)
    FIELD(QString, riskLabel)
    FIELD(int, riskScore)

    bool operator==(const ArtworkRiskSource &) const = default;
};

/// What somebody has decided about a work, or the automatic review.
struct ArtworkReviewLog {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, action)
    FIELD(ArtworkStatus, fromStatus)
    FIELD(ArtworkStatus, toStatus)
    FIELD_FROM("fromReviewStage", ArtworkModerationStage, fromStage)
    FIELD_FROM("toReviewStage", ArtworkModerationStage, toStage)
    FIELD(std::optional<QString>, remark)
    FIELD(std::optional<QDateTime>, createdAt)

    bool operator==(const ArtworkReviewLog &) const = default;
};

struct ArtworkReviewDetail {
    Q_GADGET
    FIELD(ReviewedArtwork, artwork)
    FIELD(QList<ArtworkRiskSource>, riskSources)
    FIELD(QList<ArtworkReviewLog>, reviewLogs)

    bool operator==(const ArtworkReviewDetail &) const = default;
};
