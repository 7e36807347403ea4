#pragma once

#include "canvas/display/CanvasDisplay.h"
#include "canvas/input/CanvasPreview.h"
#include "canvas/tools/ToolSettings.h"
#include "canvas/view/ViewPlace.h"

#include <QImage>
#include <QSet>

class CanvasNodes;
class Drawing;
class QQuickWindow;

/// Draws what a view shows of the canvas, each time only what has changed.
class CanvasPainter {
public:
    struct Scene {
        QQuickWindow &window;
        QSizeF view;
        ViewPlace place;
        const Drawing &drawing;
        const CanvasDisplaySettings &display;
        const ToolSettings &tools;
        const CanvasPreview &preview;
        /// Moves the outlines of what is chosen.
        int outlinePhase;
    };

    // What must be drawn anew in the next frame.
    bool backgroundChanged = true;
    bool linesChanged = true;
    bool allTilesChanged = true;
    QSet<TilePosition> changedTiles;
    void changeAll() { backgroundChanged = linesChanged = allTilesChanged = true; }

    /// Returns whether it is done. The rest follows in the next frame.
    bool draw(CanvasNodes &nodes, const Scene &scene);

private:
    void drawBackground(CanvasNodes &nodes, const Scene &scene);
    void drawTiles(CanvasNodes &nodes, const Scene &scene);
    static bool drawCodes(CanvasNodes &nodes, const Scene &scene);
    void drawStroke(CanvasNodes &nodes, const Scene &scene);
    static void drawFootprint(CanvasNodes &nodes, const Scene &scene);
    static void drawLoupe(CanvasNodes &nodes, const Scene &scene);

    QImage m_background;
    /// The colour between those of the cells.
    QImage m_distantBackground;
    /// What the nodes of the preview show now.
    LayerPixels m_shownStroke;
};
