#pragma once

#include "canvas/tools/CanvasTool.h"

/// Takes the colour that is seen under the pointer.
class EyedropperTool : public CanvasTool {
public:
    using CanvasTool::CanvasTool;

    bool mayBegin() override { return true; }
    void press(QPoint cell) override;
    void drag(QPoint cell) override;

    TouchStart touchStart() const override { return TouchStart::atOnce; }
};
