#pragma once

#include "core/record/FieldForm.h"

/// One colour of a document's palette.
struct PixelColor {
    /// What cells name it by.
    QString code;
    /// "#RRGGBB".
    QString color;

    bool operator==(const PixelColor &other) const
    {
        return code == other.code && color.compare(other.color, Qt::CaseInsensitive) == 0;
    }
};

/// Gives a colour another code if another colour has its own, as cells could not tell them apart.
PixelColor withFreeCode(PixelColor color, const QList<PixelColor> &colors);

/// Some lists call the colour "hex".
template <> struct FieldForm<PixelColor> {
    static PixelColor read(const QJsonValue &json);
    static QJsonValue write(const PixelColor &entry);
    static QVariant show(const PixelColor &entry);
};
