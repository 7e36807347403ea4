/*
 * Leads one wish at a time through preparing, submitting, waiting and fetching, and shows the
 * phase on the way. Each run has its own Try, and m_present points to that of the current one. The
 * coroutines hold theirs and compare it after each wait, so an outdated run neither changes what
 * is shown nor reports its failure. Giving up cancels the job, while a change of user or the end
 * of the object only lets go of it.
 */
#include "AiRun.h"

#include "core/tasks/Attempt.h"

#include <QScopeGuard>

/// Of the server's words for what went wrong.
static constexpr qsizetype longestMessage = 300;

// Which Try it is tells whether a run is current. The flag tells a run that was given up, whose
// job is to be cancelled, from one that merely ended.
struct AiRun::Try {
    bool isGivenUp = false;
};

AiRun::AiRun(AiJobs &jobs, QObject *parent)
    : QObject(parent)
    , m_jobs(jobs)
{
    // The phase is passed on as it is: show replaces it while the job is active, and otherwise it
    // stays until fetch goes on.
    connect(&jobs, &AiJobs::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!m_job || m_job->jobId != id)
            return;
        VoziruroJob job = *m_job;
        updateRecord(job, values);
        show(m_phase, job);
    });
    connect(&jobs, &AiJobs::userChanged, this, &AiRun::end);
}

std::shared_ptr<AiRun::Try> AiRun::begin(Phase phase)
{
    giveUp();
    m_present = std::make_shared<Try>();
    m_startedAt = QDateTime::currentDateTime();
    show(phase);
    return m_present;
}

// An active job decides the phase itself, so Fetching with a job that still waits is shown as
// Pending. Without a job, the one before is forgotten.
void AiRun::show(Phase phase, const std::optional<VoziruroJob> &job)
{
    m_job = job;
    m_phase = phase;
    if (job && job->isActive())
        m_phase = job->status == VoziruroJobStatus::pending ? Pending : Running;
    emit changed();
}

void AiRun::end()
{
    // Before the signal, so that whoever starts a new run on hearing it has nothing left to give
    // up.
    m_present.reset();
    show(Idle);
}

void AiRun::giveUp()
{
    if (!m_present)
        return;
    m_present->isGivenUp = true;
    if (m_job)
        m_jobs.endAwaiting(m_job->jobId);
    // During the submission there is no m_job yet; then work sees isGivenUp and cancels the job
    // when it arrives.
    if (m_job && m_job->isActive())
        runAlone(attempt(m_jobs.cancel(m_job->jobId)));
    end();
}

QCoro::Task<std::optional<AiPicture>> AiRun::make(AiRequest request)
{
    const auto know = [](AiRequest request) -> QCoro::Task<AiRequest> { co_return request; };
    return work(this, begin(Submitting), know(request));
}

QCoro::Task<std::optional<AiPicture>> AiRun::make(QCoro::Task<AiRequest> preparing)
{
    return work(this, begin(Preparing), std::move(preparing));
}

// Static, with a QPointer, because the AiRun may be deleted during any wait.
QCoro::Task<std::optional<AiPicture>> AiRun::work(QPointer<AiRun> self, std::shared_ptr<Try> present,
                                                  QCoro::Task<AiRequest> preparing)
{
    const QPointer jobs(&self->m_jobs);
    const auto isWanted = [self, present] { return self && self->m_present == present; };
    // Back to Idle on each way out, also by an exception, unless a newer run has taken over.
    const auto ended = qScopeGuard([&] {
        if (isWanted())
            self->end();
    });
    std::optional<VoziruroJob> job;
    try {
        const AiRequest request = co_await preparing;
        if (!isWanted())
            co_return std::nullopt;
        self->show(Submitting);
        job = co_await jobs->submit(request, isWanted);
    } catch (const Failure &) {
        if (isWanted())
            throw;
    }
    // submit returns a job that was already sent even if nobody wants it by then.
    if (job && jobs && present->isGivenUp)
        runAlone(attempt(jobs->cancel(job->jobId)));
    if (!job || !isWanted())
        co_return std::nullopt;
    co_return co_await fetch(self, present, *job);
}

QCoro::Task<std::optional<AiPicture>> AiRun::fetch(QPointer<AiRun> self, std::shared_ptr<Try> present, VoziruroJob job)
{
    const QPointer jobs(&self->m_jobs);
    const auto isWanted = [self, present] { return self && self->m_present == present; };
    const auto ended = qScopeGuard([&] {
        if (isWanted())
            self->end();
    });
    try {
        self->show(Fetching, job);
        const std::optional<VoziruroJob> done = co_await jobs->waitFor(job, isWanted);
        if (!done || !isWanted())
            co_return std::nullopt;
        // A job that ended without success becomes a Failure, with the server's reason cut to 300
        // characters, or a general text if it gave none.
        if (done->status != VoziruroJobStatus::success) {
            const QString reason = done->errorMsg.value_or("").left(longestMessage);
            throw Failure("the job has failed", reason.isEmpty() ? "aiJobFailed" : "aiJobFailedBecause",
                          {{"reason", reason}});
        }
        self->show(Fetching, done);
        const QByteArray png = co_await jobs->fetchPicture(*done);
        if (isWanted()) {
            // Only now that the picture is here: if fetching fails, the job stays open to the same
            // wish.
            jobs->endAwaiting(done->jobId);
            co_return AiPicture{png, *done, jobs->placeOf(done->jobId)};
        }
    } catch (const Failure &) {
        if (isWanted())
            throw;
    }
    co_return std::nullopt;
}
