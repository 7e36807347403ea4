/*
 * Ties timers and handlers to a network reply, so that it is aborted when it stalls, is canceled
 * or grows too large. Both time limits share one timer, which progress starts again. Timers are
 * children of the reply and go with it.
 */
#include "ReplyLimits.h"

#include <QTimer>

static constexpr qint64 drip = 16 * 1024;

/// Starts the timer again whenever so many bytes have gone that it is more than a drip.
static auto restartWhileItGoesOn(QTimer *time)
{
    return [time, reached = qint64(0)](qint64 bytes) mutable {
        // Counts from the last restart, not from the last signal: after one at 20000 bytes, 36383
        // changes nothing and 36384 starts the timer again.
        if (bytes < reached + drip)
            return;
        reached = bytes;
        time->start();
    };
}

QTimer *endWhenLate(QNetworkReply &reply, std::chrono::milliseconds limit)
{
    auto *time = new QTimer(&reply);
    time->setSingleShot(true);
    time->setInterval(limit);
    QObject::connect(time, &QTimer::timeout, &reply, &QNetworkReply::abort);
    const auto restart = qOverload<>(&QTimer::start);
    // Until one of these signals comes, the timer does not run.
    QObject::connect(&reply, &QNetworkReply::socketStartedConnecting, time, restart);
    QObject::connect(&reply, &QNetworkReply::requestSent, time, restart);
    QObject::connect(&reply, &QNetworkReply::uploadProgress, time, restartWhileItGoesOn(time));
    return time;
}

QTimer *endWhenSlow(QNetworkReply &reply, std::chrono::milliseconds longestPause)
{
    QTimer *time = endWhenLate(reply, longestPause);
    // Downloaded bytes get a count of their own from zero, apart from those sent.
    QObject::connect(&reply, &QNetworkReply::downloadProgress, time, restartWhileItGoesOn(time));
    return time;
}

void endWhenCanceled(QNetworkReply &reply, const Progress &progress)
{
    if (progress.report) {
        QObject::connect(&reply, &QNetworkReply::uploadProgress, &reply, [progress](qint64 sent, qint64 all) {
            // The total is -1 while it is unknown.
            if (all > 0)
                progress.report(double(sent) / double(all));
        });
    }
    if (!progress.isCanceled)
        return;
    auto *look = new QTimer(&reply);
    QObject::connect(look, &QTimer::timeout, &reply, [&reply, progress] {
        if (progress.isCanceled())
            reply.abort();
    });
    look->start(100);
}

void endWhenLarge(QNetworkReply &reply, qint64 most)
{
    // The network goes on in its own thread, while this one may be busy.
    reply.setReadBufferSize(2 * most);
    // Counts what is still unread, so the buffer above must hold more than the limit for this to
    // be noticed.
    QObject::connect(&reply, &QNetworkReply::readyRead, &reply, [&reply, most] {
        if (reply.bytesAvailable() > most)
            reply.abort();
    });
}
