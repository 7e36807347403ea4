/*
 * Fills in what a notification's JSON spells in several ways or keeps in nested objects, and tells
 * which types concern comments.
 */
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
    // The first address that is not blank wins, and those of the target come before those of the
    // notification itself.
    for (const QJsonValue &address :
         {findValue(target, "previewUrl"), findValue(target, "coverUrl"), json["imageUrl"], json["image_url"]}) {
        if (const QString text = address.toString().trimmed(); !text.isEmpty())
            return text;
    }
    return {};
}

void Notification::finishReading(const QJsonObject &json)
{
    // This can set the flag but not clear it, so one that is already true survives an answer
    // without "isRead".
    isRead |= json["isRead"] == true || json["isRead"] == 1; // beside an "is_read" that says no
    if (!createdAt)
        createdAt = QDateTime::currentDateTime();
    // Without an id, the preview and the marks below keep their values, so a partial answer cannot
    // blank them.
    if (!json.contains("id")) // only a change
        return;
    previewUrl = firstAddress(json["target"].toObject(), json);
    isFollower = findValue(objectIn(json, {"sender", "actor"}), "isFollower") == true;
    const QJsonObject comment = objectIn(json, {"comment", "commentInfo"});
    const QJsonValue mark = findValue(comment, "isLiked");
    // A boolean on the comment decides, even a false one. Failing that, the root comment is asked,
    // and without either the mark is false.
    isCommentLiked = (mark.isBool() ? mark : findValue(objectIn(json, {"rootComment"}), "isLiked")).toBool();
    if (const QJsonValue count = findValue(comment, "likeCount"); count.isDouble())
        commentLikeCount = count.toInteger();
}
