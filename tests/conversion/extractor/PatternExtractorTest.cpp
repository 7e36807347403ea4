#include "conversion/extractor/PatternExtractor.h"
#include "core/failure/Failure.h"
#include "support/Await.h"

#include <QBuffer>
#include <QPainter>
#include <QThreadPool>
#include <gtest/gtest.h>
#include <random>

namespace {

const QList<PixelColor> beads = {
    {"W", "#FFFFFF"}, {"K", "#101010"}, {"R", "#E02020"}, {"G", "#20A040"}, {"B", "#2040E0"},
    {"Y", "#F8D820"}, {"P", "#F0A0C0"}, {"S", "#808890"}, {"O", "#F08020"}, {"L", "#A0D8F0"},
};

QByteArray fileOf(const QImage &picture)
{
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    picture.save(&file, "PNG");
    return file.data();
}

/// A face with two eyes and a mouth on a transparent background, 10 pixels a cell.
QImage drawFace()
{
    QImage picture(160, 160, QImage::Format_ARGB32);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.fillRect(20, 20, 120, 120, 0xF7D722);
    painter.fillRect(50, 50, 10, 20, 0x121110);
    painter.fillRect(100, 50, 10, 20, 0x121110);
    painter.fillRect(50, 100, 60, 10, 0xDF2121);
    return picture;
}

QImage drawNoise()
{
    std::mt19937 random(1);
    QImage picture(300, 200, QImage::Format_ARGB32);
    for (int y = 0; y < picture.height(); ++y) {
        for (int x = 0; x < picture.width(); ++x)
            picture.setPixel(x, y, qRgb(int(random() % 90) + x / 2, y, int(random() % 90) + (x + y) / 4));
    }
    return picture;
}

std::string drawingOf(const ImageConvertResult &art)
{
    QString drawing;
    for (int place = 0; place < art.cells.size(); ++place) {
        drawing += art.cells[place] < 0 ? "." : art.palette[art.cells[place]].code;
        if (place % art.width == art.width - 1)
            drawing += '\n';
    }
    return drawing.toStdString();
}

} // namespace

TEST(PatternExtractor, KeepsADrawingWithItsDetails)
{
    for (const ConvertPreset &preset : convertPresets()) {
        const auto result = await(
            runPatternExtract({fileOf(drawFace()), beads, {.width = 16, .height = 16, .algorithm = preset.algorithm}}));
        EXPECT_EQ(drawingOf(result.art),
                  "................\n"
                  "................\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYKYYYYKYYY..\n"
                  "..YYYKYYYYKYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYRRRRRRYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "..YYYYYYYYYYYY..\n"
                  "................\n"
                  "................\n")
            << preset.titleKey.toStdString();
        EXPECT_EQ(result.metrics.occupied, 144);
        EXPECT_LT(result.metrics.meanDeltaE, 2);
        EXPECT_TRUE(result.warnings.isEmpty());
    }
}

TEST(PatternExtractor, GivesTheSameOnAnyNumberOfThreads)
{
    QThreadPool &threads = *QThreadPool::globalInstance();
    const int usual = threads.maxThreadCount();
    const PatternExtractOptions options{.width = 90, .height = 60, .algorithm = PixelConvertAlgorithm::soft};
    threads.setMaxThreadCount(1);
    const auto alone = extractPattern(drawNoise(), beads, options);
    threads.setMaxThreadCount(8);
    const auto together = extractPattern(drawNoise(), beads, options);
    threads.setMaxThreadCount(usual);
    EXPECT_EQ(alone.art.cells, together.art.cells);
    EXPECT_EQ(alone.metrics.meanDeltaE, together.metrics.meanDeltaE);
    EXPECT_GT(alone.metrics.usedColors, 4);
}

TEST(PatternExtractor, ChoosesHowManyColorsSuitThePattern)
{
    QList<PixelColor> many;
    for (int i = 0; i < 216; ++i)
        many += {QString::number(i), QString::asprintf("#%02X%02X%02X", i / 36 * 51, i / 6 % 6 * 51, i % 6 * 51)};
    const struct {
        PixelConvertAlgorithm algorithm;
        int budget, colors;
    } cases[] = {
        {PixelConvertAlgorithm::balanced, 0, 16},
        {PixelConvertAlgorithm::detail, 0, 24},
        {PixelConvertAlgorithm::detail, 2, 4},
        {PixelConvertAlgorithm::detail, 12, 12},
    };
    for (const auto &[algorithm, budget, colors] : cases) {
        const auto result = extractPattern(drawNoise(), many,
                                           {.width = 52,
                                            .height = 35,
                                            .style = PixelConvertStyle::photo,
                                            .algorithm = algorithm,
                                            .colorBudget = budget});
        EXPECT_LE(result.metrics.usedColors, colors);
        EXPECT_GT(result.metrics.usedColors, colors / 2);
    }
}

TEST(PatternExtractor, DissolvesSpecksUpToASizeThatSuitsThePicture)
{
    QImage speck(160, 160, QImage::Format_ARGB32);
    speck.fill(0xFF808080);
    QPainter(&speck).fillRect(50, 50, 30, 10, 0xFFAFAFAF);
    const struct {
        PixelConvertStyle style;
        int level, colors;
    } cases[] = {
        {PixelConvertStyle::photo, 1, 2},
        {PixelConvertStyle::photo, 5, 1},
        // Left to us, it is two less than usual where details are wanted: 2 for photos, 4 for flat drawings.
        {PixelConvertStyle::photo, 0, 2},
        {PixelConvertStyle::flat, 0, 1},
    };
    for (const auto &[style, level, colors] : cases) {
        const auto result = extractPattern(speck, {{"A", "#808080"}, {"B", "#AFAFAF"}},
                                           {.width = 16,
                                            .height = 16,
                                            .style = style,
                                            .algorithm = PixelConvertAlgorithm::detail,
                                            .cleanupLevel = level});
        EXPECT_EQ(result.metrics.usedColors, colors) << nameOf(style).toStdString() << " at level " << level;
    }
}

TEST(PatternExtractor, WarnsOfWhatMayDisappoint)
{
    QImage empty(50, 50, QImage::Format_ARGB32);
    empty.fill(Qt::transparent);
    const struct {
        QImage picture;
        int colors;
        PatternExtractOptions options;
        QStringList warnings;
    } cases[] = {
        {drawFace(), 8, {.width = 120, .height = 125}, {}},
        {drawFace(), 7, {.width = 123, .height = 122}, {"paletteTooSmall", "largePattern"}},
        {empty,
         8,
         {.width = 10, .height = 10, .style = PixelConvertStyle::lowContrast},
         {"lowContrast", "emptyResult"}},
    };
    for (const auto &[picture, colors, options, warnings] : cases)
        EXPECT_EQ(extractPattern(picture, beads.first(colors), options).warnings, warnings);
}

TEST(PatternExtractor, SaysWhatIsWrongWithARequest)
{
    const QByteArray face = fileOf(drawFace());
    const struct {
        PatternExtractRequest request;
        const char *textKey;
    } cases[] = {
        {{{}, {}, {}}, "convertErrEmptyImage"},
        {{face, {}, {}}, "convertErrEmptyPalette"},
        {{face, beads, {.width = 201, .height = 10}}, "convertErrSideRange"},
        {{face, beads, {.width = 10, .height = 0}}, "convertErrSideRange"},
        {{"no picture", beads, {.width = 10, .height = 10}}, "convertErrDecode"},
    };
    for (const auto &[request, textKey] : cases) {
        try {
            await(runPatternExtract(request));
            ADD_FAILURE() << textKey;
        } catch (const Failure &failure) {
            EXPECT_EQ(failure.textKey(), textKey);
        }
    }
}

TEST(PatternExtractor, TellsHowFarItIsAndStopsWhenNobodyWaits)
{
    const PatternExtractRequest request{fileOf(drawFace()), beads, {.width = 16, .height = 16}};
    std::vector<double> steps;
    await(
        runPatternExtract(request, {.report = [&](double fraction) { steps.push_back(fraction); }, .isCanceled = {}}));
    EXPECT_TRUE(std::ranges::is_sorted(steps));
    EXPECT_GT(steps.size(), 5);
    EXPECT_EQ(steps.back(), 1);

    double reached = 0;
    const WorkProgress progress{.report = [&](double fraction) { reached = fraction; },
                                .isCanceled = [&] { return reached >= 0.5; }};
    EXPECT_THROW(await(runPatternExtract(request, progress)), WorkCanceled);
    EXPECT_LT(reached, 0.7);
}
