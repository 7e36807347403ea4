#include "coloring/completion/ColoringReplay.h"
#include "support/Await.h"

#include <gtest/gtest.h>

TEST(ColoringReplayTest, SavesEachCellInItsShape)
{
    constexpr int no = ColoringPuzzle::nothing;
    ColoringReplay replay;
    replay.setPicture({{3, 2}, {{"A1", "#ff0000"}, {"A2", "#0000ff"}}, {0, no, 1, 1, no, 0}, QByteArray(6, 1), {}});
    for (const QString shape : {"square", "circle"}) {
        replay.setShape(shape);
        const QImage picture = QImage::fromData(await(replay.png()));
        ASSERT_EQ(picture.size(), QSize(30, 20));
        const QList<std::pair<QPoint, QRgb>> middles{
            {{5, 5}, 0xFFFF0000}, {{15, 5}, CellStamp::ground}, {{25, 5}, 0xFF0000FF},
            {{5, 15}, 0xFF0000FF}, {{15, 15}, CellStamp::ground}, {{25, 15}, 0xFFFF0000}};
        for (const auto &[place, color] : middles)
            EXPECT_EQ(picture.pixel(place), color);
        EXPECT_EQ(picture.pixel(0, 0), shape == "square" ? 0xFFFF0000 : CellStamp::ground);
    }
}

TEST(ColoringReplayTest, ColoursTheCellsInTheirOrder)
{
    ColoringReplay replay;
    replay.setPicture({{3, 1}, {{"A1", "#ff0000"}}, {0, 0, 0}, QByteArray(3, 1), {}});
    const auto colored = [&] {
        const QImage image = replay.property("image").value<QImage>();
        int count = 0;
        while (count < 3 && image.pixel((2 * count + 1) * image.width() / 6, image.height() / 2) == 0xFFFF0000)
            ++count;
        return count;
    };
    for (const int shown : {0, 2, 3, 1}) {
        replay.setShown(shown);
        EXPECT_EQ(colored(), shown);
        replay.setShape(shown % 2 ? "circle" : "star");
        EXPECT_EQ(colored(), shown);
    }
}
