#pragma once

#include "api/people/UserSummary.h"
#include "core/record/SentDay.h"

ENUMERATION(NotificationType, systemNotice, artworkLiked, artworkCommented, artworkFavorited, artworkReviewPassed,
            artworkReviewRejected, artworkTakenDown, artworkMilestone, artworkRecommended, artworkTipped,
            commentReplied, commentLiked, commentMentioned, topicLiked, topicFollowed, topicReviewPassed,
            topicReviewRejected, topicCommented, userFollowed, userMilestone, titleUnlocked, levelUp, creditsEarned,
            homeworkSubmitted, homeworkLiked, homeworkFeatured, homeworkReviewPassed, homeworkReviewRejected,
            suggestionApproved, suggestionStatus, suggestionReply)
ENUM_CODES(NotificationType, {artworkCommented, 2}, {artworkFavorited, 3}, {artworkReviewPassed, 4},
           {artworkReviewRejected, 5}, {artworkTakenDown, 6}, {artworkMilestone, 7}, {artworkRecommended, 8},
           {artworkTipped, 9}, {commentReplied, 10}, {commentLiked, 11}, {commentMentioned, 12}, {topicLiked, 20},
           {topicFollowed, 21}, {topicReviewPassed, 22}, {topicReviewRejected, 23}, {topicCommented, 24},
           {userFollowed, 30}, {userMilestone, 31}, {titleUnlocked, 40}, {levelUp, 41}, {creditsEarned, 51},
           {homeworkSubmitted, 70}, {homeworkLiked, 71}, {homeworkFeatured, 72}, {homeworkReviewPassed, 73},
           {homeworkReviewRejected, 74}, {suggestionApproved, 80}, {suggestionStatus, 81}, {suggestionReply, 82})

/// What a notification leads to.
ENUMERATION(NotificationTarget, none, artwork, topic, credits, suggestion)
ENUM_CODES(NotificationTarget, {artwork, 1}, {topic, 2}, {credits, 7}, {suggestion, 9})

/// What the user hears of others, or of the server.
struct Notification {
    Q_GADGET
    /// Whether what can be liked about it is a comment.
    Q_PROPERTY(bool isAboutComment READ isAboutComment)
    Q_PROPERTY(QDateTime sentAt READ sentAt)
    FIELD(qint64, id)
    FIELD(NotificationType, type)
    FIELD(NotificationTarget, targetType)
    /// This id and those below are 0 when there is none.
    FIELD(qint64, targetId)
    FIELD(qint64, homeworkId)
    FIELD(qint64, commentId)
    FIELD(qint64, rootCommentId)
    FIELD(QString, content)
    FIELD(bool, isRead)
    FIELD(std::optional<QDateTime>, createdAt)
    FIELD_FROM("sender actor", std::optional<UserSummary>, sender)
    /// Whether the sender follows the user.
    FIELD(bool, isFollower)
    /// Whether the user likes the work that it is about.
    FIELD(Mark, isLiked)
    /// Whether the user likes the comment that it is about, and how many do, if the server tells.
    FIELD(Mark, isCommentLiked)
    FIELD(std::optional<qint64>, commentLikeCount)
    /// Empty when there is nothing to show.
    FIELD(QString, previewUrl)

    bool isAboutComment() const;
    QDateTime sentAt() const { return sentTime(createdAt.value_or(QDateTime())); }

    bool operator==(const Notification &) const = default;

    void finishReading(const QJsonObject &json);
};
