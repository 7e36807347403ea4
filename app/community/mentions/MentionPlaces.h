#pragma once

#include "api/comments/CommentMention.h"
#include "api/people/UserSummary.h"

// People who are named in a text. Each is meant by a token such as "@Ann", and two of them may share one: then the
// first has the first occurrence, and the last all that are left. In "@Anna" nobody means "@Ann" when both are named.

/// The mention of a person who was chosen from a list.
CommentMention mentionOf(const UserSummary &person, const QString &nameless);

/// Those who are still named.
QList<CommentMention> stillMentioned(const QList<CommentMention> &mentions, const QString &text);
/// Those who are still named, each with the place where he is named first.
QList<CommentMention> placeMentions(const QList<CommentMention> &mentions, const QString &text);
/// The text without one of them, who is meant by his place in the list.
QString withoutMention(const QList<CommentMention> &mentions, qsizetype place, QString text);
