/*
 * Builds patterns from small text drawings, in which a slash ends a row and a dot is an empty
 * cell, and checks the palette, counts, thumbnail and metrics made from them.
 */
#include "conversion/extractor/PatternArt.h"
#include "DrawnGrid.h"
#include "conversion/ConvertResultRebuild.h"
#include "core/failure/Failure.h"

#include <QImage>
#include <gtest/gtest.h>

namespace {

const PreparedPalette &beads()
{
    // Tests refer to these beads by position as well as by code, so their order matters: b is 1
    // and c is 2.
    static const PreparedPalette palette({{"a", "#102030"}, {"b", "#fff"}, {"c", "#FF0000"}, {"d", "#00FF00"}});
    return palette;
}

ImageConvertResult artOf(const QString &drawing) { return buildPatternArt(beadsOf(drawing, beads()), beads()); }

} // namespace

TEST(PatternArt, BeginsThePaletteWithTheMostFrequentColor)
{
    const ImageConvertResult art = artOf("bba/d.b");
    EXPECT_EQ(drawingOf(art), "bba/d.b");
    // b comes first with three beads, a and d with one each keep the order of the palette, and the
    // unused c is left out.
    EXPECT_EQ(art.palette, QList<PixelColor>({{"b", "#FFFFFF"}, {"a", "#102030"}, {"d", "#00FF00"}}));
    EXPECT_EQ(art.usageCounts, QList<int>({3, 1, 1}));
    EXPECT_EQ(art.externalCells, QList<bool>({false, false, false, false, true, false}));

    const QImage thumbnail = QImage::fromData(art.thumbnail, "PNG");
    EXPECT_EQ(thumbnail.size(), QSize(3, 2));
    EXPECT_EQ(thumbnail.pixel(2, 0), 0xFF102030);
    // Each cell is one pixel of the thumbnail, and the empty one is fully transparent.
    EXPECT_EQ(thumbnail.pixel(1, 1), 0);
}

TEST(PatternArt, MeasuresHowWellItCameOut)
{
    CellGrid cells = cellsOf("aab/.ba", beads());
    cells[2].look = beads()[2].look; // the only bead that isn't quite right
    const PatternExtractMetrics metrics = computeExtractMetrics(beadsOf("aab/.ba", beads()), cells, beads());
    EXPECT_EQ(metrics.usedColors, 2);
    EXPECT_EQ(metrics.occupied, 5);
    EXPECT_EQ(metrics.empty, 1);
    // Only neighbours at the sides count: both b and the last a touch their own kind just at
    // corners, so 3 of 5 beads are isolated.
    EXPECT_EQ(metrics.isolated, 3);
    EXPECT_DOUBLE_EQ(metrics.isolatedRatio, 0.6);
    // Four beads match exactly and the b at cell 2 is off by its distance to c, so the mean is a
    // fifth of that and the median 0.
    EXPECT_DOUBLE_EQ(metrics.meanDeltaE, beads().pairDistance(1, 2) / 5);
    EXPECT_EQ(metrics.medianDeltaE, 0);
}

TEST(PatternArt, RefusesCellsThatDontFillIt)
{
    const ImageConvertResult art = artOf("ab/ba");
    EXPECT_THROW(rebuildConvertResult(art, art.cells.first(3), art.externalCells), Failure);
    EXPECT_THROW(rebuildConvertResult(art, art.cells, {}), Failure);
}
