#pragma once

#include "core/record/Record.h"

class Connection;

/// What a backup holds: patterns, bead tasks, and colours in the stock.
struct BackupCounts {
    Q_GADGET
    FIELD(qint64, projects)
    FIELD(qint64, tasks)
    FIELD(qint64, beads)

    /// For the texts that name them.
    Q_INVOKABLE QVariantMap values() const { return {{"projects", projects}, {"tasks", tasks}, {"beads", beads}}; }

    bool operator==(const BackupCounts &) const = default;
};

/// What the library holds now.
BackupCounts countForBackup(Connection &connection);
