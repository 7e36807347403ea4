#include "conversion/extractor/CellSampling.h"
#include "conversion/extractor/CellQuantizer.h"
#include "conversion/extractor/ImageMeasures.h"

#include <gtest/gtest.h>
#include <random>
#include <set>

namespace {

constexpr QRgb gray(int value) { return 0xFF000000 | QRgb(value) * 0x10101; }

/// A picture for a single cell, each of whose 25 pixels is looked at once.
QImage cellPicture(int count, QRgb first, QRgb others)
{
    QImage picture(5, 5, QImage::Format_ARGB32);
    for (int i = 0; i < 25; ++i)
        picture.setPixel(i % 5, i / 5, i < count ? first : others);
    return picture;
}

CellGrid rowOf(std::initializer_list<int> grays)
{
    CellGrid grid(int(grays.size()), 1);
    std::ranges::transform(grays, grid.cells.begin(),
                           [](int value) { return ExtractCell{.color = gray(value), .empty = false}; });
    return grid;
}

} // namespace

TEST(CellSampling, ACellTakesWhatMostOfItShows)
{
    const struct {
        QImage picture;
        ExtractCell cell;
    } cases[] = {
        {cellPicture(4, gray(80), 0), {}},
        {cellPicture(5, gray(80), 0), {.color = gray(80), .empty = false}},
        {cellPicture(16, gray(100), gray(120)), {.color = gray(100), .empty = false}},
        {cellPicture(16, gray(100), gray(130)), {.color = gray(100), .empty = false, .textured = true}},
        {cellPicture(16, gray(0), gray(200)), {.color = gray(0), .empty = false, .edge = true}},
    };
    for (const auto &[picture, expected] : cases) {
        const ExtractCell cell = sampleCells(picture, 1, 1)[0];
        EXPECT_EQ(cell.color, expected.color);
        EXPECT_EQ(cell.empty, expected.empty);
        EXPECT_EQ(cell.edge, expected.edge);
        EXPECT_EQ(cell.textured, expected.textured);
    }

    // Without a main colour it is the mean: here none has more than 8 of the 25 pixels.
    QImage mixed = cellPicture(8, gray(0), gray(40));
    for (int i = 16; i < 25; ++i)
        mixed.setPixel(i % 5, i / 5, gray(i % 2 ? 80 : 120));
    EXPECT_EQ(sampleCells(mixed, 1, 1)[0].color, gray((8 * 40 + 4 * 80 + 5 * 120) / 25));
}

TEST(CellSampling, MarksBothSidesOfABorder)
{
    CellGrid grid = rowOf({250, 240, 20, 20, 20});
    grid[4].empty = true;
    markColorEdges(grid);
    EXPECT_FALSE(grid[0].edge);
    EXPECT_TRUE(grid[1].edge);
    EXPECT_TRUE(grid[2].edge);
    EXPECT_FALSE(grid[3].edge);
}

TEST(CellSampling, EvensOutFlatAreasButNotGradients)
{
    // Each step is about 2 in Lab, so the third cell is too far from the first, but not from the second.
    CellGrid gradient = rowOf({100, 105, 110, 115});
    smoothFlatRegions(gradient, 3);
    EXPECT_EQ(gradient[0].color, gray(103));
    EXPECT_EQ(gradient[1].color, gray(103));
    EXPECT_EQ(gradient[2].color, gray(113));

    CellGrid detail = rowOf({100, 102, 104});
    detail[1].textured = true;
    smoothFlatRegions(detail, 3);
    EXPECT_EQ(detail[0].color, gray(100));
    EXPECT_EQ(detail[1].color, gray(102));
}

TEST(CellSampling, StretchesOnlyWeakContrast)
{
    QImage picture(51, 1, QImage::Format_ARGB32);
    const auto stretched = [&](int from, int step) {
        for (int x = 0; x < 51; ++x)
            picture.setPixel(x, 0, gray(from + x * step));
        const QImage result = stretchContrast(picture, 0.5, 2);
        return std::pair(result.pixel(0, 0), result.pixel(50, 0));
    };
    EXPECT_EQ(stretched(100, 1), std::pair(gray(50), gray(125)));
    EXPECT_EQ(stretched(40, 4), std::pair(gray(40), gray(240)));
}

TEST(CellQuantizer, KeepsFewColorsOfThePictureAndDarkDetails)
{
    CellGrid cells(100, 1);
    for (int i = 0; i < 100; ++i)
        cells[i] = {.color = gray(i), .empty = false};
    cells[37].edge = true;
    cells[77].edge = true;
    quantizeCells(cells, 4);

    std::set<QRgb> colors;
    for (const ExtractCell &cell : cells.cells)
        colors.insert(cell.color);
    EXPECT_EQ(colors.size(), 5);
    EXPECT_EQ(cells[37].color, gray(37));
    EXPECT_NE(cells[77].color, gray(77));
    for (int i = 0; i < 100; ++i)
        EXPECT_NEAR(qRed(cells[i].color), i, 20);
}

TEST(ImageMeasures, TellKindsOfPicturesApart)
{
    std::mt19937 random(1);
    const auto draw = [](int side, auto colorAt) {
        QImage picture(side, side, QImage::Format_ARGB32);
        for (int y = 0; y < side; ++y) {
            for (int x = 0; x < side; ++x)
                picture.setPixel(x, y, colorAt(x, y));
        }
        return picture;
    };
    const auto plain = [](int, int) { return gray(90); };
    const auto slope = [](int x, int y) { return qRgb(x / 2, y / 2, 128); };
    const auto noise = [&](int, int) { return 0xFF000000 | QRgb(random()); };
    const auto mist = [&](int, int) { return gray(100 + int(random() % 40)) ^ (random() & 0xF); };
    const auto profile = [](const QImage &picture, PixelConvertStyle style = PixelConvertStyle::auto_) {
        return chooseProfile(picture, style).name.toStdString();
    };
    EXPECT_EQ(profile(draw(100, plain)), "flat");
    EXPECT_EQ(profile(draw(10, plain)), "gradient"); // few pixels cannot show few colours
    EXPECT_EQ(profile(draw(400, slope)), "gradient");
    EXPECT_EQ(profile(draw(100, mist)), "lowcontrast");
    EXPECT_EQ(profile(draw(100, noise)), "photo");
    EXPECT_EQ(profile(draw(100, noise), PixelConvertStyle::lowContrast), "lowcontrast");
}
