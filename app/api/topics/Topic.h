#pragma once

#include "api/topics/TopicArtwork.h"

ENUMERATION(TopicStatus, reviewing, disabled, normal)
ENUM_CODES(TopicStatus, {reviewing, 2}, {disabled, 0}, {normal, 1})

/// What people talk about and make works for.
struct Topic {
    Q_GADGET
    /// Addresses of what it is about, each once.
    Q_PROPERTY(QStringList pictures READ pictures)
    FIELD(qint64, id)
    FIELD(QString, title)
    FIELD_FROM("intro summary", QString, intro)
    FIELD(QString, description)
    FIELD(QString, coverUrl)
    FIELD(QList<QString>, examplePicUrls)
    FIELD(TopicStatus, status)
    FIELD(std::optional<QString>, reviewRemark)
    FIELD(QString, creatorUuid)
    FIELD(std::optional<UserSummary>, creator)
    FIELD(std::optional<QDateTime>, publishedAt)
    FIELD(std::optional<QDateTime>, createdAt)
    FIELD(std::optional<QDateTime>, updatedAt)
    /// Some of them; Topics has all.
    FIELD(QList<TopicArtwork>, artworks)

    FIELD(qint64, likeCount)
    FIELD(qint64, followCount)
    FIELD(qint64, commentCount)
    /// By whoever is signed in.
    FIELD_FROM("liked isLiked", Mark, liked)
    FIELD_FROM("followed isFollowed", Mark, followed)

    QStringList pictures() const;

    bool operator==(const Topic &) const = default;

    void finishReading(const QJsonObject &json);
    void forgetMarks() { liked = followed = {}; }
};
