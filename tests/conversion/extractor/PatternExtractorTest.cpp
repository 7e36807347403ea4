/*
 * Paints small scenes, turns each into a bead pattern and compares the outcome with what a person
 * would expect to see. A picture is measured first, the measurements become its profile, and the
 * profile goes into the extraction together with the palette and the options. The outcome is then
 * read as rows of letters, as metrics or as warnings. Where the page is a multiple of the
 * pattern's size, the expected rows follow from the coordinates: 320 pixels on 16 beads are 20
 * pixels a bead, so x = 106 lies in column 5.
 */
#include "conversion/extractor/PatternExtractor.h"
#include "conversion/extractor/ImageMeasures.h"
#include "patterns/colors/HexColor.h"

#include <QPainter>
#include <QThreadPool>
#include <gtest/gtest.h>
#include <random>

namespace {

// The order matters to the test of the warnings, which takes the first 7 or 8 of these. The codes
// are single letters so that each bead takes one character in a drawing.
const QList<PixelColor> beads = {
    {"W", "#FFFFFF"}, {"K", "#101010"}, {"R", "#E02020"}, {"G", "#20A040"}, {"B", "#2040E0"},
    {"Y", "#F8D820"}, {"P", "#F0A0C0"}, {"S", "#808890"}, {"O", "#F08020"}, {"L", "#A0D8F0"},
};

// Derives the profile from the very picture that is extracted, so that a test states only its
// picture, palette and options.
PatternExtractResult extract(const QImage &picture, const QList<PixelColor> &palette,
                             const PatternExtractOptions &options)
{
    return extractPattern(picture, profileOf(measureImage(picture)), palette, options);
}

/// A face with two eyes and a mouth on a transparent background, 10 pixels a cell.
QImage drawFace()
{
    QImage picture(160, 160, QImage::Format_ARGB32);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    // QColor ignores the alpha of a plain QRgb, so these colours are opaque although their highest
    // byte is 0.
    painter.fillRect(20, 20, 120, 120, 0xF7D722);
    painter.fillRect(50, 50, 10, 20, 0x121110);
    painter.fillRect(100, 50, 10, 20, 0x121110);
    painter.fillRect(50, 100, 60, 10, 0xDF2121);
    return picture;
}

QImage drawNoise()
{
    // The generator starts from the same seed on each call, so two calls give equal pictures,
    // which the comparison of thread counts relies on. The channels stay below 256: red reaches at
    // most 89 + 149 = 238.
    std::mt19937 random(1);
    QImage picture(300, 200, QImage::Format_ARGB32);
    for (int y = 0; y < picture.height(); ++y) {
        for (int x = 0; x < picture.width(); ++x)
            picture.setPixel(x, y, qRgb(int(random() % 90) + x / 2, y, int(random() % 90) + (x + y) / 4));
    }
    return picture;
}

// Writes a letter for each bead, a dot for an empty cell, which has a negative index, and a line
// break after each row. With codes of one letter, row r therefore starts at (width + 1) * r, which
// is where the factors 17, 27 and 105 in the tests come from.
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
    // Each preset has to give the same drawing, since the shapes fill whole cells and leave
    // nothing to weigh up.
    for (const ConvertPreset &preset : convertPresets()) {
        const auto result = extract(drawFace(), beads, {.width = 16, .height = 16, .algorithm = preset.algorithm});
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
        // The face covers 12 by 12 beads, and the transparent border isn't counted.
        EXPECT_EQ(result.metrics.occupied, 144);
        // The painted colours are slightly off the beads, such as #F7D722 for #F8D820, so the mean
        // is small but needn't be 0.
        EXPECT_LT(result.metrics.meanDeltaE, 2);
        EXPECT_TRUE(result.warnings.isEmpty());
    }
}

TEST(PatternExtractor, AThinLineStaysWholeAndOneBeadWide)
{
    // A ring, a slope and a wall full of dots, in lines of an eighth of a bead, and a thick one beside them.
    QImage page(400, 400, QImage::Format_ARGB32);
    // Paints the same scene in the given two colours and returns its pattern. A bead is 400 / 16 =
    // 25 pixels wide, so the pen of 3 is about an eighth of it and the pen of 26 about a whole
    // one.
    const auto drawing = [&](QColor ground, QColor ink) {
        page.fill(ground);
        QPainter painter(&page);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.setPen(QPen(ink, 3));
        painter.drawEllipse(40, 35, 210, 200);
        painter.drawLine(20, 390, 380, 270);
        // Sixty dots in six rows of ten. They are as dark as the lines but not connected, and the
        // expected pattern shows nothing in their place.
        for (int dot = 0; dot < 60; ++dot)
            painter.fillRect(260 + dot % 10 * 13, 30 + dot / 10 * 17, 6, 3, ink);
        painter.setPen(QPen(ink, 26));
        painter.drawLine(338, 160, 338, 240);
        // The painter lives until the lambda returns, so painting has to be ended before the page
        // is read.
        painter.end();
        return drawingOf(extract(page, beads, {.width = 16, .height = 16}).art);
    };
    const QString expected = "................\n"
                             "....KKKK........\n"
                             "...K....K.......\n"
                             "..K......K......\n"
                             ".K.......K......\n"
                             ".K.......K......\n"
                             ".K.......K...K..\n"
                             "..K......K...K..\n"
                             "...K....K....K..\n"
                             "....KKKK.....K..\n"
                             "................\n"
                             "............KKK.\n"
                             ".........KKK....\n"
                             "......KKK.......\n"
                             "...KKK..........\n"
                             ".KK.............\n";
    EXPECT_EQ(drawing(Qt::transparent, Qt::black), expected.toStdString());
    EXPECT_EQ(drawing(Qt::white, Qt::black), QString(expected).replace('.', 'W').toStdString());
    // K has to be replaced before the dots: the other way round, the ground would already be K and
    // would turn white along with the lines.
    EXPECT_EQ(drawing(Qt::black, Qt::white), QString(expected).replace('K', 'W').replace('.', 'K').toStdString());
}

TEST(PatternExtractor, AFaintPenOnShadedPaperIsALineOnOneColor)
{
    std::mt19937 random(1);
    QImage page(640, 640, QImage::Format_ARGB32);
    for (int y = 0; y < page.height(); ++y) {
        for (int x = 0; x < page.width(); ++x) {
            // The ring is less than 4 pixels thick, while a bead covers 640 / 16 = 40, so the ink
            // takes up only about a tenth of a bead's width.
            const bool isInk = std::abs(std::hypot(x - 320, y - 320) - 200) < 2;
            // The paper darkens from about 235 at the top left to about 172 at the bottom right,
            // and the ink is 75 darker than the paper around it. The random 0 to 3 gives it some
            // grain.
            const int light = 235 - (x + y) / 20 - (isInk ? 75 : 0) + int(random() % 4);
            page.setPixel(x, y, qRgb(light, light - 4, light - 14));
        }
    }
    const QList<PixelColor> papers = {{"W", "#FFFFFF"}, {"L", "#E6E0D0"}, {"M", "#C8D8CC"},
                                      {"D", "#B8B0A0"}, {"S", "#88888C"}, {"K", "#101010"}};
    // The paper has to stay L even in the dark corner, where about (172, 168, 158) is nearer to D
    // in plain RGB. Deciding cell by cell would split the sheet into patches.
    const ImageConvertResult art = extract(page, papers, {.width = 16, .height = 16}).art;
    EXPECT_EQ(drawingOf(art),
              "LLLLLLLLLLLLLLLL\n"
              "LLLLLLLLLLLLLLLL\n"
              "LLLLLLLLLLLLLLLL\n"
              "LLLLLSSSSSSLLLLL\n"
              "LLLLSLLLLLLSLLLL\n"
              "LLLSLLLLLLLLSLLL\n"
              "LLLSLLLLLLLLSLLL\n"
              "LLLSLLLLLLLLSLLL\n"
              "LLLSLLLLLLLLSLLL\n"
              "LLLSLLLLLLLLSLLL\n"
              "LLLSLLLLLLLLSLLL\n"
              "LLLLSLLLLLLSLLLL\n"
              "LLLLLSSSSSSLLLLL\n"
              "LLLLLLLLLLLLLLLL\n"
              "LLLLLLLLLLLLLLLL\n"
              "LLLLLLLLLLLLLLLL\n");
}

TEST(PatternExtractor, LightChangesNeitherThePaperNorWhatIsDrawnOnIt)
{
    // Light falls from the left on grey paper, with a large brown house or a pencil line that is nearly as grey.
    const QList<PixelColor> few = {{"W", "#F0F0F0"}, {"L", "#B8B8B8"}, {"K", "#202020"}, {"B", "#B87838"},
                                   {"D", "#704820"}, {"P", "#E0B0B8"}, {"R", "#D04070"}};
    // Paints the shape on the paper, dims both by the same light and returns one row of the
    // pattern.
    const auto rowOf = [&](int row, QRect shape, QColor ink) {
        QImage page(640, 640, QImage::Format_ARGB32);
        for (int y = 0; y < page.height(); ++y) {
            for (int x = 0; x < page.width(); ++x) {
                const QColor color = shape.contains(x, y) ? ink : QColor("#D0D0D0");
                // The light falls from 1 at the left edge to about 0.65 at the right one, so the
                // paper's 208 ends near 135.
                const double light = 1 - 0.35 * x / 640;
                page.setPixelColor(x, y,
                                   QColor::fromRgbF(float(color.redF() * light), float(color.greenF() * light),
                                                    float(color.blueF() * light)));
            }
        }
        const PatternExtractOptions options{.width = 16, .height = 16, .style = PixelConvertStyle::flat};
        return drawingOf(extract(page, few, options).art).substr(17 * row, 16);
    };
    // The shape spans x = 120 to 519, which at 40 pixels a bead is columns 3 to 12. At its right
    // end #C08040 has dimmed to about (137, 92, 46), in plain RGB nearer to D than to B, yet the
    // house has to stay B throughout.
    EXPECT_EQ(rowOf(10, {120, 240, 400, 280}, "#C08040"), "LLLBBBBBBBBBBLLL");
    EXPECT_EQ(rowOf(10, {120, 240, 400, 280}, "#E0B8C0"), "LLLPPPPPPPPPPLLL");
    // The line is 5 of 40 pixels thick. L is the bead nearest to its grey, but the paper is L
    // already and the line would vanish in it, so K is expected.
    EXPECT_EQ(rowOf(3, {120, 140, 400, 5}, "#989898"), "LLLKKKKKKKKKKLLL");
}

TEST(PatternExtractor, SmallShapesKeepTheirColors)
{
    // A leg with an outline that is as thin as a hair, and a sparkle.
    const auto drawing = [](int penWidth) {
        QImage page(320, 320, QImage::Format_ARGB32);
        page.fill(Qt::white);
        QPainter painter(&page);
        painter.setPen(QPen(Qt::black, penWidth));
        painter.setBrush(QColor("#F0A0C0"));
        // The leg is 28 pixels wide and lies across columns 5 and 6, covering 14 of the 20 pixels
        // of each.
        painter.drawRect(106, 90, 28, 200);
        // The sparkle lies within the cell at column 12, row 4, and covers just 12 * 12 = 144 of
        // its 400 pixels. It has to get a bead all the same.
        painter.fillRect(244, 84, 12, 12, "#F08020");
        painter.end();
        return drawingOf(extract(page, beads, {.width = 16, .height = 16}).art);
    };
    const std::string thin = drawing(2);
    // 33 characters are two rows with the line break between them, here rows 4 and 5. The leg
    // begins at y = 90, halfway down row 4, and shows only from row 5 on.
    EXPECT_EQ(thin.substr(17 * 4, 33), "WWWWWWWWWWWWOWWW\nWWWWWPPWWWWWWWWW") << thin;
    EXPECT_EQ(thin.find('K'), std::string::npos) << thin;
    // At 14 of 20 pixels the outline is no hair any more and has to get beads of its own, so
    // leaving out outlines altogether would fail here.
    EXPECT_NE(drawing(14).find('K'), std::string::npos) << drawing(14);
}

TEST(PatternExtractor, ASmallFigureKeepsItsLimbs)
{
    // The outlines of its arm are nearly as wide as the arm.
    QImage page(320, 320, QImage::Format_ARGB32);
    page.fill(Qt::white);
    QPainter painter(&page);
    painter.setPen(QPen(Qt::black, 8));
    painter.setBrush(QColor("#F0A0C0"));
    painter.drawRect(30, 150, 260, 24);
    painter.setBrush(QColor("#E02020"));
    // Painted after the arm, the body hides its middle, which leaves an arm on either side.
    painter.drawRect(110, 110, 100, 140);
    painter.end();
    const std::string drawing = drawingOf(extract(page, beads, {.width = 16, .height = 16}).art);
    // Row 7 covers y = 140 to 159: about 6 pixels of white, 8 of black outline and 6 of pink.
    // Black has the largest share, but the arm has to come out pink.
    EXPECT_EQ(drawing.substr(17 * 7, 16), "WWPPPRRRRRRPPPWW") << drawing;
}

TEST(PatternExtractor, AnOutlineStaysAsAWhole)
{
    // Only at the pink trousers one could do without it: the white coat would end nowhere.
    QImage page(320, 320, QImage::Format_ARGB32);
    page.fill(Qt::transparent);
    QPainter painter(&page);
    painter.setPen(QPen(Qt::black, 2));
    painter.setBrush(Qt::white);
    painter.drawRect(70, 30, 180, 180);
    painter.setBrush(QColor("#F0A0C0"));
    painter.drawRect(70, 210, 180, 60);
    painter.end();
    const std::string drawing = drawingOf(extract(page, beads, {.width = 16, .height = 16}).art);
    // White coat and empty ground differ only by the outline, so it takes columns 3 and 12
    // although it is just 2 of 20 pixels wide.
    EXPECT_EQ(drawing.substr(17 * 4, 16), "...KWWWWWWWWK...") << drawing;
    // Rows 12 and 13: the trousers keep the outline too, along their sides and below them. Its
    // lower corners stay empty, so the line turns diagonally instead of in a step.
    EXPECT_EQ(drawing.substr(17 * 12, 33), "...KPPPPPPPPK...\n....KKKKKKKK....") << drawing;
}

TEST(PatternExtractor, AnOutlineGoesAsAWhole)
{
    // A pear with a stalk before a sky that is darker at the bottom. Between both, the outline lies on one colour.
    QLinearGradient sky(0, 0, 0, 520);
    sky.setColorAt(0, QColor("#A0D8F0"));
    sky.setColorAt(1, QColor("#2040E0"));
    // A bead is 520 / 26 = 20 pixels, so these pens are a twentieth to a fifth of it.
    for (const int pen : {1, 2, 3, 4}) {
        QImage page(520, 520, QImage::Format_ARGB32);
        QPainter painter(&page);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.fillRect(page.rect(), sky);
        painter.setPen(QPen(Qt::black, pen));
        painter.setBrush(QColor("#F08020"));
        painter.drawRect(210, 70, 100, 200);
        painter.drawEllipse(130, 180, 260, 260);
        painter.end();
        const std::string drawing = drawingOf(extract(page, beads, {.width = 26, .height = 26}).art);
        // Not a single K may be left: pieces of an outline that is gone elsewhere would look like
        // dirt.
        EXPECT_EQ(drawing.find_first_not_of("LBO\n"), std::string::npos) << drawing;
        // With its line break a row takes 27 characters, so the first ten rows have to be free of
        // the darker sky.
        EXPECT_GT(drawing.find('B'), size_t(27 * 10)) << drawing;
    }
}

TEST(PatternExtractor, CrowdedInkDoesNotFillUpBeforeNothing)
{
    QImage page(800, 800, QImage::Format_ARGB32);
    page.fill(Qt::transparent);
    QPainter painter(&page);
    // Thirty lines each way, 6 pixels thick and 20 apart, leave gaps of 14 by 14. So 1 - 196 /
    // 400, about half of the area, is ink.
    for (int line = 100; line < 700; line += 20) {
        painter.fillRect(line, 100, 6, 600, Qt::black);
        painter.fillRect(100, line, 600, 6, Qt::black);
    }
    painter.end();
    const auto result = extract(page, beads, {.width = 26, .height = 26});
    const std::string drawing = drawingOf(result.art);
    // The lattice covers roughly 380 cells, about 19.5 each way. Taking K wherever ink has the
    // majority could turn it into a solid block, so only a small part of them may be K.
    EXPECT_LT(std::ranges::count(drawing, 'K'), 50) << drawing;
    EXPECT_EQ(drawing[0], '.');
    // A bead is about 31 pixels wide and the lines are 20 apart, so 26 beads cannot show them
    // separately, and the result has to name a longer side.
    EXPECT_GT(result.sideForLines, 26);
}

TEST(PatternExtractor, AHouseIsSeenBeforeTheNightSky)
{
    // The same bead is the nearest to the petrol wall and to the navy sky.
    const QList<PixelColor> few = {{"N", "#1C334D"}, {"B", "#182A84"}, {"P", "#19779D"}, {"G", "#2F5130"}};
    QImage night(520, 520, QImage::Format_ARGB32);
    night.fill(QColor("#000032"));
    QPainter painter(&night);
    painter.fillRect(150, 200, 220, 200, QColor("#20546E"));
    painter.fillRect(0, 400, 520, 120, QColor("#2E5E3A"));
    painter.end();
    const std::string drawing = drawingOf(extract(night, few, {.width = 26, .height = 26}).art);
    // Both places are in row 15: column 2 is sky, column 13 is wall. Which beads they get is left
    // open, as long as the two differ and the house can be seen.
    EXPECT_NE(drawing[27 * 15 + 2], drawing[27 * 15 + 13]) << drawing;
}

TEST(PatternExtractor, ADrawnSkyHasNoChessboards)
{
    QImage sky(1040, 520, QImage::Format_ARGB32);
    for (int y = 0; y < sky.height(); ++y) {
        // The sky brightens smoothly in red and green towards the horizon at y = 416. Between two
        // beads of the palette such a slope tempts to mix them in a checkered way.
        for (int x = 0; x < sky.width(); ++x)
            sky.setPixel(x, y, y < 416 ? qRgb(32 + y / 2, 64 + y / 3, 224) : qRgb(32, 160, 64));
    }
    const QList<PixelColor> pale = {
        {"A", "#405890"}, {"B", "#6078A8"}, {"C", "#8098C0"}, {"D", "#A0B8D8"}, {"G", "#20A040"}};
    for (const ConvertPreset &preset : convertPresets()) {
        const auto result = extract(sky, pale, {.width = 104, .height = 52, .algorithm = preset.algorithm});
        EXPECT_EQ(result.metrics.isolated, 0) << preset.titleKey.toStdString();
        // The ground takes G, so at least three more beads are in use: the sky may not escape the
        // chessboards by becoming a single colour.
        EXPECT_GT(result.metrics.usedColors, 3);
        // Row 45 lies at y = 450 and thus wholly in the ground.
        EXPECT_EQ(drawingOf(result.art).substr(105 * 45, 104), std::string(104, 'G'));
    }
}

TEST(PatternExtractor, OutlinesDontCoverWhatTheySurround)
{
    QImage page(320, 320, QImage::Format_ARGB32);
    page.fill(Qt::white);
    // The painter is local, so each shape is finished before rowOf reads the page.
    const auto paint = [&](QRect area, QColor color) {
        QPainter painter(&page);
        painter.setPen(QPen(Qt::black, 2));
        painter.setBrush(color);
        painter.drawRect(area);
    };
    const auto rowOf = [&](int row) {
        return drawingOf(extract(page, beads, {.width = 16, .height = 16}).art).substr(17 * row, 16);
    };
    paint({62, 62, 156, 26}, "#E02020");
    // The bar spans x = 62 to 218 and so columns 3 to 10. None of them may become K, though the
    // outline runs through row 3 from end to end.
    EXPECT_EQ(rowOf(3), "WWWRRRRRRRRWWWWW");

    // A window of panes that are smaller than a bead.
    for (int pane = 0; pane < 32 * 32; ++pane)
        paint({pane % 32 * 10, pane / 32 * 10, 10, 10}, pane % 32 < 16 ? "#F8D820" : "#E02020");
    // A pane is 10 pixels wide, half a bead, and shares its 2 pixels of outline with its
    // neighbours. About a third of each bead is ink, and yet only the colours of the panes may
    // show.
    EXPECT_EQ(rowOf(7), "YYYYYYYYRRRRRRRR");
}

TEST(PatternExtractor, APortraitStaysPale)
{
    // A pale wall, a face, a white shirt, and a scarf in more strong colours than the pattern may have.
    std::mt19937 random(1);
    QImage portrait(208, 208, QImage::Format_ARGB32);
    portrait.fill(qRgb(222, 214, 206));
    QPainter painter(&portrait);
    painter.fillRect(72, 40, 64, 72, qRgb(236, 200, 175));
    painter.fillRect(72, 28, 64, 16, qRgb(70, 45, 35));
    painter.fillRect(52, 128, 104, 80, Qt::white);
    // At 208 / 52 = 4 pixels a bead, each stripe is one bead wide. The 26 hues take only 26 * 4 =
    // 104 of the 2,704 cells, but would use up a small number of colours on their own.
    for (int stripe = 0; stripe < 26; ++stripe)
        painter.fillRect(52 + 4 * stripe, 112, 4, 16, QColor::fromHsv(stripe * 14, 255, stripe % 2 ? 230 : 120));
    painter.end();
    for (int y = 0; y < portrait.height(); ++y) {
        for (int x = 0; x < portrait.width(); ++x) {
            const QRgb color = portrait.pixel(x, y);
            const int noise = int(random() % 9) - 4;
            // All three channels get the same noise of -4 to 4. Without the clamp, white plus
            // noise would exceed 255 and wrap round to almost black in that channel.
            const auto channel = [&](int value) { return std::clamp(value + noise, 0, 255); };
            portrait.setPixel(x, y, qRgb(channel(qRed(color)), channel(qGreen(color)), channel(qBlue(color))));
        }
    }
    QList<PixelColor> many = {{"wall", "#E0D8D0"}, {"skin", "#F0C8B0"}, {"white", "#FFFFFF"}, {"hair", "#4A3028"}};
    // Thirty hues in three brightnesses join the four named beads, which makes 94 to choose from.
    for (int hue = 0; hue < 360; hue += 12) {
        for (const int value : {110, 180, 240})
            many += {QString("%1/%2").arg(hue).arg(value), hexOf(QColor::fromHsv(hue, 230, value).rgb())};
    }

    for (const ConvertPreset &preset : convertPresets()) {
        const ImageConvertResult art =
            extract(portrait, many, {.width = 52, .height = 52, .algorithm = preset.algorithm}).art;
        // Codes have several letters here, so places in a drawing wouldn't match cells and the
        // bead is looked up directly. The cell must be occupied, as the index of an empty one is
        // negative.
        const auto beadAt = [&](int x, int y) { return art.palette[art.cells[y * 52 + x]].code.toStdString(); };
        EXPECT_EQ(beadAt(5, 5), "wall");
        EXPECT_EQ(beadAt(45, 30), "wall");
        EXPECT_EQ(beadAt(26, 20), "skin");
        EXPECT_EQ(beadAt(26, 45), "white");
        EXPECT_EQ(beadAt(26, 8), "hair");
        // Besides the four named beads at least seven others have to be in the pattern, so the
        // pale parts may not push out the scarf.
        EXPECT_GT(art.palette.size(), 10);
    }
}

TEST(PatternExtractor, GivesTheSameOnAnyNumberOfThreads)
{
    QThreadPool &threads = *QThreadPool::globalInstance();
    // The pool belongs to the whole process, so its size is put back before the comparisons for
    // the sake of the tests that follow.
    const int usual = threads.maxThreadCount();
    const PatternExtractOptions options{.width = 90, .height = 60, .algorithm = PixelConvertAlgorithm::soft};
    threads.setMaxThreadCount(1);
    const auto alone = extract(drawNoise(), beads, options);
    threads.setMaxThreadCount(8);
    const auto together = extract(drawNoise(), beads, options);
    threads.setMaxThreadCount(usual);
    EXPECT_EQ(alone.art.cells, together.art.cells);
    // The doubles are compared exactly, so even the order in which the differences are added up
    // may not depend on the threads.
    EXPECT_EQ(alone.metrics.meanDeltaE, together.metrics.meanDeltaE);
    EXPECT_GT(alone.metrics.usedColors, 4);
}

TEST(PatternExtractor, ChoosesHowManyColorsSuitThePattern)
{
    QList<PixelColor> many;
    // Six steps of 51 for each channel make 6 * 6 * 6 = 216 colours: i = 47 gives 1, 1 and 5 and
    // so #3333FF.
    for (int i = 0; i < 216; ++i)
        many += {QString::number(i), QString::asprintf("#%02X%02X%02X", i / 36 * 51, i / 6 % 6 * 51, i % 6 * 51)};
    // A budget of 0 leaves the number to the algorithm, with up to 24 or 36 colours. A budget of 2
    // still allows 4, and 12 is taken as it is.
    const struct {
        PixelConvertAlgorithm algorithm;
        int budget, colors;
    } cases[] = {
        {PixelConvertAlgorithm::balanced, 0, 24},
        {PixelConvertAlgorithm::detail, 0, 36},
        {PixelConvertAlgorithm::detail, 2, 4},
        {PixelConvertAlgorithm::detail, 12, 12},
    };
    for (const auto &[algorithm, budget, colors] : cases) {
        const auto result = extract(drawNoise(), many,
                                    {.width = 52,
                                     .height = 35,
                                     .style = PixelConvertStyle::photo,
                                     .algorithm = algorithm,
                                     .colorBudget = budget});
        EXPECT_LE(result.metrics.usedColors, colors);
        // More than half of the limit has to be used, or a pattern with hardly any colours would
        // pass as well.
        EXPECT_GT(result.metrics.usedColors, colors / 2);
    }
}

TEST(PatternExtractor, DissolvesSpecksUpToASizeThatSuitsThePicture)
{
    QImage speck(160, 160, QImage::Format_ARGB32);
    speck.fill(0xFF808080);
    // The speck is three beads in a row, at 10 pixels a bead. The painter is a temporary, so it
    // has finished by the end of this statement.
    QPainter(&speck).fillRect(50, 50, 30, 10, 0xFF9A9A9A);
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
    // Two colours mean that the speck was kept and one that it was dissolved: three beads survive
    // levels 1 and 2 but not 4 and 5.
    for (const auto &[style, level, colors] : cases) {
        const auto result = extract(speck, {{"A", "#808080"}, {"B", "#9A9A9A"}},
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
    // The cases lie close to the limits: 8 colours are enough and 7 are not, 120 * 125 = 15,000
    // cells bring no warning and 123 * 122 = 15,006 do. The lists are compared in order, so the
    // order of the warnings counts too.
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
        EXPECT_EQ(extract(picture, beads.first(colors), options).warnings, warnings);
}
