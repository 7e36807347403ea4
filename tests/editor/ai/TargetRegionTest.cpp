/*
 * Pins down the geometry of a target region: placing it by an anchor, growing it to 32 cells a
 * side, evening its sides, refusing sizes and painting it into a mask.
 */
#include "editor/ai/TargetRegion.h"

#include "core/failure/TextKey.h"

#include <QImage>
#include <gtest/gtest.h>

TEST(TargetRegion, StaysOnTheCanvasAndSuitsTheServer)
{
    EXPECT_EQ(placeAtAnchor("bottom-right", {48, 48}, {100, 80}), QRect(52, 32, 48, 48));
    // An unknown anchor means the centre: (100 - 48) / 2 = 26 and (80 - 48) / 2 = 16.
    EXPECT_EQ(placeAtAnchor("somewhere", {48, 48}, {100, 80}), QRect(26, 16, 48, 48));
    EXPECT_EQ(placeAtAnchor("top-right", {150, 40}, {100, 80}), QRect(0, 0, 100, 40));

    EXPECT_EQ(growRegionToMinimum({45, 45, 10, 10}, {100, 100}), QRect(34, 34, 32, 32));
    // Centred on the old region it would start at (-9, 79), so it is pushed back to 0 and to 100 -
    // 32 = 68.
    EXPECT_EQ(growRegionToMinimum({2, 90, 10, 10}, {100, 100}), QRect(0, 68, 32, 32));
    EXPECT_EQ(growRegionToMinimum({2, 9, 10, 10}, {20, 100}), QRect(2, 9, 10, 10)) << "there is no room";

    EXPECT_EQ(evenRegion({3, 4, 33, 47}, {100, 100}), QRect(3, 4, 32, 46));
    EXPECT_EQ(evenRegion({3, 4, 15, 40}, {100, 100}), QRect(3, 4, 15, 40));

    const auto refusal = [](int width, int height) {
        return partsOfTextKey(checkGenerateRegion({0, 0, width, height}));
    };
    EXPECT_TRUE(refusal(32, 200).key.isEmpty());
    // The side of 300 is too long as well, but the short side is what gets reported.
    EXPECT_EQ(refusal(20, 300).key, "voziruroErrGenerateMinRegion");
    EXPECT_EQ(refusal(201, 100).key, "voziruroErrGenerateMaxRegion");
    EXPECT_EQ(refusal(201, 100).values["side"], 200);
}

TEST(TargetRegion, IsWhiteInItsMask)
{
    const QImage mask = QImage::fromData(buildRegionMask({10, 2, 20, 8}, {16, 16}, {32, 32}));
    ASSERT_EQ(mask.size(), QSize(32, 32));
    EXPECT_FALSE(mask.hasAlphaChannel());
    int white = 0;
    for (int place = 0; place < 32 * 32; ++place)
        white += mask.pixel(place % 32, place / 32) == qRgb(255, 255, 255);
    // Of the columns 10 to 29 only 10 to 15 lie on the canvas, which is 16 wide; the rows 2 to 9
    // all do.
    EXPECT_EQ(white, 6 * 8) << "nothing in the margin";
    EXPECT_EQ(mask.pixel(10, 2), qRgb(255, 255, 255));
}
