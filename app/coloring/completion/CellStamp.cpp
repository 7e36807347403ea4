#include "CellStamp.h"

#include "canvas/view/Blend.h"

#include <QPainter>

CellStamp::CellStamp(CellShape shape, int side)
    : m_side(side)
    , m_mask(side, side, QImage::Format_Alpha8)
{
    m_mask.fill(0);
    QPainter painter(&m_mask);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.fillPath(cellShapePath(shape, m_mask.rect()), Qt::black);
}

QImage CellStamp::paper(QSize cells) const
{
    QImage picture(cells * m_side, QImage::Format_RGB32);
    picture.fill(ground);
    return picture;
}

void CellStamp::print(QImage &picture, QPoint cell, QRgb color) const
{
    for (int y = 0; y < m_side; ++y) {
        const uchar *shares = m_mask.constScanLine(y);
        auto *pixels = reinterpret_cast<QRgb *>(picture.scanLine(cell.y() * m_side + y)) + cell.x() * m_side;
        for (int x = 0; x < m_side; ++x) {
            const uint share = shares[x];
            pixels[x] = share == 255 ? color : blend(qPremultiply((color & 0xFFFFFF) | share << 24), ground);
        }
    }
}
