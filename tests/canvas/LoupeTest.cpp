/*
 * Checks where the centre of the loupe goes for a pointer position and a canvas.
 */
#include "canvas/view/Loupe.h"

#include <gtest/gtest.h>

TEST(Loupe, FloatsAboveTheCellInsideTheCanvas)
{
    // The centre lies 78 above the pointer but at least 66 from the edges, so {390, 399} gives
    // {334, 321}; along a side shorter than 132 it takes the middle.
    const struct {
        const char *what;
        QPointF position;
        QRectF canvas;
        QPointF centre;
    } cases[] = {
        {"above", {200, 300}, {0, 0, 400, 400}, {200, 222}},
        {"at a corner", {10, 10}, {0, 0, 400, 400}, {66, 66}},
        {"at the other corner", {390, 399}, {0, 0, 400, 400}, {334, 321}},
        {"on a canvas of six cells", {10, 10}, {0, 0, 120, 120}, {60, 60}},
        {"on a narrow canvas", {110, 350}, {100, 0, 20, 400}, {110, 272}},
    };
    for (const auto &[what, position, canvas, centre] : cases)
        EXPECT_EQ(Loupe::centre(position, canvas), centre) << what;
}
