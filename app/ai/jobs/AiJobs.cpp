/*
 * Asks the server about the user's AI jobs for as long as somebody waits for one or a view follows
 * them, and keeps what it last heard in m_known. look() starts a single loop, keepLooking(), which
 * calls lookOnce() and pauses in between; answers go through take(), which announces changes and
 * ends the waits for jobs that are over. Nearly each step awaits the network, so afterwards the
 * code checks that the object still lives and that m_user has not moved on. Pictures, cancelling,
 * removing and the notes of submissions are handled here too.
 */
#include "AiJobs.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "conversion/picture/PictureReader.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroFuture>
#include <QCoro/QCoroTimer>
#include <QElapsedTimer>
#include <QLockFile>
#include <QPromise>
#include <QScopeGuard>

using std::chrono::milliseconds;

static constexpr Endpoint<1> oneJob{"/api/voziruro/jobs/*"};
static constexpr Endpoint<1> cancelling{"/api/voziruro/jobs/*/cancel"};

static constexpr qint64 largestPicture = 32 * 1024 * 1024;
static constexpr auto shortPoll = std::chrono::seconds(3);
static constexpr auto longestPoll = std::chrono::seconds(15);
static constexpr int mostFailures = 3;

enum RefusalCode { tooManyAtOnce = 61006, tooManyActive = 61013 };

// One caller of waitFor(). It has to leave m_waiting before its promise is ended, so that this
// happens once only.
struct AiJobs::Waiting {
    QString jobId;
    IsWanted isWanted;
    QElapsedTimer since;
    QPromise<std::optional<VoziruroJob>> promise;

    // An empty job means that the wait is over without a result, as when nobody wants it or the
    // user has changed.
    void end(const std::optional<VoziruroJob> &job)
    {
        promise.addResult(job);
        promise.finish();
    }
    void fail(const std::exception_ptr &failure)
    {
        promise.setException(failure);
        promise.finish();
    }
};

AiJobs::AiJobs(HttpClient &client, const Session &session, const Deployment &deployment, Credits &credits,
               AuthNotifier &auth, Preferences &preferences, QString lockFile)
    : m_client(client)
    , m_credits(credits)
    , m_auth(auth)
    , m_notes(auth, preferences)
    , m_pictures(session, deployment)
    , m_quota([this] { return fetchQuota(); })
    , m_lockFile(std::move(lockFile))
{
    m_pictures.longestPause = std::chrono::seconds(20);
    m_quota.follow(*credits.balance()); // it is the same purse
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        // Answers to requests sent before this have noted the old number and are told apart by it.
        ++m_user;
        m_known.clear();
        m_quota.forget();
        endWaiting([](const Waiting &) { return true; }, [](Waiting &waiting) { waiting.end({}); });
        emit userChanged();
    });
}

AiJobs::~AiJobs()
{
    // Whoever awaits a promise gets an empty result instead of waiting for an object that is gone.
    endWaiting([](const Waiting &) { return true; }, [](Waiting &waiting) { waiting.end({}); });
}

QCoro::Task<VoziruroQuota> AiJobs::fetchQuota()
{
    co_return readRecord<VoziruroQuota>(co_await m_client.getApi(ApiPath::voziruroQuota));
}

bool AiJobs::isTooExpensive(int credits)
{
    // The quota's own balance goes first, then the one of the signed-in user. If neither is known
    // the answer is false, and it is left to the server to refuse.
    const std::optional<qint64> quota = m_quota.value().value<VoziruroQuota>().balance;
    const std::optional<qint64> balance = quota ? quota : m_auth.state().creditBalance;
    return balance && *balance < credits;
}

bool AiJobs::areSomeActive() const { return std::ranges::any_of(m_known, &VoziruroJob::isActive); }

bool AiJobs::isNotNow(const Failure &failure)
{
    const auto *error = dynamic_cast<const ApiException *>(&failure);
    return error && (error->code() == tooManyAtOnce || error->code() == tooManyActive);
}

// Following

QCoro::Task<ListPage<VoziruroJob>> AiJobs::fetchJobs(QString state, int page, int pageSize)
{
    const QPointer self(this);
    const int user = m_user;
    auto jobs = co_await fetchPage<VoziruroJob>(m_client, ApiPath::voziruroJob, page, pageSize, {{"status", state}});
    // The notes are those of the user signed in now, so jobs of the previous one must not be
    // matched with them.
    if (!self || m_user != user)
        co_return jobs;
    // Only this page holds the latest jobs of all states, which the matching relies on.
    if (page == 1 && state == "all")
        m_notes.recognise(jobs.items);
    // Comes after recognise(), so a job matched just now gets its size from its note as well.
    m_notes.addSizes(jobs.items);
    co_return jobs;
}

QCoro::Task<VoziruroJob> AiJobs::fetch(QString jobId, milliseconds wait)
{
    const Query query = wait.count() > 0 ? Query{{"wait", qint64(wait.count())}} : Query();
    const QPointer self(this);
    auto job = readRecord<VoziruroJob>(foundIn(co_await m_client.getApi(oneJob.of({jobId}), query)));
    if (self)
        m_notes.addSizes({&job, 1});
    co_return job;
}

QCoro::Task<std::optional<VoziruroJob>> AiJobs::waitFor(VoziruroJob job, IsWanted isWanted)
{
    if (!job.isActive())
        co_return job;
    const auto waiting = std::make_shared<Waiting>();
    waiting->jobId = job.jobId;
    waiting->isWanted = std::move(isWanted);
    waiting->since.start();
    waiting->promise.start();
    // Has to be in the list before look(), as the loop ends at once when it finds nobody waiting.
    m_waiting += waiting;
    look();
    co_return co_await waiting->promise.future();
}

void AiJobs::follow(QObject *view)
{
    m_views += view;
    look();
}

void AiJobs::look()
{
    m_isAskedToLook = true;
    // Nobody shall wait until the server has answered about another job.
    if (!std::exchange(m_isLooking, true) || m_watchWithQuestion == m_watch)
        runAlone(keepLooking(++m_watch));
}

bool AiJobs::isWatched()
{
    // Clears away waits that nobody wants any more, and views that have gone, before deciding
    // whether to go on.
    endWaiting([](const Waiting &waiting) { return !waiting.isWanted(); }, [](Waiting &waiting) { waiting.end({}); });
    m_views.removeIf([](const QPointer<QObject> &view) { return !view; });
    // The request is used up here, so it is good for one look. After that, views alone keep the
    // loop going only while a job is active.
    const bool isAskedToLook = std::exchange(m_isAskedToLook, false) && !m_views.isEmpty();
    return isAskedToLook || !m_waiting.isEmpty() || !(m_views.isEmpty() || !areSomeActive());
}

QCoro::Task<> AiJobs::keepLooking(int watch)
{
    const QPointer self(this);
    int failures = 0;
    // The order matters: isWatched() uses up the request to look, so a loop that has been replaced
    // must stop before calling it.
    while (self && watch == m_watch && isWatched()) {
        QElapsedTimer timer;
        timer.start();
        milliseconds pause = pauseBetweenPolls;
        try {
            pause = co_await lookOnce();
            failures = 0;
        } catch (const Failure &) {
            // One failure does not end the waits; the count begins again with the next success.
            ++failures;
        }
        if (!self || watch != m_watch)
            co_return;
        if (failures > 0) {
            // The pause grows to two and three times its length with the second and third failure
            // in a row, and no further.
            pause = pauseAfterFailure * std::min(failures, mostFailures);
            m_isAskedToLook = true; // a view still wants to see them
        }
        const bool isRefused = failures > 0 && m_auth.isRefused();
        // Those who wait are told that the picture may come later, as the job itself may well go
        // on at the server.
        if (failures >= mostFailures || isRefused)
            endWaiting(
                [](const Waiting &) { return true; },
                [](Waiting &waiting) { waiting.fail(std::make_exception_ptr(AiPictureLater("aiJobOutOfReach"))); });
        if (isRefused)
            break; // until somebody wants to see them
        // Checked after the look, so a result that has just come still wins over the time limit.
        endWaiting(
            [&](const Waiting &waiting) { return waiting.since.hasExpired(longestWait.count()); },
            [](Waiting &waiting) { waiting.fail(std::make_exception_ptr(AiPictureLater("voziruroJobTimeout"))); });
        // The time that the question took counts as part of the pause: of 5 seconds, 3 are left
        // after an answer that took 2, and none after one that took 6.
        co_await QCoro::sleepFor(std::max(pause - milliseconds(timer.elapsed()), milliseconds(0)));
    }
    // A loop that has been replaced must leave the flag alone, as it now stands for its successor.
    if (self && watch == m_watch)
        m_isLooking = false;
}

QCoro::Task<milliseconds> AiJobs::lookOnce()
{
    const QPointer self(this);
    const int user = m_user;
    QSet<QString> awaited;
    for (const auto &waiting : m_waiting)
        awaited += waiting->jobId;
    // The server answers as soon as a single job has changed. But each such question holds a connection.
    if (m_views.isEmpty() && awaited.size() == 1 && m_watchWithQuestion == 0) {
        m_watchWithQuestion = m_watch;
        // Runs on a failure as well; otherwise look() would take the loop for held up, and no long
        // question could follow.
        const auto answered = qScopeGuard([self] {
            if (self)
                self->m_watchWithQuestion = 0;
        });
        // One that has begun just before the question would seem to wait for its turn all the time.
        const QString jobId = *awaited.begin();
        const bool isPending = m_known.value(jobId).status == VoziruroJobStatus::pending;
        co_await lookAt(jobId, isPending ? shortPoll : longestPoll);
        co_return self ? pauseBetweenPolls : milliseconds(0);
    }
    QSet<QString> gone(m_known.keyBegin(), m_known.keyEnd()); // a list on its way may lack those that begin meanwhile
    const QList<VoziruroJob> latest = (co_await fetchJobs("all", 1, latestCount)).items;
    if (!self || m_user != user)
        co_return milliseconds(0);
    // Done before the known jobs are cut down to the list, so that one that ended is noticed and
    // its wait is ended.
    take(latest);
    for (const VoziruroJob &job : latest) {
        awaited -= job.jobId;
        gone -= job.jobId;
    }
    // If a and b were known and the list has b and c, a is forgotten. A job added while the list
    // was on its way is not in this set and stays.
    for (const QString &jobId : std::as_const(gone))
        m_known.remove(jobId);
    // What is not among the latest any more has been deleted, most likely.
    for (const QString &jobId : std::as_const(awaited)) {
        // Each is asked for by itself, without waiting; if the server refuses, lookAt() fails its
        // wait.
        if (self)
            co_await lookAt(jobId, milliseconds(0));
    }
    if (!self)
        co_return milliseconds(0);
    // Only sent when the known jobs agree with the list, so that receivers can rely on both.
    emit listed(latest);
    co_return pauseBetweenLists;
}

QCoro::Task<> AiJobs::lookAt(QString jobId, milliseconds wait)
{
    const QPointer self(this);
    const int user = m_user;
    try {
        const VoziruroJob job = co_await fetch(jobId, wait);
        if (self && m_user == user)
            take({job});
    } catch (const ApiException &error) {
        // Other errors say nothing about the job, so they go on to keepLooking(), which counts
        // them and tries again.
        if (!error.isRefusal())
            throw;
        if (!self || m_user != user)
            co_return;
        m_known.remove(jobId);
        // The exception is still being handled here, so current_exception() gives each of those
        // who wait the server's own refusal.
        endWaiting([&](const Waiting &waiting) { return waiting.jobId == jobId; },
                   [](Waiting &waiting) { waiting.fail(std::current_exception()); });
    }
}

void AiJobs::take(const QList<VoziruroJob> &jobs)
{
    bool hasOneEnded = false;
    for (const VoziruroJob &job : jobs) {
        const VoziruroJob known = m_known.value(job.jobId);
        const bool isOlder = job.isActive() && !known.isActive(); // an answer that came late: none begins again
        if (known == job || isOlder)
            continue;
        // Counts only jobs that were known to be active. Finished ones that turn up in a first
        // list do not renew the credits.
        hasOneEnded = hasOneEnded || (m_known.contains(job.jobId) && known.isActive() && !job.isActive());
        m_known[job.jobId] = job;
        tellChange(job.jobId, writeRecord(job));
    }
    // A loop of its own, after all jobs are stored. It also covers jobs skipped above as
    // unchanged, so somebody who began to wait with an outdated record is not left waiting.
    for (const VoziruroJob &job : jobs) {
        if (!job.isActive())
            endWaiting([&](const Waiting &waiting) { return waiting.jobId == job.jobId; },
                       [&](Waiting &waiting) { waiting.end(job); });
    }
    if (hasOneEnded)
        m_credits.renew(); // what failed may have been paid back
}

void AiJobs::endWaiting(const std::function<bool(const Waiting &)> &isMeant, const std::function<void(Waiting &)> &end)
{
    // Goes through a copy, since the list shrinks on the way. The copy also keeps each entry alive
    // until its promise is ended.
    for (const auto &waiting : QList(m_waiting)) {
        if (isMeant(*waiting)) {
            m_waiting.removeOne(waiting);
            end(*waiting);
        }
    }
}

// What can be done with a job

QCoro::Task<VoziruroJob> AiJobs::cancel(QString jobId)
{
    const QPointer self(this);
    const int user = m_user;
    VoziruroJob job;
    try {
        job = readRecord<VoziruroJob>(co_await m_client.request("POST", cancelling.of({jobId}).path));
    } catch (const ApiException &) {
        // The job may have ended on its own before the request came, so the true state is asked
        // for.
        if (self)
            look();
        throw;
    }
    // Some answers hold no job; its state then has to be fetched before it can be taken in.
    if (self && job.jobId.isEmpty())
        job = co_await fetch(jobId, milliseconds(0));
    if (self && m_user == user) {
        take({job});
        // Cancelling may have changed the balance, whatever take() has noticed.
        m_credits.renew();
    }
    co_return job;
}

QCoro::Task<> AiJobs::remove(QString jobId)
{
    const QPointer self(this);
    const QJsonObject answer = co_await m_client.remove(oneJob.of({jobId}));
    // An empty answer counts as deleted. One with content must say so itself: with "deleted" false
    // or absent, the removal has failed.
    if (!valueIn(answer, "deleted", answer.isEmpty())) // it is when the job was gone already
        throw Failure("the server keeps the job", "aiJobNotDeleted");
    if (self)
        emit removed(jobId);
}

QCoro::Task<QByteArray> AiJobs::fetchPicture(VoziruroJob job)
{
    const QPointer self(this);
    constexpr int tries = 3;
    for (int number = 1; self && job.hasPicture() && number <= tries; ++number) {
        // The second try waits one pause and the third waits two; the first starts at once.
        if (number > 1)
            co_await QCoro::sleepFor(pauseAfterFailure * (number - 1));
        if (!self)
            break;
        // Declared outside the try so that the handler can tell a failed download, which leaves it
        // empty, from bytes that are no picture.
        QByteArray picture;
        try {
            picture = co_await m_pictures.fetch(*job.imageUrl, largestPicture);
            co_await inBackground([picture] { return readPicture(picture); }); // a web page may have come in its place
            co_return std::as_const(picture);
        } catch (const Failure &error) {
            if (picture.isEmpty())
                qInfo("[VoziruroApi] 结果图下载失败: %s (第 %d/%d 次)", error.what(), number, tries);
            else
                qInfo("[VoziruroApi] 结果图下载状态异常: 200 (%lld 字节, 第 %d/%d 次)", picture.size(), number, tries);
        }
    }
    // Reached after the last try, and at once for a job that has no picture.
    throw AiPictureLater("voziruroErrResultDownload");
}

std::optional<AiPlace> AiJobs::placeOf(const QString &jobId) const
{
    const auto note = m_notes.find([&](const AiJobNote &note) { return note.jobId == jobId; });
    return note ? note->place : std::nullopt;
}

void AiJobs::setPlace(const QString &jobId, const AiPlace &place)
{
    changeNoteOf(jobId, [&](AiJobNote &note) { note.place = place; });
}

void AiJobs::endAwaiting(const QString &jobId)
{
    changeNoteOf(jobId, [](AiJobNote &note) { note.isAnswered = true; });
}

bool AiJobs::isAwaitedHere(const QString &jobId) const
{
    // Knows only the waits of this program; one in another program on the same profile is not
    // seen.
    return std::ranges::any_of(m_waiting, [&](const auto &waiting) { return waiting->jobId == jobId; });
}

void AiJobs::changeNoteOf(const QString &jobId, const std::function<void(AiJobNote &)> &change)
{
    // Jobs submitted elsewhere have no note, and then nothing happens. The change goes by the
    // note's own id, which stays the same while its job id may be set or cleared.
    if (const auto note = m_notes.find([&](const AiJobNote &note) { return note.jobId == jobId; }))
        m_notes.change(note->id, change);
}
