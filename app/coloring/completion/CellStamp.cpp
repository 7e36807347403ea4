/*
 * Prints cells by way of a mask that is painted only once. The constructor picks a ground and
 * draws the shape with smooth edges, paper gives an empty picture, and print colours one cell in
 * it. The picture must come from the paper of a stamp of the same side, and the cell must lie in
 * it, as print reckons its pixels without a check.
 */
#include "CellStamp.h"

#include "canvas/view/Blend.h"
#include "patterns/colors/Lab.h"

#include <QPainter>

/// White cells would vanish on the usual ground, and others on any other one.
static QRgb groundFor(const QList<QRgb> &colors)
{
    constexpr double wellSeen = 8;
    QRgb best = CellStamp::usualGround;
    double most = 0;
    for (const QRgb ground : {CellStamp::usualGround, 0xFFCDD5E0, 0xFF7C879B, 0xFF2B3240}) {
        // Distances from 8 on count alike, and only a greater one wins, so the first ground on
        // which all colours are well seen is kept. If the nearest colours are 5, 9 and 20 away,
        // the second ground is taken.
        double least = wellSeen;
        for (const QRgb color : colors)
            least = std::min(least, ciede2000(labFromRgb(color), labFromRgb(ground)));
        if (least > most) {
            most = least;
            best = ground;
        }
    }
    return best;
}

CellStamp::CellStamp(CellShape shape, int side, const QList<QRgb> &colors)
    : m_side(side)
    , m_ground(groundFor(colors))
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
    picture.fill(m_ground);
    return picture;
}

void CellStamp::print(QImage &picture, QPoint cell, QRgb color) const
{
    for (int y = 0; y < m_side; ++y) {
        const uchar *shares = m_mask.constScanLine(y);
        auto *pixels = reinterpret_cast<QRgb *>(picture.scanLine(cell.y() * m_side + y)) + cell.x() * m_side;
        for (int x = 0; x < m_side; ++x) {
            const uint share = shares[x];
            // Edges are mixed with the ground and not with what the pixel holds, so a cell can be
            // printed over its waiting grey and no trace of that is left.
            pixels[x] =
                share == 255 ? color : blendPremultiplied(qPremultiply((color & 0xFFFFFF) | share << 24), m_ground);
        }
    }
}
