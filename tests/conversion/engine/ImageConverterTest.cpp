#include "conversion/engine/ImageConverter.h"

#include "conversion/ConvertedDocument.h"
#include "core/failure/Failure.h"
#include "core/pictures/PngFile.h"

#include <QThreadPool>
#include <gtest/gtest.h>

/// Many colours, some of them transparent.
static QImage colorful(int side)
{
    QImage image(side, side, QImage::Format_ARGB32);
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x)
            image.setPixel(x, y, qRgba(x * 255 / side, y * 255 / side, (x ^ y) & 255, x < 9 && y < 9 ? 0 : 255));
    }
    return image;
}

TEST(ImageConverter, NamesTheColorsThatAreUsed)
{
    QImage image(6, 2, QImage::Format_ARGB32);
    image.fill(0xFF2040C0);
    image.setPixel(0, 0, 0xFFFFEE00);
    image.setPixel(1, 0, 0x00000000);
    const ImageConvertResult result = convertImageToPattern({.imageBytes = pngOf(image), .target = {6, 2}});
    EXPECT_EQ(result.palette, (QList<PixelColor>{{"P01", "#2040C0"}, {"P02", "#FFEE00"}}));
    EXPECT_EQ(result.cells, (QList<qint16>{1, -1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0}));
    EXPECT_EQ(result.usageCounts, (QList<int>{10, 1}));
    EXPECT_TRUE(result.externalCells.isEmpty());
    EXPECT_EQ(QImage::fromData(result.thumbnail).convertedTo(QImage::Format_ARGB32), image);

    const PatternDocument document = documentFromConvertResult(result, {"Cat", "Frame 1", "Layer 1"});
    EXPECT_EQ(document.name, "Cat");
    EXPECT_EQ(document.colors, result.palette);
    EXPECT_EQ(QByteArray::fromBase64(document.thumbnail.value_or("").toLatin1()), result.thumbnail);
    const LayerCells &cells = document.frames.value(0).layers.value(0).pixels;
    EXPECT_EQ(cells.count(), 11);
    EXPECT_EQ(cells.at(0, 0), "P02");
    EXPECT_EQ(cells.at(5, 1), "P01");
}

TEST(ImageConverter, GivesTheSamePatternWithAnyNumberOfThreads)
{
    QThreadPool *const threads = QThreadPool::globalInstance();
    for (const auto mode : {ImagePaletteMode::adaptive, ImagePaletteMode::sourceColors}) {
        const ImageConvertRequest request{.imageBytes = pngOf(colorful(150)),
                                          .target = {70, 50},
                                          .algorithm = ImagePixelAlgorithm::floydSteinberg,
                                          .paletteMode = mode,
                                          .adaptiveColorCount = 40};
        const int usual = threads->maxThreadCount();
        QList<double> progress;
        const ImageConvertResult first =
            convertImageToPattern(request, {[&](double fraction) { progress += fraction; }, {}});
        EXPECT_TRUE(std::ranges::is_sorted(progress) && progress.first() == 0 && progress.last() < 1);
        threads->setMaxThreadCount(1);
        const ImageConvertResult second = convertImageToPattern(request);
        threads->setMaxThreadCount(usual);
        EXPECT_GT(first.palette.size(), 30);
        EXPECT_EQ(first.palette, second.palette);
        EXPECT_EQ(first.cells, second.cells);
    }
}

TEST(ImageConverter, SaysWhyThereIsNoPattern)
{
    QImage clear(4, 4, QImage::Format_ARGB32);
    clear.fill(Qt::transparent);
    const QByteArray nothing = pngOf(clear);
    const struct {
        ImageConvertRequest request;
        const char *message;
    } cases[] = {
        {{.imageBytes = "text", .target = {4, 4}}, "Failed to decode image"},
        {{.imageBytes = nothing, .target = {4, 4}}, "Failed to extract source palette"},
        {{.imageBytes = nothing, .target = {4, 4}, .paletteMode = ImagePaletteMode::adaptive},
         "Failed to extract adaptive palette"},
        {{.imageBytes = nothing, .target = {0, 4}}, "a pattern needs at least one cell"},
        {{.imageBytes = nothing, .target = {4, 4}, .sourceColorLimit = -1}, "the limit of colours is negative"},
    };
    for (const auto &[request, message] : cases) {
        try {
            convertImageToPattern(request);
            ADD_FAILURE() << "no failure: " << message;
        } catch (const Failure &failure) {
            EXPECT_STREQ(failure.what(), message);
        }
    }
}
