// Turns a large photo into patterns of real beads, as ImageMagick does, too.

#include "BeadColors.h"
#include "Measure.h"
#include "conversion/ConvertedDocument.h"
#include "conversion/PictureConversion.h"
#include "conversion/engine/ImageConverter.h"
#include "conversion/engine/PaletteMapping.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "patterns/colors/HexColor.h"
#include "patterns/remapping/RemapDocument.h"

#include <QProcess>
#include <QRandomGenerator>
#include <QTemporaryDir>
#include <cmath>

static constexpr QSize board(104, 104);

/// Soft and hard shapes in many colours, with the noise of a camera.
static QImage photo()
{
    QImage image(4000, 3000, QImage::Format_RGB32);
    // The fixed seed gives the same noise in each run, so that figures of different runs can be
    // compared.
    QRandomGenerator random(1);
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            // Discs with a radius of 200 repeat every 900 × 700 pixels and are 60 brighter than
            // what is around them; their edges are the hard ones. The first has its middle at x =
            // 450, y = 350.
            const int shape = int(std::hypot(x % 900 - 450, y % 700 - 350) < 200) * 60;
            const auto channel = [&](double wave) {
                // The upper 4 of 32 random bits are noise from 0 to 15. The sum can reach 100 + 60
                // + 90 + 15 = 265, so it has to be clamped to fit into a byte.
                return std::clamp(int(100 + shape + 90 * std::sin(wave)) + int(random.generate() >> 28), 0, 255);
            };
            line[x] = qRgb(channel(x * 0.002), channel(y * 0.003 + 1), channel((x + y) * 0.0015 + 2));
        }
    }
    return image;
}

/// The same work done by ImageMagick, which compares colours plainly.
static void measureImageMagick(const QString &photo, const QList<PixelColor> &beads, const QString &folder)
{
    // One pixel for each bead, as -remap takes its colours from the pixels of a picture. PNG keeps
    // them exactly.
    QImage palette(int(beads.size()), 1, QImage::Format_RGB32);
    for (int x = 0; x < palette.width(); ++x)
        palette.setPixel(x, 0, colorOf(beads[x]));
    palette.save(folder + "/palette.png");
    // The "!" makes ImageMagick ignore the proportions of the photo. Without it, 4000 × 3000 would
    // become 104 × 78 instead of the whole board.
    const QStringList arguments{photo,
                                "-resize",
                                QString("%1x%2!").arg(board.width()).arg(board.height()),
                                "-dither",
                                "FloydSteinberg",
                                "-remap",
                                folder + "/palette.png",
                                folder + "/pattern.png"};
    bool works = true;
    // After a failure "works" stays false, and && keeps the remaining runs from starting the
    // program again. A computer without ImageMagick gets "not measured" and no failed benchmark.
    const double time = medianMilliseconds([&] { works = works && QProcess::execute("convert", arguments) == 0; });
    printRow("ImageMagick: resized and remapped", works ? QString("%1 ms").arg(time, 0, 'f', 0) : "not measured",
             "for comparison");
}

void measureConversion()
{
    const QList<PixelColor> beads = readBeads();
    const QTemporaryDir folder;
    const QString path = folder.path() + "/photo.jpg";
    photo().save(path, "JPG", 90);
    // Read once and before the clock runs, so that "convert" and "dither" do not count the disk.
    // "open" reads the file itself, as picking a photo includes that.
    const QByteArray bytes = readFile(path).value_or("");

    // What an AI result goes through, only that it is not dithered.
    const auto convert = [&] {
        const ImageConvertRequest request{
            .imageBytes = bytes, .target = board, .algorithm = ImagePixelAlgorithm::floydSteinberg};
        // The conversion is not told about the beads. They come in only here, as a second mapping,
        // whereas "dither" below hands them to the dithering itself.
        remapDocumentPalette(PaletteMatchAlgorithm::ciede2000, beads,
                             documentFromConvertResult(convertImageToPattern(request), {}));
    };
    const auto dither = [&] {
        QList<QRgb> colors;
        for (const PixelColor &bead : beads)
            colors += colorOf(bead);
        mapToPalette(resizeByArea(readPicture(bytes, board), board),
                     PaletteTable(colors, ImageColorDistanceMethod::ciede2000), ImagePixelAlgorithm::floydSteinberg);
    };
    const auto preview = [&](PictureConversion &conversion, PixelConvertAlgorithm algorithm) {
        const PatternExtractOptions options{.width = board.width(), .height = board.height(), .algorithm = algorithm};
        if (!QCoro::waitFor(conversion.convert({}, beads, options)))
            qFatal("no pattern came");
    };
    const auto open = [&] {
        PictureConversion conversion(QCoro::waitFor(openPicture(readFile(path).value_or(""))));
        preview(conversion, PixelConvertAlgorithm::balanced);
    };
    // Opened outside the measured work, so that "change" counts only the new preview and not the
    // decoding.
    PictureConversion opened(QCoro::waitFor(openPicture(bytes)));
    int changes = 0;
    // The count goes up before it is used, so the runs take presets 1, 2 and so on, and start
    // again with 0 after the last. Each run thus asks for another preset than the one before, if
    // there are several.
    const auto change = [&] { preview(opened, convertPresets()[++changes % convertPresets().size()].algorithm); };

    printTitle("4000 × 3000 photo to 104 × 104 beads");
    // Measured before the repeated runs below. Each figure is the peak less what was in use at its
    // start, so memory still held from earlier runs would make it look smaller.
    const double memory = std::max({peakMegabytes(convert), peakMegabytes(dither), peakMegabytes(open)});
    print("picked, until the first preview", medianMilliseconds(open), "ms", 150);
    print("a setting changed, until the new preview", medianMilliseconds(change), "ms", 60);
    print("converted, dithered, remapped to beads", medianMilliseconds(convert), "ms", 150);
    print("dithered with the beads themselves", medianMilliseconds(dither), "ms", 150);
    print("memory for the largest of these", memory, "MB", 150);
    measureImageMagick(path, beads, folder.path());
}
