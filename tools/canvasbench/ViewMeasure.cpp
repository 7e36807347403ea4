// The same with the view: what it adds to each event, and to each step of zooming and moving.

#include "../Measure.h"
#include "Scribbles.h"
#include "canvas/view/CanvasView.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickWindow>
#include <QWheelEvent>

namespace {

/// Notes how long it takes to bring its picture up to date, without the drawing itself: that is the work of the
/// graphics card, or of nobody here.
class MeasuredView : public CanvasView {
public:
    // Milliseconds of processor time spent in updatePaintNode since Bench last set it to zero. It
    // adds up, so several updates within one event count together.
    double passed = 0;

protected:
    // The scene graph calls this when the item has been marked as changed and a frame is prepared.
    // The lambda takes node by reference because the base class may return another node than it
    // was given, and that one has to be passed on.
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override
    {
        passed += processorMilliseconds([&] { node = CanvasView::updatePaintNode(node, data); });
        return node;
    }
};

// Drives the view as a user would: events go to the window, which delivers them to the view, and
// grabWindow() then forces a frame. The tools, the drawing and the display belong to the caller
// and must outlive it.
class Bench {
public:
    Bench(ToolBox &tools, Drawing &drawing, CanvasDisplay &display)
        : m_tools(tools)
    {
        // The properties are set by name, as QML would do it. A name that the view does not
        // declare would only become a dynamic property, without an error, so these have to follow
        // any renaming there.
        m_view->setProperty("drawing", QVariant::fromValue(&drawing));
        m_view->setProperty("tools", QVariant::fromValue(&tools));
        m_view->setProperty("display", QVariant::fromValue(&display));
        m_window.resize(1280, 800);
        // This makes the view part of the window's scene. It stays at the upper left corner, so
        // that positions in the window and in the view are the same, which sendMouse() relies on.
        m_view->setParentItem(m_window.contentItem());
        m_view->setSize(m_window.size());
        // No QML engine creates this view, so nobody else tells it that its properties are
        // complete. The cast is needed because QQuickItem makes the method protected, while it is
        // public in QQmlParserStatus.
        static_cast<QQmlParserStatus *>(m_view)->componentComplete();
        m_window.show();
        while (!m_window.isExposed()) // till then, each picture is drawn from nothing
            QCoreApplication::processEvents();
    }

    /// Takes a tool in hand, with the whole canvas in sight.
    void begin(const QJsonObject &options)
    {
        m_tools.change(options);
        m_view->fitToView();
        // Draws once outside the measurement, so that the change of tool and zoom is not charged
        // to the first event that follows.
        m_window.grabWindow();
    }

    /// The time of each event of a drag, until its result can be drawn.
    QList<double> drag(const QList<QPointF> &cells)
    {
        // The list must not be empty. The first cell is both pressed and moved to, so 60 cells
        // give 62 times: a press, 60 moves and a release.
        QList<double> times{sendMouse(QEvent::MouseButtonPress, cells.first())};
        for (const QPointF cell : cells)
            times += sendMouse(QEvent::MouseMove, cell);
        times += sendMouse(QEvent::MouseButtonRelease, cells.last());
        return times;
    }

    // The position is in pixels of the window, not in cells. The delta is in eighths of a degree,
    // of which a notch of a common wheel has 120, so 60 is half a notch.
    double turnWheel(QPointF position, int delta)
    {
        return send(QWheelEvent(position, position, {}, {0, delta}, {}, {}, Qt::NoScrollPhase, false));
    }

    /// A frame in which only the outline of what is chosen moves.
    double moveOutline()
    {
        // No event is sent here. Without update() the view would not be marked as changed, its
        // updatePaintNode() would not be called for this frame, and the result would be zero.
        m_view->passed = 0;
        m_view->update();
        m_window.grabWindow();
        return m_view->passed;
    }

    /// What it took to draw after each event.
    QList<double> frames;

private:
    double sendMouse(QEvent::Type type, QPointF cell)
    {
        // From cells to pixels: with the origin at (10, 10) and a zoom of 0.5, cell (100, 100)
        // lies at 10 + 100 * 20 * 0.5 = 1010 in both directions. Origin and zoom are read anew for
        // each event, as an earlier one may have changed them.
        const QPointF position = m_view->origin() + cell * 20 * m_view->zoom();
        // As Qt reports it: a move is caused by no button though the left one is still held, and a
        // release names the left button but no longer lists it as held.
        const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
        const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        return send(QMouseEvent(type, position, position, button, buttons, {}));
    }

    double send(QEvent &&event)
    {
        // The order matters: the counter is cleared, the event is handled at once, and the grab
        // then makes the view update. The whole grab goes to frames, while the result has only the
        // handling and the view's own share of the frame.
        m_view->passed = 0;
        const double handled = processorMilliseconds([&] { QCoreApplication::sendEvent(&m_window, &event); });
        frames += processorMilliseconds([&] { m_window.grabWindow(); });
        return handled + m_view->passed;
    }

    ToolBox &m_tools;
    QQuickWindow m_window;
    MeasuredView *m_view = new MeasuredView;
};

/// Events that may change every cell take longer on a larger canvas, those of a pen do not.
struct Limits {
    // All three are milliseconds. The first two are for gradients and for moving a layer; strokes
    // and floating cells have fixed limits instead.
    int median;
    int slow;
    // For the slowest bucket fill and also for choosing by colour, both of which go over the whole
    // canvas.
    int fill;
};

// Each part leaves the drawing as the next one needs it, so they cannot be reordered freely. An
// open drawing is expected.
void measure(Bench &bench, ToolBox &tools, Drawing &drawing, const Limits &limits)
{
    // The width stands for both directions, so the drawing has to be square.
    const int side = drawing.size().width();
    QList<double> strokes;
    for (int i = 0; i < 4; ++i) {
        // Strokes 0 and 3 erase, 1 and 2 draw, with sizes from 1 to 4.
        bench.begin({{"tool", i % 3 ? "pen" : "eraser"}, {"penSize", 1 + i % 10}, {"eraserSize", 1 + i % 10}});
        strokes += bench.drag(scribble(i, side));
    }
    const double frame = part(std::exchange(bench.frames, {}), 0.5);

    QList<double> gradients;
    for (const char *type : {"linear", "radial"}) {
        bench.begin({{"tool", "gradient"}, {"gradientType", type}});
        gradients += bench.drag(scribble(1, side).first(60));
    }

    bench.begin({{"tool", "pan"}, {"panMode", "move"}});
    const QList<double> moves = bench.drag(scribble(2, side).first(60));
    drawing.resetLayerOffset();

    QList<double> fills;
    // An empty layer has one colour throughout, so the first fill already reaches every cell.
    drawing.clearLayer();
    for (int i = 0; i < 10; ++i) {
        // A new colour for each fill, from 0xFF000000 to 0xFF000009, so that no fill meets its own
        // colour.
        tools.setColor(QColor::fromRgb(0xFF000000 + uint(i)));
        bench.begin({{"tool", "bucket"}});
        fills += bench.drag({{100, 100}});
    }

    bench.begin({{"tool", "select"}, {"selectMode", "color"}});
    const QList<double> choices = bench.drag({{100, 100}}); // all cells, after the bucket
    QList<double> outlines;
    for (int i = 0; i < 100; ++i)
        outlines += bench.moveOutline();
    drawing.selection().chooseNone();

    // The fills have left the layer in a single colour, so it gets a varied picture again before
    // its cells are cut out and dragged.
    drawing.draw([&](EditorLayer &layer) { layer.pixels = paintedLayers(side, 1).first().pixels; });
    QList<double> drags;
    drawing.selection().chooseAll();
    drawing.selection().cutOut();
    for (int i = 0; i < 4; ++i) {
        bench.begin({{"tool", "adjust"}});
        drags += bench.drag(scribble(i, side));
    }
    drawing.selection().putBack();

    print("event of a stroke, median", part(strokes, 0.5), "ms", 2);
    print("event of a stroke, 99th percentile", part(strokes, 0.99), "ms", 8);
    print("picture after it, without a graphics card", frame, "ms", 100);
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

} // namespace

void measureView(ToolBox &tools, Drawing &drawing, CanvasDisplay &display)
{
    // Ten layers here, but a single one for the large canvas below, which has 16 times as many
    // cells in it.
    drawing.open({512, 512}, paintedLayers(512, 10));
    Bench bench(tools, drawing, display);
    std::printf("\n");
    printTitle("the same with its view");
    measure(bench, tools, drawing, {2, 8, 30});

    bench.begin({});
    QList<double> zooms;
    // Thirty steps in one direction and thirty back, at a fixed point of the window.
    for (int i = 0; i < 60; ++i)
        zooms += bench.turnWheel({500, 300}, i < 30 ? 60 : -60);
    print("step of zooming, slowest", part(zooms, 1), "ms", 2);

    bench.begin({{"tool", "pan"}, {"panMode", "view"}});
    QList<QPointF> way;
    // The cells run from 20 to 26 in a row and then jump back to 20, so small and larger steps are
    // both among the times.
    for (int i = 0; i < 30; ++i)
        way += {20.0 + i % 7, 10};
    print("step of moving the view, slowest", part(bench.drag(way), 1), "ms", 2);

    drawing.open({2048, 2048}, paintedLayers(2048, 1));
    std::printf("\n");
    printTitle("2048 × 2048 cells with the view");
    measure(bench, tools, drawing, {50, 100, 100});
}
