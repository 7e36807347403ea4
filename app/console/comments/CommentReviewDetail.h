/*
 * Holds one comment for moderators together with its author and the log of decisions about it,
 * where each entry tells from which status and stage it led to which. Both types compare by value,
 * field by field, including the nested records.
 */
#pragma once

#include "console/comments/ReviewedComment.h"

/// What somebody has decided about a comment, or the automatic review.
struct CommentReviewLog {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, action)
    FIELD(CommentModerationStatus, fromStatus)
    FIELD(CommentModerationStatus, toStatus)
    FIELD_FROM("fromReviewStage", CommentModerationStage, fromStage)
    FIELD_FROM("toReviewStage", CommentModerationStage, toStage)
    FIELD(QString, remark)
    FIELD(std::optional<QDateTime>, createdAt)

    bool operator==(const CommentReviewLog &) const = default;
};

struct CommentReviewDetail {
    Q_GADGET
    FIELD(ReviewedComment, comment)
    FIELD(std::optional<UserSummary>, author)
    FIELD(QList<CommentReviewLog>, reviewLogs)

    bool operator==(const CommentReviewDetail &) const = default;
};
