#pragma once

#include "backup/file/BackupCounts.h"
#include "core/tasks/Progress.h"

/// What is known of a backup that can be restored.
struct CheckedBackup {
    enum Kind {
        Full,
        Projects, ///< only patterns and their folders, as older versions wrote it
        Other, ///< some other JSON, such as a single project
    };

    Kind kind = Other;
    QDateTime createdAt;
    /// What the file says that it holds.
    BackupCounts counts;
    /// An older version wrote it, so it may lack something.
    bool isLegacy = false;
    /// Patterns that were damaged already when the backup was made. Not all of their cells can be read.
    int damagedPatterns = 0;
};

/// Reads the whole file, so that restoring it can't fail for what is in it. Throws a Failure that tells the user what
/// is wrong, or Canceled.
CheckedBackup checkBackup(const QString &libraryFile, const QString &path, const Progress &progress = {});

/// What the file says of itself at its start. Nothing for what is no full backup.
std::optional<CheckedBackup> readBackupHead(const QString &path);
