#pragma once

#include "store/database/Connection.h"
#include "store/sync/SyncTombstone.h"
#include "sync/catalog/CloudCatalogEntry.h"

/// A work deleted here, and the copy that the cloud still has of it.
struct LocalDeletion {
    Q_GADGET
    FIELD(SyncTombstone, tombstone)
    FIELD(std::optional<CloudCatalogEntry>, cloud)
};

/// A folder made, changed or deleted here. A deleted one has no name any more.
struct FolderChange {
    Q_GADGET
    FIELD(QString, name)
    FIELD(bool, isNew)
    FIELD(bool, isDeleted)
};

/// A work changed on both sides, so that the user must choose. Without an entry, the cloud has deleted it.
struct SyncConflict {
    Q_GADGET
    FIELD(SyncEntityState, state)
    FIELD(std::optional<CloudCatalogEntry>, cloud)
};

/// What differs between the works here and those in the cloud, as far as its list is known here. A work that changed on
/// both sides stands among the changes of both, until its versions have been looked at and turn out to be in conflict.
struct SyncComparison {
    Q_GADGET
    FIELD(QList<SyncEntityState>, localModified)
    FIELD(QList<SyncEntityState>, localNew)
    FIELD(QList<LocalDeletion>, localDeletions)
    FIELD(QList<FolderChange>, folderChanges)
    FIELD(QList<SyncConflict>, conflicts)
    FIELD(QList<CloudCatalogEntry>, cloudNew)
    FIELD(QList<CloudCatalogEntry>, cloudUpdated)
    /// Made up from what is here, as the cloud does not have them any more.
    FIELD(QList<CloudCatalogEntry>, cloudDeleted)
    /// Of the new ones here, those that were here before the user's account: he must say whether they shall go into his
    /// cloud.
    FIELD(int, undecided)
    /// All works here, also those whose content is still in the cloud.
    FIELD(int, localDocumentCount)

    int localChangeCount() const
    {
        return int(localModified.size() + localNew.size() + localDeletions.size() + folderChanges.size());
    }
    int cloudChangeCount() const { return int(cloudNew.size() + cloudUpdated.size() + cloudDeleted.size()); }
};

/// Reads no more than what differs.
SyncComparison compareWithCloud(Connection &connection);
