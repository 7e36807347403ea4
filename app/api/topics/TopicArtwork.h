#pragma once

#include "api/people/UserSummary.h"

/// As much of a published work as its topic tells.
struct TopicArtwork {
    Q_GADGET
    /// May be empty.
    Q_PROPERTY(QString picture READ picture)
    FIELD(qint64, id)
    FIELD_FROM("title name", QString, title)
    FIELD_FROM("coverUrl previewUrl", std::optional<QString>, coverUrl)
    FIELD_FROM("imageUrl previewUrl picUrl", std::optional<QString>, imageUrl)
    FIELD(std::optional<UserSummary>, author)

    QString picture() const { return coverUrl ? *coverUrl : imageUrl.value_or(QString()); }

    bool operator==(const TopicArtwork &) const = default;
};
