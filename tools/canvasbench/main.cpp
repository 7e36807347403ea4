// Draws on a large canvas as a hand with a pen would, and prints how long the program takes for it, with the limits.

#include "canvas/drawing/Drawing.h"
#include "canvas/input/CanvasInput.h"
#include "canvas/tools/ToolBox.h"
#include "core/settings/Preferences.h"

#include <QCoreApplication>
#include <QFile>
#include <QTemporaryDir>
#include <cmath>
#include <cstdio>
#include <ctime>
#include <numbers>

// Cells along each edge of the square canvas. The layers and the scribbles are both made to fit
// it.
static constexpr int side = 512;

/// The time that the processor works for us, whatever else it does meanwhile.
static double milliseconds(const std::function<void()> &work)
{
    // std::clock() counts the processor time of the whole process, with all its threads. Other
    // programs and waiting do not add to it, so the figures are steadier than those of a wall
    // clock.
    const std::clock_t start = std::clock();
    work();
    return double(std::clock() - start) * 1000 / CLOCKS_PER_SEC;
}

// The time below which the given share of the times lies: 0.5 is the median, 1 the slowest. The
// list is a copy, so sorting leaves the caller's order alone. It needs at least one time.
static double part(QList<double> times, double share)
{
    std::ranges::sort(times);
    // The index is rounded down: of 242 times, a share of 0.99 gives 241 * 0.99 = 238.59, thus the
    // entry at 238.
    return times[qsizetype(double(times.size() - 1) * share)];
}

static double megabytesInUse()
{
    // Linux offers this file; elsewhere the result is 0.
    QFile status("/proc/self/status");
    if (!status.open(QIODevice::ReadOnly))
        return 0;
    const QByteArray text = status.readAll();
    // The 6 skips "VmRSS:" itself, and the 15 characters after it hold the number in kB. "51200
    // kB" becomes 50.
    return text.mid(text.indexOf("VmRSS:") + 6, 15).trimmed().split(' ').first().toDouble() / 1024;
}

// The limit is only printed beside the value. Nothing is compared, and a slow run does not fail.
static void print(const char *figure, double value, const char *unit, int limit)
{
    std::printf("%-44s%-16s%d %s\n", figure, qPrintable(QString("%1 %2").arg(value, 0, 'f', 3).arg(unit)), limit, unit);
}

/// Layers in which no two tiles are alike.
static QList<EditorLayer> paintedLayers()
{
    QList<EditorLayer> layers;
    for (int i = 0; i < 10; ++i) {
        EditorLayer layer;
        layer.id = QString::number(i);
        layer.zIndex = i;
        for (int y = 0; y < side; ++y) {
            // The shift binds tighter than the "or", so the product loses its lowest 8 bits and
            // fills the three colour channels, while the alpha stays opaque. Cell (1, 0) of layer
            // 0 has 0x9E3779B1 and becomes 0xFF9E3779. The unsigned product may wrap around, which
            // is harmless here.
            for (int x = 0; x < side; ++x)
                layer.pixels.set(x, y, 0xFF000000 | uint(x * 2654435761u + y * 40503u + i) >> 8);
        }
        layers += layer;
    }
    return layers;
}

/// Scribbles over the canvas, with loops of different speed, at the 240 events a second of a graphics tablet.
static QList<QPointF> scribble(int number)
{
    QList<QPointF> positions;
    const double middle = side / 2.0;
    for (int i = 0; i < 240; ++i) {
        const double time = i / 240.0 * 2 * std::numbers::pi;
        // The reach is at most 256 * 0.9 = 230.4 cells, so all positions lie between 25.6 and
        // 486.4 and stay on the canvas. The number shifts the waves, which gives each scribble its
        // own shape, the same in every run.
        const double reach = middle * 0.9 * std::sin(time / 2 + number);
        positions += {middle + reach * std::cos(3 * time + number), middle + reach * std::sin(2 * time + 2 * number)};
    }
    return positions;
}

/// The time of each event.
static QList<double> draw(CanvasInput &input, const QList<QPointF> &positions)
{
    // The 240 positions of a scribble give 242 times, with the press first and the release last.
    // The list must not be empty.
    QList<double> times;
    times += milliseconds([&] { input.press({0, false, positions.first()}); });
    for (const QPointF position : positions)
        times += milliseconds([&] { input.move({0, false, position}); });
    times += milliseconds([&] { input.release({0, false, positions.last()}); });
    return times;
}

int main(int argc, char **argv)
{
    const QCoreApplication application(argc, argv);
    // The preferences go to a folder that is deleted at the end, so a run neither depends on the
    // user's own settings nor changes them.
    const QTemporaryDir profile;
    Preferences preferences(profile.filePath("preferences.ini"));
    ToolBox tools(preferences);
    Drawing drawing;
    CanvasInput input(drawing, tools);

    // Taken before the drawing is opened, so the final figure includes the layers as well as the
    // history of steps.
    const double emptyMemory = megabytesInUse();
    drawing.open({side, side}, paintedLayers());
    drawing.setColors({{"A", "#FF0000"}, {"B", "#0000FF"}});

    QList<double> strokes;
    for (int i = 0; i < 150; ++i) {
        // Every third stroke erases and every fifth is mirrored, with sizes from 1 to 10. Stroke
        // 15, for example, is a mirrored eraser of size 6.
        tools.change({{"tool", i % 3 ? "pen" : "eraser"},
                      {"penSize", 1 + i % 10},
                      {"eraserSize", 1 + i % 10},
                      {"symmetryMode", i % 5 ? "none" : "both"}});
        strokes += draw(input, scribble(i));
    }

    QList<double> gradients;
    for (const char *type : {"linear", "radial", "angular"}) {
        tools.change({{"tool", "gradient"}, {"gradientType", type}});
        gradients += draw(input, scribble(1));
    }

    tools.change({{"tool", "pan"}, {"panMode", "move"}});
    const QList<double> moves = draw(input, scribble(2));
    drawing.resetLayerOffset();

    QList<double> fills;
    QList<double> undos;
    tools.change({{"tool", "bucket"}});
    // Leaves one colour everywhere, so that each fill has the whole canvas to change.
    drawing.clearLayer();
    for (int i = 0; i < 45; ++i) {
        tools.setColor(QColor::fromRgb(0xFF000000 + uint(i)));
        // A single position still gives three times, for press, move and release. Only the press
        // is kept.
        fills += draw(input, {QPointF(i, i)})[0];
        undos += milliseconds([&] { drawing.undo(); });
        // Brings the fill back, untimed, so that the next one starts from this colour and the
        // history keeps growing.
        drawing.redo();
    }

    std::printf("%-44s%-16sat most\n", "512 x 512 cells in 10 layers", "measured");
    print("event of a stroke, median", part(strokes, 0.5), "ms", 2);
    print("event of a stroke, 99th percentile", part(strokes, 0.99), "ms", 8);
    print("event of a gradient, median", part(gradients, 0.5), "ms", 2);
    print("event of a gradient, 99th percentile", part(gradients, 0.99), "ms", 8);
    print("event of moving a layer, median", part(moves, 0.5), "ms", 2);
    print("event of moving a layer, 99th percentile", part(moves, 0.99), "ms", 8);
    print("bucket fill of the canvas, slowest", part(fills, 1), "ms", 30);
    print("undo of it, slowest", part(undos, 1), "ms", 30);
    // 150 strokes, 3 gradients, a move, a clearing and 45 fills come to the 200.
    print("memory after 200 steps", megabytesInUse() - emptyMemory, "MB", 100);
}
