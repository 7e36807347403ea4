#pragma once

#include "api/suggestions/Suggestion.h"

/// A suggestion as moderators get it.
struct ReviewedSuggestion : Suggestion {
    Q_GADGET
    /// The status as it came: the server may have others.
    FIELD_FROM("status", int, statusCode)
    /// 1 for one that only its author sees.
    FIELD(int, isHidden)
    /// What its author has got for it.
    FIELD(qint64, rewardCredits)
    /// How to reach him, if he has said so.
    FIELD(QString, contact)
    FIELD(QString, platform)
    FIELD(QString, appVersion)

    bool operator==(const ReviewedSuggestion &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(statusCode, isHidden, title, content, images); }
};
