/*
 * Describes the works in the recycle bin and the pages in which the server lists them.
 */
#pragma once

#include "core/record/Record.h"
#include "core/record/SentDay.h"

/// A work in the cloud's recycle bin.
struct TrashItem {
    Q_GADGET
    Q_PROPERTY(QDateTime sentDeletion READ sentDeletion)
    FIELD(QString, syncId)
    FIELD(QString, title)
    FIELD(int, width)
    FIELD(int, height)
    FIELD_FROM("size sizeBytes", qint64, sizeBytes)
    FIELD(QString, contentHash)
    FIELD(std::optional<QString>, folderSyncId)
    FIELD(std::optional<QDateTime>, deletedAt)

    QDateTime sentDeletion() const { return sentTime(deletedAt.value_or(QDateTime())); }

    bool operator==(const TrashItem &) const = default;
};

// The total may be missing even when hasMore is set; CloudTrash then goes by the number of items.
// Without word from the server, retentionDays is 30.
struct TrashPage {
    Q_GADGET
    FIELD(QList<TrashItem>, items)
    FIELD(std::optional<int>, total)
    /// How long the server keeps them.
    FIELD(int, retentionDays, 30)
    FIELD(bool, hasMore)
};
