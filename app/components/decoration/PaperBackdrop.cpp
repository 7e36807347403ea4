/*
 * Paints a sheet of paper from the back to the front: a gradient, ruled lines, two glows and small
 * specks. The item passes this painting to showLayers() as a closure, with a key of pixel ratio,
 * size and grid. Nothing in it is random, so equal keys stand for equal pictures.
 */
#include "PaperBackdrop.h"

#include "components/decoration/Glow.h"
#include "components/surfaces/SurfaceNode.h"

#include <QDataStream>
#include <QIODevice>
#include <QPainter>
#include <QQuickWindow>
#include <cmath>

static constexpr qreal lineDistance = 25;
static constexpr QPointF firstLines(14, 18);

static QImage paintPaper(QSizeF size, qreal ratio, bool grid)
{
    QImage picture(pictureSize(size, ratio, 0), QImage::Format_RGB32);
    QPainter painter(&picture);
    // From here on the coordinates are units of the item, not pixels.
    painter.scale(ratio, ratio);

    QLinearGradient ground(0, 0, 0, size.height());
    ground.setStops({{0, QColor(0xFF, 0xF5, 0xE8)}, {0.5, QColor(0xFF, 0xEE, 0xDB)}, {1, QColor(0xFF, 0xF5, 0xE9)}});
    // The picture starts with arbitrary pixels and has no alpha. The extra unit covers a last row
    // or column that rounding may add.
    painter.fillRect(QRectF({}, size).adjusted(0, 0, 1, 1), ground);

    // Lines fill whole pixels of the screen: smoothed, some would look thicker than others.
    const auto onPixel = [ratio](qreal place) { return std::round(place * ratio) / ratio; };
    // One pixel of the screen. At a ratio of 1.5, the line at 43 would lie at pixel 64.5;
    // onPixel() moves it to pixel 65, which is 43.33.
    const qreal thickness = 1 / ratio;
    for (qreal y = firstLines.y(); y < size.height(); y += lineDistance)
        painter.fillRect(QRectF(0, onPixel(y), size.width() + 1, thickness), QColor::fromRgba(0x16D9B98F));
    for (qreal x = firstLines.x(); grid && x < size.width(); x += lineDistance)
        painter.fillRect(QRectF(onPixel(x), 0, thickness, size.height() + 1), QColor::fromRgba(0x0FD9B98F));

    // Switched on after the lines, which have to stay unsmoothed.
    painter.setRenderHint(QPainter::Antialiasing);
    paintGlow(painter, {0.12 * size.width(), 30}, 110, QColor::fromRgba(0x24FFD28A));
    paintGlow(painter, {0.9 * size.width(), 180}, 130, QColor::fromRgba(0x1EFFB980));
    // The specks have no outline because paintGlow() has left the painter without a pen.
    painter.setBrush(QColor::fromRgba(0x14B98D60));
    for (int speck = 0; speck < 90; ++speck) {
        // The remainders scatter the specks: at a width of 400, speck 6 lands at 438 - 400 = 38.
        // The size must not be empty, which updatePaintNode() sees to.
        const QPointF center(std::fmod(73.0 * speck, size.width()), std::fmod(137.0 * speck, size.height()));
        const qreal radius = speck % 3 == 0 ? 1.1 : 0.55;
        painter.drawEllipse(center, radius, radius);
    }
    return picture;
}

QSGNode *PaperBackdrop::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    QList<SurfaceLayer> layers;
    if (!size().isEmpty()) {
        const qreal ratio = window()->effectiveDevicePixelRatio();
        SurfaceLayer paper = {.look = {},
                              .paint = [=, size = size(), grid = m_grid] { return paintPaper(size, ratio, grid); },
                              .size = QSizeF(pictureSize(size(), ratio, 0)) / ratio,
                              .place = boundingRect()};
        // Each value that the closure captures is in the key. A new one has to be added here as
        // well.
        QDataStream(&paper.look, QIODevice::WriteOnly) << 'p' << ratio << size() << m_grid;
        layers << paper;
    }
    return showLayers(before, *window(), layers);
}
