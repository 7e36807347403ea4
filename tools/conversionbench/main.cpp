// Turns a large photo into patterns of real beads, and prints how long the program and ImageMagick take, with the
// limits. Its argument is the file with the bead colours.

#include "conversion/ConvertedDocument.h"
#include "conversion/engine/ImageConverter.h"
#include "conversion/engine/PaletteMapping.h"
#include "conversion/extractor/PatternExtractor.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "patterns/colors/HexColor.h"
#include "patterns/remapping/RemapDocument.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QFile>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QProcess>
#include <QRandomGenerator>
#include <QTemporaryDir>
#include <cmath>
#include <cstdio>

// The size of the pattern in beads. The arguments for ImageMagick repeat it as text and have to be
// changed along with it.
static constexpr QSize board(200, 200);

// The limit is text because one line has none and says "for comparison" instead. It is printed,
// not checked.
static void print(const char *figure, double value, const char *unit, const QString &limit)
{
    std::printf("%-44s%-16s%s\n", figure, qPrintable(QString("%1 %2").arg(value, 0, 'f', 0).arg(unit)),
                qPrintable(limit));
}

/// The median of five times, after one that warms up.
static double milliseconds(const std::function<void()> &work)
{
    // The first run fills caches and loads what is needed only once, so it is left out of the
    // times.
    work();
    QList<double> times;
    for (int run = 0; run < 5; ++run) {
        // This is elapsed time, not processor time: it also covers other threads and the separate
        // process of ImageMagick, for which this one merely waits.
        QElapsedTimer timer;
        timer.start();
        work();
        times += double(timer.nsecsElapsed()) / 1e6;
    }
    std::ranges::sort(times);
    // The middle of five sorted times, so that one outlier does no harm: 210, 190, 205, 400 and
    // 200 give 205.
    return times[2];
}

// Reads one entry of the status file, whose name must be given with its colon, as the number is
// looked for right after it. The kernel gives kB, so 51200 becomes 50.
static double megabytes(const QByteArray &entry)
{
    QFile status("/proc/self/status");
    if (!status.open(QIODevice::ReadOnly))
        return 0;
    const QByteArray text = status.readAll();
    return text.mid(text.indexOf(entry) + entry.size(), 15).trimmed().split(' ').first().toDouble() / 1024;
}

/// How much more memory a piece of work takes at its peak.
static double peakMegabytes(const std::function<void()> &work)
{
    QFile peak("/proc/self/clear_refs");
    if (!peak.open(QIODevice::WriteOnly) || peak.write("5") != 1) // forgets the old peak
        return 0;
    // QFile holds back what is written, so the request reaches the kernel no later than here. It
    // has to happen before the work, or the peak could be one from earlier.
    peak.close();
    const double before = megabytes("VmRSS:");
    work();
    // VmHWM is the highest resident memory since the reset, so memory that the work has already
    // freed again is included.
    return megabytes("VmHWM:") - before;
}

/// Soft and hard shapes in many colours, with the noise of a camera.
static QImage photo()
{
    QImage image(4000, 3000, QImage::Format_RGB32);
    // The fixed seed gives the same noise, and so the same photo, in every run.
    QRandomGenerator random(1);
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            // A disc with a radius of 200 in each field of 900 × 700 pixels, brighter by 60. At
            // (450, 350) the distance is 0 and the pixel belongs to it; at (0, 0) it is about 570
            // and the pixel does not.
            const int shape = int(std::hypot(x % 900 - 450, y % 700 - 350) < 200) * 60;
            const auto channel = [&](double wave) {
                // The shift keeps the upper 4 bits, which is noise from 0 to 15. The sum can reach
                // 100 + 60 + 90 + 15 = 265, so without the clamp a bright channel would spill into
                // its neighbour.
                return std::clamp(int(100 + shape + 90 * std::sin(wave)) + int(random.generate() >> 28), 0, 255);
            };
            line[x] = qRgb(channel(x * 0.002), channel(y * 0.003 + 1), channel((x + y) * 0.0015 + 2));
        }
    }
    return image;
}

// Expects an object with an array "colors", whose entries have a "code" and a "color". A file that
// cannot be opened ends the program, while one without that array gives an empty list.
static QList<PixelColor> readBeads(const QString &path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        qFatal("no bead colours in %s", qPrintable(path));
    QList<PixelColor> beads;
    for (const QJsonValue &bead : QJsonDocument::fromJson(file.readAll())["colors"].toArray())
        beads += {bead["code"].toString(), bead["color"].toString()};
    return beads;
}

/// The same work done by ImageMagick, which compares colours plainly.
static void measureImageMagick(const QString &photo, const QList<PixelColor> &beads, const QString &folder)
{
    // ImageMagick takes its palette from a picture, so this one has a single row with one pixel
    // for each bead. PNG keeps the colours exactly.
    QImage palette(int(beads.size()), 1, QImage::Format_RGB32);
    for (int x = 0; x < palette.width(); ++x)
        palette.setPixel(x, 0, colorOf(beads[x]));
    palette.save(folder + "/palette.png");
    // The exclamation mark forces 200 × 200 although the photo is 4:3. Without it, the result
    // would keep the proportions and have fewer cells.
    const QStringList arguments{photo,
                                "-resize",
                                "200x200!",
                                "-dither",
                                "FloydSteinberg",
                                "-remap",
                                folder + "/palette.png",
                                folder + "/pattern.png"};
    // A first run finds out whether the program is there and can do the work. If not, the line is
    // left out and the benchmark still ends normally.
    if (QProcess::execute("convert", arguments) == 0)
        print("ImageMagick: resized and remapped", milliseconds([&] { QProcess::execute("convert", arguments); }), "ms",
              "for comparison");
}

int main(int argc, char **argv)
{
    const QCoreApplication application(argc, argv);
    const QList<PixelColor> beads = readBeads(application.arguments().value(1));
    // Holds the photo, the palette and the pattern of ImageMagick, and is deleted with them at the
    // end.
    const QTemporaryDir folder;
    const QString path = folder.path() + "/photo.jpg";
    // Saved as a JPEG, so that each measured way starts from compressed bytes and includes
    // decoding them.
    photo().save(path, "JPG", 90);
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        qFatal("no photo in %s", qPrintable(path));
    const QByteArray bytes = file.readAll();

    // What an AI result goes through, only that it is not dithered.
    const auto convert = [&] {
        const ImageConvertRequest request{
            .imageBytes = bytes, .target = board, .algorithm = ImagePixelAlgorithm::floydSteinberg};
        // The colours are matched in two stages: the conversion first makes a document with
        // colours of its own, and these are then replaced by beads.
        remapDocumentPalette(PaletteMatchAlgorithm::ciede2000, beads,
                             documentFromConvertResult(convertImageToPattern(request), {}));
    };
    // Here the bead colours are the palette from the start, so no remapping follows. The table for
    // them is built within the work and is part of its time.
    const auto dither = [&] {
        QList<QRgb> colors;
        for (const PixelColor &bead : beads)
            colors += colorOf(bead);
        mapToPalette(resizeByArea(readPicture(bytes, board), board),
                     PaletteTable(colors, ImageColorDistanceMethod::ciede2000), ImagePixelAlgorithm::floydSteinberg);
    };
    const auto extract = [&] {
        extractPattern(readPicture(bytes), beads, {.width = board.width(), .height = board.height()});
    };

    std::printf("%-44s%-16sat most\n", "4000 × 3000 photo to 200 × 200 beads", "measured");
    // Measured before the timings: memory that stays with the process after repeated runs would
    // count as in use beforehand and make the growth look smaller.
    const double memory = std::max({peakMegabytes(convert), peakMegabytes(dither), peakMegabytes(extract)});
    print("converted, dithered, remapped to beads", milliseconds(convert), "ms", "250 ms");
    print("dithered with the beads themselves", milliseconds(dither), "ms", "250 ms");
    print("extracted as a bead pattern", milliseconds(extract), "ms", "250 ms");
    print("memory for the largest of these", memory, "MB", "150 MB");
    measureImageMagick(path, beads, folder.path());
}
