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
        Review review = {};

        qint64 id() const { return fields["id"].toInteger(); }
    };
    /// The latest first.
    QList<Topic> topics;

    static constexpr int takenDown = 0;
    static constexpr int normal = 1;
    static constexpr int reviewing = 2;

    Topic &add(const Account &creator, const QString &title, const QString &intro = {}, int status = normal);
    /// Makes the works part of it.
    void fill(const Topic &topic, const QList<qint64> &artworks);
    /// Something to look at for people who try the program. They take the works that are there.
    void addSamples(const Account &creator);
    /// Refuses when there is no such topic.
    Topic &find(qint64 id);
    QJsonObject recordFor(const Topic &topic, const Account *viewer) const;

private:
    void answerReaders(PathServer &server);
    void answerAuthors(PathServer &server);

    Topic &find(const Request &request) { return find(request.ids.first().toLongLong()); }
    QJsonArray worksOf(const Topic &topic, const Account *viewer) const;

    Accounts &m_accounts;
    People &m_people;
    Artworks &m_artworks;
    Comments &m_comments;
    Notifications &m_notifications;
    qint64 m_latestId = 300;
};

} // namespace standin
