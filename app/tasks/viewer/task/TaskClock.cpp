/*
 * Lets the timer of one task go on or rest, depending on whether the user sees the task and wants
 * it timed. Both setters lead to run(), which switches the minute tick and the task record
 * together.
 */
#include "TaskClock.h"

#include "core/tasks/RunAlone.h"
#include "tasks/progress/TaskTimer.h"
#include "tasks/records/BeadTasks.h"

TaskClock::TaskClock(BeadTasks &tasks, const QString &taskId, QObject *parent)
    : QObject(parent)
    , m_tasks(tasks)
    , m_taskId(taskId)
{
    m_minutes.setInterval(std::chrono::minutes(1));
    // Another program that showed the task may have stopped the timer after this one started it.
    connect(&m_minutes, &QTimer::timeout, this, [this] { runAlone(m_tasks.change(goOnWithTask, m_taskId)); });
}

// Rests the timer only if it was seen and wanted. The tasks have to outlive this clock.
TaskClock::~TaskClock() { setSeen(false); }

void TaskClock::setSeen(bool isSeen)
{
    // Only a real change of sight acts, so repeated calls write nothing.
    if (std::exchange(m_isSeen, isSeen) != isSeen && m_isWanted)
        run(isSeen);
}

void TaskClock::setWanted(bool isWanted)
{
    m_isWanted = isWanted;
    run(isWanted && m_isSeen);
}

void TaskClock::run(bool runs)
{
    if (runs)
        m_minutes.start();
    else
        m_minutes.stop();
    runAlone(m_tasks.change(runs ? goOnWithTask : restFromTask, m_taskId));
}
