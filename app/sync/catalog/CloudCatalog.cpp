/*
 * Keeps the server's list of documents in sync_cloud_catalog, together with what only this side
 * knows of local copies. A whole reading goes from beginCatalog through mergeCatalogPage for its
 * pages to finishCatalog, with the same mark throughout. finishCatalog may only follow the last
 * page, as it deletes whatever the reading has not named.
 */
#include "CloudCatalog.h"

#include "store/sync/SyncMeta.h"

std::optional<CloudCatalogEntry> catalogEntry(Connection &connection, const QString &syncId)
{
    return connection.first<CloudCatalogEntry>("SELECT * FROM sync_cloud_catalog WHERE sync_id = ?", {syncId});
}

static void storeEntry(Connection &connection, const CloudCatalogEntry &entry, qint64 mark)
{
    QVariantMap row = writeRow(entry);
    // At least the mark, so that finishCatalog spares the entry even when the clock runs behind
    // it.
    row["cached_at"] = std::max(mark, QDateTime::currentMSecsSinceEpoch());
    connection.store("sync_cloud_catalog", row);
}

void storeCatalogEntry(Connection &connection, const CloudCatalogEntry &entry) { storeEntry(connection, entry, 0); }

void deleteCatalogEntry(Connection &connection, const QString &syncId)
{
    connection.execute("DELETE FROM sync_cloud_catalog WHERE sync_id = ?", {syncId});
}

/// The server's news together with what is known here.
static QList<CloudCatalogEntry> withLocalCopies(Connection &connection, QList<CloudCatalogEntry> page)
{
    for (CloudCatalogEntry &entry : page) {
        const auto known = catalogEntry(connection, entry.syncId);
        if (!known)
            continue;
        if (!entry.previewUrl)
            entry.previewUrl = known->previewUrl;
        if (known->localDocId)
            entry.localDocId = known->localDocId;
        entry.downloaded = known->downloaded;
    }
    return page;
}

qint64 beginCatalog(Connection &connection, const QString &userUuid)
{
    return connection.transaction([&] {
        // No user at all counts as another one, too. The cursor must go with the entries: reading
        // on from it would not bring back what is deleted here.
        if (syncMeta(connection, "catalog_user") != userUuid) {
            connection.execute("DELETE FROM sync_cloud_catalog");
            removeSyncMeta(connection, {"cursor", "tree_rev"});
            setSyncMeta(connection, "catalog_user", userUuid);
        }
        // Later than every entry, even if the clock was set back.
        const qint64 last = connection.value("SELECT max(cached_at) FROM sync_cloud_catalog").toLongLong();
        // With a newest entry of 5000 and a clock at 3000 the mark is 5001: entries of this
        // reading get 5001, and finishCatalog removes those left at 5000 or less.
        return std::max(last + 1, QDateTime::currentMSecsSinceEpoch());
    });
}

void mergeCatalogPage(Connection &connection, const QList<CloudCatalogEntry> &page, const QStringList &deletedSyncIds,
                      qint64 mark)
{
    connection.transaction([&] {
        // Deletions come first: an id in both lists ends up listed, but without what was known of
        // its local copy.
        for (const QString &syncId : deletedSyncIds)
            deleteCatalogEntry(connection, syncId);
        for (const CloudCatalogEntry &entry : withLocalCopies(connection, page))
            storeEntry(connection, entry, mark);
    });
}

void finishCatalog(Connection &connection, qint64 mark)
{
    connection.execute("DELETE FROM sync_cloud_catalog WHERE cached_at < ?", {mark});
}

void noteCloudVersion(Connection &connection, CloudCatalogEntry entry)
{
    if (const auto known = catalogEntry(connection, entry.syncId)) {
        if (known->cloudRev > entry.cloudRev)
            return;
        // Now entry is the known row and version holds the news. Only the four fields below are
        // taken from it, so sizes, preview and local copy survive.
        const CloudCatalogEntry version = std::exchange(entry, *known);
        entry.cloudRev = version.cloudRev;
        entry.contentHash = version.contentHash;
        entry.title = version.title;
        entry.folderSyncId = version.folderSyncId;
    }
    storeCatalogEntry(connection, entry);
}

void markCatalogDownloaded(Connection &connection, const QHash<QString, QString> &localIds)
{
    connection.transaction([&] {
        for (auto [syncId, localId] : localIds.asKeyValueRange())
            connection.execute("UPDATE sync_cloud_catalog SET downloaded = 1, local_doc_id = ? WHERE sync_id = ?",
                               {localId, syncId});
    });
}
