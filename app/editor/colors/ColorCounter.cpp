/*
 * Counts painted cells in the background, 120 ms after the last change of the drawing, as each
 * change restarts m_pause. Only the first count starts at once. Each count takes a number from
 * m_started, and only the newest one may store its result and emit counted.
 */
#include "ColorCounter.h"

#include "canvas/colors/ColorMeanings.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

using namespace std::chrono_literals;

QString shortCount(int count)
{
    // From 10000 on, rounds to the nearest thousand: 12499 gives 12k, 12500 gives 13k.
    return count < 1000 ? QString::number(count)
        : count < 10000 ? QString::number(count / 1000.0, 'f', 1) + 'k'
                        : QString::number((count + 500) / 1000) + 'k';
}

ColorCounter::ColorCounter(const Drawing &drawing, QObject *parent)
    : QObject(parent)
    , m_drawing(&drawing)
{
    m_pause.setSingleShot(true);
    m_pause.setInterval(120ms);
    connect(&m_pause, &QTimer::timeout, this, [this] { runAlone(count()); });
    const auto waitForPause = [this] { m_pause.start(); };
    connect(&drawing, &Drawing::tilesChanged, &m_pause, waitForPause);
    connect(&drawing, &Drawing::layersChanged, &m_pause, waitForPause);
    connect(&drawing, &Drawing::sizeChanged, &m_pause, waitForPause);
    runAlone(count());
}

QCoro::Task<> ColorCounter::count()
{
    if (!m_drawing)
        co_return;
    const QPointer self(this);
    const int started = ++m_started;
    const auto work = [layers = m_drawing->layers()] { return countPaintedCells(layers); };
    const QHash<CellColor, int> counts = co_await inBackground(work);
    // self is checked first, as m_started belongs to an object that may be gone.
    if (!self || started != m_started)
        co_return;
    m_counts = counts;
    emit counted();
}
