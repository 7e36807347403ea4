#pragma once

#include "exports/sheet/PatternSheet.h"
#include "exports/sheet/SheetLayout.h"
#include "exports/sheet/SheetText.h"

/// Tells below a pattern sheet who made it.
void drawWatermarkFooter(QPainter &painter, const SheetText &text, const SheetLayout &layout,
                         const SheetDecoration &decoration);
