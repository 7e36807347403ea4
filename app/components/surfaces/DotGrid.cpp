/*
 * Paints one row of dots and repeats it down the item, with a node for each row and one texture
 * for all of them.
 */
#include "DotGrid.h"

#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>

static constexpr qreal distance = 26;
static constexpr qreal dotRadius = 0.9;
static constexpr QPointF firstDot(12, 10);

static QImage paintRow(qreal width, qreal ratio, const QColor &color)
{
    // The picture is measured in device pixels, so the painter is scaled to go on working in units
    // of the item.
    QImage row((QSizeF(width, distance) * ratio).toSize(), QImage::Format_ARGB32_Premultiplied);
    row.fill(Qt::transparent);
    QPainter painter(&row);
    painter.scale(ratio, ratio);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(color);
    for (qreal x = firstDot.x(); x < width; x += distance)
        painter.drawEllipse(QPointF(x, firstDot.y()), dotRadius, dotRadius);
    return row;
}

QSGNode *DotGrid::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    // The number of rows depends on the height and they share a texture, so the nodes are built
    // anew each time.
    delete before;
    if (size().isEmpty())
        return nullptr;
    // All rows look alike, so one picture does for them.
    QSGTexture *texture =
        window()->createTextureFromImage(paintRow(width(), window()->effectiveDevicePixelRatio(), m_color));
    auto *rows = new QSGNode;
    for (qreal y = 0; y < height(); y += distance) {
        QSGImageNode *row = window()->createImageNode();
        row->setTexture(texture);
        row->setRect(0, y, width(), distance);
        // With a height of 60 the rows start at 0, 26 and 52. Only 52 + 26 reaches 60, so the
        // texture has one owner.
        row->setOwnsTexture(y + distance >= height()); // the last one, which goes last
        rows->appendChildNode(row);
    }
    return rows;
}
