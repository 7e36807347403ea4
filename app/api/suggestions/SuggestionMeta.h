#pragma once

#include "core/record/Record.h"

/// What suggestions can be about and what they earn, and how many the user has made.
struct SuggestionMeta {
    Q_GADGET
    LENIENT_FIELDS
    /// The server's numbers.
    FIELD(QList<int>, categories)
    /// In credits: for each suggestion, for one that is adopted and how much it matters, and for one that is there.
    FIELD(int, submitReward)
    FIELD(int, smallReward)
    FIELD(int, greatReward)
    FIELD(int, shipReward)
    FIELD(int, myTotal)
    FIELD(int, myAdopted)

    void finishReading(const QJsonObject &json);
};
