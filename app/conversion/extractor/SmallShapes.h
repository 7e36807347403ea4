#pragma once

#include "conversion/extractor/CellGrid.h"

#include <QImage>

/// Keeps small shapes in their colours, which few beads would lose: outlines that are as thin as a hair, or would cover
/// a small figure, are left out as a whole where the colours beside them mostly differ anyway, else a leg would be all
/// outline; and a dot on an even ground has a bead, even if it would not fill it. The fine picture is that of
/// traceLines.
void keepSmallShapes(CellGrid &grid, const QImage &fine);
