/*
 * Keeps one note for each submission in the preferences, under a key for each user, so that a job
 * can be found again when the answer to its submission is lost. A note starts without a job id and
 * gets it from setAnswer(), or from recognise(), which compares open notes with the latest jobs.
 * Changes go through update(), which hands the kept list to a function that alters it.
 */
#include "AiJobNotes.h"

#include "api/session/AuthNotifier.h"
#include "core/settings/KeptRecords.h"

/// Enough for the results that somebody still fetches.
static constexpr qsizetype mostKept = 50;
/// Nothing that was sent is still on its way then.
static constexpr int longestWayInSeconds = 600;

QString AiJobNotes::key() const { return "ai_jobs_" + m_auth.uuid().toString(); }

QList<AiJobNote> AiJobNotes::all() const { return keptRecords<AiJobNote>(m_preferences, key()); }

std::optional<AiJobNote> AiJobNotes::find(const std::function<bool(const AiJobNote &)> &isMeant) const
{
    const QList<AiJobNote> notes = all();
    const auto found = std::ranges::find_if(notes, isMeant);
    return found == notes.end() ? std::nullopt : std::optional(*found);
}

bool AiJobNotes::update(const std::function<void(QList<AiJobNote> &)> &change)
{
    return changeKeptRecords(m_preferences, key(), change);
}

void AiJobNotes::add(const AiJobNote &note)
{
    const bool isKept = update([&](QList<AiJobNote> &notes) {
        // The newest stands first, so the 51st note pushes out the oldest at the end.
        notes.prepend(note);
        if (notes.size() > mostKept)
            notes.removeLast();
    });
    // Unlike the other changes, this one must not fail quietly: without the note a lost answer
    // could not be matched to its job.
    if (!isKept)
        throw Failure("the notes of AI jobs cannot be written", "settingsNotWritable");
}

void AiJobNotes::remove(const QString &id)
{
    update([&](QList<AiJobNote> &notes) { notes.removeIf([&](const AiJobNote &note) { return note.id == id; }); });
}

void AiJobNotes::setAnswer(const QString &id, const QString &jobId)
{
    update([&](QList<AiJobNote> &notes) {
        for (AiJobNote &note : notes) {
            if (note.id == id) {
                note.jobId = jobId;
                // Served only to guess the job, which is now known.
                note.jobsBefore.clear();
            } else if (note.jobId == jobId) {
                // If recognise() had given job 7 to note A and the server now names it as the
                // answer to note B, A is open again and can be matched anew.
                note.jobId.clear(); // it was a guess
            }
        }
    });
}

void AiJobNotes::change(const QString &id, const std::function<void(AiJobNote &)> &change)
{
    update([&](QList<AiJobNote> &notes) {
        const auto found = std::ranges::find(notes, id, &AiJobNote::id);
        if (found != notes.end())
            change(*found);
    });
}

void AiJobNotes::addSizes(std::span<VoziruroJob> jobs) const
{
    const auto lacksSize = [](const VoziruroJob &job) { return job.width <= 0 || job.height <= 0; };
    // Spares reading the notes when the server has told every size.
    if (std::ranges::none_of(jobs, lacksSize))
        return;
    for (const AiJobNote &note : all()) {
        const auto job = std::ranges::find(jobs, note.jobId, &VoziruroJob::jobId);
        if (job != jobs.end() && lacksSize(*job)) {
            job->width = note.width;
            job->height = note.height;
        }
    }
}

static void recogniseIn(QList<AiJobNote> &notes, const QList<VoziruroJob> &latest)
{
    // Looks at the notes as they are now, so a job given to one note in this run is not given to
    // the next.
    const auto isNoted = [&](const VoziruroJob &job) {
        return std::ranges::find(notes, job.jobId, &AiJobNote::jobId) != notes.end();
    };
    const auto mayBe = [](int side, int wanted) { return side <= 0 || side == wanted; }; // some servers don't tell it
    // The latest first: what was sent before it has not come in all that time.
    for (AiJobNote &note : notes) {
        if (!note.jobId.isEmpty())
            continue;
        QStringList fitting;
        for (const VoziruroJob &job : latest) {
            // A note for 48 by 64 fits a job of 48 by 64, and one of 0 by 0, but not one of 64 by
            // 64. A note of kind 0 fits jobs of any kind.
            const bool isAlike = mayBe(job.width, note.width) && mayBe(job.height, note.height)
                && (note.kind == 0 || job.kind == note.kind);
            // A job that was there before the submission cannot have come of it.
            if (isAlike && !note.jobsBefore.contains(job.jobId) && !isNoted(job))
                fitting += job.jobId;
        }
        if (fitting.size() == 1) // of several, nobody knows which
            note.jobId = fitting.first();
    }
    // Done after the matching, so that even an old note gets a last chance. Notes with a job id
    // are not dropped for their age.
    notes.removeIf([](const AiJobNote &note) {
        return note.jobId.isEmpty() && note.sentAt.secsTo(QDateTime::currentDateTime()) > longestWayInSeconds;
    });
}

void AiJobNotes::recognise(const QList<VoziruroJob> &latest)
{
    const auto isOpen = [](const AiJobNote &note) { return note.jobId.isEmpty(); };
    // Without an open note there is nothing to match, and the kept records are not touched.
    if (find(isOpen))
        update([&](QList<AiJobNote> &notes) { recogniseIn(notes, latest); });
}
