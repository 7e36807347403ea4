/*
 * Describes a single suggestion together with its replies and the steps that its status has taken.
 */
#pragma once

#include "console/suggestions/ReviewedSuggestion.h"

/// How the status of a suggestion has changed.
struct SuggestionLog {
    Q_GADGET
    FIELD(SuggestionStatus, toStatus, SuggestionStatus::pending)
    FIELD(QString, note)
    FIELD(qint64, rewardCredits)
    FIELD(QString, createdAt)

    bool operator==(const SuggestionLog &) const = default;
};

// SuggestionReviews::fetchNow() uses only the suggestion from it, and the reply form's
// findReplies() only the replies.
struct SuggestionReviewDetail {
    Q_GADGET
    FIELD(ReviewedSuggestion, suggestion)
    FIELD(QList<SuggestionReply>, replies)
    FIELD(QList<SuggestionLog>, logs)

    bool operator==(const SuggestionReviewDetail &) const = default;
};
