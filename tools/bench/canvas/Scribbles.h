#pragma once

#include "canvas/layers/EditorLayer.h"

#include <QPointF>
#include <cmath>
#include <numbers>

/// Layers in which no two tiles are alike, in these colours or in all that there are.
inline QList<EditorLayer> paintedLayers(int side, int count, const QList<QRgb> &colors = {})
{
    QList<EditorLayer> layers;
    for (int i = 0; i < count; ++i) {
        EditorLayer layer;
        layer.id = QString::number(i);
        layer.zIndex = i;
        for (int y = 0; y < side; ++y) {
            for (int x = 0; x < side; ++x) {
                const uint color = uint(x * 2654435761u + y * 40503u + i) >> 8;
                layer.pixels.set(x, y, colors.isEmpty() ? 0xFF000000 | color : colors[color % colors.size()]);
            }
        }
        layers += layer;
    }
    return layers;
}

/// Scribbles over the canvas, with loops of different speed, at the 240 events a second of a graphics tablet.
inline QList<QPointF> scribble(int number, int side)
{
    QList<QPointF> positions;
    const double middle = side / 2.0;
    for (int i = 0; i < 240; ++i) {
        const double time = i / 240.0 * 2 * std::numbers::pi;
        const double reach = middle * 0.9 * std::sin(time / 2 + number);
        positions += {middle + reach * std::cos(3 * time + number), middle + reach * std::sin(2 * time + 2 * number)};
    }
    return positions;
}
