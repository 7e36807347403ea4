#pragma once

#include "canvas/selection/SelectionNodes.h"
#include "canvas/view/CodeNodes.h"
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
    CodeNodes codes;
    QSGOpacityNode strokeOpacity;
    SheetNodes stroke;
    SelectionNodes selection;
    BarNodes footprint;
    PictureNodes loupe;
};
