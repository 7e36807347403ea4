#pragma once

#include "backup/file/BackupCounts.h"
#include "core/tasks/Progress.h"

/// Puts what a full backup holds in the place of what the library has, completely or not at all. Answers what there is
/// now. Throws a Failure, or Canceled.
BackupCounts restoreBackup(Connection &connection, const QString &libraryFile, const QString &path,
                           const Progress &progress = {});
