#include "ReplyLimits.h"

#include <QTimer>

static constexpr qint64 drip = 16 * 1024;

/// Starts the timer again whenever so many bytes have gone that it is more than a drip.
static auto restartWhileItGoesOn(QTimer *time)
{
    return [time, reached = qint64(0)](qint64 bytes) mutable {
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
    QObject::connect(&reply, &QNetworkReply::socketStartedConnecting, time, restart);
    QObject::connect(&reply, &QNetworkReply::requestSent, time, restart);
    QObject::connect(&reply, &QNetworkReply::uploadProgress, time, restartWhileItGoesOn(time));
    return time;
}

QTimer *endWhenSlow(QNetworkReply &reply, std::chrono::milliseconds longestPause)
{
    QTimer *time = endWhenLate(reply, longestPause);
    QObject::connect(&reply, &QNetworkReply::downloadProgress, time, restartWhileItGoesOn(time));
    return time;
}

void endWhenLarge(QNetworkReply &reply, qint64 most)
{
    // The network goes on in its own thread, while this one may be busy.
    reply.setReadBufferSize(2 * most);
    QObject::connect(&reply, &QNetworkReply::readyRead, &reply, [&reply, most] {
        if (reply.bytesAvailable() > most)
            reply.abort();
    });
}
