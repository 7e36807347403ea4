#pragma once

#include "api/artworks/PhotoImage.h"
#include "api/homework/FinishedPiece.h"
#include "api/people/UserSummary.h"

ENUMERATION(HomeworkStatus, accepted, pending, rejected)
ENUM_CODES(HomeworkStatus, {accepted, 1}, {pending, 2}, {rejected, 3})

/// Photos of what somebody has made after a published work.
struct HomeworkSubmission : FinishedPiece {
    Q_GADGET
    /// The address of the photo that stands for all; may be empty.
    Q_PROPERTY(QString cover READ cover)
    Q_PROPERTY(QVariant photos READ photosForQml)
    Q_PROPERTY(int photoCount READ photoCount)

    FIELD(qint64, id)
    FIELD(qint64, artworkId)
    FIELD(QString, userUuid)
    FIELD(std::optional<UserSummary>, user)
    FIELD(QString, content)
    FIELD(QList<PhotoImage>, images)
    FIELD(std::optional<QString>, coverUrl)
    FIELD(std::optional<qint64>, coverFileRecordId)
    /// Lists may send fewer images than there are.
    FIELD(int, imageCount)
    FIELD(qint64, likesCount)
    /// By the author of the work.
    FIELD(bool, isFeatured)
    /// The author of the work has made it himself.
    FIELD(bool, isAuthorWork)
    FIELD(std::optional<QDateTime>, createdAt)

    FIELD(HomeworkStatus, status)
    /// What the first look at the photos has found: 2 refused, 3 uncertain, 4 failed.
    FIELD(int, aiReviewStatus)
    FIELD(std::optional<QString>, aiReviewReason)

    /// By whoever is signed in.
    FIELD(Mark, isLiked)

    QString cover() const;
    /// The images, or the cover where there is nothing else.
    QList<PhotoImage> photos() const;
    QVariant photosForQml() const { return FieldForm<QList<PhotoImage>>::show(photos()); }
    int photoCount() const { return imageCount > 0 ? imageCount : int(photos().size()); }

    bool operator==(const HomeworkSubmission &) const = default;

    void finishReading(const QJsonObject &)
    {
        if (user && userUuid.isEmpty())
            userUuid = user->uuid;
    }
    void forgetMarks() { isLiked = {}; }
};
