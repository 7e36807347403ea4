/*
 * Reads the latest bead task at the start and again whenever the stored tasks change.
 */
#include "CurrentBeadTask.h"

#include "core/tasks/RunAlone.h"
#include "tasks/records/BeadTasks.h"

void CurrentBeadTask::classBegin()
{
    PageObject::classBegin();
    followChanges(shared<BeadTasks>(), this, [this] { return load(); });
    runAlone(load());
}

QCoro::Task<> CurrentBeadTask::load()
{
    const QPointer self(this);
    const std::optional<BeadTaskSummary> task = co_await shared<BeadTasks>().read(latestBeadTask);
    // The first answer is announced even if there is no task, since isLoaded changes with it;
    // later ones only if they differ.
    if (!self || (m_isLoaded && task == m_task))
        co_return;
    m_isLoaded = true;
    m_task = task;
    emit changed();
}
