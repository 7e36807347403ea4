/*
 * Remembers versions of documents in sync_versions, by sync id and hash, so that a later merge can
 * find the one both sides started from. Versions are added by keepVersion; once an exchange has
 * succeeded, noteCommonVersion marks one as common and drops the rest. When the cloud has
 * something new, commonVersion looks for the base, first in that mark and then among the versions
 * noted in sync_sent.
 */
#include "KnownVersions.h"

#include "patterns/sync/SyncPayload.h"

KnownVersion KnownVersion::of(const PatternDocument &document, const QString &folderSyncId, const QString &syncId,
                              const QString &hash)
{
    KnownVersion version;
    version.syncId = syncId;
    version.hash = hash;
    version.name = document.name;
    version.folderSyncId = folderSyncId;
    version.designStage = document.designStage;
    // Without frames there is no fingerprint to take, and the empty string marks the drawing as
    // unknown.
    version.drawing = document.frames.isEmpty() ? QString() : drawingFingerprint(document);
    version.publishState = document.publishState;
    version.artworkId = document.artworkId;
    version.publishedRevision = document.publishedRevision;
    version.publishedPicture = document.publishedPicture;
    return version;
}

void keepVersion(Connection &connection, const KnownVersion &version) { connection.add("sync_versions", version); }

std::optional<KnownVersion> knownVersion(Connection &connection, const QString &syncId, const QString &hash)
{
    return connection.first<KnownVersion>("SELECT * FROM sync_versions WHERE sync_id = ? AND hash = ?", {syncId, hash});
}

std::optional<KnownVersion> commonVersion(Connection &connection, const SyncEntityState &state,
                                          const KnownVersion &cloud)
{
    // A state without a base hash equals no hash, so outside a conflict it also rules out the
    // marked version.
    auto common =
        connection.first<KnownVersion>("SELECT * FROM sync_versions WHERE sync_id = ? AND is_common", {state.syncId});
    // Another program may have exchanged the document since. Of a conflict, the state names the version in the cloud.
    if (common && state.state != SyncState::conflict && state.baseHash != common->hash)
        common.reset();
    // An equal drawing settles it, and the sent versions needn't be searched.
    if (common && common->drawing == cloud.drawing)
        return common;
    // When an answer was lost, somebody may have gone on from what was sent. Its drawing proves that it has arrived.
    const auto sent = connection.first<KnownVersion>("SELECT sync_versions.* FROM sync_versions JOIN sync_sent USING "
                                                     "(sync_id, hash) WHERE sync_id = ? AND drawing = ?",
                                                     {state.syncId, cloud.drawing});
    // With no sent version to match, the marked one is still the base, although the cloud's
    // drawing has moved on from it.
    return sent ? sent : common;
}

void forgetVersions(Connection &connection, const QString &syncId)
{
    connection.execute("DELETE FROM sync_versions WHERE sync_id = ?", {syncId});
}

void noteCommonVersion(Connection &connection, const QString &syncId, const QString &hash)
{
    // The others must go first, because the UPDATE below goes by sync id alone and would mark them
    // as common too. If this hash was never kept, no version remains.
    connection.execute("DELETE FROM sync_versions WHERE sync_id = ? AND hash != ?", {syncId, hash});
    connection.execute("UPDATE sync_versions SET is_common = 1 WHERE sync_id = ?", {syncId});
}
