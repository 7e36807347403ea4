#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// What users have made after published works: one homework of each for each work.
class Homeworks {
public:
    Homeworks(PathServer &server, Accounts &accounts, People &people, Artworks &artworks);

    struct Homework {
        /// The uuid of the account.
        QString owner;
        qint64 artworkId;
        /// As the server sends it to everybody. Its "id" names it.
        QJsonObject submission;
        /// The uuids of users.
        QSet<QString> likes = {};

        qint64 id() const { return submission["id"].toInteger(); }
        bool isFeatured() const { return submission["is_featured"] == 1; }
    };
    /// The latest first.
    QList<Homework> homeworks;
    /// Others see a new one only once somebody has made its status 1.
    bool areReviewed = false;

    static constexpr int accepted = 1;
    static constexpr int pending = 2;
    static constexpr int refused = 3;

    /// Takes the place of the one that the account has for the work.
    Homework &submit(const Account &account, qint64 artworkId, const QJsonObject &fields);
    Homework &find(const Request &request);
    QJsonObject submissionFor(const Homework &homework, const Account *viewer) const;

private:
    void answerLists(PathServer &server);
    void answerOwners(PathServer &server);
    void answerVisitors(PathServer &server);

    /// What the viewer may see of them.
    QJsonArray listOf(const std::function<bool(const Homework &)> &isMeant, const Account *viewer) const;
    void tellOwner(const Homework &homework, Notifications::Type type, const Account &sender) const;

    Accounts &m_accounts;
    People &m_people;
    Artworks &m_artworks;
    qint64 m_latestId = 700;
};

} // namespace standin
