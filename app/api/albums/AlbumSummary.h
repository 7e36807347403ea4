#pragma once

#include "core/record/Record.h"

/// A work on the cover of an album.
struct AlbumPreview {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(std::optional<QString>, previewUrl)

    bool operator==(const AlbumPreview &) const = default;
};

/// An ordered set of works that their author has published.
struct AlbumSummary {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, title)
    FIELD(std::optional<QString>, description)
    /// Else only the owner sees it.
    FIELD(bool, isPublic, true)
    FIELD(int, artworkCount)
    FIELD(QList<AlbumPreview>, previewArtworks)
    FIELD(bool, isOwner)
    FIELD(std::optional<qint64>, authorPublicId)

    bool operator==(const AlbumSummary &) const = default;

    /// The author may stand there as a user.
    void finishReading(const QJsonObject &json)
    {
        const QJsonValue id = json["author"]["public_id"];
        if (!authorPublicId && id.isDouble())
            authorPublicId = id.toInteger();
    }
};
