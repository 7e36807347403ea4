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
    double passed = 0;

protected:
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override
    {
        passed += processorMilliseconds([&] { node = CanvasView::updatePaintNode(node, data); });
        return node;
    }
};

class Bench {
public:
    Bench(ToolBox &tools, Drawing &drawing, CanvasDisplay &display)
    {
        m_view->setProperty("drawing", QVariant::fromValue(&drawing));
        m_view->setProperty("tools", QVariant::fromValue(&tools));
        m_view->setProperty("display", QVariant::fromValue(&display));
        m_window.resize(1280, 800);
        m_view->setParentItem(m_window.contentItem());
        m_view->setSize(m_window.size());
        static_cast<QQmlParserStatus *>(m_view)->componentComplete();
        m_window.show();
        while (!m_window.isExposed()) // till then, each picture is drawn from nothing
            QCoreApplication::processEvents();
        m_window.grabWindow();
    }

    /// The time of an event, until its result can be drawn.
    double send(QEvent &&event)
    {
        m_view->passed = 0;
        const double handled = processorMilliseconds([&] { QCoreApplication::sendEvent(&m_window, &event); });
        m_window.grabWindow();
        return handled + m_view->passed;
    }

    double sendMouse(QEvent::Type type, QPointF cell)
    {
        const QPointF position = m_view->origin() + cell * 20 * m_view->zoom();
        const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
        const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        return send(QMouseEvent(type, position, position, button, buttons, {}));
    }

    double turnWheel(QPointF position, int delta)
    {
        return send(QWheelEvent(position, position, {}, {0, delta}, {}, {}, Qt::NoScrollPhase, false));
    }

private:
    QQuickWindow m_window;
    MeasuredView *m_view = new MeasuredView;
};

} // namespace

void measureView(ToolBox &tools, Drawing &drawing, CanvasDisplay &display)
{
    drawing.open({side, side}, paintedLayers());
    Bench bench(tools, drawing, display);

    QList<double> strokes;
    for (int i = 0; i < 4; ++i) {
        tools.change({{"tool", i % 3 ? "pen" : "eraser"}, {"penSize", 1 + i % 10}, {"eraserSize", 1 + i % 10}});
        const QList<QPointF> positions = scribble(i);
        strokes += bench.sendMouse(QEvent::MouseButtonPress, positions.first());
        for (const QPointF position : positions)
            strokes += bench.sendMouse(QEvent::MouseMove, position);
        strokes += bench.sendMouse(QEvent::MouseButtonRelease, positions.last());
    }

    QList<double> zooms;
    for (int i = 0; i < 60; ++i)
        zooms += bench.turnWheel({500, 300}, i % 60 < 30 ? 60 : -60);

    tools.change({{"tool", "pan"}, {"panMode", "view"}});
    QList<double> pans;
    pans += bench.sendMouse(QEvent::MouseButtonPress, {10, 10});
    for (int i = 0; i < 30; ++i)
        pans += bench.sendMouse(QEvent::MouseMove, {20.0 + i % 7, 10});
    pans += bench.sendMouse(QEvent::MouseButtonRelease, {10, 10});

    tools.change({{"tool", "pan"}, {"panMode", "move"}});
    QList<double> moves;
    bench.sendMouse(QEvent::MouseButtonPress, {200, 200});
    for (int i = 0; i < 30; ++i)
        moves += bench.sendMouse(QEvent::MouseMove, {200.0 + i, 210});
    bench.sendMouse(QEvent::MouseButtonRelease, {230, 210});

    tools.change({{"tool", "bucket"}});
    drawing.clearLayer();
    QList<double> fills;
    for (int i = 0; i < 10; ++i) {
        tools.setColor(QColor::fromRgb(0xFF000000 + uint(i)));
        fills += bench.sendMouse(QEvent::MouseButtonPress, {100, 100});
        bench.sendMouse(QEvent::MouseButtonRelease, {100, 100});
    }

    std::printf("\n");
    printTitle("the same with its view");
    print("event of a stroke, median", part(strokes, 0.5), "ms", 2);
    print("event of a stroke, 99th percentile", part(strokes, 0.99), "ms", 8);
    print("event of moving a layer, slowest", part(moves, 1), "ms", 30);
    print("bucket fill of the canvas, slowest", part(fills, 1), "ms", 30);
    print("step of zooming, slowest", part(zooms, 1), "ms", 2);
    print("step of moving the view, slowest", part(pans, 1), "ms", 2);
}
