#pragma once

#include "canvas/view/CellShape.h"

#include <QImage>

/// Prints cells in their shape into a picture in which each has a square of whole pixels. To paint every one of 40,000
/// as a path would take too long for a replay.
class CellStamp {
public:
    /// What lies between the cells.
    static constexpr QRgb ground = 0xFFF7F8FA;

    CellStamp(CellShape shape, int side);

    /// Without any cell yet.
    QImage paper(QSize cells) const;
    void print(QImage &picture, QPoint cell, QRgb color) const;

private:
    int m_side;
    /// How much of each pixel the shape covers.
    QImage m_mask;
};
