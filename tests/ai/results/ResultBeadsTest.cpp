/*
 * Checks how patternFromResult() turns an encoded picture into a pattern of beads from a given
 * palette. The pictures are drawn here pixel by pixel or with QPainter, so that taking the nearest
 * palette color for each pixel would give a wrong result: stray beads, a grey shadow, patches or a
 * mixed outline. The tests then read the used colors and single cells of the first layer. The last
 * one checks cropImageToBox(), which has to keep empty places transparent.
 */
#include "ai/results/ResultBeads.h"

#include "core/failure/Failure.h"
#include "core/pictures/PngFile.h"
#include "patterns/document/UsedColors.h"
#include "support/Await.h"

#include <QPainter>
#include <QRandomGenerator>
#include <gtest/gtest.h>

namespace {

/// A red board that shades softly, with a hole, an eye and a stray pixel.
QImage drawing()
{
    QImage image(32, 32, QImage::Format_ARGB32);
    // Red runs from 225 to 233, green from 20 to 24 and blue from 30 to 34, which lies around R1
    // (230, 22, 22) and R2 (225, 30, 34).
    for (int y = 0; y < 32; ++y) {
        for (int x = 0; x < 32; ++x)
            image.setPixel(x, y, qRgb(225 + (x + y) % 9, 20 + x % 5, 30 + y % 5));
    }
    // Places 0 to 3 make a block of two by two: place 3 is column 1, row 1, so the hole ends at
    // (5, 5) and the eye at (21, 11).
    for (int place = 0; place < 4; ++place) {
        image.setPixel(4 + place % 2, 4 + place / 2, qRgba(0, 0, 0, 0));
        image.setPixel(20 + place % 2, 10 + place / 2, qRgb(5, 5, 5));
    }
    // Exactly R3, so that matching by color alone would use R3 for this one bead.
    image.setPixel(9, 25, qRgb(210, 30, 60));
    return image;
}

const QList<PixelColor> palette{{"R1", "#E61616"}, {"R2", "#E11E22"}, {"R3", "#D21E3C"},
                                {"K", "#000000"},  {"W", "#FFFFFF"},  {"B", "#0000FF"}};

} // namespace

TEST(ResultBeads, KeepToFewBeadsAndToWhatOneSees)
{
    for (const auto algorithm : {PaletteMatchAlgorithm::ciede2000, PaletteMatchAlgorithm::weighted}) {
        const PatternDocument pattern =
            await(patternFromResult(pngOf(drawing()), {.size = {32, 32}, .palette = palette, .algorithm = algorithm}));
        const LayerCells &cells = pattern.frames[0].layers[0].pixels;
        EXPECT_FALSE(usedColorValues(pattern).contains("R3")) << "a bag of beads for a single one";
        // The pattern lists no color that none of its beads uses.
        EXPECT_EQ(pattern.colors.size(), usedColorValues(pattern).size());
        EXPECT_EQ(cells.at(20, 10), "K");
        EXPECT_TRUE(cells.at(4, 4).isEmpty());
        // Right beside the hole, which covers columns 4 and 5 and must not spread.
        EXPECT_FALSE(cells.at(6, 4).isEmpty());
    }
}

TEST(ResultBeads, HaveNoFaintShadowAroundTheDrawing)
{
    QImage image(32, 32, QImage::Format_RGB32);
    image.fill(Qt::white);
    QPainter painter(&image);
    // Two crossed grey rectangles under a black square of 12 by 12 leave a grey rim one pixel wide
    // around it, without corners.
    painter.fillRect(9, 10, 14, 12, QColor(190, 190, 190));
    painter.fillRect(10, 9, 12, 14, QColor(190, 190, 190));
    painter.fillRect(10, 10, 12, 12, Qt::black);
    painter.end();
    // The grey of the rim is in the palette exactly, so it is left out for being a shadow and not
    // for want of a bead.
    const QList<PixelColor> withGrey = palette + QList<PixelColor>{{"G", "#BEBEBE"}};
    const PatternDocument pattern = await(patternFromResult(pngOf(image), {.size = {32, 32}, .palette = withGrey}));
    EXPECT_EQ(usedColorValues(pattern), QStringList({"W", "K"}));
}

TEST(ResultBeads, HaveNoPatchesForGrainAndNoMixedOutline)
{
    QImage image(32, 32, QImage::Format_RGB32);
    image.fill(QColor(217, 217, 222)); // between the two greys
    QPainter painter(&image);
    // Smoothed edges mix black with red and with the ground.
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setBrush(Qt::red);
    painter.setPen(QPen(Qt::black, 2));
    painter.drawEllipse(QRectF(6.3, 6.3, 19, 19));
    painter.end();
    // A fixed seed gives the same grain in each run. The upper bound of bounded() is excluded, so
    // values move by -9 to 9.
    QRandomGenerator random(1);
    for (int place = 0; place < 32 * 32; ++place) {
        const QColor color = image.pixelColor(place % 32, place / 32);
        const auto grained = [&](int value) { return std::clamp(value + random.bounded(-9, 10), 0, 255); };
        image.setPixelColor(place % 32, place / 32,
                            QColor(grained(color.red()), grained(color.green()), grained(color.blue())));
    }
    // The ground is 3 away from both G1 and G2 in every channel, so the grain would tip it either
    // way. G3 lies about halfway between ground and black, R4 between red and black, as tempting
    // beads for the smoothed edges.
    const QList<PixelColor> withMixtures =
        palette + QList<PixelColor>{{"G1", "#D6D6DB"}, {"G2", "#DCDCE1"}, {"G3", "#6C6C70"}, {"R4", "#800000"}};
    const PatternDocument pattern = await(patternFromResult(pngOf(image), {.size = {32, 32}, .palette = withMixtures}));
    EXPECT_EQ(pattern.colors.size(), 3) << "a ground, a line and what it holds";
    EXPECT_EQ(pattern.frames[0].layers[0].pixels.at(16, 16), "R1");
}

TEST(ResultBeads, HaveTheSizeAndTheColorsThatAreWanted)
{
    // A square drawing is asked for in other proportions, and all its colors have to share one
    // bead.
    const PatternDocument pattern =
        await(patternFromResult(pngOf(drawing()), {.size = {48, 20}, .palette = palette, .mostColors = 1}));
    EXPECT_EQ(QSize(pattern.width, pattern.height), QSize(48, 20));
    EXPECT_EQ(usedColorValues(pattern).size(), 1);
    // Bytes that are no picture and a palette without colors both end in a Failure.
    EXPECT_THROW(await(patternFromResult("no picture", {.size = {48, 20}, .palette = palette})), Failure);
    EXPECT_THROW(await(patternFromResult(pngOf(drawing()), {.size = {48, 20}})), Failure);
}

TEST(ResultBeads, CutAPictureWithoutFillingWhatIsEmpty)
{
    // The box starts in the hole and reaches to column 43, beyond the 32 there are. Pixel (16, 6)
    // of the part is (20, 10) of the drawing, the eye.
    const QImage part = QImage::fromData(cropImageToBox(pngOf(drawing()), {4, 4, 40, 10}));
    EXPECT_EQ(part.size(), QSize(40, 10));
    EXPECT_EQ(qAlpha(part.pixel(0, 0)), 0);
    EXPECT_EQ(part.pixel(16, 6), qRgb(5, 5, 5));
    EXPECT_EQ(qAlpha(part.pixel(39, 0)), 0) << "beyond the edge";
}
