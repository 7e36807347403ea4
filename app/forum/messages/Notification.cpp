#include "Notification.h"

bool Notification::isAboutComment() const
{
    using enum NotificationType;
    return type == artworkCommented || type == commentReplied || type == commentMentioned || type == topicCommented
        || type == commentLiked;
}

/// What the first of these keys holds.
static QJsonObject objectIn(const QJsonObject &json, std::initializer_list<const char *> keys)
{
    for (const char *key : keys) {
        if (const QJsonValue value = findValue(json, key); value.isObject())
            return value.toObject();
    }
    return {};
}

static QString firstAddress(const QJsonObject &target, const QJsonObject &json)
{
    for (const QJsonValue &address :
         {findValue(target, "previewUrl"), findValue(target, "coverUrl"), json["imageUrl"], json["image_url"]}) {
        if (const QString text = address.toString().trimmed(); !text.isEmpty())
            return text;
    }
    return {};
}

void Notification::finishReading(const QJsonObject &json)
{
    isRead |= json["isRead"] == true || json["isRead"] == 1; // beside an "is_read" that says no
    if (!createdAt)
        createdAt = QDateTime::currentDateTime();
    if (!json.contains("id")) // only a change
        return;
    previewUrl = firstAddress(json["target"].toObject(), json);
    isFollower = valueIn<bool>(objectIn(json, {"sender", "actor"}), "isFollower");
    const QJsonObject comment = objectIn(json, {"comment", "commentInfo"});
    isCommentLiked = valueIn<Mark>(comment, "isLiked", valueIn<Mark>(objectIn(json, {"rootComment"}), "isLiked"));
    commentLikeCount = valueIn<std::optional<qint64>>(comment, "likeCount");
}
