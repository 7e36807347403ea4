#pragma once

#include "sync/review/VersionDifference.h"

/// What a line of the review tells.
ENUMERATION(ReviewKind, header, conflict, localNew, localModified, localDeleted, folderNew, folderModified,
            folderDeleted, cloudNew, cloudModified, cloudDeleted, more)

/// The parts of the review, which are also its tabs. "all" is none.
ENUMERATION(ReviewSection, all, conflict, local, cloud)

/// A line of the review: the head of a section, a difference, or what leads to those left out.
struct ReviewRow {
    Q_GADGET
    FIELD(QString, id)
    FIELD(ReviewKind, kind)
    FIELD(ReviewSection, section)
    /// For heads, and for what leads on.
    FIELD(int, count)

    FIELD(QString, title)
    /// The work here, if it is one, and how often it has changed.
    FIELD(QString, documentId)
    FIELD(qint64, localRev)
    FIELD(int, width)
    FIELD(int, height)
    FIELD(std::optional<QDateTime>, changedAt)

    /// The version in the cloud, if there is one. Of a change here, only the hash tells which one it was made of.
    FIELD(QString, syncId)
    FIELD(QString, contentHash)
    FIELD(QString, previewUrl)
    FIELD(int, colorCount)
    FIELD(qint64, sizeBytes)
    FIELD(std::optional<QDateTime>, cloudChangedAt)
    /// The cloud's version lies here, too.
    FIELD(bool, downloaded)
    /// Of a conflict.
    FIELD(QList<VersionDifference>, differences)

    bool operator==(const ReviewRow &) const = default;
};
