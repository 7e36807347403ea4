/*
 * Keeps a bead task's work timer going in the store while the user both wants it and sees the
 * task, and renews it every minute in between.
 */
#include "WorkClock.h"

#include "core/tasks/RunAlone.h"
#include "tasks/progress/WorkTimer.h"
#include "tasks/records/BeadTasks.h"

WorkClock::WorkClock(BeadTasks &tasks, const QString &taskId, QObject *parent)
    : QObject(parent)
    , m_tasks(tasks)
    , m_taskId(taskId)
{
    m_minutes.setInterval(std::chrono::minutes(1));
    // Another program that showed the task may have stopped the timer after this one started it.
    connect(&m_minutes, &QTimer::timeout, this, [this] { runAlone(m_tasks.change(goOnWithTask, m_taskId)); });
}

WorkClock::~WorkClock() { setSeen(false); }

void WorkClock::setSeen(bool isSeen)
{
    if (std::exchange(m_isSeen, isSeen) != isSeen && m_isWanted)
        run(isSeen);
}

void WorkClock::setWanted(bool isWanted)
{
    // The wish is kept even while the task is out of sight, so that setSeen(true) can start the
    // timer later.
    m_isWanted = isWanted;
    run(isWanted && m_isSeen);
}

void WorkClock::run(bool runs)
{
    if (runs)
        m_minutes.start();
    else
        m_minutes.stop();
    runAlone(m_tasks.change(runs ? goOnWithTask : restFromTask, m_taskId));
}
