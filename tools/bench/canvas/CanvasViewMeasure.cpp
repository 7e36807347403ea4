// The same with the view: what it adds to each event, and to each step of zooming and moving.

#include "Measure.h"
#include "Scribbles.h"
#include "canvas/display/CanvasDisplay.h"
#include "canvas/drawing/Drawing.h"
#include "canvas/tools/ToolBox.h"
#include "canvas/view/CanvasRuler.h"
#include "canvas/view/CanvasView.h"
#include "core/settings/Preferences.h"
#include "patterns/colors/HexColor.h"

#include <QCoreApplication>
#include <QFontMetrics>
#include <QMouseEvent>
#include <QQuickWindow>
#include <QTemporaryDir>
#include <QWheelEvent>

namespace {

/// What it took to bring all items up to date, without the drawing itself: that is the work of the graphics card, or of
/// nobody here.
double passed = 0;

// The last colour is 220 * 75000 = 16,500,000, still below 0xFFFFFF, so no two are alike and the
// opaque alpha stays untouched.
QList<QRgb> beadColors()
{
    QList<QRgb> colors;
    for (int i = 0; i < 221; ++i)
        colors += 0xFF000000 | uint(i) * 75000;
    return colors;
}

// Wraps an item so that the scene graph's call for its nodes is timed, while the item's own
// version still does the work.
template <class Item> class Measured : public Item {
protected:
    QSGNode *updatePaintNode(QSGNode *node, QQuickItem::UpdatePaintNodeData *data) override
    {
        // Adds instead of assigning, since one frame may update the view and both rulers. Whoever
        // wants the figure of a single frame sets passed to zero beforehand.
        passed += processorMilliseconds([&] { node = Item::updatePaintNode(node, data); });
        return node;
    }
};

// Drives a real window with one view over a drawing that the show methods replace. Events go in
// through send, which draws a frame after each; begin draws one off the clock, so that a change of
// tool is not charged to the first event.
class Bench {
public:
    Bench()
    {
        // The view is made without a QML engine, so its properties are set by name here, before
        // componentComplete tells it that they are all there.
        m_view->setProperty("drawing", QVariant::fromValue(&drawing));
        m_view->setProperty("tools", QVariant::fromValue(&tools));
        m_view->setProperty("display", QVariant::fromValue(&m_display));
        m_window.resize(1280, 800);
        m_view->setParentItem(m_window.contentItem());
        m_view->setSize(m_window.size());
        // QQuickItem declares this method protected, but it is public in the interface, hence the
        // cast.
        static_cast<QQmlParserStatus *>(m_view)->componentComplete();
        m_window.show();
        while (!m_window.isExposed()) // till then, each picture is drawn from nothing
            QCoreApplication::processEvents();
    }

    void showPlain()
    {
        drawing.setColors({{"A", "#FF0000"}, {"B", "#0000FF"}});
        drawing.open({512, 512}, paintedLayers(512, 10));
    }

    /// In the colours of beads, with rulers, codes and all lines.
    void showPattern()
    {
        QList<PixelColor> palette;
        for (const QRgb color : beadColors()) {
            const auto i = int(palette.size());
            // Colours that share a letter are 26 apart, which changes i / 9 by at least 2, so no
            // code occurs twice: 0 gives A0, 26 gives A2 and 220 gives M24.
            palette += {QString("%1%2").arg(QChar('A' + i % 26)).arg(i / 9), hexOf(color)};
        }
        drawing.setColors(palette);
        drawing.open({512, 512}, paintedLayers(512, 10, beadColors()));
        m_display.change({{"showSectionGrid", true}, {"showCenterLines", true}, {"showColorCodes", true}});
        tools.change({{"symmetryMode", "both"}});
        addRulers();
        // Makes the font load here, off the clock, instead of in the first measured frame.
        QFontMetrics(QFont()).horizontalAdvance("A"); // the program has loaded its fonts long before
    }

    // Display and tool options outlive a change of drawing, so those that showPattern may have set
    // are taken back. One layer here has 4,194,304 cells, 16 times as many as one of 512 × 512.
    void showLarge()
    {
        m_display.change({{"showSectionGrid", false}, {"showCenterLines", false}, {"showColorCodes", false}});
        tools.change({{"symmetryMode", "none"}});
        drawing.open({2048, 2048}, paintedLayers(2048, 1));
    }

    /// Takes a tool in hand, with the whole canvas in sight.
    void begin(const QJsonObject &options)
    {
        tools.change(options);
        m_view->fitToView();
        // Draws the new tool and zoom now; otherwise the frame after the first event would pay for
        // them.
        m_window.grabWindow();
    }

    /// The time of each event of a drag, until its result can be drawn.
    QList<double> drag(const QList<QPointF> &cells)
    {
        // Takes cells, not pixels. The first and last cell are sent twice, as press or release and
        // as a move, so the result has two entries more than there are cells.
        QList<double> times{sendMouse(QEvent::MouseButtonPress, cells.first())};
        for (const QPointF cell : cells)
            times += sendMouse(QEvent::MouseMove, cell);
        times += sendMouse(QEvent::MouseButtonRelease, cells.last());
        return times;
    }

    // The position is in pixels of the window, unlike the cells of drag. Qt counts the delta in
    // eighths of a degree, so 60 is half a notch of a common mouse wheel.
    double turnWheel(QPointF position, int delta)
    {
        return send(QWheelEvent(position, position, {}, {0, delta}, {}, {}, Qt::NoScrollPhase, false));
    }

    /// A frame in which only the outline of what is chosen moves.
    double moveOutline()
    {
        // No event is sent, so what remains is the nodes' update alone.
        passed = 0;
        m_view->update();
        m_window.grabWindow();
        return passed;
    }

    /// What it took to draw after each event.
    QList<double> frames;

private:
    // Members are built in the order they stand in: the folder before the preferences inside it,
    // and these before the tools and display that take them. That is why public and private parts
    // alternate.
    QTemporaryDir m_profile;
    Preferences m_preferences{m_profile.filePath("preferences.ini")};

public:
    ToolBox tools{m_preferences};
    Drawing drawing;

private:
    /// Lays rulers along the view, as the editor does.
    void addRulers()
    {
        for (const bool isUpright : {false, true}) {
            auto *ruler = new Measured<CanvasRuler>;
            ruler->setParentItem(m_view);
            ruler->setProperty("isUpright", isUpright);
            ruler->setSize(isUpright ? QSizeF(20, m_view->height()) : QSizeF(m_view->width(), 20));
            // Runs once by hand for the start and then whenever the view moves or zooms. With the
            // ruler as context, the connection ends when the ruler does.
            const auto follow = [this, ruler, isUpright] {
                ruler->setProperty("count", 512);
                ruler->setProperty("cellSide", m_view->cellSide());
                ruler->setProperty("origin", isUpright ? m_view->origin().y() : m_view->origin().x());
            };
            QObject::connect(m_view, &CanvasView::placeChanged, ruler, follow);
            follow();
        }
    }

    double sendMouse(QEvent::Type type, QPointF cell)
    {
        // Worked out anew for each event, as the view may have moved since the last. With an
        // origin of (100, 50) and cells of 2 pixels, cell (10, 10) is at (120, 70).
        const QPointF position = m_view->origin() + cell * m_view->cellSide();
        // Qt names the button that changed apart from those held down: a move changes none but
        // still holds the left one, and a release changes it and holds none.
        const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
        const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        return send(QMouseEvent(type, position, position, button, buttons, {}));
    }

    double send(QEvent &&event)
    {
        // Zeroed before the event, then filled by the items while grabWindow draws. The sum is
        // therefore complete only after the grab, and the whole frame's time goes to frames
        // instead of the result.
        passed = 0;
        const double handled = processorMilliseconds([&] { QCoreApplication::sendEvent(&m_window, &event); });
        frames += processorMilliseconds([&] { m_window.grabWindow(); });
        return handled + passed;
    }

    CanvasDisplay m_display{m_preferences};
    QQuickWindow m_window;
    Measured<CanvasView> *m_view = new Measured<CanvasView>;
};

/// Events that may change every cell take longer on a larger canvas, those of a pen do not.
struct Limits {
    int median;
    int slow;
    // Also the limit for choosing by colour, which visits every cell as well.
    int fill;
};

// Runs on whatever drawing is open and alters it. The order matters: the bucket leaves one colour,
// which lets the colour selection take in all cells, and only then is the layer painted anew.
void measure(Bench &bench, const Limits &limits)
{
    Drawing &drawing = bench.drawing;
    const int side = drawing.size().width();
    QList<double> strokes;
    for (int i = 0; i < 4; ++i) {
        bench.begin({{"tool", i % 3 ? "pen" : "eraser"}, {"penSize", 1 + i % 10}, {"eraserSize", 1 + i % 10}});
        strokes += bench.drag(scribble(i, side));
    }

    QList<double> gradients;
    for (const char *type : {"linear", "radial"}) {
        bench.begin({{"tool", "gradient"}, {"gradientType", type}});
        // The first quarter of the scribble is enough here, giving 62 events for each gradient.
        gradients += bench.drag(scribble(1, side).first(60));
    }

    bench.begin({{"tool", "pan"}, {"panMode", "move"}});
    const QList<double> moves = bench.drag(scribble(2, side).first(60));
    drawing.resetLayerOffset();

    QList<double> fills;
    drawing.clearLayer();
    for (int i = 0; i < 10; ++i) {
        bench.tools.setColor(QColor::fromRgb(0xFF000000 + uint(i)));
        bench.begin({{"tool", "bucket"}});
        // Press, move and release all go into the list, of which only the slowest is printed.
        fills += bench.drag({{100, 100}});
    }

    bench.begin({{"tool", "select"},
                 {"selectMode", "color"},
                 {"selectColorMatchMode", "perceptual"},
                 {"selectColorTolerance", 40}});
    const QList<double> choices = bench.drag({{100, 100}}); // all cells, after the bucket
    QList<double> outlines;
    // Has to run while the choice still stands, for there is no outline without one.
    for (int i = 0; i < 100; ++i)
        outlines += bench.moveOutline();
    drawing.selection().chooseNone();

    // The bucket left a single colour; the dragged part should have varied tiles again.
    drawing.draw([&](EditorLayer &layer) { layer.pixels = paintedLayers(side, 1).first().pixels; });
    QList<double> drags;
    drawing.selection().chooseAll();
    // Lifts the whole layer, so that each drag moves as many cells as there are; putBack sets it
    // down after the last one.
    drawing.selection().cutOut();
    for (int i = 0; i < 4; ++i) {
        bench.begin({{"tool", "adjust"}});
        drags += bench.drag(scribble(i, side));
    }
    drawing.selection().putBack();

    print("event of a stroke, median", part(strokes, 0.5), "ms", 2);
    print("event of a stroke, 99th percentile", part(strokes, 0.99), "ms", 8);
    print("event of a gradient, median", part(gradients, 0.5), "ms", limits.median);
    print("event of a gradient, 99th percentile", part(gradients, 0.99), "ms", limits.slow);
    print("event of moving a layer, median", part(moves, 0.5), "ms", limits.median);
    print("event of moving a layer, 99th percentile", part(moves, 0.99), "ms", limits.slow);
    print("choosing the canvas by its colour, slowest", part(choices, 1), "ms", limits.fill);
    print("step of the outline around it, median", part(outlines, 0.5), "ms", 2);
    print("event of dragging what floats, median", part(drags, 0.5), "ms", 2);
    print("event of dragging what floats, 99th", part(drags, 0.99), "ms", 8);
    print("bucket fill of the canvas, slowest", part(fills, 1), "ms", limits.fill);
}

/// Zooms in until codes can be read, moves the view there and zooms out again.
void measureMoves(Bench &bench)
{
    bench.begin({{"tool", "pan"}, {"panMode", "view"}});
    QList<double> zooms;
    QList<double> moves;
    for (int i = 0; i < 30; ++i)
        zooms += bench.turnWheel({500, 300}, 60);
    // Short drags whose length changes each round: round 0 stays on its cell, while round 8 goes
    // from (101, 100) to (100, 103).
    for (int i = 0; i < 30; ++i)
        moves += bench.drag({{100.0 + i % 7, 100}, {100, 100.0 + i % 5}});
    for (int i = 0; i < 30; ++i)
        zooms += bench.turnWheel({500, 300}, -60);
    print("step of zooming, slowest", part(zooms, 1), "ms", 2);
    print("step of moving the view, slowest", part(moves, 1), "ms", 2);
}

/// Until all of it is drawn by the processor.
void measurePicture(Bench &bench, const char *figure)
{
    bench.begin({{"tool", "pen"}, {"penSize", 2}});
    // Drops frames of earlier drags. What drag returns is ignored, since the whole frames count
    // here, not the handling of events.
    bench.frames.clear();
    bench.drag(scribble(1, bench.drawing.size().width()));
    print(figure, part(bench.frames, 0.5), "ms", 100);
}

} // namespace

void measureCanvasView()
{
    Bench bench;
    bench.showPlain();
    printTitle("the same with its view");
    measure(bench, {2, 8, 30});
    measureMoves(bench);

    bench.showPattern();
    printTitle("the same with rulers, codes and all lines");
    measure(bench, {2, 8, 30});
    // measure has left the layer changed, so fresh layers bring back cells in all bead colours
    // before zooming in on their codes.
    bench.drawing.setLayers(paintedLayers(512, 10, beadColors()));
    measureMoves(bench);

    bench.showLarge();
    printTitle("2048 × 2048 cells with the view");
    measure(bench, {50, 100, 100});
}

void measureCanvasPictures()
{
    // Qt wants the graphics API chosen before the first window exists, so this stays ahead of
    // Bench, which creates one.
    QQuickWindow::setGraphicsApi(QSGRendererInterface::OpenGL);
    Bench bench;
    printTitle("picture in a stroke, no graphics card");
    bench.showLarge(); // first, as afterwards memory is reused as in a longer run
    measurePicture(bench, "2048 × 2048 cells");
    bench.showPlain();
    measurePicture(bench, "512 × 512 cells in 10 layers");
    bench.showPattern();
    measurePicture(bench, "the same with rulers, codes and all lines");
}
