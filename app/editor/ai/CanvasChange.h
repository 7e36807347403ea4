#pragma once

#include <QRect>
#include <QString>

/// What the AI gets to see of a canvas when it changes a picture, and what comes back from it. In cells.
struct CanvasChange {
    /// The part that is sent. It may be larger than the canvas, as the AI wants even sides of at least 32.
    QRect sent;
    /// The part that changes.
    QRect region;

    /// The changed part in the picture.
    QRect cut() const { return region.translated(-sent.topLeft()); }
    bool operator==(const CanvasChange &) const = default;
};

/// For an action of PixelTransform. Only "inpaint" has a selection. Throws a Failure that tells the user why this
/// canvas or selection is too large or too small.
CanvasChange planChange(const QString &action, QSize canvas, const QRect &selection = {});
