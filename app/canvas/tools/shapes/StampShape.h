#pragma once

#include <QList>
#include <QRect>
#include <QString>

class ShapeMask;

/// A ready-made figure that fits into a box of any size.
struct StampShape {
    QString id;
    QString labelKey;
    void (*draw)(ShapeMask &mask);

    /// The cells that the shape covers in a box at (0, 0), as pieces of rows. Only the wanted ones are looked at.
    QList<QRect> rows(QSize box, const QRect &wanted) const;
    QList<QRect> rows(QSize box) const { return rows(box, {{}, box}); }
};

/// In the order in which the user sees them.
const QList<StampShape> &stampShapes();

/// The first shape when none has this id.
const StampShape &stampShape(const QString &id);
