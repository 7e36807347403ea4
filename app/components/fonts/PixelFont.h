#pragma once

#include "core/record/Record.h"

/// A font that the server offers for texts on the canvas.
struct PixelFont {
    Q_GADGET
    /// 0 for the font of the system.
    FIELD(int, id)
    FIELD(QString, name)
    FIELD(QString, fileUrl)
    FIELD(QString, fileName)

    bool operator==(const PixelFont &) const = default;
};
