#pragma once

#include "canvas/selection/CellMask.h"
#include "canvas/view/CanvasLines.h"

/// How many places its dashes have before they look the same again.
constexpr int outlinePhases = 8;

/// An outline of dashes that move around a rectangle with each phase. Between them it is black, so that it can be seen
/// on every colour. Only what lies in the view is drawn.
QList<ViewPicture> selectionOutline(const QRectF &area, QRgb color, int phase, QSizeF view, double pixelRatio);

/// The edges of the chosen cells within an area of the canvas: a dark line and a light one, so that even a single cell
/// is found in a colourful picture. Nothing where cells are too small for them.
ViewPicture contourOf(const CellMask &mask, const QRect &area, const ViewPlace &place, double pixelRatio);
