#pragma once

#include "core/record/Record.h"

/// An announcement as operators write it. Its codes go back as they came.
struct AdminAnnouncement {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, title)
    FIELD(std::optional<QString>, content)
    FIELD(std::optional<QString>, imageUrl)
    FIELD(std::optional<qint64>, imageFileRecordId)
    /// See AnnouncementType and AnnouncementPriority. The server may have others.
    FIELD(int, type, 1)
    FIELD(int, priority)
    FIELD(int, status)
    FIELD(QString, updatedAt)

    enum Status { draft, published, takenDown };

    bool operator==(const AdminAnnouncement &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(title, content, imageUrl, type, priority, status); }
};
