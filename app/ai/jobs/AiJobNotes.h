#pragma once

#include "ai/jobs/AiPlace.h"
#include "ai/jobs/VoziruroJob.h"

#include <span>

class AuthNotifier;
class Preferences;

/// What the program remembers of a submission, from before it is sent.
struct AiJobNote {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QDateTime, sentAt)
    /// The same for the same wish.
    FIELD(QString, wish)
    FIELD(int, kind)
    FIELD(int, width)
    FIELD(int, height)
    /// The latest jobs before it.
    FIELD(QStringList, jobsBefore)
    /// Empty as long as no answer has told it, and no list.
    FIELD(QString, jobId)
    /// Whoever has submitted it knows the job, and has its picture if he waited for that.
    FIELD(bool, isAnswered)
    FIELD(std::optional<AiPlace>, place)
};

/// Keeps the notes of whoever is signed in. Several programs on one profile share them.
class AiJobNotes {
public:
    AiJobNotes(const AuthNotifier &auth, Preferences &preferences)
        : m_auth(auth)
        , m_preferences(preferences)
    {
    }

    QList<AiJobNote> all() const;
    std::optional<AiJobNote> find(const std::function<bool(const AiJobNote &)> &isMeant) const;
    /// Throws a Failure when it cannot be kept.
    void add(const AiJobNote &note);
    void remove(const QString &id);
    /// The server has told which job came of it.
    void setAnswer(const QString &id, const QString &jobId);
    void change(const QString &id, const std::function<void(AiJobNote &)> &change);
    /// Gives jobs the size that they were asked for, where the server does not tell one.
    void addSizes(std::span<VoziruroJob> jobs) const;
    /// Finds the jobs whose answers are lost in a list of the latest jobs.
    void recognise(const QList<VoziruroJob> &latest);

private:
    bool update(const std::function<void(QList<AiJobNote> &)> &change);
    QString key() const;

    const AuthNotifier &m_auth;
    Preferences &m_preferences;
};
