// Draws on a large canvas as a hand with a pen would.

#include "Measure.h"
#include "Scribbles.h"
#include "canvas/drawing/Drawing.h"
#include "canvas/input/CanvasInput.h"
#include "canvas/tools/ToolBox.h"
#include "core/settings/Preferences.h"

#include <QTemporaryDir>

// Times the events of pen, eraser, gradient, pan, bucket and colour selection on a drawing of ten
// layers that no view shows. measureCanvas changes the tool options, then sends positions through
// one CanvasInput, which works on the shared Drawing. The options hold until the next change, so
// each has to come before its draw. The phases build on what the earlier ones left, and the view's
// own measurement follows at the end.
constexpr int side = 512;

// Defined in CanvasViewMeasure.cpp, so a new name or parameter is needed in both places, or
// linking fails.
void measureCanvasView();

/// The time of each event.
static QList<double> draw(CanvasInput &input, const QList<QPointF> &positions)
{
    // Gives two entries more than there are positions, so 242 for a scribble of 240. The list must
    // not be empty, as first() and last() need an entry.
    QList<double> times;
    times += processorMilliseconds([&] { input.press({0, false, positions.first()}); });
    for (const QPointF position : positions)
        times += processorMilliseconds([&] { input.move({0, false, position}); });
    times += processorMilliseconds([&] { input.release({0, false, positions.last()}); });
    return times;
}

void measureCanvas()
{
    const QTemporaryDir profile;
    Preferences preferences(profile.filePath("preferences.ini"));
    ToolBox tools(preferences);
    Drawing drawing;
    CanvasInput input(drawing, tools);

    // Read before the drawing is opened, so the last figure counts the ten layers as well as the
    // steps.
    const double emptyMemory = megabytes("VmRSS");
    drawing.open({side, side}, paintedLayers(side, 10));
    drawing.setColors({{"A", "#FF0000"}, {"B", "#0000FF"}});

    QList<double> strokes;
    for (int i = 0; i < 150; ++i) {
        // Strokes 0, 3, 6 and so on erase, and each fifth one is mirrored; sizes run from 1 to 10.
        tools.change({{"tool", i % 3 ? "pen" : "eraser"},
                      {"penSize", 1 + i % 10},
                      {"eraserSize", 1 + i % 10},
                      {"symmetryMode", i % 5 ? "none" : "both"}});
        strokes += draw(input, scribble(i, side));
    }

    QList<double> gradients;
    for (const char *type : {"linear", "radial", "angular"}) {
        tools.change({{"tool", "gradient"}, {"gradientType", type}});
        gradients += draw(input, scribble(1, side));
    }

    tools.change({{"tool", "pan"}, {"panMode", "move"}});
    const QList<double> moves = draw(input, scribble(2, side));
    drawing.resetLayerOffset();

    QList<double> fills;
    QList<double> undos;
    tools.change({{"tool", "bucket"}});
    drawing.clearLayer();
    for (int i = 0; i < 45; ++i) {
        // A new colour each round, as a fill in the colour already there would change nothing.
        tools.setColor(QColor::fromRgb(0xFF000000 + uint(i)));
        // Only the press is kept, not the move and release after it.
        fills += draw(input, {QPointF(i, i)})[0];
        undos += processorMilliseconds([&] { drawing.undo(); });
        drawing.redo();
    }

    // The hardest areas to walk through: a single one, and one with a hole beside every cell.
    QList<double> choices;
    for (const int hole : {0, 2}) {
        drawing.changeActiveLayer([&](EditorLayer &layer) {
            for (int y = 0; y < side; ++y) {
                // Testing hole first also keeps x % 0 from being computed. With 2, cells such as
                // (1, 1) and (3, 1) turn green. The reds differ by up to 2 in blue, which the
                // tolerance has to bridge.
                for (int x = 0; x < side; ++x)
                    layer.pixels.set(x, y, hole && x % hole && y % hole ? 0xFF00FF00 : 0xFFFF0000 + uint(x % 3));
            }
        });
        for (const char *match : {"channelThreshold", "perceptual"}) {
            tools.change({{"tool", "select"},
                          {"selectMode", "color"},
                          {"selectColorMatchMode", match},
                          {"selectColorTolerance", 40}});
            choices += part(draw(input, {{0, 0}}), 1);
            if (drawing.selection().chosenArea() != drawing.area())
                qFatal("the area was not chosen");
            drawing.selection().chooseNone();
        }
    }

    printTitle("512 × 512 cells in 10 layers");
    print("event of a stroke, median", part(strokes, 0.5), "ms", 2);
    print("event of a stroke, 99th percentile", part(strokes, 0.99), "ms", 8);
    print("event of a gradient, median", part(gradients, 0.5), "ms", 2);
    print("event of a gradient, 99th percentile", part(gradients, 0.99), "ms", 8);
    print("event of moving a layer, median", part(moves, 0.5), "ms", 2);
    print("event of moving a layer, 99th percentile", part(moves, 0.99), "ms", 8);
    print("bucket fill of the canvas, slowest", part(fills, 1), "ms", 30);
    print("undo of it, slowest", part(undos, 1), "ms", 30);
    print("choosing an area by its colour, slowest", part(choices, 1), "ms", 30);
    print("memory after 200 steps", megabytes("VmRSS") - emptyMemory, "MB", 100);

    // Comes after the memory figure, which the view's drawings would otherwise raise.
    measureCanvasView();
}
