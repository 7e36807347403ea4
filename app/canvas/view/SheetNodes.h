#pragma once

#include "canvas/view/PictureNodes.h"
#include "canvas/view/TileComposer.h"
#include "canvas/view/ViewPlace.h"

/// The tiles of the canvas. Many of them share a sheet, which is one picture for the graphics card; it gets only the
/// sheets that changed.
class SheetNodes : public GroupNode {
public:
    /// Shows nothing, until tiles of this canvas are drawn.
    void clear(const QRect &canvas);
    /// May call compose in several threads at once.
    void draw(QQuickWindow &window, const QList<TilePosition> &tiles,
              const std::function<TilePicture(TilePosition)> &compose);
    void place(const QQuickWindow &window, const ViewPlace &place);

private:
    struct Sheet {
        QRect cells;
        QImage image;
        QList<TilePosition> changedTiles;
        ViewPictureNode node;
    };

    static void draw(Sheet &sheet, const std::function<TilePicture(TilePosition)> &compose);
    QRectF areaOf(const Sheet &sheet) const;

    ViewPlace m_place{0, {}};
    bool m_isSoftware = false;
    QRect m_canvas;
    /// Row by row.
    std::vector<Sheet> m_sheets;
};
