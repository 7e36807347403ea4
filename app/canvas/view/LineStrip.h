#pragma once

#include "canvas/view/CanvasLines.h"

/// What lies along one side of the view, one pixel of the screen after the other.
class LineStrip {
public:
    LineStrip(double from, double to, double pixelRatio);

    /// Colours a part around a middle, all in the view's coordinates. What is thinner than a pixel becomes fainter.
    void draw(double middle, double width, QRgb color, bool isSharp = true);

    /// Stretched from one place to another across.
    ViewPicture picture(Qt::Orientation orientation, double from, double to) const;

private:
    double m_ratio;
    double m_start;
    QImage m_image;
};
