#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// How users colour the works of others, and how long they take.
class Challenges {
public:
    Challenges(PathServer &server, Accounts &accounts, Artworks &artworks);

    struct Attempt {
        qint64 id;
        qint64 artworkId;
        /// The uuid of the account.
        QString player;
        int number;
        /// Once it has come to its end.
        std::optional<qint64> seconds = {};
    };
    QList<Attempt> attempts;
    /// The works whose projects only come with an attempt.
    QSet<qint64> withheld;

private:
    void answerPlayers(PathServer &server);
    void answerLists(PathServer &server);
    /// That of each player who has finished, the shortest first.
    QList<Attempt> bestAttempts(qint64 artworkId) const;
    QString projectOf(const Artworks::Work &work) const;
    void count(const Artworks::Work &work, const QString &viewer, QJsonObject &summary) const;

    const PathServer &m_server;
    Accounts &m_accounts;
    Artworks &m_artworks;
};

} // namespace standin
