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

/// Some lists call the colour "hex".
template <> struct FieldForm<PixelColor> {
    static PixelColor read(const QJsonValue &json);
    static QJsonValue write(const PixelColor &entry);
    static QVariant show(const PixelColor &entry);
};
