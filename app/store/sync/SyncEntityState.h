#pragma once

#include "core/record/Record.h"

/// What is exchanged with the server.
ENUMERATION(SyncEntity, document, folder)

/// In a conflict both sides have changed and the user must choose. After an error the next exchange tries again.
ENUMERATION(SyncState, local, pending, synced, conflict, error)

/// How a document or folder stands to its copy on the server. Times are milliseconds since 1970.
struct SyncEntityState {
    Q_GADGET
    FIELD(SyncEntity, entityType)
    FIELD(QString, entityId)
    /// Its name on the server.
    FIELD(QString, syncId)
    /// 0 until the server has it.
    FIELD(qint64, cloudRev)
    /// Counts the changes made here; syncedRev is the last of them that the server has.
    FIELD(qint64, localRev)
    FIELD(qint64, syncedRev)
    /// The content that both sides had last.
    FIELD(std::optional<QString>, baseHash)
    FIELD(SyncState, state)
    FIELD(std::optional<QString>, lastError)
    FIELD(std::optional<qint64>, syncedAt)
    FIELD(qint64, updatedAt)

    bool hasLocalChanges() const { return localRev > syncedRev; }
};
