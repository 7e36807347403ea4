#pragma once

#include "store/database/Connection.h"
#include "store/sync/SyncTombstone.h"

// The sync states of documents and folders: database.run(markPending, SyncEntity::document, id).

std::optional<SyncEntityState> syncState(Connection &connection, SyncEntity entity, const QString &id);
std::optional<SyncEntityState> syncStateBySyncId(Connection &connection, SyncEntity entity, const QString &syncId);
QList<SyncEntityState> syncStates(Connection &connection, SyncEntity entity);
/// The documents to send, without those in conflict and those whose content is only on the server.
QList<SyncEntityState> pendingDocumentStates(Connection &connection);

void storeSyncState(Connection &connection, const SyncEntityState &state);
void deleteSyncState(Connection &connection, SyncEntity entity, const QString &id);
/// Makes the state if there is none, under the given sync id or a new one.
SyncEntityState ensureSyncState(Connection &connection, SyncEntity entity, const QString &id,
                                const std::optional<QString> &syncId);

/// Notes a change made here, unless only the server has the document's content.
void markPending(Connection &connection, SyncEntity entity, const QString &id);
/// Notes that the present user has changed what the other users of this library may have in their clouds. They did not
/// draw it: when they come back, they are asked which version of a document they want.
void markPendingForOthers(Connection &connection, SyncEntity entity, const QString &id);
/// The server has the local revision syncedRev. Changes made since then stay pending.
void markSynced(Connection &connection, SyncEntity entity, const QString &id, qint64 cloudRev,
                const QString &contentHash, qint64 syncedRev);
/// What is not given stays as it was.
void markConflict(Connection &connection, const QString &documentId, const std::optional<QString> &cloudHash,
                  const std::optional<qint64> &cloudRev, const std::optional<QString> &error);
void markError(Connection &connection, const QString &documentId, const QString &error);
/// The server lost the document, or the user keeps both versions: it will be sent as a new one.
void restartAsNewUpload(Connection &connection, const QString &documentId);
/// The server keeps the document that it has under this name. If the one here was parted from it and is not sent yet,
/// it belongs to it again, or there would be two.
void joinAgain(Connection &connection, const QString &syncId);
/// The documents here are those of an earlier time: whatever is known of the cloud speaks of others.
void noteRestored(Connection &connection);
/// Damage has taken parts of these documents. Those that nobody has changed here come from the cloud once more, and the
/// user is asked before the others take the place of what it has.
void noteDamaged(Connection &connection, const QStringList &documentIds);
/// Marks what no exchange has ever looked at.
void enrollUnsynced(Connection &connection, SyncEntity entity);

/// Forgets the state of something deleted here, and remembers to tell the server if it had a copy.
void recordRemoval(Connection &connection, SyncEntity entity, const QString &id);
QList<SyncTombstone> pendingTombstones(Connection &connection);
void deleteTombstone(Connection &connection, SyncEntity entity, const QString &syncId);
