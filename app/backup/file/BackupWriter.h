#pragma once

#include "backup/file/BackupCounts.h"
#include "core/tasks/Progress.h"

/// Writes all that the user made into a file, which is there afterwards only if it is whole. It shows one moment, while
/// the library changes on. Throws a Failure, or Canceled.
BackupCounts writeBackup(const QString &libraryFile, const QString &path, const Progress &progress = {});
