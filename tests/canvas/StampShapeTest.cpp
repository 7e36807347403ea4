/*
 * Checks which cells a stamp covers in a box of a given size, by their count and, for some shapes,
 * as a picture.
 */
#include "canvas/tools/shapes/StampShape.h"

#include <gtest/gtest.h>

static QString pictureOf(const QString &id, QSize box)
{
    QStringList rows(box.height(), QString(box.width(), '.'));
    // A row counts as one cell high, since just its top is read, and a cell covered twice is
    // counted once.
    for (const QRect &row : stampShape(id).rows(box)) {
        for (int x = row.left(); x <= row.right(); ++x)
            rows[row.top()][x] = '#';
    }
    return rows.join(' ');
}

TEST(StampShape, CoversTheRightCells)
{
    // The outline of the rectangle has 44 cells: four sides of 12, less the four corners they
    // share. An unknown id gives 144, like the filled rectangle.
    const struct {
        const char *id;
        int count; // in a box of 12 × 12
    } cases[] = {
        {"rectangle_filled", 144},
        {"circle_filled", 97},
        {"rectangle_outline", 44},
        {"circle_outline", 28},
        {"star", 30},
        {"triangle", 60},
        {"diamond", 72},
        {"pentagon", 72},
        {"hexagon", 82},
        {"arrow", 54},
        {"heart", 74},
        {"cross", 54},
        {"x_mark", 94},
        {"crescent", 37},
        {"water_drop", 51},
        {"lightning", 20},
        {"unknown", 144},
    };
    for (const auto &[id, count] : cases)
        EXPECT_EQ(pictureOf(id, {12, 12}).count('#'), count) << id;

    EXPECT_EQ(pictureOf("arrow", {7, 7}), "...#... ...##.. ######. ######. ...##.. ...#... .......");
    EXPECT_EQ(pictureOf("crescent", {7, 7}), ".####.. ....##. ....##. ....##. ....##. .####.. .......");
    EXPECT_EQ(pictureOf("heart", {7, 7}), "..#.#.. .#####. .#####. .#####. ..###.. ...#... .......");
}

TEST(StampShape, FitsIntoASingleCellOrStaysAway)
{
    for (const StampShape &shape : stampShapes()) {
        // These three still fill a box of one cell; the other shapes leave it empty.
        const bool isThere = QStringList{"x_mark", "cross", "rectangle_filled"}.contains(shape.id);
        EXPECT_EQ(pictureOf(shape.id, {1, 1}), isThere ? "#" : ".") << shape.id.toStdString();
    }
}
