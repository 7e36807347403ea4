#pragma once

#include "canvas/input/CanvasPreview.h"
#include "canvas/selection/CellMask.h"
#include "canvas/view/SheetNodes.h"

#include <QSGClipNode>
#include <QSGRectangleNode>

class Drawing;

/// Draws what is chosen and what floats. The cells are drawn anew only when they change, and of an outline only what
/// moves: so neither dragging nor waiting costs more for many of them.
class SelectionNodes : public GroupNode {
public:
    SelectionNodes();

    /// Another canvas.
    void clear(const QRect &canvas);
    void show(QQuickWindow &window, const Drawing &drawing, const CanvasPreview &preview, const ViewPlace &place,
              QSizeF view, int phase);
    /// Tiles of the picture below that look different now.
    void noteChanged(const QList<TilePosition> &tiles) { m_changedBelow += tiles; }

private:
    void showMask(QQuickWindow &window, const Drawing &drawing, const ViewPlace &place);
    void showContour(QQuickWindow &window, const Drawing &drawing, const ViewPlace &place, QSizeF view);
    void showFloating(QQuickWindow &window, const Drawing &drawing, const ViewPlace &place);

    PictureNodes m_shade;
    SheetNodes m_chosen;
    PictureNodes m_contour;
    QSGClipNode m_canvas;
    QSGGeometry m_canvasArea{QSGGeometry::defaultAttributes_Point2D(), 4};
    SheetNodes m_floating;
    PictureNodes m_outlines;

    // What the nodes show now.
    CellMask m_shownMask;
    CellMask m_contouredMask;
    QRect m_contouredArea;
    ViewPlace m_contouredPlace;
    LayerPixels m_shownCells;
    QSize m_shownSize;
    QList<TilePosition> m_changedBelow;
};
