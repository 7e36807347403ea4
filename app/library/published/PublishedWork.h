#pragma once

#include "api/artworks/ArtworkSummary.h"

/// What a card tells about a work that the user has published.
struct PublishedWork {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(ArtworkSummary, artwork)
    FIELD(QString, name)
    /// How long ago it was published.
    FIELD(QString, age)
    /// Whether a document of it lies on this device.
    FIELD(bool, isHere)

    bool operator==(const PublishedWork &) const = default;
};
