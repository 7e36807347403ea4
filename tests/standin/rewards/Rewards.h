#pragma once

#include "standin/artworks/Artworks.h"
#include "standin/invitations/Invitations.h"

namespace standin {

/// The tasks that bring credits, and the daily check-in. How far a task is follows from what its user did.
class Rewards {
public:
    Rewards(PathServer &server, Accounts &accounts, Artworks &artworks, Invitations &invitations);

    struct Task {
        /// "beginner", "daily", "weekly" or "achievements".
        QString section;
        /// All that the server sends of it to everybody, such as its "code".
        QJsonObject fields;
        /// How much an account has done since a day.
        std::function<qint64(const Account &account, const QDate &since)> progress;
    };
    QList<Task> tasks;

    /// Something that an account did on a day: checked in, got the reward of a task, or what a program has reported.
    struct Deed {
        QString account;
        QString name;
        QDate day = QDate::currentDate();
    };
    QList<Deed> deeds;

private:
    void addTasks();
    void answerCheckins(PathServer &server);

    qint64 countDeeds(const Account &account, const QString &name, const QDate &since = {}) const;
    QJsonObject taskFor(const Task &task, const Account &account) const;
    void claim(const Task &task, Account &account);
    /// On how many days in a row, up to today or yesterday.
    int streakOf(const Account &account) const;
    QJsonObject checkinsOf(const Account &account) const;

    Accounts &m_accounts;
    Artworks &m_artworks;
    Invitations &m_invitations;
};

} // namespace standin
