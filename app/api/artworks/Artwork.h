#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "api/artworks/PhotoImage.h"
#include "api/changes/LooseTruth.h"

#include <QRegularExpression>

struct ArtworkColor {
    Q_GADGET
    FIELD(QString, code)
    /// "#RRGGBB".
    FIELD_FROM("color hex", QString, color, "#000000")
    FIELD(int, count)

    bool operator==(const ArtworkColor &) const = default;

    /// Anybody may have sent them.
    void finishReading(const QJsonObject &)
    {
        static const QRegularExpression hex("^[0-9A-F]{6}([0-9A-F]{2})?$", QRegularExpression::CaseInsensitiveOption);
        const QString digits = color.remove('#').trimmed();
        color = hex.match(digits).hasMatch() ? '#' + digits.first(6) : "#BDBDBD"; // alpha comes last
    }
};

/// The work that another one was made from.
struct SourceArtwork {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(std::optional<QString>, title)
    FIELD(std::optional<QString>, nickname)
    /// Whether it still can be seen.
    FIELD(LooseTruth, available, true)

    bool operator==(const SourceArtwork &) const = default;

    void finishReading(const QJsonObject &)
    {
        if (id <= 0)
            throw RecordError("a source that nobody can find");
    }
};

/// Photos of the beads themselves.
struct RealPhotos {
    Q_GADGET
    /// The key of the text that tells how they are doing with the reviewers; empty once they are accepted.
    Q_PROPERTY(QString review READ review)
    FIELD(QList<PhotoImage>, images)
    FIELD(std::optional<int>, imageCount)
    FIELD(std::optional<QString>, coverUrl)
    /// 1 once they are accepted.
    FIELD(int, status, 2)
    /// What the first look at them has found: 2 refused, 3 uncertain, 4 failed.
    FIELD(int, aiReviewStatus)
    FIELD(std::optional<QString>, aiReviewReason)

    QString review() const;

    bool operator==(const RealPhotos &) const = default;
};

/// A work with all that its own page shows.
struct Artwork : ArtworkSummary {
    Q_GADGET
    FIELD(QList<ArtworkColor>, colorGroup)
    /// 2 for an animated one.
    FIELD(int, artworkType, 1)
    FIELD(int, layerCount)
    /// What the community says of it.
    FIELD(std::optional<QString>, appraisal)
    FIELD(std::optional<QString>, projectJson)
    FIELD(std::optional<RealPhotos>, realPhotos)
    FIELD(std::optional<SourceArtwork>, sourceArtwork)

    bool operator==(const Artwork &) const = default;
};
