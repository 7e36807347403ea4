#pragma once

#include "core/record/Enumeration.h"

#include <QPainterPath>

/// How a finished picture shows its cells.
ENUMERATION(CellShape, square, hexagon, circle, diamond, leaf, snowflake, star, drop)

/// Fills its cell as far as the shape allows. Its parts may overlap.
QPainterPath cellShapePath(CellShape shape, const QRectF &cell);
