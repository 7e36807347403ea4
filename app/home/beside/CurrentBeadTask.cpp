#include "CurrentBeadTask.h"

#include "core/pictures/Thumbnail.h"
#include "core/tasks/RunAlone.h"
#include "store/beadtasks/ActiveBeadTasks.h"
#include "store/database/Database.h"

void CurrentBeadTask::refresh()
{
    runAlone(shared<ActiveBeadTasks>().refresh());
    runAlone(load());
}

QCoro::Task<> CurrentBeadTask::load()
{
    const QPointer self(this);
    const std::optional<BeadTaskSummary> task = co_await shared<Database>().run(latestBeadTask);
    if (!self || (m_isLoaded && task == m_task))
        co_return;
    const QImage thumbnail = co_await decodeThumbnail(task ? task->thumbnailBase64 : std::nullopt);
    if (!self)
        co_return;
    m_isLoaded = true;
    m_task = task;
    m_thumbnail = thumbnail;
    emit changed();
}
