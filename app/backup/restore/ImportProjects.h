#pragma once

#include "core/record/Record.h"
#include "core/tasks/Progress.h"
#include "patterns/document/PatternDocument.h"

class Connection;

/// What becomes of a pattern that the library has already.
ENUMERATION(BackupConflict, keepBoth, replace)

struct ImportedProjects {
    int imported = 0;
    /// How many of them took the place of another.
    int replaced = 0;
};

/// Adds the folders and patterns of a backup that holds nothing else, completely or not at all. Throws a Failure, or
/// Canceled.
ImportedProjects importProjects(Connection &connection, const QString &path, BackupConflict conflict,
                                const Progress &progress = {});
/// Adds the one pattern of a project file.
ImportedProjects importProject(Connection &connection, const PatternDocument &document, BackupConflict conflict);
