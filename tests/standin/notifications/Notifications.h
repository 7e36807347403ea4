#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// What users hear of each other and of the server, as messages that they can read.
class Notifications {
public:
    Notifications(PathServer &server, Accounts &accounts);

    enum Type {
        artworkCommented = 2,
        artworkFavorited = 3,
        artworkReviewPassed = 4,
        artworkReviewRejected = 5,
        artworkTakenDown = 6,
        artworkTipped = 9,
        commentReplied = 10,
        commentLiked = 11,
        commentMentioned = 12,
        topicLiked = 20,
        topicFollowed = 21,
        topicReviewPassed = 22,
        topicReviewRejected = 23,
        topicCommented = 24,
        userFollowed = 30,
        titleUnlocked = 40,
        systemNotice = 60,
        homeworkSubmitted = 70,
        homeworkLiked = 71,
        homeworkFeatured = 72,
        homeworkReviewPassed = 73,
        homeworkReviewRejected = 74,
        suggestionApproved = 80,
        suggestionStatus = 81,
        suggestionReply = 82,
    };
    /// What "target_type" says.
    enum Target { artwork = 1, topic = 2, suggestion = 9 };

    struct Message {
        qint64 id;
        /// The uuid of the account.
        QString receiver;
        /// The uuid of whoever it tells of, or nothing.
        QString sender;
        /// As the server sends it, but for what `details` add.
        QJsonObject fields;
        bool isRead = false;
        QDateTime time = QDateTime::currentDateTimeUtc();
    };
    /// The latest first.
    QList<Message> messages;

    /// Such as tell(work.owner, Notifications::artworkFavorited, {{"target_type", Notifications::artwork},
    /// {"target_id", work.id()}}, &account). Nobody hears of what they do themselves.
    void tell(const QString &receiver, Type type, const QJsonObject &fields = {}, const Account *sender = nullptr);
    qsizetype unreadOf(const Account &account) const;

    /// What others know for the receiver about a message, such as the picture of its work.
    QList<std::function<void(const Account &receiver, QJsonObject &record)>> details;

private:
    QJsonObject recordFor(const Account &receiver, const Message &message) const;
    /// The one that a request names, of those that its user has.
    Message &find(const Request &request);

    Accounts &m_accounts;
    qint64 m_latestId = 300;
};

} // namespace standin
