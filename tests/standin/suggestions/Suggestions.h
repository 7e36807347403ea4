#pragma once

#include "standin/notifications/Notifications.h"

#include <QSet>

namespace standin {

/// What users wish for the program, who votes for it, and what is said to it.
class Suggestions {
public:
    Suggestions(PathServer &server, Accounts &accounts, Notifications &notifications);

    struct Suggestion {
        /// The uuid of the account.
        QString author;
        /// As it was sent. Its "id" names it.
        QJsonObject fields;
        int status = 0;
        /// Only the author sees those with a "visibility" of 2.
        QJsonArray replies = {};
        /// The uuids of users.
        QSet<QString> votes = {};
        /// How its status has changed, the oldest first.
        QJsonArray logs = {};
        bool isHidden = false;

        qint64 id() const { return fields["id"].toInteger(); }
    };
    /// The latest first.
    QList<Suggestion> suggestions;

    Suggestion &add(const Account &author, const QJsonObject &fields, int status = 0);
    /// The makers of the program say something to it, and everybody can see it from then on.
    void answer(qint64 id, int status, const QString &content);
    /// Says something, which only the author sees when the visibility is 2. Gives the new id.
    qint64 reply(Suggestion &suggestion, const QString &content, int visibility = 1);
    /// Refuses when there is no such suggestion.
    Suggestion &find(qint64 id);

    enum Status { pending, open, reviewing, adopted, shipped, rejected, duplicate };
    /// What the author gets, and whom adopting brings as much as its tier says.
    static constexpr int submitReward = 10;
    static constexpr int shipReward = 200;
    inline static const QMap<int, int> adoptRewards{{1, 300}, {2, 600}, {3, 1000}};

private:
    Suggestion &find(const Request &request, const Account *viewer);
    QJsonObject recordFor(const Suggestion &suggestion, const Account *viewer) const;
    QJsonObject list(const Request &request, const Account *viewer, bool areMine) const;
    QJsonObject vote(const Request &request, bool isFor);

    Accounts &m_accounts;
    Notifications &m_notifications;
    qint64 m_latestId = 0;
};

} // namespace standin
