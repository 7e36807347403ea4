/*
 * Checks the outline of each listed cell shape by points that must lie inside or outside it, given
 * for a cell of 100 × 100.
 */
#include "coloring/completion/CellShape.h"

#include <gtest/gtest.h>

TEST(CellShape, FillsWhatBelongsToItAndLeavesTheRest)
{
    // In a cell of 100 × 100.
    const struct {
        CellShape shape;
        QList<QPointF> inside;
        // Points near an edge hold the outline tight: in a circle of radius 50, (84, 16) is 48.1
        // from the middle and (87, 13) is 52.3.
        QList<QPointF> outside;
    } cases[] = {
        {CellShape::square, {{1, 1}, {99, 99}}, {{101, 50}}},
        {CellShape::hexagon, {{50, 1}, {92, 50}}, {{95, 50}, {10, 10}}},
        {CellShape::circle, {{50, 1}, {99, 50}, {84, 16}}, {{87, 13}}},
        {CellShape::diamond, {{50, 1}, {99, 50}}, {{76, 24}}},
        {CellShape::leaf, {{50, 2}, {74, 50}, {50, 98}}, {{77, 50}, {30, 10}}},
        {CellShape::snowflake, {{50, 1}, {1, 50}, {50, 50}, {54, 46}, {68, 66}, {68, 34}}, {{80, 80}, {66, 68}}},
        {CellShape::star, {{50, 1}, {50, 70}, {93, 36}}, {{50, 74}, {68, 20}}},
        {CellShape::drop, {{50, 1}, {73, 42}}, {{73, 62}}},
    };
    // A corner away from zero shows that the path follows its rectangle: (50, 1) is tested at
    // (250, 301).
    const QPointF corner(200, 300);
    for (const auto &[shape, inside, outside] : cases) {
        const QPainterPath path = cellShapePath(shape, {corner, QSizeF(100, 100)});
        const std::string name = nameOf(shape).toStdString();
        for (const QPointF point : inside)
            EXPECT_TRUE(path.contains(corner + point)) << name << " at " << point.x() << ", " << point.y();
        for (const QPointF point : outside)
            EXPECT_FALSE(path.contains(corner + point)) << name << " at " << point.x() << ", " << point.y();
    }
}
