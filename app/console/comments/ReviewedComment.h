/*
 * Describes a comment as the review queue and its detail view read it, with the codes that the
 * server uses for status and stage. judged() leaves out what does not bear on a decision, such as
 * the author and the title of the target, whereas the comparison takes in every field.
 */
#pragma once

#include "api/comments/CommentTarget.h"
#include "api/people/UserSummary.h"
#include "core/record/SentDay.h"

// The codes do not follow the order of the names: reviewing comes first here but has the code 2.
// Convert with codeOf(), not with a cast.
ENUMERATION(CommentModerationStatus, reviewing, normal, selfOnly, takenDown)
ENUM_CODES(CommentModerationStatus, {normal, 1}, {reviewing, 2}, {selfOnly, 3}, {takenDown, 4})

ENUMERATION(CommentModerationStage, pending, aiReview, manualReview, completed)
ENUM_CODES(CommentModerationStage, {pending, 0}, {aiReview, 1}, {manualReview, 2}, {completed, 3})

/// A comment as moderators get it.
struct ReviewedComment {
    Q_GADGET
    Q_PROPERTY(QString createdOn READ createdOn)
    FIELD(qint64, id)
    /// See CommentTarget. The server may have others.
    FIELD(int, targetType)
    FIELD(qint64, targetId)
    FIELD(QString, targetTitle)
    FIELD(QString, content)
    FIELD(std::optional<QString>, imageUrl)
    FIELD(std::optional<qint64>, replyToId)
    FIELD(CommentModerationStatus, status)
    FIELD(CommentModerationStage, reviewStage)
    FIELD(std::optional<QDateTime>, createdAt)
    FIELD_FROM("user author", std::optional<UserSummary>, author)

    QString createdOn() const { return sentDay(createdAt); }

    bool operator==(const ReviewedComment &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(status, reviewStage, content, imageUrl); }

    // A nested "target" object wins over a plain targetTitle. If that object has no title,
    // targetTitle becomes empty.
    void finishReading(const QJsonObject &json)
    {
        if (json["target"].isObject())
            targetTitle = json["target"]["title"].toString();
    }
};
