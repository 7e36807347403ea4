#pragma once

#include "standin/comments/Comments.h"

namespace standin {

/// What users talk about and publish works for.
class Topics {
public:
    Topics(PathServer &server, Accounts &accounts, People &people, Artworks &artworks, Comments &comments,
           Notifications &notifications);

    struct Topic {
        /// The uuid of the account.
        QString creator;
        /// As the server sends it to everybody. Its "id" names the topic.
        QJsonObject fields;
        /// The uuids of users.
        QSet<QString> likes = {};
        QSet<QString> followers = {};

        qint64 id() const { return fields["id"].toInteger(); }
    };
    /// The latest first.
    QList<Topic> topics;

    static constexpr int reviewing = 2;
    static constexpr int normal = 1;

    Topic &add(const Account &creator, const QString &title, const QString &intro = {}, int status = normal);
    /// Makes the works part of it.
    void fill(const Topic &topic, const QList<qint64> &artworks);
    /// Something to look at for people who try the program. They take the works that are there.
    void addSamples(const Account &creator);

private:
    void answerReaders(PathServer &server);
    void answerAuthors(PathServer &server);

    Topic &find(const Request &request);
    QJsonArray worksOf(const Topic &topic, const Account *viewer) const;
    QJsonObject recordFor(const Topic &topic, const Account *viewer) const;

    Accounts &m_accounts;
    People &m_people;
    Artworks &m_artworks;
    Comments &m_comments;
    Notifications &m_notifications;
    qint64 m_latestId = 300;
};

} // namespace standin
