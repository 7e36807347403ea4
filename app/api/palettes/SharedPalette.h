#pragma once

#include "api/changes/LooseTruth.h"
#include "api/people/UserSummary.h"

struct SharedPaletteColor {
    Q_GADGET
    FIELD(QString, code)
    /// "#RRGGBB".
    FIELD_FROM("hexColor color hex", QString, color)

    bool operator==(const SharedPaletteColor &) const = default;

    void finishReading(const QJsonObject &)
    {
        if (color.isEmpty())
            throw RecordError("a colour without its value: " + code);
        if (!color.startsWith('#'))
            color.prepend('#');
        if (color.size() == 9) // alpha comes last
            color.chop(2);
    }
};

/// Colours of beads that somebody shares with the community.
struct SharedPalette {
    Q_GADGET
    /// The address of a picture of its colours.
    Q_PROPERTY(QString preview READ preview)
    FIELD(qint64, id)
    FIELD(std::optional<UserSummary>, author)
    FIELD(QString, name)
    FIELD(std::optional<QString>, description)
    FIELD(int, colorCount)
    FIELD(std::optional<QString>, previewUrl)
    /// Else its author has taken it down.
    FIELD(LooseTruth, isShared)
    FIELD(LooseTruth, isOwner)
    /// The server tells only when the reader likes it.
    FIELD(Mark, isLiked)
    FIELD(int, likeCount)
    /// How often somebody has taken it over.
    FIELD(int, useCount)
    FIELD(int, viewCount)
    /// Only with the palette itself, not in lists.
    FIELD(QList<SharedPaletteColor>, colors)

    QString preview() const { return previewUrl.value_or(QString("/api/color-group/%1/preview").arg(id)); }

    bool operator==(const SharedPalette &) const = default;
};
