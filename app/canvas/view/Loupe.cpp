/*
 * Paints a magnified, round cut-out of the composed layers around one cell, and works out where to
 * float it. picture() draws in units of the view with the middle of the picked cell at the origin;
 * later strokes cover earlier ones, so the order is cells, grid, cross hair, ring.
 */
#include "Loupe.h"

#include <QPainter>
#include <QPainterPath>

QImage Loupe::picture(const QList<EditorLayer> &layers, QSize canvas, QPoint cell, double pixelRatio)
{
    constexpr int reach = 5;
    constexpr double cellSide = 2 * radius / (2 * reach + 1);
    constexpr double half = cellSide / 2;

    QImage image((QSizeF(side, side) * pixelRatio).toSize(), QImage::Format_ARGB32_Premultiplied);
    image.setDevicePixelRatio(pixelRatio);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.translate(side / 2, side / 2);

    QPainterPath circle;
    circle.addEllipse({0, 0}, radius, radius);
    painter.setClipPath(circle);
    const auto visible = layersToCompose(layers);
    for (int row = -reach; row <= reach; ++row) {
        for (int column = -reach; column <= reach; ++column) {
            const QPoint place = cell + QPoint(column, row);
            QRgb color = QRect({}, canvas).contains(place) ? seenCell(visible, place).look() : 0;
            // The chequerboard takes its parity from canvas coordinates, so it moves along with
            // the cells.
            if (color == 0)
                color = (place.x() + place.y()) & 1 ? 0xFFF4F4F4 : 0xFFD0D0D0;
            painter.fillRect(QRectF(column * cellSide - half, row * cellSide - half, cellSide, cellSide),
                             QColor::fromRgba(color));
        }
    }
    painter.setPen(QPen(QColor(0, 0, 0, 51), 0.5));
    // 12 lines bound 11 cells, the first at -62 and the last at 62.
    for (int i = -reach; i <= reach + 1; ++i) {
        const double position = i * cellSide - half;
        painter.drawLine(QLineF(position, -radius, position, radius));
        painter.drawLine(QLineF(-radius, position, radius, position));
    }
    // A wide dark stroke below a thin light one can be seen on light and dark cells alike.
    for (const QPen &pen : {QPen(QColor(0, 0, 0, 136), 2.5), QPen(QColor(255, 255, 255, 204), 1.2)}) {
        painter.setPen(pen);
        for (const double direction : {-1.0, 1.0}) {
            painter.drawLine(QLineF(direction * radius, 0, direction * (half + 1), 0));
            painter.drawLine(QLineF(0, direction * radius, 0, direction * (half + 1)));
        }
    }
    painter.setPen(QPen(QColor(255, 255, 255, 204), 1.5));
    painter.drawRect(QRectF(-half, -half, cellSide, cellSide));

    // The ring's stroke reaches past the circle, whose clip would cut off the outer half.
    painter.setClipping(false);
    painter.setPen(QPen(QColor(0x1A, 0x1A, 0x1A), 2));
    painter.drawEllipse(QPointF(), radius, radius);
    painter.setPen(QPen(QColor(255, 255, 255, 136), 1));
    painter.drawEllipse(QPointF(), radius - 1.5, radius - 1.5);
    return image;
}

QPointF Loupe::centre(QPointF position, const QRectF &seenCanvas)
{
    constexpr double margin = 66;
    constexpr double lift = radius + 16;
    const auto inside = [](double value, double from, double to) {
        // std::clamp needs a lower bound that is not above the upper one, so a part narrower than
        // 132 gets the loupe in its middle. In a part from 0 to 400, a position at y 100 gives 22
        // after the lift, which becomes 66.
        return to - from < 2 * margin ? (from + to) / 2 : std::clamp(value, from + margin, to - margin);
    };
    return {inside(position.x(), seenCanvas.left(), seenCanvas.right()),
            inside(position.y() - lift, seenCanvas.top(), seenCanvas.bottom())};
}
