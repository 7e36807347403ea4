#include "conversion/extractor/CellSampling.h"
#include "conversion/extractor/ImageMeasures.h"

#include <gtest/gtest.h>
#include <random>

namespace {

constexpr QRgb gray(int value) { return 0xFF000000 | QRgb(value) * 0x10101; }

QImage draw(QSize size, auto colorAt)
{
    QImage picture(size, QImage::Format_ARGB32);
    for (int y = 0; y < size.height(); ++y) {
        for (int x = 0; x < size.width(); ++x)
            picture.setPixel(x, y, colorAt(x, y));
    }
    return picture;
}

/// A picture for a single cell of 25 pixels, the first so many in one colour.
QImage cellPicture(int count, QRgb first, QRgb others)
{
    return draw({5, 5}, [&](int x, int y) { return 5 * y + x < count ? first : others; });
}

} // namespace

TEST(CellSampling, APhotoGivesMeansAndADrawingItsPureColors)
{
    const struct {
        QImage picture;
        QRgb photo, drawing; // 0 where there is no bead
    } cases[] = {
        {cellPicture(12, gray(80), 0), 0, 0}, // mostly nothing
        {cellPicture(15, gray(80), 0), gray(80), gray(80)},
        {cellPicture(25, qRgba(0, 0, 0, 110), 0), 0, 0}, // a shadow
        {cellPicture(20, gray(200), gray(150)), gray(190), gray(200)},
        {draw({8, 8}, [](int, int y) { return gray(y < 4 ? 200 : 0); }), gray(100), gray(0)}, // the dark one counts,
        {cellPicture(17, gray(200), gray(0)), gray(136), gray(200)}, // unless it hardly fills the cell
        {cellPicture(13, gray(200), gray(150)), gray(176), gray(200)}, // no bead of a colour between both
        {draw({5, 5}, [](int x, int) { return gray(100 + 16 * x); }), gray(132), gray(132)},
    };
    for (const auto &[picture, photo, drawing] : cases) {
        for (const bool isDrawn : {false, true}) {
            const ExtractCell cell = buildCellGrid(picture, 1, 1, isDrawn, 0.7)[0];
            EXPECT_EQ(cell.empty ? 0 : cell.color, isDrawn ? drawing : photo);
        }
    }
}

TEST(CellSampling, SharpensAndMarksBothSidesOfABorder)
{
    const QImage picture = draw({50, 10}, [](int x, int) { return x < 20 ? gray(180) : gray(80); });
    const CellGrid soft = buildCellGrid(picture, 5, 1, false, 0);
    const CellGrid sharp = buildCellGrid(picture, 5, 1, false, 1);
    const struct {
        int soft, sharp;
        bool isDetail;
    } cells[] = {{180, 180, false}, {180, 213, true}, {80, 47, true}, {80, 80, false}, {80, 80, false}};
    for (int x = 0; x < 5; ++x) {
        EXPECT_EQ(soft[x].color, gray(cells[x].soft)) << x;
        EXPECT_NEAR(qRed(sharp[x].color), cells[x].sharp, 9) << x;
        EXPECT_EQ(soft[x].isDetail, cells[x].isDetail) << x;
    }
}

TEST(ImageMeasures, TellKindsOfPicturesApartAtAnySize)
{
    std::mt19937 random(1);
    const auto plain = [](int, int) { return gray(90); };
    const auto comic = [](int x, int y) { return x % 40 < 4 || y % 40 < 4 ? gray(0) : qRgb(250, 200, 40); };
    const auto slope = [](int x, int y) { return qRgb(x / 2, y / 2, 128); };
    const auto noise = [&](int, int) { return 0xFF000000 | QRgb(random()); };
    const auto mist = [&](int, int) { return gray(100 + int(random() % 40)); };
    // A pen drawing on paper that was scanned, and one on nothing.
    const auto page = [&](int x, int) { return gray((x % 50 < 2 ? 30 : 240) + int(random() % 2)); };
    const auto ink = [](int x, int) { return x % 50 < 2 ? gray(0) : 0; };
    // The same in a weak light, with a faint pen.
    const auto faint = [&](int x, int y) { return gray((x % 50 < 2 ? 130 : 190) - y / 8 + int(random() % 2)); };
    // A button with a soft shadow.
    const auto button = [&](int x, int y) {
        const int beside = std::max({60 - x, x - 140, 70 - y, y - 130, 0});
        return beside ? gray(std::min(190 + 4 * beside, 250) + int(random() % 2)) : qRgb(240, 98, 146);
    };
    // A mossy branch before a blurred wood, and a drawn one before a drawn sky.
    const auto branch = [&](bool isDrawn) {
        return [&random, isDrawn](int x, int y) {
            const int moss = int(random() % 160);
            const bool isBranch = std::abs(y - 200 - x / 8) < 30;
            return !isBranch ? qRgb(140 + x / 8, 130 + y / 8, 90) : isDrawn ? qRgb(60, 40, 20) : qRgb(moss, moss, 20);
        };
    };
    // Balls with soft edges, before a ground that shades. In a photo there is grain.
    const auto balls = [&](int grain) {
        return [&random, grain](int x, int y) {
            const int light = std::clamp(30 * (36 - int(std::hypot(x % 100 - 50, y % 100 - 50))), 0, 200);
            const int more = int(random() % grain);
            return qRgb(50 + light + more, 40 + light / 2 + y / 8 + more, 90 + y / 8 + more);
        };
    };
    const auto profile = [](const QImage &picture) { return profileOf(measureImage(picture)).toStdString(); };
    EXPECT_EQ(profile(draw({200, 200}, comic)), "flat");
    EXPECT_EQ(profile(draw({200, 200}, comic).scaled(1000, 1000)), "flat");
    EXPECT_EQ(profile(draw({200, 200}, page)), "flat");
    EXPECT_EQ(profile(draw({200, 200}, ink)), "flat");
    EXPECT_EQ(profile(draw({1000, 1000}, ink)), "flat");
    EXPECT_EQ(profile(draw({200, 200}, faint)), "flat");
    EXPECT_EQ(profile(draw({200, 200}, button)), "flat");
    EXPECT_EQ(profile(draw({400, 400}, branch(true))), "flat");
    EXPECT_EQ(profile(draw({400, 400}, branch(false))), "photo");
    EXPECT_EQ(profile(draw({400, 400}, balls(1))), "flat");
    EXPECT_EQ(profile(draw({400, 400}, balls(4))), "photo");
    EXPECT_EQ(profile(draw({400, 400}, slope)), "gradient");
    EXPECT_EQ(profile(draw({100, 100}, mist)), "lowcontrast");
    EXPECT_EQ(profile(draw({100, 100}, noise)), "photo");
    EXPECT_EQ(profile(draw({100, 100}, plain)), "flat");
    EXPECT_EQ(profile(draw({1, 1}, plain)), "gradient");
}
