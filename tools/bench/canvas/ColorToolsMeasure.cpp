// Moves the settings of the colour tools over a large pattern in many colours, until the program shows what they will
// do.

#include "MeasuredProgram.h"
#include "editor/colortools/BackgroundRemoval.h"
#include "editor/colortools/ColorReplacement.h"
#include "editor/colortools/NoiseRemoval.h"

#include <QRandomGenerator>
#include <cmath>

constexpr int side = 200;
constexpr int colorCount = 221;

/// Shapes in many colours, with specks in others, on a background of several similar colours.
static void paint(Drawing &drawing)
{
    QList<PixelColor> palette;
    for (int i = 0; i < colorCount; ++i)
        palette += {QString("C%1").arg(i), QColor::fromHsv(i * 359 / colorCount, 60 + i % 3 * 80, 250 - i % 40).name()};
    const QList<CellColor> colors(palette.begin(), palette.end());
    QRandomGenerator random(1);
    EditorLayer layer;
    layer.id = "1";
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            const bool isInside = std::hypot(x - side / 2, y - side / 2) < 0.4 * side;
            const int shape = isInside ? (x / 9 + y / 7 * 23) % 150 : random.bounded(8);
            layer.pixels.set(x, y, colors[random.bounded(20) == 0 ? random.bounded(colorCount) : shape]);
        }
    }
    drawing.open({side, side}, {layer});
    drawing.setColors(palette);
}

/// Opens the dialog of a tool and returns the time from each change of a setting until its preview can be drawn.
template <class Tool, class Change>
static QList<double> follow(Application &application, QQuickWindow &window, const char *dialog, int steps,
                            Change change)
{
    Drawing drawing;
    paint(drawing);
    QObject *view = application.layers.open(dialog, {{"drawing", QVariant::fromValue(&drawing)}});
    letRun(500);
    Tool *tool = view->property("tool").template value<Tool *>();
    QList<double> times;
    for (int step = 0; step < steps; ++step) {
        times += frameMilliseconds(window, [&] {
            change(*tool, step);
            while (!tool->isUpToDate()) {
                QThread::usleep(100);
                QCoreApplication::sendPostedEvents(); // no others, which would draw meanwhile
            }
        });
        letRun(5);
    }
    if (tool->cellCount() == 0)
        qFatal("the tool would change nothing");
    QMetaObject::invokeMethod(view, "close");
    letRun(500);
    return times;
}

void measureColorTools()
{
    MeasuredProgram program;
    QQuickWindow &window = program.open();
    Application &application = program.application;
    const QList<double> background =
        follow<BackgroundRemoval>(application, window, "Tessellane.Editor/BackgroundDialog", 96,
                                  [](auto &tool, int step) { tool.setTolerance(step + 1); });
    const QList<double> noise = follow<NoiseRemoval>(application, window, "Tessellane.Editor/NoiseDialog", 47,
                                                     [](auto &tool, int step) { tool.setThreshold(step + 4); });
    const QList<double> replacing =
        follow<ColorReplacement>(application, window, "Tessellane.Editor/ColorReplaceDialog", colorCount - 1,
                                 [](auto &tool, int step) { tool.takeFromDrawing(step, (step + 1) % colorCount); });

    printTitle("200 × 200 cells in 221 colours");
    print("background removal follows, slowest", part(background, 1), "ms", 50);
    print("merging of rare colours follows, slowest", part(noise, 1), "ms", 50);
    print("replacing of colours follows, slowest", part(replacing, 1), "ms", 50);
}
