/*
 * Writes small animations from patterns made in memory and reads them back with Qt's image reader
 * to compare size, frames, delay and colours.
 */
#include "exports/animation/AnimationFile.h"

#include <QBuffer>
#include <QImageReader>
#include <gtest/gtest.h>

/// A frame for each colour; one without a colour has no layers.
static PatternDocument film(const QStringList &colors, int delay)
{
    // Only cell (1, 1) is painted, so its neighbours can prove that empty cells stay transparent.
    PatternDocument document;
    document.width = 10;
    document.height = 8;
    for (const QString &color : colors) {
        PatternFrame frame;
        frame.delayMs = delay;
        if (!color.isEmpty()) {
            PatternLayer layer;
            layer.pixels.set(1, 1, color);
            frame.layers += layer;
        }
        document.frames += frame;
    }
    return document;
}

TEST(AnimationFile, holdsEveryFrameThatHasLayers)
{
    // Frames without layers are dropped, so three colours with an empty one give two frames. The
    // delay of 55 ms comes back as 60, because GIF counts in hundredths of a second.
    const struct {
        QStringList colors;
        int frames;
        int delay;
    } cases[] = {
        {{"#FF0000"}, 1, 0},
        {{"#FF0000", "", "#0000FF"}, 2, 60},
        {{"#FF0000", "#0000FF", "#00FF00"}, 3, 60},
    };
    for (const auto &[colors, frames, delay] : cases) {
        QByteArray gif = writeAnimation(film(colors, 55), {.pixelSize = 4, .loop = false});
        QBuffer file(&gif);
        QImageReader reader(&file);
        EXPECT_EQ(reader.size(), QSize(40, 32));
        EXPECT_EQ(reader.imageCount(), frames);
        const QImage first = reader.read();
        // At four pixels a cell, cell (1, 1) covers 4 to 7. Pixel 7 is its last and 8 the first of
        // the empty neighbour.
        EXPECT_EQ(first.pixelColor(7, 7), QColor(colors.first()));
        EXPECT_EQ(qAlpha(first.pixel(8, 7)), 0);
        if (frames > 1)
            EXPECT_EQ(reader.nextImageDelay(), delay);
    }
    EXPECT_TRUE(writeAnimation(film({"", ""}, 55), {}).isEmpty());
}

TEST(AnimationFile, showsFaintLayersAsPaperDoes)
{
    PatternDocument document = film({"#FF0000"}, 100);
    document.frames.first().layers.first().opacity = 0.4;
    const QImage picture = QImage::fromData(writeAnimation(document, {.pixelSize = 1}));
    // Red at 0.4 over white: 0.6 × 255 = 153 for green and blue. The cell comes out opaque, as GIF
    // knows no half transparency.
    EXPECT_EQ(picture.pixelColor(1, 1), QColor(255, 153, 153));
    EXPECT_EQ(qAlpha(picture.pixel(2, 2)), 0);
}
