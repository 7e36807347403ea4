/*
 * Works out the time spent on a task anew from the computer's clock at each reading; the timer
 * only announces changes, so a late tick loses nothing.
 */
#include "TaskTime.h"

#include "tasks/progress/TaskTimer.h"

TaskTime::TaskTime(QObject *parent)
    : QObject(parent)
{
    m_clock.setInterval(1000);
    connect(&m_clock, &QTimer::timeout, this, &TaskTime::changed);
}

void TaskTime::setTask(const QVariant &task)
{
    m_task = task.value<BeadTaskSummary>();
    if (m_task.timerStartedAt)
        m_clock.start();
    else
        m_clock.stop();
    emit changed();
}

qint64 workSeconds(const BeadTaskSummary &task, const QDateTime &now)
{
    // With 60 s stored, a start 90 s ago gives 150; one 121 s ago, or in the future, leaves 60.
    const qint64 running = task.timerStartedAt ? task.timerStartedAt->msecsTo(now) : 0;
    return task.workSeconds + (running > 0 && running <= longestWorkPause ? running / 1000 : 0);
}

QString workTimeText(qint64 seconds)
{
    seconds = std::max(seconds, qint64(0)); // a damaged file may hold anything
    const qint64 hours = seconds / 3600;
    // 3661 gives 1:01:01, and 65 gives 01:05.
    const QString minutes =
        QString("%1:%2").arg(seconds / 60 % 60, 2, 10, QChar('0')).arg(seconds % 60, 2, 10, QChar('0'));
    return hours > 0 ? QString("%1:%2").arg(hours).arg(minutes) : minutes;
}
