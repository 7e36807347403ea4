#pragma once

#include "store/sync/SyncEntityState.h"

/// Something deleted here of which the server must still be told.
struct SyncTombstone {
    Q_GADGET
    FIELD(SyncEntity, entityType)
    FIELD(QString, syncId)
    FIELD(std::optional<QString>, localId)
    FIELD(qint64, deletedAt)
    FIELD(qint64, cloudRev)
};
