// Makes files from patterns, as ImageMagick does, too.

#include "BeadColors.h"
#include "Measure.h"
#include "exports/animation/AnimationFile.h"
#include "exports/pictures/PatternPictures.h"
#include "exports/sheet/PatternSheet.h"

#include <QFileInfo>
#include <QProcess>
#include <QTemporaryDir>

/// As colourful as a photo: patches with soft edges.
static PatternLayer patches(int side, int shift, const QList<PixelColor> &beads)
{
    PatternLayer layer;
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            // Patches are 9 cells wide and 8 high. The last term is 1 where the remainder is 4 and
            // 0 elsewhere, which gives one cell in five the next colour. At shift 0, the cell (2,
            // 0) has 14 % 5 = 4 and gets colour 1 within patch 0.
            const int patch = (x + shift) / 9 * 7 + y / 8 * 11 + (x * 7 + y * 13) % 5 / 4;
            layer.pixels.set(x, y, beads[patch % beads.size()].code);
        }
    }
    return layer;
}

static PatternDocument film(int side, int frames, const QList<PixelColor> &beads)
{
    PatternDocument document{.name = "Rose", .width = side, .height = side, .colors = beads};
    // The frame's number shifts the patches, so they move left by one cell per frame and no frame
    // equals the one before.
    for (int i = 0; i < frames; ++i)
        document.frames += PatternFrame{.layers = {patches(side, i, beads)}};
    return document;
}

/// Every third bead, as neighbours look alike.
static QList<PixelColor> differentBeads(int count)
{
    // The list has to be long enough for the last index: 60 beads reach up to 59 * 3 = 177, which
    // takes at least 178 beads in the set.
    const QList<PixelColor> all = readBeads();
    QList<PixelColor> beads;
    for (int i = 0; i < count; ++i)
        beads += all[i * 3];
    return beads;
}

/// The same frames written by ImageMagick.
static void measureImageMagick(const QByteArray &gif, const QString &folder)
{
    const QString ours = folder + "/ours.gif";
    QFile file(ours);
    if (!file.open(QIODevice::WriteOnly) || file.write(gif) != gif.size())
        qFatal("no room in %s", qPrintable(folder));
    // Closed before ImageMagick opens it, as written bytes may still wait in the buffer.
    file.close();
    const QString frames = folder + "/frame%03d.png";
    // A GIF may store only the part of a frame that has changed. -coalesce makes whole pictures of
    // them, and this stays outside the measured time.
    bool works = QProcess::execute("convert", {ours, "-coalesce", frames}) == 0;
    const QString theirs = folder + "/theirs.gif";
    const double time = elapsedMilliseconds([&] {
        // "[0-59]" fills in the number of %03d, from frame000.png to frame059.png. It has to match
        // the 60 frames that measureExports() makes.
        works = works && QProcess::execute("convert", {"-delay", "10", frames + "[0-59]", theirs}) == 0;
    });
    const QString size = QString("%1 ms, %2 KB").arg(time, 0, 'f', 0).arg(QFileInfo(theirs).size() / 1024);
    printRow("ImageMagick: the same frames as a GIF", works ? size : "not measured", "for comparison");
}

void measureExports()
{
    const QList<PixelColor> beads = differentBeads(60);
    const QTemporaryDir folder;

    printTitle("exported patterns");
    const ExportSource source = *exportSourceOf(film(200, 1, beads));
    SheetDecoration decoration;
    decoration.style = copyForOutput(decoration.style);
    const auto sheet = [&] { writePng(renderPatternSheet(source, decoration)); };
    print("a sheet of 200 × 200 cells in 60 colours, as PNG", medianMilliseconds(sheet), "ms", 1500);

    const PatternDocument animation = film(128, 60, beads);
    // Kept outside the measured work, as its size is printed and ImageMagick gets the same file
    // afterwards.
    QByteArray gif;
    print("60 frames of 128 × 128 cells, as GIF",
          medianMilliseconds([&] { gif = writeAnimation(animation, {.pixelSize = 4}); }), "ms", 1000);
    print("its size", double(gif.size()) / 1024, "KB", 4096);
    measureImageMagick(gif, folder.path());
}
