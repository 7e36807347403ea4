#pragma once

#include "core/record/Record.h"

#include <QObject>

ENUMERATION(ReferenceImageDisplayMode, window, canvas)

/// A copy of the picture that the user chose.
struct ReferenceImage {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, localPath)

    bool operator==(const ReferenceImage &) const = default;
};

/// The picture that the user copies from, and how he wants to see it. There is one for all patterns.
struct ReferenceImageState {
    Q_GADGET
    STRICT_FIELDS
    FIELD(std::optional<ReferenceImage>, image)
    FIELD(bool, visible, true)
    /// Its window is only a small button.
    FIELD(bool, minimized)
    FIELD(ReferenceImageDisplayMode, displayMode)
    FIELD(double, opacity, 0.55)

    // Where it lies on the canvas, in cells.
    FIELD(double, canvasOffsetX)
    FIELD(double, canvasOffsetY)
    FIELD(double, canvasWidth, 12)
    FIELD(double, canvasHeight, 12)

    void finishReading(const QJsonObject &)
    {
        opacity = std::clamp(opacity, 0.1, 1.0);
        canvasWidth = std::clamp(canvasWidth, 1.0, 4096.0);
        canvasHeight = std::clamp(canvasHeight, 1.0, 4096.0);
    }

    bool operator==(const ReferenceImageState &) const = default;
};
