#pragma once

#include "core/tasks/Progress.h"

#include <QNetworkReply>
#include <chrono>

class QTimer;

/// Aborts a reply that is not finished in time. The timer, which belongs to the reply, is inactive after that. Unlike
/// the timeout of the request itself, it leaves out the time in the queue for a connection, and that in which a long
/// request is sent, as long as this goes on.
QTimer *endWhenLate(QNetworkReply &reply, std::chrono::milliseconds limit);

/// Ends a reply of any length that does not go on in the given time. One that only drips does not: it would keep its
/// connection from others.
QTimer *endWhenSlow(QNetworkReply &reply, std::chrono::milliseconds longestPause);

/// Aborts a reply that nobody waits for any more, and tells how much of its request is sent.
void endWhenCanceled(QNetworkReply &reply, const Progress &progress);

/// Aborts a reply that would fill the memory.
void endWhenLarge(QNetworkReply &reply, qint64 most = 32 * 1024 * 1024);
