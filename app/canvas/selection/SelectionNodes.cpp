/*
 * Shows the selection of a drawing as scene graph nodes: a shade around the region, a tint and
 * contour for the chosen cells, the floating cells, and outlines. show() is the entry for each
 * refresh; the mask, the contour and the floating cells are each compared with what was shown
 * last, and only differences are drawn. Whoever changes the picture below has to report its tiles
 * through noteChanged before the next show(), as the tint depends on the colours there.
 */
#include "SelectionNodes.h"

#include "canvas/drawing/Drawing.h"
#include "canvas/selection/SelectionOutline.h"

constexpr QRgb regionColor = 0xFFFF9800;

SelectionNodes::SelectionNodes()
{
    m_canvas.setIsRectangular(true);
    // A rectangular clip node needs its geometry as well as its clip rectangle; showFloating keeps
    // the two alike.
    m_canvas.setGeometry(&m_canvasArea);
    m_canvas.appendChildNode(&m_floating);
    // The order is that of painting, with the outlines on top. The nodes are members of this
    // object, so the parent must not delete them, which it would do with OwnedByParent set.
    for (QSGNode *node : std::initializer_list<QSGNode *>{&m_shade, &m_chosen, &m_contour, &m_canvas, &m_outlines}) {
        node->setFlag(OwnedByParent, false);
        appendChildNode(node);
    }
    m_floating.setFlag(OwnedByParent, false);
}

void SelectionNodes::clear(const QRect &canvas)
{
    m_chosen.clear(canvas);
    // Forgetting the mask makes the next showMask draw each chosen tile again on the emptied
    // sheet.
    m_shownMask.clear();
}

/// Four parts of the canvas, around a region of it.
static QList<ViewPicture> shadeAround(const QRectF &region, const QRectF &canvas)
{
    static const QImage shade = [] {
        QImage image(1, 1, QImage::Format_ARGB32_Premultiplied);
        image.fill(QColor(0, 0, 0, 85));
        return image;
    }();
    // The upper and lower parts take the full width, the side parts only the height of the region,
    // so no corner is shaded twice. On a canvas of 100 by 100, a region at (20, 30) of 40 by 50
    // gives parts of 100 by 30, 100 by 20, 20 by 50 and 40 by 50.
    const QRectF parts[] = {
        {canvas.topLeft(), QPointF(canvas.right(), region.top())},
        {QPointF(canvas.left(), region.bottom()), canvas.bottomRight()},
        {QPointF(canvas.left(), region.top()), region.bottomLeft()},
        {region.topRight(), QPointF(canvas.right(), region.bottom())},
    };
    QList<ViewPicture> pictures;
    for (const QRectF &part : parts) {
        // A region that touches an edge of the canvas has a part without width or height there.
        if (!part.isEmpty())
            pictures += {part, shade};
    }
    return pictures;
}

void SelectionNodes::show(QQuickWindow &window, const Drawing &drawing, const CanvasPreview &preview,
                          const ViewPlace &place, QSizeF view, int phase)
{
    showMask(window, drawing, place);
    showContour(window, drawing, place, view);
    showFloating(window, drawing, place);

    const SelectionState &state = drawing.selection().state();
    QList<ViewPicture> outlines;
    const auto outline = [&](const QRect &cells, QRgb color) {
        outlines +=
            selectionOutline(place.toView(QRectF(cells)), color, phase, view, window.effectiveDevicePixelRatio());
    };
    const QRectF canvas = place.toView(QRectF(drawing.area()));
    // Called without a region too, with an empty list, so that the shade of a former one does not
    // stay.
    m_shade.show(window,
                 state.region ? shadeAround(place.toView(QRectF(*state.region)), canvas) : QList<ViewPicture>());
    if (state.region)
        outline(*state.region, regionColor);
    if (preview.frame)
        outline(preview.frame->cells, preview.frame->isRegion ? regionColor : 0xFFFFFFFF);
    if (drawing.selection().hasCells())
        outline(drawing.selection().chosenArea(), 0xFFFFFFFF);
    if (drawing.selection().isFloating())
        outline(state.floating.area(), 0xFFFFFFFF);
    m_outlines.show(window, outlines);
}

/// Tints the chosen cells: light ones darker, and dark ones lighter, so that it shows on every colour.
static TilePicture tinted(const TilePicture &picture, const CellMask::Tile &chosen)
{
    static const QRgb light = qPremultiply(0x7000D4FF);
    static const QRgb dark = qPremultiply(0x600048D0);
    TilePicture tint;
    for (size_t i = 0; i < chosen.cells.size(); ++i) {
        if (!chosen.cells[i])
            continue;
        const QRgb below = picture.pixels[i];
        // The missing alpha counts as white: a clear pixel gives 0 + 255 - 0 = 255 and gets the
        // dark tint, opaque black gives 0 and gets the light one. An opaque grey of 110 is still
        // tinted light.
        tint.pixels[i] = qGray(below) + 255 - qAlpha(below) > 110 ? dark : light;
        tint.isEmpty = false;
    }
    return tint;
}

void SelectionNodes::showMask(QQuickWindow &window, const Drawing &drawing, const ViewPlace &place)
{
    const CellMask &mask = drawing.selection().state().mask;
    QList<TilePosition> changed = CellMask::tilesThatDiffer(m_shownMask, mask);
    // Here the mask may be the same, but the tint was chosen for the old colours below. The
    // exchange empties the list, so that each report is used once.
    for (const TilePosition tile : std::exchange(m_changedBelow, {})) {
        if (mask.tile(tile))
            changed += tile;
    }
    m_shownMask = mask;
    // Must come before the return, since scrolling and zooming move the sheet without changing a
    // tile.
    m_chosen.place(window, place);
    if (changed.isEmpty())
        return;
    const auto layers = layersToCompose(drawing.layers());
    m_chosen.draw(window, changed, [&](TilePosition tile) {
        const CellMask::Tile *chosen = mask.tile(tile);
        // A tile that lost its chosen cells gets an empty picture in place of its old tint.
        return chosen ? tinted(composeTile(layers, tile, drawing.area()), *chosen) : TilePicture();
    });
}

void SelectionNodes::showContour(QQuickWindow &window, const Drawing &drawing, const ViewPlace &place, QSizeF view)
{
    const CellMask &mask = drawing.selection().state().mask;
    // Rounds outwards, so that cells cut by the edge of the view count: from 2.3 to 7.6 gives
    // columns 2 to 7.
    const QRect inSight = QRectF(place.toCells({0, 0}), place.toCells({view.width(), view.height()})).toAlignedRect();
    const QRect area = inSight & drawing.selection().chosenArea();
    // The contour depends on the part in sight and on the zoom, so unlike the tint it is made anew
    // when the view moves.
    if (area == m_contouredArea && place == m_contouredPlace
        && CellMask::tilesThatDiffer(mask, m_contouredMask).isEmpty())
        return;
    m_contouredMask = mask;
    m_contouredArea = area;
    m_contouredPlace = place;
    const ViewPicture contour = contourOf(mask, area, place, window.effectiveDevicePixelRatio());
    m_contour.show(window, contour.image.isNull() ? QList<ViewPicture>() : QList{contour});
}

void SelectionNodes::showFloating(QQuickWindow &window, const Drawing &drawing, const ViewPlace &place)
{
    const FloatingCells &floating = drawing.selection().state().floating;
    const QRect area({}, floating.size);
    const QRectF canvas = place.toView(QRectF(drawing.area()));
    if (m_canvas.clipRect() != canvas) {
        m_canvas.setClipRect(canvas);
        QSGGeometry::updateRectGeometry(&m_canvasArea, canvas);
        m_canvas.markDirty(DirtyGeometry);
    }
    // Magnifying is left to the node: at zoom 4 and scale 2 a cell is drawn 8 wide, and its tile
    // picture stays the same.
    m_floating.place(window, {place.zoom * floating.scale, place.toView(QPointF(floating.place))});
    // The sheet is laid out for one size. With another it starts empty, and the shown cells are
    // forgotten so that all tiles count as changed.
    if (std::exchange(m_shownSize, floating.size) != floating.size) {
        m_floating.clear(area);
        m_shownCells.clear();
    }
    const auto changed = LayerPixels::tilesThatDiffer(m_shownCells, floating.cells);
    m_shownCells = floating.cells;
    m_floating.draw(window, changed, [&](TilePosition tile) { return pictureOfTile(floating.cells, tile, area); });
}
