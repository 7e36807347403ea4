#pragma once

#include "patterns/colors/PixelColor.h"

#include <QObject>

/// A picture that is to become a pattern, and the beads to build it with.
struct ImageToPixelInput {
    Q_GADGET

public:
    QByteArray picture;
    QList<PixelColor> palette;
    /// The key of the brand that the palette belongs to.
    QString brandKey;
};
