/*
 * Fetches task thumbnails through a shared cache. A view shows a cached one at once, or clears
 * itself and waits for the load.
 */
#include "TaskPicture.h"

#include "core/pictures/Thumbnail.h"
#include "core/tasks/RunAlone.h"
#include "tasks/records/BeadTaskSummary.h"
#include "tasks/records/BeadTasks.h"

QCoro::Task<QImage> TaskPictures::load(QString taskId)
{
    const QPointer self(this);
    const QImage picture = co_await decodeThumbnail(co_await m_tasks.read(beadTaskThumbnail, taskId));
    // A null picture costs 1 and is kept too, so a task without one is not read at each look.
    if (self)
        m_pictures.insert(taskId, new QImage(picture), 1 + int(picture.sizeInBytes() / 1024));
    co_return picture;
}

void TaskPicture::setTaskId(const QString &taskId)
{
    if (taskId == m_taskId)
        return;
    m_taskId = taskId;
    if (const QImage *image = shared<TaskPictures>().find(taskId)) {
        show(*image);
        return;
    }
    m_image = {};
    m_isLoaded = false;
    emit changed();
    runAlone(load());
}

QCoro::Task<> TaskPicture::load()
{
    const QPointer self(this);
    const QString wanted = m_taskId;
    const QImage image = co_await shared<TaskPictures>().load(wanted);
    // Another task may have been chosen meanwhile, and a late answer must not replace its picture.
    if (self && wanted == m_taskId)
        show(image);
}

void TaskPicture::show(const QImage &image)
{
    m_image = image;
    m_isLoaded = true;
    emit changed();
}
