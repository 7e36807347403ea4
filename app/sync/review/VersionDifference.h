#pragma once

#include "sync/comparison/SyncComparison.h"
#include "sync/comparison/TwoSides.h"

/// What the two versions of a conflict say differently. A drawing has no words for it.
struct VersionDifference {
    Q_GADGET
    FIELD(DocumentPart, part)
    FIELD(QString, here)
    FIELD(QString, cloud)

    bool operator==(const VersionDifference &) const = default;
};

/// By the ids of the documents, as far as somebody has looked at the cloud's versions. Folders are named by their
/// paths, which are empty for the library itself.
QHash<QString, QList<VersionDifference>> conflictDifferences(Connection &connection,
                                                             const QList<SyncConflict> &conflicts);
