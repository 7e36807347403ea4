/*
 * Checks the GIF writer by decoding its output with Qt's own reader and comparing pixels, delays
 * and loop count. Pictures of up to 256 colours have to come back unchanged, larger sets only
 * nearly so.
 */
#include "patterns/gif/GifWriter.h"

#include "core/failure/Failure.h"

#include <QBuffer>
#include <QImageReader>
#include <gtest/gtest.h>

// The pictures are converted to the format that the tests draw in, because images of different
// formats don't compare as equal. The delay is asked for after each picture is read.
static QList<QImage> read(QByteArray gif, int *loops = nullptr, QList<int> *delays = nullptr)
{
    QBuffer buffer(&gif);
    QImageReader reader(&buffer, "gif");
    QList<QImage> pictures;
    for (QImage picture; reader.read(&picture);) {
        pictures += picture.convertToFormat(QImage::Format_ARGB32_Premultiplied);
        if (delays)
            *delays += reader.nextImageDelay();
    }
    if (loops)
        *loops = reader.loopCount();
    return pictures;
}

// The fixed start value gives the same noise on every run. Up to 256 numbers become distinct
// colours, as their lowest byte is 7 times the number, modulo 256.
static QImage noise(QSize size, int colors)
{
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    quint32 random = 1;
    for (int y = 0; y < size.height(); ++y) {
        for (int x = 0; x < size.width(); ++x) {
            random = random * 1664525 + 1013904223;
            image.setPixel(x, y, 0xFF000000 | (random >> 8) % colors * 0x010307);
        }
    }
    return image;
}

TEST(GifWriter, KeepsUpTo256ColorsAsTheyAre)
{
    // Sizes and colours that take the compression through every width of its codes and over its start anew.
    for (const auto &[size, colors] :
         {std::pair(QSize(1, 1), 1), {{3, 2}, 2}, {{40, 1}, 3}, {{97, 61}, 5}, {{300, 200}, 256}}) {
        const QImage picture = noise(size, colors);
        GifWriter gif(size);
        gif.add(picture);
        EXPECT_EQ(read(gif.finish()), QList{picture}) << size.width() << ' ' << colors;
    }
}

TEST(GifWriter, PlaysPicturesWithHolesAndSquares)
{
    QImage first(2, 1, QImage::Format_ARGB32_Premultiplied);
    first.setPixel(0, 0, 0xFFFF0000);
    first.setPixel(1, 0, 0x00000000);
    // The hole moves to the other side, so a pixel left over from the picture before would show
    // through it.
    const QImage second = first.mirrored(true, false);

    QImage opaque(2, 1, QImage::Format_ARGB32_Premultiplied);
    opaque.fill(Qt::green);

    GifWriter gif({2, 1}, 3);
    gif.add(opaque, 10);
    gif.add(first, 6);
    gif.add(second, 300);
    int loops = 0;
    QList<int> delays;
    const QList<QImage> pictures = read(gif.finish(), &loops, &delays);
    EXPECT_EQ(pictures, (QList{opaque.scaled(6, 3), first.scaled(6, 3), second.scaled(6, 3)}));
    // Delays are given in hundredths of a second and read in milliseconds: 6 becomes 60.
    EXPECT_EQ(delays, (QList{100, 60, 3000}));
    // Qt reports endless repetition as -1.
    EXPECT_EQ(loops, -1);
}

TEST(GifWriter, ReducesMoreColorsWithoutMovingThemFar)
{
    QImage picture(64, 64, QImage::Format_ARGB32);
    for (int y = 0; y < 64; ++y) {
        for (int x = 0; x < 64; ++x)
            picture.setPixel(x, y, qRgb(x * 4, y * 4, 100));
    }
    GifWriter gif(picture.size());
    gif.add(picture);
    const QImage reduced = read(gif.finish()).value(0);
    // Nothing decoded gives a null image, which has to stop the test before its pixels are read.
    ASSERT_EQ(reduced.size(), picture.size());
    int farthest = 0;
    for (int y = 0; y < 64; ++y) {
        for (int x = 0; x < 64; ++x) {
            const QRgb color = reduced.pixel(x, y);
            farthest = std::max({farthest, std::abs(qRed(color) - x * 4), std::abs(qGreen(color) - y * 4)});
        }
    }
    EXPECT_LE(farthest, 16);
}

TEST(GifWriter, RefusesSizesThatTheFormatLacks)
{
    EXPECT_THROW(GifWriter({0, 5}), Failure);
    // 4096 × 16 is 65,536, one more than the 16 bits of a GIF size can hold.
    EXPECT_THROW(GifWriter({4096, 1}, 16), Failure);
}
