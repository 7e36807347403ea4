#include "canvas/tools/shapes/StampShape.h"

#include <gtest/gtest.h>

static QString pictureOf(const QString &id, QSize box)
{
    QStringList rows(box.height(), QString(box.width(), '.'));
    for (const QRect &row : stampShape(id).rows(box)) {
        for (int x = row.left(); x <= row.right(); ++x)
            rows[row.top()][x] = '#';
    }
    return rows.join(' ');
}

TEST(StampShape, CoversTheRightCells)
{
    const struct {
        const char *id;
        int count; // in a box of 12 × 12
    } cases[] = {
        {"rectangle_filled", 144},
        {"circle_filled", 112},
        {"rectangle_outline", 44},
        {"circle_outline", 32},
        {"star", 38},
        {"triangle", 72},
        {"diamond", 84},
        {"pentagon", 88},
        {"hexagon", 92},
        {"arrow", 51},
        {"heart", 100},
        {"cross", 44},
        {"x_mark", 96},
        {"crescent", 38},
        {"water_drop", 64},
        {"lightning", 32},
        {"unknown", 144},
    };
    for (const auto &[id, count] : cases)
        EXPECT_EQ(pictureOf(id, {12, 12}).count('#'), count) << id;

    EXPECT_EQ(pictureOf("arrow", {7, 7}), "....... ....#.. ....##. ####### ....##. ....#.. .......");
    EXPECT_EQ(pictureOf("crescent", {7, 7}), "...##.. .....#. .....## .....## .....## .....#. ...##..");
    EXPECT_EQ(pictureOf("heart", {7, 7}), ".##.##. ####### ####### ####### .#####. ..###.. ...#...");
}

TEST(StampShape, IsAsEvenInBeadsAsItShallBe)
{
    for (const char *id : {"circle_filled", "circle_outline", "star", "triangle", "diamond", "pentagon", "hexagon",
                           "heart", "cross", "x_mark", "water_drop"}) {
        for (int size = 1; size <= 40; ++size) {
            const QString picture = pictureOf(id, {size, size});
            QStringList mirrored = picture.split(' ');
            for (QString &row : mirrored)
                std::ranges::reverse(row);
            ASSERT_EQ(mirrored.join(' ').toStdString(), picture.toStdString()) << id << " " << size;
        }
    }
}

TEST(StampShape, FitsIntoASingleCellOrStaysAway)
{
    for (const StampShape &shape : stampShapes()) {
        const bool isThere =
            !QStringList{"rectangle_outline", "circle_outline", "crescent", "lightning"}.contains(shape.id);
        EXPECT_EQ(pictureOf(shape.id, {1, 1}), isThere ? "#" : ".") << shape.id.toStdString();
    }
}
