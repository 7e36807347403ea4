#pragma once

#include "ai/jobs/AiFailures.h"
#include "ai/jobs/AiJobNotes.h"
#include "ai/jobs/AiRequest.h"
#include "ai/jobs/VoziruroJob.h"
#include "api/changes/ServerRecords.h"
#include "api/client/Downloads.h"
#include "core/record/ListPage.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
class Credits;
class HttpClient;
class QLockFile;

/// The pictures that the server makes for whoever is signed in. Each is paid once, whatever the connection does: the
/// server does not notice when the same comes twice, so this looks for the job before it sends anything again. Every
/// change is told as ServerRecords do it, so a list of jobs has keepUpWith(jobs).
///
/// Who wants a picture makes it with an AiRun.
class AiJobs : public ServerRecords {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(AiJobs)

    /// A VoziruroQuota.
    Q_PROPERTY(LoadedValue *quota READ quota CONSTANT)

public:
    AiJobs(HttpClient &client, const Session &session, const Deployment &deployment, Credits &credits,
           AuthNotifier &auth, Preferences &preferences, QString lockFile);
    ~AiJobs() override;

    LoadedValue *quota() { return &m_quota; }
    /// Whether the account has certainly too little. An unknown balance is left to the server.
    bool isTooExpensive(int credits);

    /// Whether somebody still wants what he has asked for.
    using IsWanted = std::function<bool()>;

    /// Gives a wish to the server and returns its job, that of an earlier try if its answer was lost. Submissions take
    /// turns. Returns nothing when nobody wants it any more before it is sent, or when the user is another one. Fails
    /// with an AiPictureLater, or with another Failure when nothing was done and nothing paid.
    [[nodiscard]] QCoro::Task<std::optional<VoziruroJob>> submit(AiRequest request, IsWanted isWanted);
    /// Whether a submission failed only because others are under way: it may come again later.
    static bool isNotNow(const Failure &failure);

    /// The state is "all", "success", "pending" or "failed". The latest come first.
    [[nodiscard]] QCoro::Task<ListPage<VoziruroJob>> fetchJobs(QString state, int page, int pageSize);
    /// Waits until a job has ended. Returns nothing when nobody wants to know any more, or when the user is another
    /// one. Fails with an AiPictureLater when it takes too long or the server is out of reach.
    [[nodiscard]] QCoro::Task<std::optional<VoziruroJob>> waitFor(VoziruroJob job, IsWanted isWanted);
    /// Whether some were unfinished at the last look.
    bool areSomeActive() const;
    /// Keeps the unfinished jobs up to date as long as a view is there.
    Q_INVOKABLE void follow(QObject *view);
    /// Looks at the jobs now, and then as long as some are unfinished.
    void look();

    /// Returns the job as it is then: it may have ended before. What was paid may come back or not, which only the
    /// history of the credits tells.
    [[nodiscard]] QCoro::Task<VoziruroJob> cancel(QString jobId);
    [[nodiscard]] QCoro::Task<> remove(QString jobId);

    /// The picture of a finished job, which can be read. Fails with an AiPictureLater after three tries.
    [[nodiscard]] QCoro::Task<QByteArray> fetchPicture(VoziruroJob job);

    /// Where the picture of a job belongs, if it was made for a place.
    std::optional<AiPlace> placeOf(const QString &jobId) const;
    /// For a document that has got another id.
    void setPlace(const QString &jobId, const AiPlace &place);
    /// Nobody waits for the picture of a job any more: he has it, or looks for it among his jobs. If the program ends
    /// before, he gets it as soon as he asks for the same again.
    void endAwaiting(const QString &jobId);

    /// How long a job is followed, and how often.
    std::chrono::milliseconds longestWait = std::chrono::seconds(420);
    std::chrono::milliseconds pauseBetweenLists = std::chrono::milliseconds(2500);
    std::chrono::milliseconds pauseBetweenPolls = std::chrono::seconds(1);
    /// Grows with each failure.
    std::chrono::milliseconds pauseAfterFailure = std::chrono::seconds(3);

    /// So many are read: as many as anybody can have under way, and more.
    static constexpr int latestCount = 50;

signals:
    /// The latest jobs were read.
    void listed(const QList<VoziruroJob> &jobs);
    /// Whoever is here now has other jobs. What was under way is nobody's.
    void userChanged();

private:
    struct Waiting;

    /// Waits until nobody else submits, here or in another program on this profile.
    [[nodiscard]] QCoro::Task<> takeTurn();
    /// The job of an earlier try of the same wish, which nobody has heard of.
    std::optional<VoziruroJob> takeLost(const AiJobNote &wanted, const QList<VoziruroJob> &latest);
    bool isAwaitedHere(const QString &jobId) const;
    void changeNoteOf(const QString &jobId, const std::function<void(AiJobNote &)> &change);
    [[nodiscard]] QCoro::Task<std::optional<VoziruroJob>> send(AiRequest request, AiJobNote note);
    /// Looks for a job whose answer is lost.
    [[nodiscard]] QCoro::Task<std::optional<VoziruroJob>> findLost(QString noteId);
    [[nodiscard]] QCoro::Task<VoziruroJob> fetch(QString jobId, std::chrono::milliseconds wait);
    [[nodiscard]] QCoro::Task<VoziruroQuota> fetchQuota();

    [[nodiscard]] QCoro::Task<> keepLooking(int watch);
    /// Returns the least time until the next look.
    [[nodiscard]] QCoro::Task<std::chrono::milliseconds> lookOnce();
    [[nodiscard]] QCoro::Task<> lookAt(QString jobId, std::chrono::milliseconds wait);
    bool isWatched();
    /// Tells what has changed.
    void take(const QList<VoziruroJob> &jobs);
    void endWaiting(const std::function<bool(const Waiting &)> &isMeant, const std::function<void(Waiting &)> &end);

    HttpClient &m_client;
    Credits &m_credits;
    AuthNotifier &m_auth;
    AiJobNotes m_notes;
    Downloads m_pictures;
    LoadedValue m_quota;
    const QString m_lockFile;
    /// Held by the submission whose turn it is.
    std::unique_ptr<QLockFile> m_turn;

    QList<std::shared_ptr<Waiting>> m_waiting;
    QList<QPointer<QObject>> m_views;
    /// The latest ones, as they were told.
    QHash<QString, VoziruroJob> m_known;
    bool m_isLooking = false;
    /// Whoever looks now has the latest number. The one before may still hold a long question, the only one.
    int m_watch = 0;
    int m_watchWithQuestion = 0;
    bool m_isAskedToLook = false;
    /// Counts the users.
    int m_user = 0;
};
