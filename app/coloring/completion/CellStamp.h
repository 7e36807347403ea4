#pragma once

#include "coloring/completion/CellShape.h"

#include <QImage>

/// Prints cells in their shape into a picture in which each has a square of whole pixels. To paint every one of 40,000
/// as a path would take too long for a replay.
class CellStamp {
public:
    /// What lies between the cells, as long as all colours can be seen on it.
    static constexpr QRgb usualGround = 0xFFF7F8FA;

    CellStamp(CellShape shape, int side, const QList<QRgb> &colors);

    /// Without any cell yet.
    QImage paper(QSize cells) const;
    void print(QImage &picture, QPoint cell, QRgb color) const;

private:
    int m_side;
    QRgb m_ground;
    /// How much of each pixel the shape covers.
    QImage m_mask;
};
