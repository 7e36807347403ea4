#pragma once

#include "api/palettes/SharedPalette.h"

#include <QRegularExpression>

/// A colour that may lack its value: moderators shall see that.
struct ReviewedPaletteColor {
    Q_GADGET
    /// What can be shown of it.
    Q_PROPERTY(QString color READ color)
    FIELD(QString, code)
    FIELD_FROM("hexColor color hex", QString, hexColor)

    bool operator==(const ReviewedPaletteColor &) const = default;

    QString color() const
    {
        static const QRegularExpression hex("^[0-9A-Fa-f]{6}$");
        const QString digits = QString(hexColor).remove('#');
        return hex.match(digits).hasMatch() ? '#' + digits : "#9E9E9E";
    }
};

ENUMERATION(PaletteReviewStage, unknown, toReview, manualReview, completed)
ENUM_CODES(PaletteReviewStage, {unknown, -1}, {toReview, 0}, {manualReview, 1}, {completed, 2})

/// A shared palette as moderators get it.
struct ReviewedPalette : SharedPalette {
    Q_GADGET
    Q_PROPERTY(bool isListed READ isListed)
    FIELD(LooseTruth, isOfficial)
    FIELD(LooseTruth, isRecommended)
    FIELD(PaletteReviewStage, reviewStage, PaletteReviewStage::completed)
    FIELD(std::optional<QString>, reviewRemark)
    /// 1 as long as no moderator has taken it down.
    FIELD(int, status, 1)
    /// As they came, also the damaged ones. Lists don't have them.
    FIELD_FROM("colors", QList<ReviewedPaletteColor>, allColors)

    bool isListed() const { return status == 1; }

    bool operator==(const ReviewedPalette &) const = default;
    /// What counts for a decision about it.
    auto judged() const
    {
        return std::make_tuple(status, reviewStage, bool(isRecommended), name, description, colorCount, previewUrl);
    }
};
