#pragma once

#include "api/comments/CommentMention.h"
#include "api/comments/CommentTarget.h"

/// What somebody has written, on its way to the server.
struct NewComment {
    CommentTarget target;
    QString content;
    QString imageUrl;
    /// The comment that it answers, or 0.
    qint64 replyToId = 0;
    /// The one at the top of the thread that it belongs to, or 0.
    qint64 topId = 0;
    /// With their places in the content, and nobody twice.
    QList<CommentMention> mentions;

    bool operator==(const NewComment &) const = default;
};
