#pragma once

#include "canvas/view/SheetNodes.h"

#include <QSGOpacityNode>
#include <QSGRectangleNode>

/// Filled rectangles.
class BarNodes : public GroupNode {
public:
    void show(QQuickWindow &window, const QList<Bar> &bars);

private:
    QList<QSGRectangleNode *> m_bars;
};

/// All that the canvas view draws, from the bottom to the top.
class CanvasNodes : public QSGNode {
public:
    CanvasNodes();

    PictureNodes background;
    SheetNodes tiles;
    PictureNodes lines;
    QSGOpacityNode strokeOpacity;
    SheetNodes stroke;
    BarNodes footprint;
    PictureNodes loupe;
};
