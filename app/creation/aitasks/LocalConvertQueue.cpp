/*
 * Sends photos to the AI one at a time and keeps in memory those that cannot go yet. A photo goes
 * out directly only when the list is empty and no job is active; otherwise it is appended and
 * AiJobs is asked to look. Each listing of the jobs then starts the first task without a failure,
 * provided that a followed page still exists.
 */
#include "LocalConvertQueue.h"

#include "api/client/LostAnswer.h"
#include "core/tasks/Attempt.h"

#include <QTimer>

LocalConvertQueue::LocalConvertQueue(AiJobs &jobs)
    : m_jobs(jobs)
{
    connect(&jobs, &AiJobs::listed, this, &LocalConvertQueue::sendNext);
    // A send that is under way then no longer finds its id in the list and cancels the job it
    // gets.
    connect(&jobs, &AiJobs::userChanged, this, [this] {
        m_tasks.clear();
        emit changed();
    });
}

bool LocalConvertQueue::isWaiting(const QString &id) const
{
    return std::ranges::find(m_tasks, id, &LocalConvertTask::id) != m_tasks.end();
}

void LocalConvertQueue::add(const ImageToPixel &request)
{
    static qint64 latestId = 0;
    const QDateTime now = QDateTime::currentDateTime();
    // At least one more than the last number, so two photos added in the same millisecond still
    // get different ids.
    latestId = std::max(latestId + 1, now.toMSecsSinceEpoch());
    const QImage photo = QImage::fromData(request.image);
    m_tasks += {.id = "local_" + QString::number(latestId),
                .createdAt = now,
                .request = request,
                .picture = photo.scaled(128, 128, Qt::KeepAspectRatioByExpanding, Qt::SmoothTransformation)};
    emit changed();
    m_jobs.look();
}

QCoro::Task<bool> LocalConvertQueue::submit(ImageToPixel request)
{
    // The queue may be destroyed during the wait, so its members are used afterwards only if this
    // pointer still holds.
    const QPointer self(this);
    if (m_tasks.isEmpty() && !m_jobs.areSomeActive()) {
        try {
            const auto job = co_await m_jobs.submit(requestFor(request), [] { return true; });
            if (self && job)
                m_jobs.endAwaiting(job->jobId);
            co_return false;
        } catch (const Failure &failure) {
            if (!AiJobs::isNotNow(failure))
                throw;
        }
    }
    if (self)
        add(request);
    co_return true;
}

void LocalConvertQueue::remove(const QString &id)
{
    if (m_tasks.removeIf([&](const LocalConvertTask &task) { return task.id == id; }) > 0)
        emit changed();
}

void LocalConvertQueue::follow(QObject *page)
{
    m_pages += page;
    m_jobs.follow(page);
}

void LocalConvertQueue::retry()
{
    for (LocalConvertTask &task : m_tasks)
        task.failure.clear();
    emit changed();
    m_jobs.look();
}

void LocalConvertQueue::sendNext()
{
    m_pages.removeIf([](const QPointer<QObject> &page) { return !page; });
    // An empty failure marks a task that may go out. Refused ones are passed over until retry()
    // clears them.
    const auto next = std::ranges::find(m_tasks, QString(), &LocalConvertTask::failure);
    // The exchange stands last, so the flag is raised only when every other condition holds and a
    // send really begins.
    if (next != m_tasks.end() && !m_pages.isEmpty() && !m_jobs.areSomeActive() && !std::exchange(m_isSending, true))
        runAlone(send(*next));
}

/// Nothing was sent then, so it may go out by itself as soon as there is a connection again.
static bool lacksConnection(const Failure &failure)
{
    const auto *error = dynamic_cast<const ApiException *>(&failure);
    // The session may only not have been renewed, which is not its end.
    return error && (isAnswerLost(*error) || (error->code() == 401 && error->textKey() != "apiUnauthorized"));
}

QCoro::Task<> LocalConvertQueue::send(LocalConvertTask task)
{
    const QPointer self(this);
    QString failure;
    try {
        const auto job =
            co_await m_jobs.submit(requestFor(task.request), [=, this] { return self && isWaiting(task.id); });
        // The task was removed while it was being sent, but the job exists by now, so it has to be
        // cancelled there too.
        if (self && job && !isWaiting(task.id))
            runAlone(attempt(m_jobs.cancel(job->jobId)));
        if (self && job) {
            m_jobs.endAwaiting(job->jobId);
            remove(task.id);
        }
    } catch (const Failure &error) {
        // In both of these cases the failure stays empty, which lets sendNext() pick the task
        // again without the user.
        if (!AiJobs::isNotNow(error) && !lacksConnection(error))
            failure = error.textKey();
    }
    if (!self)
        co_return;
    // Lowered after success and failure alike, or no further task could start.
    m_isSending = false;
    const auto sent = std::ranges::find(m_tasks, task.id, &LocalConvertTask::id);
    if (sent != m_tasks.end()) {
        sent->failure = failure;
        emit changed();
    }
    if (!m_tasks.isEmpty())
        QTimer::singleShot(m_jobs.pauseBetweenLists, &m_jobs, &AiJobs::look);
}
