/*
 * Shows the user's AI jobs, filtered by part, and keeps the list in step with the shared AiJobs.
 * Pages come through fetchJobs(), while each list of the latest jobs that AiJobs announces goes to
 * take(), which counts the parts and decides whether the shown list is out of date. Opening or
 * handing over a result fetches its picture first and goes on only if the user is still on the
 * page. Cancelling and removing end with look(), so that the change comes back by the same way.
 */
#include "AiJobHistory.h"

#include "ai/results/PendingPicture.h"
#include "ai/results/ResultBeads.h"
#include "api/telemetry/RewardEvents.h"
#include "beads/inventory/InventoryController.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"

// Each job falls in exactly one part: whatever is over without success counts as failed, cancelled
// ones too.
static QString partOf(const VoziruroJob &job)
{
    return job.isActive() ? "pending" : job.status == VoziruroJobStatus::success ? "success" : "failed";
}

void AiJobHistory::classBegin()
{
    PageObject::classBegin();
    AiJobs &jobs = shared<AiJobs>();
    m_jobs.keepUpWith(jobs);
    connect(&jobs, &AiJobs::listed, this, &AiJobHistory::take);
    connect(&jobs, &AiJobs::changed, this, &AiJobHistory::leaveOutOthers);
    connect(&jobs, &AiJobs::added, &m_jobs, &PagedList::outdate);
    // An empty list sets the counts to zero and forgets the latest jobs of the previous user
    // before the new ones are loaded.
    connect(&jobs, &AiJobs::userChanged, this, [this] {
        take({});
        startOver();
    });
    connect(&m_jobs, &PagedList::changed, this, &AiJobHistory::totalChanged);
}

void AiJobHistory::startOver()
{
    m_unloaded.reset();
    m_jobs.startOver();
}

QCoro::Task<ListPage<VoziruroJob>> AiJobHistory::fetchJobs(int page, int pageSize)
{
    const QPointer self(this);
    const QString part = m_part;
    const auto jobs = co_await shared<AiJobs>().fetchJobs(part, page, pageSize);
    // The part may have been switched while the server was answering; its number would then belong
    // to another list.
    if (self && part == m_part) {
        // Page 2 of 20 with 5 items has passed 20 + 5 = 25 jobs; of a total of 60, 35 are still
        // unloaded. The total may have shrunk meanwhile, so the result is kept from going below 0.
        const int passed = (page - 1) * pageSize + int(jobs.items.size());
        m_unloaded = jobs.total ? std::optional(std::max(0, *jobs.total - passed)) : std::nullopt;
    }
    co_return jobs;
}

void AiJobHistory::setPart(const QString &part)
{
    if (m_part == part)
        return;
    m_part = part;
    // Comes after the new part is set, as fetchJobs() reads m_part when it starts.
    startOver();
    emit changed();
}

bool AiJobHistory::belongsHere(const VoziruroJob &job) const { return m_part == "all" || m_part == partOf(job); }

void AiJobHistory::leaveOutOthers()
{
    // A pending job that succeeds leaves the "pending" part at once, without loading the list
    // again.
    m_jobs.removeItems([this](const VoziruroJob &job) { return !belongsHere(job); });
}

void AiJobHistory::take(const QList<VoziruroJob> &latest)
{
    QMap<QString, int> counts;
    for (const VoziruroJob &job : latest)
        ++counts[partOf(job)];
    m_counts = {{"pending", counts["pending"]}};
    // A list shorter than the most it can hold has all jobs, so each count is exact. A full one
    // vouches for no total, and only the pending count is given.
    if (latest.size() < AiJobs::latestCount) // else there may be more
        m_counts = {{"all", latest.size()},
                    {"pending", counts["pending"]},
                    {"success", counts["success"]},
                    {"failed", counts["failed"]}};
    // Must come before m_latest is replaced, because it compares the new list with the previous
    // one.
    if (lacksOneOf(latest))
        m_jobs.outdate();
    m_latest = latest;
    emit changed();
}

bool AiJobHistory::lacksOneOf(const QList<VoziruroJob> &latest) const
{
    return std::ranges::any_of(latest, [&](const VoziruroJob &job) {
        // A job seen before is new here only if it did not belong to this part then: one that was
        // pending and is now a success is new to "success". One not seen before counts only at the
        // very top, since those further down may just have moved up after others were deleted.
        const auto before = std::ranges::find(m_latest, job.jobId, &VoziruroJob::jobId);
        const bool isNew = before != m_latest.end() ? !belongsHere(*before) : job.jobId == latest.first().jobId;
        // If the job is the first row already, the list has it and need not be loaded again.
        return isNew && belongsHere(job) && (m_jobs.isEmpty() || m_jobs.item(0).jobId != job.jobId);
    });
}

int AiJobHistory::secondsOf(const VoziruroJob &job) const
{
    return job.seconds(QDateTime::currentDateTime()).value_or(0);
}

// Results

QCoro::Task<QByteArray> AiJobHistory::fetchPicture(VoziruroJob job)
{
    try {
        co_return co_await shared<AiJobs>().fetchPicture(job);
    } catch (const AiPictureLater &) { // its text would lead here
        // Replaced by a plain Failure with another text, so that tellAiFailure() would not offer
        // the list of jobs to somebody who is looking at it.
        throw Failure("the picture cannot be fetched", "voziruroImportDownloadFailed");
    }
}

QCoro::Task<PatternDocument> AiJobHistory::makePattern(VoziruroJob job)
{
    const LanguageController &language = shared<LanguageController>();
    InventoryController &inventory = shared<InventoryController>();
    const QSize size = job.size();
    const QString kind = language.translate(job.kind == 2 ? "homeToolImageToPixel" : "navAiBeadPattern");
    // A job of 48 by 64 gets a name that ends in "48x64".
    const QString name = QString("%1 %2x%3").arg(kind).arg(size.width()).arg(size.height());
    const QByteArray picture = co_await fetchPicture(job);
    co_return co_await newPatternFromResult(picture, size, name, inventory, language);
}

void AiJobHistory::open(const VoziruroJob &job)
{
    // Taken before the fetch starts, so that it can tell afterwards whether the user has left
    // meanwhile.
    const StillHere isAwaited(shared<Router>(), this);
    fetching->runFor(
        job.jobId, [=, this] { return makePattern(job); },
        [=, this](const PatternDocument &pattern) {
            if (!isAwaited())
                return;
            // Only now has the user got the result; had he left, the note would stay unanswered.
            shared<AiJobs>().endAwaiting(job.jobId);
            shared<RewardEvents>().reportTaskEvent("beginner_create_artwork");
            shared<Router>().push("editorDocument", {{"docId", pattern.id}}, QVariant::fromValue(pattern));
        });
}

void AiJobHistory::handOver(const VoziruroJob &job)
{
    const StillHere isAwaited(shared<Router>(), this);
    fetching->runFor(
        job.jobId, [=, this] { return fetchPicture(job); },
        [=, this](const QByteArray &picture) {
            if (!isAwaited())
                return;
            shared<AiJobs>().endAwaiting(job.jobId);
            // The picture has to be in place before handedOver is emitted, since that sends the
            // user back to the canvas.
            shared<PendingPicture>().set({picture, job, shared<AiJobs>().placeOf(job.jobId)});
            emit handedOver();
        });
}

// Jobs that nobody wants

void AiJobHistory::cancel(const VoziruroJob &job)
{
    cancelling->runFor(
        job.jobId, [=, this] { return shared<AiJobs>().cancel(job.jobId); },
        [this](const VoziruroJob &cancelled) {
            tellCancelled(shared<Layers>(), cancelled);
            // Asks for a fresh list, from which the counts and the parts are worked out again.
            shared<AiJobs>().look();
        });
}

void AiJobHistory::remove(const VoziruroJob &job)
{
    deleting->runFor(
        job.jobId, [=, this] { return shared<AiJobs>().remove(job.jobId); },
        [this] {
            tell("commonActionSuccess");
            shared<AiJobs>().look();
        });
}
