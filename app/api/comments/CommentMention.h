#pragma once

#include "api/people/UserSummary.h"

/// Somebody who is named in a comment, and where.
struct CommentMention {
    Q_GADGET
    Q_PROPERTY(UserSummary person READ person)
    FIELD(QString, userUuid)
    /// The number in the address of the homepage.
    FIELD(std::optional<qint64>, publicId)
    FIELD(QString, username)
    FIELD(QString, nickname)
    /// What stands for him in the text, such as "@Ann".
    FIELD(std::optional<QString>, displayText)
    /// From the first letter to behind the last one.
    FIELD(std::optional<int>, start)
    FIELD(std::optional<int>, end)

    bool operator==(const CommentMention &) const = default;

    /// What names nobody stays plain text.
    void finishReading(const QJsonObject &)
    {
        if (userUuid.isEmpty() && !publicId)
            throw RecordError("a mention of nobody");
    }
    QString token() const;
    UserSummary person() const
    {
        return {.uuid = userUuid, .publicId = publicId, .username = username, .nickname = nickname};
    }
};
