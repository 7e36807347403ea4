#pragma once

// For benches that show the program's window.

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

/// The time until a change can be drawn. The drawing itself is the work of the graphics card, or of nobody here.
inline double frameMilliseconds(QQuickWindow &window, const std::function<void()> &change)
{
    double drawing = 0;
    std::clock_t ready = 0;
    const auto note = [&] { ready = std::clock(); };
    const auto connection =
        QObject::connect(&window, &QQuickWindow::afterSynchronizing, &window, note, Qt::DirectConnection);
    const double whole = processorMilliseconds([&] {
        change();
        window.grabWindow();
        drawing = double(std::clock() - ready) * 1000 / CLOCKS_PER_SEC;
    });
    QObject::disconnect(connection);
    return whole - drawing;
}
