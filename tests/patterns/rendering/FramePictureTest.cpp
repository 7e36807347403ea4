/*
 * Draws small frames and compares single pixels, flattens a document to one grid of codes, and
 * decodes finished previews to look at their size, format and timing. Most drawing tests go
 * through cornerOf(), which paints layers on a canvas of two by two and returns the top left pixel
 * as alpha, red, green and blue.
 */
#include "patterns/rendering/FramePicture.h"

#include "patterns/rendering/DocumentPreview.h"

#include <QBuffer>
#include <QImageReader>
#include <gtest/gtest.h>

static const QList<PixelColor> palette{{"R", "#FF0000"}, {"B", "0000ff"}, {"broken", "#GG0000"}};

static PatternLayer layerWith(int zIndex, const QString &value, double opacity = 1)
{
    PatternLayer layer{.zIndex = zIndex, .opacity = opacity};
    layer.pixels.set(0, 0, value);
    return layer;
}

static QRgb cornerOf(const QList<PatternLayer> &layers)
{
    return renderFrameImage({2, 2}, palette, layers).pixel(0, 0);
}

TEST(FramePicture, MixesTheLayersFromBottomToTop)
{
    // The upper layer comes first in the list, so only zIndex can put red on top.
    EXPECT_EQ(cornerOf({layerWith(2, "R"), layerWith(1, "B")}), 0xFFFF0000);
    // Half of red over blue leaves 0x80 red and 0x7F blue. With nothing below, the half stays in
    // the alpha value instead.
    EXPECT_EQ(cornerOf({layerWith(1, "B"), layerWith(2, "R", 0.5)}), 0xFF80007F);
    EXPECT_EQ(cornerOf({layerWith(1, "R", 0.5)}), 0x80FF0000);
    EXPECT_EQ(cornerOf({layerWith(1, "R", 0)}), 0u);

    PatternLayer hidden = layerWith(1, "R");
    hidden.isVisible = false;
    EXPECT_EQ(cornerOf({hidden}), 0u);
}

TEST(FramePicture, DrawsColorsThatAreNotInThePalette)
{
    EXPECT_EQ(cornerOf({layerWith(1, "#00ff00")}), 0xFF00FF00);
    // The stored form has its alpha at the end, whereas QRgb has it in front.
    EXPECT_EQ(cornerOf({layerWith(1, "00FF0080")}), 0x8000FF00);
    for (const char *unknown : {"unheard", "broken"})
        EXPECT_EQ(cornerOf({layerWith(1, unknown)}), 0xFFCBD5E1); // a neutral colour, as the drawing itself is sound
}

TEST(FramePicture, CutsAtTheCanvas)
{
    PatternLayer layer = layerWith(1, "R");
    layer.pixels.set(1, 1, "B");
    // The shift by -1 moves B from (1, 1) to the corner and R out of the picture.
    layer.offsetX = layer.offsetY = -1;
    const QImage image = renderFrameImage({2, 2}, palette, {layer});
    EXPECT_EQ(image.pixel(0, 0), 0xFF0000FF);
    EXPECT_EQ(image.pixel(1, 1), 0u);

    // Empty, negative and enormous sizes all give a null image rather than a failure.
    for (const QSize size : {QSize(0, 5), QSize(5, -1), QSize(1 << 30, 1 << 30)})
        EXPECT_TRUE(renderFrameImage(size, palette, {layer}).isNull());
}

TEST(FramePicture, FlattensWhatLiesOnTop)
{
    // At (1, 0) R lies over B and wins whole despite its opacity of 0.3, because a flat cell holds
    // one code and no mixture. The layer with opacity 0 and the colour with alpha 00 cover
    // nothing.
    PatternLayer below = layerWith(1, "B");
    below.pixels.set(1, 0, "B");
    PatternLayer above = layerWith(2, "R", 0.3);
    above.offsetX = 1;
    const PatternDocument document{
        .colors = {{"clear", "#FFFFFF00"}},
        .frames = {{.layers = {above, below, layerWith(3, "gone", 0), layerWith(4, "clear")}}, {}}};

    LayerCells expected;
    expected.set(0, 0, "B");
    expected.set(1, 0, "R");
    EXPECT_EQ(flattenFirstFrame(document), expected);
    EXPECT_TRUE(flattenFirstFrame({}).isEmpty());
}

TEST(DocumentPreview, IsAStillOrAMovingPicture)
{
    // A missing preview turns into empty bytes here, which would show up as an invalid size and an
    // empty format.
    const auto sizeAndFormat = [](const PatternDocument &document) -> std::pair<QSize, QByteArray> {
        QByteArray bytes = QByteArray::fromBase64(buildAnimatedPreview(document).value_or("").toLatin1());
        QBuffer buffer(&bytes);
        QImageReader reader(&buffer);
        const QByteArray format = reader.format();
        return {reader.read().size(), format};
    };
    const PatternFrame red{.order = 2, .delayMs = 35, .layers = {layerWith(1, "R")}};
    const PatternFrame blue{.order = 1, .delayMs = 5000, .layers = {layerWith(1, "B")}};
    // Small pictures grow by a whole factor: 10 by 5 times 12 gives 120 by 60. One of 200 by 100
    // keeps its size.
    EXPECT_EQ(sizeAndFormat({.width = 10, .height = 5, .colors = palette, .frames = {red}}),
              std::pair(QSize(120, 60), QByteArray("png")));
    EXPECT_EQ(sizeAndFormat({.width = 200, .height = 100, .frames = {red}}),
              std::pair(QSize(200, 100), QByteArray("png")));

    const PatternDocument moving{.width = 1, .height = 1, .colors = palette, .frames = {red, blue}};
    EXPECT_EQ(sizeAndFormat(moving), std::pair(QSize(128, 128), QByteArray("gif")));
    QByteArray gif = QByteArray::fromBase64(buildAnimatedPreview(moving)->toLatin1());
    QBuffer buffer(&gif);
    QImageReader reader(&buffer);
    // Blue comes first through its order, although red is listed before it. The delays are bounded
    // as well: 5000 becomes 3000 and 35 becomes 60.
    EXPECT_EQ(reader.read().pixel(5, 5), 0xFF0000FF);
    EXPECT_EQ(reader.nextImageDelay(), 3000);
    EXPECT_EQ(reader.read().pixel(5, 5), 0xFFFF0000);
    EXPECT_EQ(reader.nextImageDelay(), 60);

    EXPECT_EQ(buildAnimatedPreview({.width = 1, .height = 1}), std::nullopt);
    EXPECT_EQ(buildAnimatedPreview({.width = 1, .height = 1, .frames = {{}}}), std::nullopt);
    EXPECT_EQ(buildAnimatedPreview({.width = 0, .height = 1, .frames = {red, blue}}), std::nullopt);
}
