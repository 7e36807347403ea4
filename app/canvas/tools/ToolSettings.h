#pragma once

#include "core/record/Record.h"

ENUMERATION(DrawingTool, pen, eraser, bucket, eyedropper, line, gradient, stampShape, pan, select, text, adjust, ai,
            colorReplace)

// Their values are stored by position.
ENUMERATION(BucketMode, fill, sprayUniform, sprayRandom)
ENUMERATION(LineStyle, solid, dashed)
ENUMERATION(SymmetryMode, none, horizontal, vertical, both)
ENUMERATION(GradientType, linear, radial, angular)
ENUMERATION(GradientApplyMode, canvas, region)
ENUMERATION(SelectMode, element, color, region)
ENUMERATION(SelectColorMatchMode, channelThreshold, perceptual)

/// What dragging with the pan tool moves: the active layer or the view.
ENUMERATION(PanMode, move, view)
/// Whether the pen draws a line or a single dot that follows the pointer.
ENUMERATION(PenMode, continuous, single)

/// The tool in hand and the options of all tools. Sizes are in cells.
struct ToolSettings {
    Q_GADGET
    FIELD(DrawingTool, tool)
    FIELD(int, penSize, 1)
    FIELD(int, eraserSize, 1)
    FIELD(bool, shapeFilled)
    FIELD(BucketMode, bucketMode)
    FIELD(int, spraySize, 5)
    FIELD(int, lineWidth, 1)
    FIELD(LineStyle, lineStyle)
    FIELD(PanMode, panMode, PanMode::view)
    FIELD(SymmetryMode, symmetryMode)
    FIELD(GradientType, gradientType)
    FIELD(GradientApplyMode, gradientApplyMode)
    FIELD(SelectMode, selectMode)
    FIELD(SelectColorMatchMode, selectColorMatchMode)
    FIELD(int, selectColorTolerance)
    FIELD(bool, selectSubtract)
    FIELD(PenMode, penMode)

    bool operator==(const ToolSettings &) const = default;
};
