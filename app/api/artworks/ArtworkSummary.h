#pragma once

#include "api/people/UserSummary.h"
#include "core/record/SentDay.h"

ENUMERATION(ArtworkStatus, reviewing, normal, private_, takenDown)
ENUM_CODES(ArtworkStatus, {normal, 1}, {private_, 2}, {reviewing, 3}, {takenDown, 4})

/// A work that the community has, as lists keep it by the thousand.
struct ArtworkSummary {
    Q_GADGET
    /// Since when it is as it is.
    Q_PROPERTY(QString dayOfChange READ dayOfChange)
    FIELD(qint64, id)
    FIELD(QString, userUuid)
    FIELD(std::optional<UserSummary>, author)
    FIELD(QString, title)
    FIELD(std::optional<QString>, description)
    FIELD(QStringList, userTags)
    FIELD(QStringList, editorialTags)

    /// In cells.
    FIELD(int, gridCols)
    FIELD(int, gridRows)
    FIELD(int, colorCount)
    FIELD(int, visibleColorCount)
    FIELD(qint64, totalBeads)
    FIELD(bool, hasAnimation)
    FIELD(std::optional<QString>, previewUrl)
    FIELD(std::optional<QString>, animationPreviewUrl)
    FIELD(std::optional<QString>, coloringPreviewUrl)
    /// From 1 for an easy one to 4; 0 when nobody has told.
    FIELD(int, coloringDifficulty)
    FIELD(int, currentVersionNo, 1)
    /// Of the project in bytes; 0 when there is none.
    FIELD(qint64, fileSize)

    FIELD(bool, isOriginal, true)
    FIELD(bool, allowDownload, true)
    /// In credits.
    FIELD(int, downloadPrice, 2)
    FIELD(bool, allowBlueprint, true)
    FIELD(bool, allowColoring, true)
    FIELD(bool, allowRepost, true)
    FIELD(std::optional<QString>, sourceUrl)
    FIELD(std::optional<QString>, sourceLabel)
    FIELD(std::optional<qint64>, topicId)

    FIELD(qint64, likesCount)
    FIELD(qint64, viewsCount)
    FIELD(qint64, downloadsCount)
    FIELD(qint64, favoritesCount)
    FIELD(qint64, commentsCount)
    FIELD(qint64, homeworkCount)
    /// How many people have coloured it.
    FIELD(qint64, coloringCount)

    FIELD(ArtworkStatus, status)
    FIELD(std::optional<QDateTime>, publishedAt)
    FIELD(std::optional<QDateTime>, createdAt)
    FIELD(std::optional<QDateTime>, updatedAt)

    /// What whoever is signed in has to do with it, and with its author.
    FIELD_FROM("isLiked liked", Mark, isLiked)
    FIELD_FROM("isFavorited favorited", Mark, isFavorited)
    FIELD(Mark, isFollowed)
    FIELD(Mark, isBlocked)
    FIELD(bool, hasCompletedChallenge)
    /// In seconds.
    FIELD(std::optional<qint64>, challengeBestDuration)
    /// In a list of what he has seen or liked.
    FIELD(std::optional<QDateTime>, interactedAt)

    bool operator==(const ArtworkSummary &) const = default;

    QString dayOfChange() const { return sentDay(updatedAt ? updatedAt : createdAt); }

    /// Counts the beads of all colours when nobody has, and lets its author know the marks.
    void finishReading(const QJsonObject &json);
    /// Takes over what is told of its author.
    void updateAuthor(const QJsonObject &values);
    /// For another user, who has something else to do with it.
    void forgetMarks();
};
