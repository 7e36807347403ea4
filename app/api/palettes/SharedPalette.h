#pragma once

#include "core/record/Record.h"

struct SharedPaletteColor {
    Q_GADGET
    FIELD(QString, code)
    /// "#RRGGBB".
    FIELD_FROM("hexColor color hex", QString, color)

    void finishReading(const QJsonObject &)
    {
        if (color.isEmpty())
            throw RecordError("a colour without its value: " + code);
    }
};

/// Colours of beads that somebody shares with the community.
struct SharedPalette {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, name)
    FIELD(std::optional<QString>, description)
    FIELD(int, colorCount)
    /// Only with the palette itself, not in lists.
    FIELD(QList<SharedPaletteColor>, colors)
};
