#pragma once

#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolSettings.h"
#include "canvas/view/ViewPlace.h"

#include <QSize>

/// A filled rectangle of the view.
struct Bar {
    QRectF area;
    QRgb color = 0;
};

/// The grids, the centre lines and the dashes of the mirror axes, as far as they can be seen.
QList<Bar> canvasLines(QSize canvas, const CanvasDisplaySettings &display, SymmetryMode symmetry,
                       const ViewPlace &place, QSizeF view);

/// A faintly filled rectangle with a stronger border.
QList<Bar> outlinedArea(const QRectF &area, QRgb color, double border);

/// Where the arrows of the mirror axes lie, each with its turn in degrees; 0 points to the right.
struct AxisArrow {
    QPointF tip;
    double turn = 0;
};
QList<AxisArrow> axisArrows(QSize canvas, SymmetryMode symmetry, const ViewPlace &place);
