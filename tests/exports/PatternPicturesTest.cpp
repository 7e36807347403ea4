/*
 * Checks the rendered pictures and posters by size and by single pixels. Most tests start from a
 * source filled with one colour and change a few cells, so that the expected colour at a place
 * follows from simple arithmetic.
 */
#include "exports/pictures/PatternPictures.h"
#include "exports/pictures/BlurredPoster.h"
#include "exports/pictures/EdgeBackground.h"

#include <gtest/gtest.h>

static const QRgb red = 0xFFCC2222;

// The format has an alpha channel, so a test can empty a cell by setting it to 0.
static ExportSource filled(QSize size, QRgb color)
{
    ExportSource source{"Rose", {}, QImage(size, QImage::Format_ARGB32), {}};
    source.cells.fill(color);
    return source;
}

TEST(PatternPictures, keepToTheirLargestSize)
{
    using enum PictureQuality;
    // The limit is a number of pixels per cell; multiplied by the cells it gives the size of the
    // picture.
    const auto original = [](QSize cells, int pixelSize, PictureQuality quality) {
        return cells * exportPixelSizeLimit(pixelSize, cells, quality);
    };
    EXPECT_EQ(original({100, 100}, 10, preview), QSize(1000, 1000));
    // 50 pixels a cell would make it 10,000 wide, so a file gets 40 and ends at 8000. The preview
    // below gets 6 and ends at 1200.
    EXPECT_EQ(original({200, 100}, 50, file), QSize(8000, 4000));
    EXPECT_EQ(original({200, 100}, 50, preview), QSize(1200, 600));
    // A cell never shrinks below one pixel, even if the picture is then wider than other previews.
    EXPECT_EQ(original({4096, 10}, 10, preview), QSize(4096, 10));
    EXPECT_EQ(renderBlurPoster(filled({100, 100}, red), 10, 12, file).size(), QSize(1429, 1429));
    // The pattern takes 1000 by 500, and the frame adds 160 on each side.
    EXPECT_EQ(renderFramePoster(filled({100, 50}, red), 10, 0, file).size(), QSize(1320, 820));
}

TEST(PatternPictures, showEachCellAsASharpSquare)
{
    ExportSource source = filled({3, 2}, red);
    // One empty and one green cell off the diagonal would show up if rows and columns were swapped
    // or a cell were blended with its neighbours.
    source.cells.setPixel(1, 1, 0);
    source.cells.setPixel(2, 0, 0xFF00AA00);
    const QImage picture = renderOriginalImage(source, 10, PictureQuality::file);
    ASSERT_EQ(picture.size(), QSize(30, 20));
    for (int y = 0; y < 20; ++y) {
        for (int x = 0; x < 30; ++x)
            ASSERT_EQ(picture.pixel(x, y), source.cells.pixel(x / 10, y / 10)) << x << ' ' << y;
    }
}

TEST(PatternPictures, frameThePatternInTheColorsOfThePreset)
{
    ExportSource source = filled({100, 100}, red);
    source.cells.setPixel(50, 20, 0);
    const QImage poster = renderFramePoster(source, 4, 7, PictureQuality::file);
    EXPECT_EQ(poster.pixel(5, 5), 0xFFC9A227); // the last preset, as there are only three
    EXPECT_EQ(poster.pixel(45, 45), 0xFFFFFBF0);
    // The pattern begins at 64, so at 4 pixels a cell the empty cell (50, 20) starts at (264,
    // 144), and this is its middle. The mat shows through there.
    EXPECT_EQ(poster.pixel(266, 146), 0xFFFFFBF0) << "where no bead lies";
    EXPECT_EQ(poster.pixel(poster.rect().center()), red);
}

TEST(PatternPictures, standOnTheSoftPosterWithStraightEdges)
{
    const QImage poster = renderBlurPoster(filled({60, 40}, red), 10, 12, PictureQuality::file);
    for (int x = 0; x < poster.width() / 2; ++x) {
        // Compares each pixel with the one below it, in the left half and near the middle height.
        // The pattern's side edge runs straight down there, so a ragged edge would make green jump
        // by more than 5.
        for (int y = poster.height() / 3; y < poster.height() / 2; ++y)
            ASSERT_NEAR(poster.pixelColor(x, y).green(), poster.pixelColor(x, y + 1).green(), 5) << x << ' ' << y;
    }
}

TEST(PatternPictures, leaveOutTheGroundAroundAMotif)
{
    // A white ring inside a red one on white: only the outer white is ground.
    ExportSource source = filled({12, 12}, 0xFFFFFFFF);
    // The ring covers 3 to 8 and its hole 5 and 6. The hole is as white as the ground but can't be
    // reached from the edge, so it has to stay.
    for (int y = 3; y < 9; ++y) {
        for (int x = 3; x < 9; ++x)
            source.cells.setPixel(x, y, x > 4 && x < 7 && y > 4 && y < 7 ? 0xFFFFFFFF : red);
    }
    const auto motif = removeEdgeBackground(source.cells);
    ASSERT_TRUE(motif);
    EXPECT_EQ(qAlpha(motif->pixel(0, 0)), 0);
    EXPECT_EQ(qAlpha(motif->pixel(5, 5)), 255);
    EXPECT_EQ(qAlpha(motif->pixel(3, 3)), 255);

    // A picture of a single colour has no motif to separate, so there is no result, whichever
    // colour it is.
    EXPECT_FALSE(removeEdgeBackground(filled({12, 12}, red).cells));
    EXPECT_FALSE(removeEdgeBackground(filled({12, 12}, 0xFFFFFFFF).cells)) << "nothing would be left";

    // The motif keeps a white edge on its poster, and the ground there takes a tone of it.
    const QImage poster = drawBlurredPoster(source, {1080, 1080}, 24);
    EXPECT_EQ(poster.pixel(540, 360), red);
    EXPECT_EQ(poster.pixel(540, 340), 0xFFFFFFFF);
    const QColor ground = poster.pixelColor(20, 20);
    // White ground would have equal parts of red and green; the surplus of red shows that the tone
    // comes from the motif.
    EXPECT_GT(ground.red(), ground.green() + 10);
}
