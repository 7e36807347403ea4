/*
 * Turns a CellShape into a painter path that fits a given cell. Each shape is built once in a
 * square of the side 1, with y growing downwards, and kept until the program ends; a call only
 * scales and moves it. An enumerator without a case of its own would come out as an empty path.
 */
#include "CellShape.h"

#include <QTransform>
#include <cmath>
#include <numbers>

/// Its corners lie around the middle of a cell of the side 1, the first one above. Their distances take turns.
static QPainterPath polygon(int corners, double reach, double otherReach)
{
    QPolygonF polygon;
    for (int i = 0; i < corners; ++i) {
        // The angle runs clockwise on the screen from the top. Four corners with a reach of 0.5
        // lie at (0.5, 0), (1, 0.5), (0.5, 1) and (0, 0.5).
        const double angle = 2 * std::numbers::pi * i / corners;
        const double distance = i % 2 ? otherReach : reach;
        polygon += QPointF(0.5 + std::sin(angle) * distance, 0.5 - std::cos(angle) * distance);
    }
    QPainterPath path;
    path.addPolygon(polygon);
    path.closeSubpath();
    return path;
}

/// Pointed above and below, and broadest at a height.
static QPainterPath drop(double height)
{
    QPainterPath path({0.5, 0});
    // The curve is drawn towards its control point but does not reach it: halfway it is at x =
    // 0.75, so the shape is half as broad as the cell.
    path.quadTo({1, height}, {0.5, 1});
    path.quadTo({0, height}, {0.5, 0});
    return path;
}

static QPainterPath snowflake()
{
    constexpr double thickness = 0.16;
    QPainterPath path;
    path.addRect(0, 0.5 - thickness / 2, 1, thickness);
    QPainterPath upright;
    upright.addRect(0.5 - thickness / 2, 0, thickness, 1);
    path |= upright;
    // So that the tip of an arm, at (reach, reach), is 0.275 from the middle. The signs of x and
    // side then lead to all four diagonals.
    const double reach = 0.275 * std::numbers::sqrt2 / 2;
    for (const double x : {reach, -reach}) {
        for (const double side : {1, -1}) {
            const QPointF arm = side * QPointF(x, reach);
            QPainterPath branch;
            branch.addPolygon({-0.2 * arm, arm, {1.2 * arm.x(), 0.8 * arm.y()}, 0.2 * arm});
            branch.closeSubpath();
            path |= branch.translated(0.5, 0.5); // as one outline: overlapping ones would leave holes
        }
    }
    return path;
}

static QPainterPath shapeOfSide1(CellShape shape)
{
    QPainterPath path;
    switch (shape) {
    case CellShape::square:
        path.addRect(0, 0, 1, 1);
        return path;
    case CellShape::hexagon:
        return polygon(6, 0.5, 0.5);
    case CellShape::circle:
        path.addEllipse(0, 0, 1, 1);
        return path;
    case CellShape::diamond:
        return polygon(4, 0.5, 0.5);
    case CellShape::leaf:
        return drop(0.5);
    case CellShape::snowflake:
        return snowflake();
    case CellShape::star:
        return polygon(10, 0.5, 0.225);
    case CellShape::drop:
        return drop(0.35);
    }
    return path;
}

QPainterPath cellShapePath(CellShape shape, const QRectF &cell)
{
    // The value of the enumerator is the index, so the order must be that of the enumeration.
    // Stamps are also made in the background by ColoringReplay::png; a static of a function is
    // initialised by one thread while others wait.
    static const QList<QPainterPath> paths = [] {
        QList<QPainterPath> paths;
        for (int i = 0; i < namesOf(CellShape()).size(); ++i)
            paths += shapeOfSide1(CellShape(i));
        return paths;
    }();
    return QTransform(cell.width(), 0, 0, cell.height(), cell.x(), cell.y()).map(paths[int(shape)]);
}
