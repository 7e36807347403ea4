#pragma once

#include "standin/accounts/Accounts.h"

#include <QObject>

namespace standin {

/// Pictures made from words and pictures. Each is a job that takes its time, and is paid when it is asked for.
class AiJobs {
public:
    AiJobs(PathServer &server, Accounts &accounts);

    enum Status { pending, running, success, failed, timeout, canceled };
    struct Job {
        QString id;
        /// The uuid of the account.
        QString owner;
        /// What never changes of it.
        QJsonObject fields;
        QByteArray source;
        QByteArray picture;
        /// How it will end. Without it, the server forgets the job then.
        std::optional<Status> end;
        Status status = pending;
        QDateTime created = QDateTime::currentDateTimeUtc();
        QDateTime started = {};
        QDateTime finished = {};
    };
    /// The latest first.
    QList<Job> jobs;

    /// How long a new job waits, and how long it then runs.
    std::chrono::milliseconds waitingTime{0};
    std::chrono::milliseconds runningTime{0};
    /// How new jobs end.
    std::optional<Status> end = success;
    /// How many of a user may be under way at once.
    int mostActive = 3;
    /// Otherwise it answers at once, however long a request would wait.
    bool holdsAnswers = true;

    /// Lets a job go on to this, whatever its time. What brings no picture is paid back.
    void advance(const QString &id, Status status);
    qsizetype activeOf(const Account &account) const;
    /// What the program gets of it.
    QJsonObject recordOf(const Job &job) const;

private:
    void answerSubmissions(PathServer &server);
    void answerJobs(PathServer &server);
    void answerFiles(PathServer &server);

    QJsonObject submit(const Request &request, int kind, QSize size, const QByteArray &source,
                       const std::function<QImage()> &draw);
    Job &findOwn(const Request &request);

    PathServer &m_server;
    Accounts &m_accounts;
    int m_latestId = 900;
    /// No job goes on without it.
    QObject m_timers;
};

} // namespace standin
