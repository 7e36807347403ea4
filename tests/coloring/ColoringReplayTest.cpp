/*
 * Checks the pictures ColoringReplay makes by reading single pixels: the PNG it writes for a
 * shape, the contrast between cells and ground, and how many cells are coloured at a given step.
 * Each test sets a picture, chooses a shape or a step, and compares pixels in places that follow
 * from the cell size. The colours count only in cell centres, as shapes differ in how far they
 * reach into the corners.
 */
#include "coloring/completion/ColoringReplay.h"
#include "patterns/colors/Lab.h"
#include "support/Await.h"

#include <gtest/gtest.h>

TEST(ColoringReplayTest, SavesEachCellInItsShape)
{
    constexpr int no = ColoringPuzzle::nothing;
    ColoringReplay replay;
    // Cells run row by row, so the six entries are the rows A1, nothing, A2 and A2, nothing, A1.
    replay.setPicture({{3, 2}, {{"A1", "#ff0000"}, {"A2", "#0000ff"}}, {0, no, 1, 1, no, 0}, QByteArray(6, 1), {}});
    for (const QString shape : {"square", "circle"}) {
        replay.setShape(shape);
        const QImage picture = QImage::fromData(await(replay.png()));
        constexpr int cell = 10;
        ASSERT_EQ(picture.size(), cell * QSize(3, 2));
        const QList<std::pair<QPoint, QRgb>> middles{
            {{0, 0}, 0xFFFF0000}, {{1, 0}, CellStamp::usualGround}, {{2, 0}, 0xFF0000FF},
            {{0, 1}, 0xFF0000FF}, {{1, 1}, CellStamp::usualGround}, {{2, 1}, 0xFFFF0000}};
        for (const auto &[place, color] : middles)
            EXPECT_EQ(picture.pixel(cell * place + QPoint(cell, cell) / 2), color);
        // A square fills its corner, while a circle leaves the ground visible there.
        EXPECT_EQ(picture.pixel(0, 0), shape == "square" ? 0xFFFF0000 : CellStamp::usualGround);
    }
}

TEST(ColoringReplayTest, LetsNoColourVanishOnItsGround)
{
    const QList<QList<PixelColor>> palettes{{{"A", "#ffffff"}},
                                            {{"A", "#ffffff"}, {"B", "#CDD5E0"}},
                                            {{"A", "#ffffff"}, {"B", "#CDD5E0"}, {"C", "#7C879B"}}};
    for (const QList<PixelColor> &palette : palettes) {
        ColoringReplay replay;
        QList<int> cells;
        for (int place = 0; place < palette.size(); ++place)
            cells += place;
        replay.setPicture({{int(cells.size()), 1}, palette, cells, QByteArray(cells.size(), 1), {}});
        replay.setShape("star");
        const QImage picture = QImage::fromData(await(replay.png()));
        for (const int place : cells) {
            // The star covers the centre (10 * place + 5, 5) but not the corner (10 * place, 0),
            // so the two pixels compare colour and ground.
            const Lab cell = labFromRgb(picture.pixel(10 * place + 5, 5));
            EXPECT_GE(ciede2000(cell, labFromRgb(picture.pixel(10 * place, 0))), 8)
                << palette[place].color.toStdString();
        }
    }
}

TEST(ColoringReplayTest, ColoursTheCellsInTheirOrder)
{
    ColoringReplay replay;
    replay.setPicture({{3, 1}, {{"A1", "#ff0000"}}, {0, 0, 0}, QByteArray(3, 1), {}});
    const auto colored = [&] {
        const QImage image = replay.property("image").value<QImage>();
        int count = 0;
        // Samples cell centres as sixths of the width: 1/6, 3/6 and 5/6. Counting stops at the
        // first cell without red, so a gap in the order lowers the result.
        while (count < 3 && image.pixel((2 * count + 1) * image.width() / 6, image.height() / 2) == 0xFFFF0000)
            ++count;
        return count;
    };
    // Goes back from 3 to 1 as well, so cells must also lose their colour again.
    for (const int shown : {0, 2, 3, 1}) {
        replay.setShown(shown);
        EXPECT_EQ(colored(), shown);
        replay.setShape(shown % 2 ? "circle" : "star");
        EXPECT_EQ(colored(), shown);
    }
}
