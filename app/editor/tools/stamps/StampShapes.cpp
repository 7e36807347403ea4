/*
 * Gives views the ids, label keys and pictures of the stamp shapes, which it looks up anew at each
 * call and does not keep.
 */
#include "StampShapes.h"

#include "canvas/tools/shapes/StampShape.h"

#include <QPainter>

QStringList StampShapes::ids() const
{
    QStringList ids;
    for (const StampShape &shape : stampShapes())
        ids += shape.id;
    return ids;
}

QString StampShapes::labelKeyOf(const QString &id) const { return stampShape(id).labelKey; }

QImage StampShapes::pictureOf(const QString &id, int cells, const QColor &color) const
{
    QImage picture(cells, cells, QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    // The rows are asked for at the size of this picture, so nothing is scaled afterwards.
    for (const QRect &row : stampShape(id).rows(picture.size()))
        painter.fillRect(row, color);
    return picture;
}
