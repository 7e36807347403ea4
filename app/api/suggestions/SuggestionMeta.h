#pragma once

#include "core/record/Record.h"

/// What suggestions can be about and what they earn, and how many the user has made.
struct SuggestionMeta {
    Q_GADGET
    /// The server's numbers.
    FIELD(QList<int>, categories)
    /// In credits: for each suggestion, for one that is adopted and how much it matters, and for one that is there.
    FIELD(std::optional<int>, submitReward)
    FIELD(std::optional<int>, smallReward)
    FIELD(std::optional<int>, greatReward)
    FIELD(std::optional<int>, shipReward)
    FIELD(int, myTotal)
    FIELD(int, myAdopted)

    void finishReading(const QJsonObject &json);
};
