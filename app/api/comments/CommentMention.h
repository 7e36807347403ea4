#pragma once

#include "core/record/Record.h"

/// Somebody who is named in a comment, and where.
struct CommentMention {
    Q_GADGET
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

    QString token() const;
};
