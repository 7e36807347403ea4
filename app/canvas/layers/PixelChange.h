#pragma once

#include <QRgb>
#include <QString>

/// One cell of a layer that a tool changed, by its place in the layer. The colour of an empty cell is 0.
struct PixelChange {
    QString layerId;
    int x = 0;
    int y = 0;
    QRgb before = 0;
    QRgb after = 0;

    bool operator==(const PixelChange &) const = default;
};
