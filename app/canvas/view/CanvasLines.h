#pragma once

#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolSettings.h"
#include "canvas/view/ViewPlace.h"

#include <QImage>
#include <QSize>

/// An image that is stretched over a part of the view.
struct ViewPicture {
    QRectF area;
    QImage image;
    bool isSmooth = false;
};

/// The grids, the centre lines and the mirror axes with their arrows, as far as they can be seen. All lines that run in
/// one direction are one image, which is a single pixel thick: so thousands of them cost no more than one.
QList<ViewPicture> canvasLines(QSize canvas, const CanvasDisplaySettings &display, SymmetryMode symmetry,
                               const ViewPlace &place, QSizeF view, double pixelRatio);

/// A filled rectangle of the view.
struct Bar {
    QRectF area;
    QRgb color = 0;
};

/// A faintly filled rectangle with a stronger border.
QList<Bar> outlinedArea(const QRectF &area, QRgb color, double border);
