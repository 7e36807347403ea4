#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// What users say about works and topics.
class Comments {
public:
    Comments(PathServer &server, Accounts &accounts, People &people, Artworks &artworks, Notifications &notifications);

    struct Comment {
        qint64 id;
        /// The kind and the id of what it is about.
        std::pair<int, qint64> target;
        /// The uuid of the account.
        QString author;
        /// Content, picture and mentions, as they were sent.
        QJsonObject fields;
        /// The comment that it answers, or 0.
        qint64 replyToId = 0;
        QDateTime time = QDateTime::currentDateTimeUtc();
        /// The uuids of users.
        QSet<QString> likes = {};
        Review review = {};

        int status() const { return fields["status"].toInt(normal); }
    };
    /// The oldest first.
    QList<Comment> comments;

    /// What "status" says. The author himself sees all but those that are taken down.
    static constexpr int normal = 1;
    static constexpr int reviewing = 2;
    static constexpr int selfOnly = 3;
    static constexpr int takenDown = 4;
    /// The stages of a review.
    enum Stage { pending, aiReview, manualReview, completed };

    static constexpr int ofArtwork = 1;
    static constexpr int ofTopic = 2;
    /// The uuid of whoever has begun a topic; nothing when there is none.
    std::function<QString(qint64 topic)> creatorOfTopic;

    Comment &add(const Account &author, qint64 artwork, const QString &content, qint64 replyToId = 0);
    Comment &find(const QString &id);
    /// What the viewer gets of it in lists.
    QJsonObject recordFor(const Comment &comment, const Account *viewer) const;
    qsizetype count(const std::pair<int, qint64> &target) const;
    /// Tells whoever it answers, or else whose work or topic it is about, and those whom it names.
    void tellOf(const Comment &comment) const;

private:
    void answerAuthors(PathServer &server);

    /// The uuid of whoever made what a comment is about; nothing when that is gone.
    QString ownerOf(const std::pair<int, qint64> &target) const;
    void tell(const QString &receiver, Notifications::Type type, const Comment &comment, const QString &sender) const;
    /// The comment at the top of its thread.
    const Comment &topOf(const Comment &comment) const;
    QJsonObject list(const Request &request) const;
    QJsonObject relatedPeople(const Request &request) const;

    Accounts &m_accounts;
    People &m_people;
    Artworks &m_artworks;
    Notifications &m_notifications;
    qint64 m_latestId = 700;
};

} // namespace standin
