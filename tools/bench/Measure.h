#pragma once

// How all of them measure, and how they print their figures with the limits.

#include <QElapsedTimer>
#include <QFile>
#include <QList>
#include <algorithm>
#include <cstdio>
#include <ctime>
#include <functional>

/// The time that the processor works for us, whatever else it does meanwhile.
inline double processorMilliseconds(const std::function<void()> &work)
{
    const std::clock_t start = std::clock();
    work();
    return double(std::clock() - start) * 1000 / CLOCKS_PER_SEC;
}

/// The time that somebody waits for work of several threads or of the disk.
inline double elapsedMilliseconds(const std::function<void()> &work)
{
    QElapsedTimer timer;
    timer.start();
    work();
    return double(timer.nsecsElapsed()) / 1e6;
}

/// The time that a share of all others does not exceed.
inline double part(QList<double> times, double share)
{
    std::ranges::sort(times);
    return times[qsizetype(double(times.size() - 1) * share)];
}

/// The median of five times, after one that warms up.
inline double medianMilliseconds(const std::function<void()> &work)
{
    work();
    QList<double> times;
    for (int run = 0; run < 5; ++run)
        times += elapsedMilliseconds(work);
    return part(times, 0.5);
}

/// What the system notes about the memory of a process: "VmRSS" is in use, "VmHWM" was at most.
inline double megabytes(const QByteArray &entry, const QString &process = "self")
{
    QFile status("/proc/" + process + "/status");
    const QByteArray text = status.open(QIODevice::ReadOnly) ? status.readAll() : QByteArray();
    const qsizetype place = text.indexOf(entry + ':');
    if (place < 0)
        qFatal("the system does not tell how much memory is in use");
    return text.mid(place + entry.size() + 1, 15).trimmed().split(' ').first().toDouble() / 1024;
}

/// How much more memory a piece of work takes at its peak.
inline double peakMegabytes(const std::function<void()> &work)
{
    QFile peak("/proc/self/clear_refs");
    if (!peak.open(QIODevice::WriteOnly | QIODevice::Unbuffered) || peak.write("5") != 1) // forgets the old peak
        qFatal("the system does not measure the peak of our memory");
    const double before = megabytes("VmRSS");
    work();
    return megabytes("VmHWM") - before;
}

/// What the program ends with: 1 once a figure was over its limit.
inline int exitCode = 0;

inline void printRow(const QString &figure, const QString &value, const QString &limit)
{
    std::printf("%s%s%s\n", qPrintable(figure.leftJustified(44)), qPrintable(value.leftJustified(16)),
                qPrintable(limit));
}

inline void printTitle(const char *title)
{
    std::puts("");
    printRow(title, "measured", "at most");
}

inline void print(const char *figure, double value, const char *unit, int limit)
{
    const bool isOver = value > limit;
    exitCode |= int(isOver);
    printRow(figure, QString("%1 %2").arg(value, 0, 'f', value < 10 ? 3 : 0).arg(unit),
             QString("%1 %2%3").arg(limit).arg(unit, isOver ? "  MISSED" : ""));
}
