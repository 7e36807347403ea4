/*
 * Completes the author of a comment from keys beside it, for answers that bring no author or only
 * part of one.
 */
#include "Comment.h"

/// The first of these that has a value.
static QString textOf(const QJsonObject &json, std::initializer_list<const char *> keys)
{
    for (const char *key : keys) {
        // Null and missing values are passed over, but an empty string counts and ends the search.
        if (const QJsonValue value = json[QLatin1String(key)]; !value.isNull() && !value.isUndefined())
            return FieldForm<QString>::read(value);
    }
    return {};
}

void Comment::finishReading(const QJsonObject &json)
{
    if (!author)
        author = UserSummary{.nickname = textOf(json, {"nickname", "author_name", "authorName"})};
    if (author->uuid.isEmpty())
        author->uuid = userUuid;
    // An avatar of mere spaces counts as none.
    if (author->avatar.value_or("").trimmed().isEmpty()) {
        const QString avatar = textOf(json, {"avatar", "author_avatar", "authorAvatar"});
        author->avatar = avatar.isEmpty() ? std::nullopt : std::optional(avatar);
    }
}
