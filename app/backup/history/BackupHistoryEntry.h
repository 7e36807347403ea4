#pragma once

#include "backup/file/BackupCounts.h"

ENUMERATION(BackupSource, local, cloud)

/// A backup that can be restored.
struct BackupHistoryEntry {
    Q_GADGET
    FIELD(QString, id)
    FIELD(BackupSource, source)
    FIELD(QDateTime, createdAt, QDateTime::fromMSecsSinceEpoch(0))
    FIELD_FROM("sizeBytes fileSize", qint64, sizeBytes)
    FIELD(BackupCounts, counts)
    /// Of one on the server.
    FIELD(std::optional<QString>, fileUrl)
    /// Of one in the program's own folder.
    FIELD(std::optional<QString>, fileName)
    /// Else the user has put that there himself.
    FIELD(bool, isMadeHere)
};
