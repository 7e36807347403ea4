/*
 * Sends a wish so that a lost answer does not lead to a second payment. A submission takes its
 * turn, reads the latest jobs, and returns the job of an earlier try if there is one; otherwise it
 * writes a note and sends the request. If the answer is lost, the job is looked for in the list by
 * way of that note. After the waits it is checked that the object is still there and the user the
 * same, since either may change meanwhile.
 */
#include "AiJobs.h"

#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "api/credits/Credits.h"
#include "core/json/JsonText.h"
#include "patterns/document/DocumentIds.h"

#include <QCoro/QCoroTimer>
#include <QCryptographicHash>
#include <QLockFile>
#include <QScopeGuard>

QCoro::Task<> AiJobs::takeTurn()
{
    const QPointer self(this);
    // Nobody takes it from a program that runs, however long that waits. What a power cut has left grows too old.
    auto turn = std::make_unique<QLockFile>(m_lockFile);
    // Each tryLock returns at once, so the event loop runs between the tries. Only a lock held by
    // somebody else is waited for; another error ends the loop.
    while (self && !turn->tryLock() && turn->error() == QLockFile::LockFailedError)
        co_await QCoro::sleepFor(std::chrono::milliseconds(100));
    if (self)
        m_turn = std::move(turn);
}

// The wish becomes a hash of path, size and words, or of the whole body when there are no words.
// The same wish gives the same hash at each try, while the id is new. The place is not part of the
// hash.
static AiJobNote noteFor(const AiRequest &request)
{
    const QByteArray wish = request.wish.isEmpty() ? writeJson(request.body) : request.wish.toUtf8();
    const QByteArray size = QString("%1x%2 ").arg(request.size.width()).arg(request.size.height()).toUtf8();
    const QByteArray whole = request.path.path.toUtf8() + ' ' + size + wish;
    return {.id = newId(),
            .sentAt = QDateTime::currentDateTime(),
            .wish = QString::fromLatin1(QCryptographicHash::hash(whole, QCryptographicHash::Sha256).toHex()),
            .kind = request.kind,
            .width = request.size.width(),
            .height = request.size.height(),
            .place = request.place};
}

QCoro::Task<std::optional<VoziruroJob>> AiJobs::submit(AiRequest request, IsWanted isWanted)
{
    const QPointer self(this);
    // The number of the user is taken before the first wait, so a change at any later point is
    // noticed.
    const auto isNeeded = [self, user = m_user, isWanted] { return self && self->m_user == user && isWanted(); };
    co_await takeTurn();
    // Frees the turn on each way out, also when send fails. It is held until send has finished,
    // including its search for a lost job, so the next submission sees the result in the list.
    const auto turnEnds = qScopeGuard([self] {
        if (self)
            self->m_turn.reset();
    });
    if (!isNeeded())
        co_return std::nullopt;
    // This also finds what was lost before.
    const QList<VoziruroJob> latest = (co_await fetchJobs("all", 1, latestCount)).items;
    if (!isNeeded())
        co_return std::nullopt;
    AiJobNote note = noteFor(request);
    if (auto lost = takeLost(note, latest))
        co_return lost;
    // What is there already cannot be the job that is about to be made.
    for (const VoziruroJob &job : latest)
        note.jobsBefore += job.jobId;
    // Before sending, since findLost needs the note when no answer comes.
    m_notes.add(note);
    co_return co_await send(request, note);
}

std::optional<VoziruroJob> AiJobs::takeLost(const AiJobNote &wanted, const QList<VoziruroJob> &latest)
{
    // The note must have the id of a job whose answer reached nobody, and no run here may be
    // waiting for it; otherwise two equal wishes would share one job.
    const auto note = m_notes.find([&](const AiJobNote &note) {
        return note.wish == wanted.wish && !note.isAnswered && !note.jobId.isEmpty() && !isAwaitedHere(note.jobId);
    });
    const auto job = note ? std::ranges::find(latest, note->jobId, &VoziruroJob::jobId) : latest.end();
    // A failed job, or one no longer among the latest, is no use: the wish is sent anew.
    if (job == latest.end() || !(job->isActive() || job->hasPicture()))
        return std::nullopt;
    // The same wish may now be meant for another place.
    m_notes.change(note->id, [&](AiJobNote &note) { note.place = wanted.place; });
    return *job;
}

QCoro::Task<std::optional<VoziruroJob>> AiJobs::send(AiRequest request, AiJobNote note)
{
    const QPointer self(this);
    const auto isSameUser = [self, user = m_user] { return self && self->m_user == user; };
    std::optional<VoziruroJob> job;
    try {
        job = readRecord<VoziruroJob>(co_await m_client.sendWritten("POST", request.path, {{writeJson(request.body)}}));
    } catch (const ApiException &error) {
        // An error that is a real answer means that no job was made, so the note goes. A lost
        // answer leaves it open, and the search follows below because C++ allows no co_await in a
        // catch block.
        if (isSameUser() && !isAnswerLost(error)) {
            m_notes.remove(note.id);
            throw;
        }
    }
    if (isSameUser() && (!job || job->jobId.isEmpty()))
        job = co_await findLost(note.id);
    if (!isSameUser())
        co_return std::nullopt;
    // Also when the job was not found, as it may have been paid all the same.
    m_credits.renew();
    // The note stays, so a later try of the same wish can still find the job.
    if (!job)
        throw AiPictureLater("aiJobUncertain");
    m_notes.setAnswer(note.id, job->jobId);
    m_notes.addSizes({&*job, 1});
    take({*job});
    emit added();
    look();
    co_return job;
}

QCoro::Task<std::optional<VoziruroJob>> AiJobs::findLost(QString noteId)
{
    const QPointer self(this);
    const int user = m_user;
    // Up to three looks, with a pause before the second and the third: the job may appear in the
    // list a little later.
    for (int look = 0; look < 3; ++look) {
        if (look > 0)
            co_await QCoro::sleepFor(self->pauseAfterFailure);
        if (!self || m_user != user)
            break;
        try {
            const QList<VoziruroJob> latest = (co_await fetchJobs("all", 1, latestCount)).items;
            if (!self || m_user != user)
                break;
            // Read again after each list, because the id of the job may have been added to the
            // note meanwhile.
            const auto note = m_notes.find([&](const AiJobNote &note) { return note.id == noteId; });
            const auto job = std::ranges::find(latest, note ? note->jobId : QString(), &VoziruroJob::jobId);
            if (job != latest.end())
                co_return *job;
        } catch (const Failure &failure) {
            // A failed look counts as one of the three, and the next may succeed.
            qInfo("Nobody knows yet whether the job is there: %s", failure.what());
        }
    }
    // Nothing means that it is still unknown, not that there is no job.
    co_return std::nullopt;
}
