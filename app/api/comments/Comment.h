#pragma once

#include "api/comments/CommentMention.h"
#include "api/people/UserSummary.h"

/// A comment, or an answer to one.
struct Comment {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, userUuid)
    FIELD(QString, content)
    FIELD(std::optional<QString>, imageUrl)
    FIELD(qint64, replyCount)
    FIELD(qint64, likeCount)
    /// By whoever is signed in.
    FIELD(Mark, isLiked)
    FIELD(std::optional<QDateTime>, createdAt)
    FIELD_FROM("author user creator", std::optional<UserSummary>, author)
    /// Whom it answers, if that was an answer itself.
    FIELD(std::optional<UserSummary>, replyToUser)
    FIELD(QList<CommentMention>, mentions)
    /// The comment at the top of its thread, or 0 for that one itself. Only the list it came with tells.
    qint64 topId = 0;

    bool operator==(const Comment &) const = default;

    /// The author may stand in the comment itself.
    void finishReading(const QJsonObject &json);
    qint64 threadId() const { return topId > 0 ? topId : id; }
};
