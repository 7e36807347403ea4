#pragma once

#include "core/record/Record.h"
#include "patterns/colors/PixelColor.h"

/// What the program knows of a maker's colour system before it reads the colours.
struct ColorSystemManifestEntry {
    Q_GADGET
    /// The brand's key.
    FIELD(QString, id)
    FIELD(QString, name)
    FIELD(QString, file)
    /// The sizes of the sets that the maker sells.
    FIELD(QList<int>, sets)
};

/// A maker's colours.
struct BeadColorSystem {
    QString brandName;
    QList<PixelColor> colors;
    QList<int> sets;
    QHash<int, QStringList> setCodes;

    /// Nothing for a set that the maker doesn't sell.
    QList<PixelColor> colorsOfSet(int size) const;
};

/// A colour system that the user made, also called a palette.
struct CustomColorSystem {
    Q_GADGET
    STRICT_FIELDS
    FIELD(QString, id)
    FIELD(QString, name)
    FIELD(std::optional<QString>, description)
    /// When it was shared with others.
    FIELD(std::optional<QDateTime>, sharedAt)
    FIELD(QList<PixelColor>, colors)
    FIELD(QDateTime, createdAt)

    void finishReading(const QJsonObject &json);
    bool operator==(const CustomColorSystem &) const = default;
};

CustomColorSystem newCustomColorSystem(const QList<PixelColor> &colors, const QString &name,
                                       const std::optional<QString> &description = {});
