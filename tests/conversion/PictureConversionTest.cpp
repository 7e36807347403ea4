/*
 * Converts small painted pictures into bead patterns and compares the cells with drawings made of
 * letters. In such a drawing a letter is the code of a bead, a dot is an empty cell and a slash
 * ends a row. A PictureConversion holds one opened picture and can be asked again and again with
 * another frame, palette or options; its task gives a result, nothing if the call was overtaken or
 * canceled, or a Failure. The pictures are sized so that the cells can be worked out by hand. The
 * later tests look at threads, failures and board sizes.
 */
#include "conversion/PictureConversion.h"
#include "core/failure/Failure.h"
#include "core/tasks/InBackground.h"
#include "extractor/DrawnGrid.h"
#include "support/Await.h"

#include <QBuffer>
#include <QPainter>
#include <QTest>
#include <gtest/gtest.h>
#include <list>

namespace {

// Each code is a single letter, so one character stands for one cell. The two greys s and t lie
// close together, which lets a test see whether they are merged or kept apart.
const QList<PixelColor> beads = {{"r", "#FF0000"}, {"g", "#00C000"}, {"b", "#0000FF"}, {"y", "#FFE000"},
                                 {"w", "#FFFFFF"}, {"k", "#000000"}, {"s", "#808080"}, {"t", "#A0A0A0"}};

/// Red and green above blue and yellow, twice as wide as high.
QImage fourFields()
{
    QImage picture(80, 40, QImage::Format_ARGB32);
    QPainter painter(&picture);
    // A QColor made from a plain number is opaque, so no alpha is needed here. The four fields
    // cover the whole image, whose memory starts out undefined.
    painter.fillRect(0, 0, 40, 20, 0xFF0000);
    painter.fillRect(40, 0, 40, 20, 0x00C000);
    painter.fillRect(0, 20, 40, 20, 0x0000FF);
    painter.fillRect(40, 20, 40, 20, 0xFFE000);
    return picture;
}

// Catches just what comes out of the task while it is awaited. The task is made before this
// function begins, so a failure thrown at that point would end the test instead. Exceptions other
// than Failure pass through.
QString textKeyOf(auto task)
{
    try {
        await(std::move(task));
    } catch (const Failure &failure) {
        return failure.textKey();
    }
    return "no failure";
}

} // namespace

TEST(PictureConversion, TurnsMirrorsAndCutsAsTheUserSeesIt)
{
    // The picture is turned clockwise first, then mirrored, and the area is cut last, in fractions
    // of what is seen by then. For the seventh case, three turns make gy/rb of rg/by, mirroring
    // makes yg/br, and the lower half leaves "br". Mirroring before the turn or cutting first
    // would give other letters.
    const struct {
        PictureFrame frame;
        QSize size;
        const char *drawing;
    } cases[] = {
        {{}, {4, 2}, "rrgg/bbyy"},
        {{.quarterTurns = 1}, {2, 4}, "br/br/yg/yg"},
        {{.quarterTurns = -2}, {2, 2}, "yb/gr"},
        {{.isFlipped = true}, {2, 2}, "gr/yb"},
        {{.quarterTurns = 1, .isFlipped = true}, {2, 2}, "rb/gy"},
        {{.area = {0.5, 0, 0.5, 1}}, {1, 2}, "g/y"},
        {{.quarterTurns = 3, .isFlipped = true, .area = {0, 0.5, 1, 0.5}}, {2, 1}, "br"},
        {{.quarterTurns = 1, .area = {0, 0, 0.5, 1}}, {1, 2}, "b/y"},
    };
    PictureConversion conversion({fourFields(), {}});
    for (const auto &[frame, size, drawing] : cases) {
        const auto result = await(conversion.convert(frame, beads, {.width = size.width(), .height = size.height()}));
        EXPECT_EQ(drawingOf(result->art), drawing);
    }
}

TEST(PictureConversion, ASmallPartOfALargePhotoKeepsItsDetails)
{
    // A chessboard so fine that it is grey where the whole photo is read.
    QImage photo(3200, 3200, QImage::Format_RGB32);
    QImage fields(8, 8, QImage::Format_RGB32);
    fields.fill(Qt::black);
    // A temporary painter ends with its statement, so the next one can start on the same image and
    // the pattern is complete before it serves as a brush.
    QPainter(&fields).fillRect(4, 0, 4, 4, Qt::white);
    QPainter(&fields).fillRect(0, 4, 4, 4, Qt::white);
    QPainter(&photo).fillRect(photo.rect(), QBrush(fields));
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    photo.save(&file, "jpg", 95);
    PictureConversion conversion(await(openPicture(file.data())));
    EXPECT_EQ(conversion.image().size(), QSize(800, 800));
    // The decimal point keeps the division from being one of whole numbers, which would give 0.
    // The corner is 16 by 8 pixels of the photo, so each of the 4 by 2 cells is exactly one field
    // of 4 pixels, beginning with black.
    const PictureFrame corner{.area = {0, 0, 16 / 3200.0, 8 / 3200.0}};
    EXPECT_EQ(drawingOf(await(conversion.convert(corner, beads, {.width = 4, .height = 2}))->art), "kwkw/wkwk");
}

TEST(PictureConversion, ASettingChangesOnlyWhatItNames)
{
    // A white plate with a red square and a speck on it, in front of grey.
    QImage picture(240, 240, QImage::Format_ARGB32);
    // This is a raw pixel, unlike the colors given to the painter, so its alpha of FF has to be
    // written out. At 24 cells for 240 pixels a cell is 10 pixels wide: the plate takes 16 by 16
    // cells, the speck two.
    picture.fill(0xFF808080);
    QPainter painter(&picture);
    painter.fillRect(40, 40, 160, 160, Qt::white);
    painter.fillRect(60, 60, 40, 40, Qt::red);
    painter.fillRect(0, 0, 20, 10, 0xA0A0A0);
    painter.end();

    PictureConversion conversion({picture, {}});
    const PatternExtractOptions usual{.width = 24, .height = 24, .cleanupLevel = 1};
    const auto convert = [&](auto change) {
        PatternExtractOptions options = usual;
        change(options);
        return await(conversion.convert({}, beads, options))->art;
    };
    const auto nothing = [](PatternExtractOptions &) {};
    const ImageConvertResult before = convert(nothing);
    // Lists the cells that differ as the old code, the new code and a blank, three characters
    // each: "ts " is a cell that went from t to s.
    const auto changed = [&](auto change) {
        const ImageConvertResult after = convert(change);
        std::string cells;
        for (int place = 0; place < before.cells.size(); ++place) {
            // Compares codes and not indexes, as two results may order their palettes differently
            // and the same index could then mean another bead.
            const auto codeIn = [&](const ImageConvertResult &art) {
                return art.cells[place] < 0 ? "." : art.palette[art.cells[place]].code;
            };
            if (const QString old = codeIn(before), now = codeIn(after); old != now)
                cells += (old + now).toStdString() + ' ';
        }
        return cells;
    };
    EXPECT_EQ(changed([](auto &options) { options.cleanupLevel = 4; }), "ts ts ");
    EXPECT_EQ(changed([](auto &options) { options.colorBudget = 64; }), "");
    EXPECT_EQ(changed([](auto &options) { options.algorithm = PixelConvertAlgorithm::detail; }), "");
    const std::string removed = changed([](auto &options) { options.autoRemoveBackground = true; });
    // Of 576 cells the 256 of the plate and the 2 of the speck remain, so 318 grey ones turn empty
    // and give 954 characters. The white plate stays although it is light, and the speck stays
    // because the usual cleanup keeps it.
    EXPECT_EQ(removed.size(), (24 * 24 - 16 * 16 - 2) * 3);
    EXPECT_EQ(removed.find_first_not_of("s. "), std::string::npos);
    // The same conversion has served all the calls above, so this shows that none of their
    // settings has stuck to it.
    EXPECT_EQ(changed(nothing), "");
}

TEST(PictureConversion, TheBackgroundGoesAlsoWhereBeadsBlend)
{
    QImage picture(208, 208, QImage::Format_ARGB32);
    for (int y = 0; y < picture.height(); ++y) {
        // The grey runs from 110 to 161 across the picture and so passes both s (128) and t (160).
        // The background is thus a mixture of two beads and not one even color.
        for (int x = 0; x < picture.width(); ++x)
            picture.setPixel(x, y, qRgb(110 + x / 4, 110 + x / 4, 110 + x / 4));
    }
    QPainter(&picture).fillRect(50, 50, 100, 100, Qt::red);
    PictureConversion conversion({picture, {}});
    PatternExtractOptions options{.width = 104, .height = 104, .style = PixelConvertStyle::photo};
    EXPECT_EQ(await(conversion.convert({}, beads, options))->art.palette.size(), 3);
    options.autoRemoveBackground = true;
    const ImageConvertResult art = await(conversion.convert({}, beads, options))->art;
    // A cell is 2 pixels wide, so the red square of 100 pixels has to leave 50 by 50 cells, and
    // neither grey may remain, not even as an unused entry of the palette.
    EXPECT_EQ(art.palette, QList<PixelColor>({beads[0]}));
    EXPECT_EQ(art.usageCounts, QList<int>({50 * 50}));
}

TEST(PictureConversion, GlassLooksAsOnWhiteAndSoftEdgesStayStrong)
{
    // Between glass and glass lies a red that fades out at both sides.
    QImage picture(200, 100, QImage::Format_ARGB32);
    for (int y = 0; y < picture.height(); ++y) {
        for (int x = 0; x < picture.width(); ++x) {
            // The distance in pixels from the fully red part, 60 to 139. At x = 50 it is 10, which
            // gives an alpha of 95; from 16 on the alpha is 0. Outside, black with an alpha of 127
            // looks like #808080 on white, which is s.
            const int beside = std::max({60 - x, x - 139, 0});
            const int alpha = std::max(255 - 16 * beside, 0);
            picture.setPixel(x, y, x < 40 || x >= 160 ? qRgba(0, 0, 0, 127) : qRgba(255, 0, 0, alpha));
        }
    }
    // Pink is there as a temptation: half transparent red on white would come close to it, but the
    // edge has to stay r.
    const QList<PixelColor> withPink = beads + QList<PixelColor>{{"p", "#FF5050"}};
    PictureConversion conversion({picture, {}});
    for (const auto style : {PixelConvertStyle::photo, PixelConvertStyle::flat}) {
        const PatternExtractOptions options{
            .width = 20, .height = 10, .style = style, .algorithm = PixelConvertAlgorithm::soft, .cleanupLevel = 1};
        const std::string drawing = drawingOf(await(conversion.convert({}, withPink, options))->art);
        // A row is 20 letters and a slash, so this cuts out the sixth. The cells beside the glass
        // have a mean alpha of about 23 and stay empty, while the next ones inward have about 167
        // and become full red.
        EXPECT_EQ(drawing.substr(21 * 5, 20), "ssss.rrrrrrrrrr.ssss");
    }
}

TEST(PictureConversion, SaysFromWhichSizeOnFineLinesHaveRoom)
{
    QImage net(800, 800, QImage::Format_ARGB32);
    net.fill(Qt::white);
    QPainter painter(&net);
    // Lines of 3 pixels lie 20 pixels apart. At 52 cells a cell is about 15 pixels wide, so there
    // is hardly one cell between two lines; at 104 it is below 8, and there are more than two.
    for (int line = 10; line < 800; line += 20) {
        painter.fillRect(line, 0, 3, 800, Qt::black);
        painter.fillRect(0, line, 800, 3, Qt::black);
    }
    painter.end();
    PictureConversion conversion({net, {}});
    const auto sideWith = [&](int side, PixelConvertStyle style) {
        return await(conversion.convert({}, beads, {.width = side, .height = side, .style = style}))->sideForLines;
    };
    // The result names a larger side when the lines need one, and 0 when it has none to name: here
    // because 104 is enough already, and in the last case because the style is photo.
    EXPECT_EQ(sideWith(52, PixelConvertStyle::auto_), 104);
    EXPECT_EQ(sideWith(104, PixelConvertStyle::auto_), 0);
    EXPECT_EQ(sideWith(52, PixelConvertStyle::photo), 0);
}

TEST(PictureConversion, SaysFromWhichSizeOnAFigureHasItsOutlines)
{
    const auto sideWith = [](int pen, QRect paper, int side) {
        QImage page(800, 800, QImage::Format_ARGB32);
        page.fill(Qt::transparent);
        QPainter painter(&page);
        painter.fillRect(paper, Qt::white);
        painter.setPen(QPen(Qt::black, pen));
        painter.setBrush(QColor("#FFE000"));
        painter.drawRect(60, 360, 680, 50);
        painter.setBrush(Qt::red);
        painter.drawRect(280, 260, 240, 360);
        painter.end();
        PictureConversion conversion({page, {}});
        return await(conversion.convert({}, beads, {.width = side, .height = side}))->sideForLines;
    };
    const QRect whole(0, 0, 800, 800);
    const QRect withoutCorners(100, 0, 600, 800);
    // An empty rectangle paints no paper, so the figure stands on nothing, on a full white page or
    // on one whose corners are transparent. The advice must be the same for all three. It depends
    // on the pen: 16 pixels need a side of 36, 2 pixels one of 156.
    for (const QRect &paper : {QRect(), whole, withoutCorners}) {
        EXPECT_EQ(sideWith(16, paper, 20), 36);
        EXPECT_EQ(sideWith(16, paper, 52), 0);
        EXPECT_EQ(sideWith(2, paper, 20), 156);
    }
}

TEST(PictureConversion, TheNewestCallWins)
{
    // Held in an optional so that the conversion can be destroyed while one of its tasks is still
    // running.
    std::optional<PictureConversion> conversion(std::in_place, OpenedPicture{fourFields(), {}});
    const auto convert = [&](int size) { return conversion->convert({}, beads, {.width = size, .height = size}); };
    // The tasks start when they are made and not when they are awaited, so each call here
    // overtakes the one before. The big sizes come first because they take longer.
    auto first = convert(200);
    auto second = convert(100);
    auto third = convert(2);
    EXPECT_FALSE(await(std::move(first)));
    EXPECT_FALSE(await(std::move(second)));
    EXPECT_EQ(await(std::move(third))->art.width, 2);

    auto canceled = convert(200);
    conversion->cancel();
    EXPECT_FALSE(await(std::move(canceled)));
    auto left = convert(200);
    // A task has to end, and without a result, even after its conversion is gone.
    conversion.reset();
    EXPECT_FALSE(await(std::move(left)));
}

TEST(PictureConversion, NeverWaitsForAThreadThatWaitsForIt)
{
    QThreadPool *const pools[] = {QThreadPool::globalInstance(), &backgroundThreads()};
    const int usual = pools[0]->maxThreadCount();
    const auto setThreads = [&](int count) {
        for (QThreadPool *pool : pools)
            pool->setMaxThreadCount(count);
    };
    for (const int count : {1, 2, 4}) {
        setThreads(count);
        // A list leaves its elements where they are when it grows, so the conversions needn't be
        // moved while their tasks run. Each has its own, as a second call to the same one would
        // overtake the first.
        std::list<PictureConversion> conversions;
        std::vector<QCoro::Task<std::optional<PatternExtractResult>>> results;
        // As many conversions as threads: if each held a thread and waited for work that is queued
        // behind it, no thread would be left to do that work.
        for (int i = 0; i < count; ++i) {
            PictureConversion &conversion = conversions.emplace_back(OpenedPicture{fourFields(), {}});
            results.push_back(conversion.convert({}, beads, {.width = 52, .height = 26}));
        }
        for (const auto &result : results)
            EXPECT_TRUE(QTest::qWaitFor([&] { return result.isReady(); }, 10'000)) << count;
        // Has to stand before the end of the loop's body, where the tasks and conversions are
        // destroyed, so that queued work can still start.
        setThreads(usual); // frees whoever is stuck
    }
}

TEST(PictureConversion, SaysWhatIsWrong)
{
    EXPECT_EQ(textKeyOf(openPicture({})), "convertErrEmptyImage");
    EXPECT_EQ(textKeyOf(openPicture("no picture")), "convertErrDecode");

    // Sides from 1 to 200 are the range, so 201 and 0 lie just outside it. The last area begins at
    // the right edge and has no part of the picture in it.
    PictureConversion conversion({fourFields(), {}});
    const struct {
        PictureFrame frame;
        QList<PixelColor> palette;
        PatternExtractOptions options;
        const char *textKey;
    } cases[] = {
        {{}, {}, {.width = 10, .height = 10}, "convertErrEmptyPalette"},
        {{}, beads, {.width = 201, .height = 10}, "convertErrSideRange"},
        {{}, beads, {.width = 10, .height = 0}, "convertErrSideRange"},
        {{.area = {1, 0, 0.5, 1}}, beads, {.width = 10, .height = 10}, "convertErrEmptyImage"},
    };
    for (const auto &[frame, palette, options, textKey] : cases)
        EXPECT_EQ(textKeyOf(conversion.convert(frame, palette, options)), textKey);
}

TEST(PictureConversion, TheShortSideFollowsTheRatio)
{
    // The board size is the longer side and the ratio is width by height. For 24 and 16 / 9 the
    // height is 13.5, which rounds to 14; a ratio below 1 makes the width the shorter side. Sizes
    // above 200 are cut to 200, and a ratio of 0 gives a square.
    const struct {
        int boardSize;
        double ratio;
        QSize size;
    } cases[] = {
        {52, 1, {52, 52}},       {52, 4 / 3.0, {52, 39}}, {24, 16 / 9.0, {24, 14}}, {24, 0.5625, {14, 24}},
        {200, 0.75, {150, 200}}, {300, 1, {200, 200}},    {36, 9, {36, 4}},         {52, 0, {52, 52}},
    };
    for (const auto &[boardSize, ratio, size] : cases)
        EXPECT_EQ(boardDimensions(boardSize, ratio), size) << boardSize << " at " << ratio;
}
