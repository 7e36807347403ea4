#pragma once

#include "canvas/tools/CanvasTool.h"

/// Fills an area, or sprays a disc, at every press.
class BucketTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    void press(QPoint cell) override;

    TouchStart touchStart() const override { return TouchStart::onRelease; }
};
