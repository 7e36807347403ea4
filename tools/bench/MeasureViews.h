#pragma once

// For those that show a window.

#include "Measure.h"

#include <QCoreApplication>
#include <QQuickWindow>

inline void letRun(int milliseconds)
{
    QElapsedTimer passed;
    passed.start();
    while (!passed.hasExpired(milliseconds))
        QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete); // which only the program's own loop does else
}

/// What the processor has done for this thread alone: no frame waits for those that decode pictures.
inline double threadMilliseconds()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

/// The time until a change can be drawn. The drawing itself is the work of the graphics card, or of nobody here.
inline double frameMilliseconds(QQuickWindow &window, const std::function<void()> &change)
{
    double ready = 0;
    const auto note = [&] { ready = threadMilliseconds(); };
    const auto connection =
        QObject::connect(&window, &QQuickWindow::afterSynchronizing, &window, note, Qt::DirectConnection);
    const double start = threadMilliseconds();
    change();
    window.grabWindow();
    QObject::disconnect(connection);
    return ready - start;
}
