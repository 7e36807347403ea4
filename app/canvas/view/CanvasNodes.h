#pragma once

#include "canvas/view/CanvasLines.h"
#include "patterns/cells/TileGrid.h"

#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGOpacityNode>
#include <QSGRectangleNode>
#include <QSGTransformNode>

/// Some nodes of one kind. (The software renderer forgets what is added later to a plain node.)
using GroupNode = QSGTransformNode;

/// One picture in a group. The graphics card gets its image once, however often it moves.
class ViewPictureNode {
public:
    void show(QQuickWindow &window, GroupNode &group, const ViewPicture &picture);
    void move(const QRectF &area);
    void remove();

private:
    QSGImageNode *m_node = nullptr;
    qint64 m_shownImage = 0;
};

class PictureNodes : public GroupNode {
public:
    void show(QQuickWindow &window, const QList<ViewPicture> &pictures);

private:
    QList<ViewPictureNode> m_pictures;
};

/// Pictures of 16 × 16 cells side by side, which move as one.
class TileNodes : public GroupNode {
public:
    /// Nothing shows for a null image.
    void show(QQuickWindow &window, TilePosition tile, const QImage &image);
    QList<TilePosition> tiles() const { return m_tiles.keys(); }
    void place(const QQuickWindow &window, const ViewPlace &place);

private:
    QRectF areaOf(TilePosition tile) const;

    ViewPlace m_place{0, {}};
    bool m_isSoftware = false;
    QHash<TilePosition, ViewPictureNode> m_tiles;
};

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
    TileNodes tiles;
    PictureNodes lines;
    QSGOpacityNode strokeOpacity;
    TileNodes stroke;
    BarNodes footprint;
    PictureNodes loupe;
};
