#pragma once

#include "exports/sheet/SheetDecoration.h"
#include "exports/source/ExportSource.h"

/// The chart that one lays beside the beads: numbered rows and columns, a code in each cell, all colours with their
/// counts. Slow: call it in the background.
QImage renderPatternSheet(const ExportSource &source, const SheetDecoration &decoration);
