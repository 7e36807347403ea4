#pragma once

#include "canvas/drawing/Drawing.h"

/// What a drawing shows at one moment. It shares the tiles of the drawing, so keeping it costs little, and it may go to
/// another thread.
struct DrawnState {
    QSize size;
    QList<PixelColor> colors;
    QList<EditorLayer> layers;
    /// Nobody has put them down yet, but they belong to the picture.
    FloatingCells floating;

    static DrawnState of(const Drawing &drawing)
    {
        return {drawing.size(), drawing.colors(), drawing.layers(), drawing.selection().state().floating};
    }

    bool operator==(const DrawnState &) const = default;

    /// The document with this as its first frame, and with a thumbnail of it. Cells that float have a layer of their
    /// own there, so that nothing gets lost, not even what they cover.
    PatternDocument storedIn(PatternDocument document) const;
};
