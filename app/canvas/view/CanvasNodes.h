#pragma once

#include "canvas/view/CanvasLines.h"
#include "patterns/cells/TileGrid.h"

#include <QImage>
#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGOpacityNode>
#include <QSGRectangleNode>
#include <QSGTransformNode>

/// A picture whose pixels stay sharp, however large it is shown.
class PictureNode : public QSGNode {
public:
    /// Nothing is shown for a null image.
    void show(QQuickWindow &window, const QImage &image);
    void place(const QRectF &area);

private:
    QSGImageNode *m_node = nullptr;
    QRectF m_area;
};

/// Pictures of 16 × 16 cells side by side. Only those that change are given to the graphics card again.
class TileNodes : public QSGTransformNode {
public:
    void show(QQuickWindow &window, TilePosition tile, const QImage &image);
    void clear();
    void place(const ViewPlace &place);

private:
    QHash<TilePosition, PictureNode *> m_tiles;
};

/// Filled rectangles.
class BarNodes : public QSGNode {
public:
    void show(QQuickWindow &window, const QList<Bar> &bars);

private:
    QList<QSGRectangleNode *> m_bars;
};

/// The heads of the mirror axes.
class ArrowNodes : public QSGNode {
public:
    void show(QQuickWindow &window, const QList<AxisArrow> &arrows, double length);
};

/// All that the canvas view draws, from the bottom to the top.
class CanvasNodes : public QSGNode {
public:
    CanvasNodes();

    PictureNode background;
    TileNodes tiles;
    BarNodes lines;
    ArrowNodes arrows;
    QSGOpacityNode strokeOpacity;
    TileNodes stroke;
    BarNodes footprint;
    PictureNode loupe;
};
