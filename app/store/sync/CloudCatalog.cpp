#include "CloudCatalog.h"

static CloudCatalogEntry readEntry(const Row &row)
{
    CloudCatalogEntry entry;
    entry.syncId = row["sync_id"].toString();
    entry.title = row["title"].toString();
    entry.width = row["width"].toInt();
    entry.height = row["height"].toInt();
    entry.colorCount = row["color_count"].toInt();
    entry.sizeBytes = row["size_bytes"].toLongLong();
    entry.contentHash = row["content_hash"].toString();
    entry.cloudRev = row["cloud_rev"].toLongLong();
    entry.folderSyncId = row.optional<QString>("folder_sync_id");
    entry.previewUrl = row.optional<QString>("preview_url");
    if (const qint64 time = row["updated_at"].toLongLong())
        entry.updatedAt = QDateTime::fromMSecsSinceEpoch(time);
    entry.downloaded = row["downloaded"].toInt() == 1;
    entry.localDocId = row.optional<QString>("local_doc_id");
    return entry;
}

QList<CloudCatalogEntry> cloudCatalog(Connection &connection)
{
    return connection.list("SELECT * FROM sync_cloud_catalog", {}, readEntry);
}

std::optional<CloudCatalogEntry> catalogEntry(Connection &connection, const QString &syncId)
{
    return connection.first("SELECT * FROM sync_cloud_catalog WHERE sync_id = ?", {syncId}, readEntry);
}

void storeCatalogEntry(Connection &connection, const CloudCatalogEntry &entry)
{
    connection.store("sync_cloud_catalog",
                     {{"sync_id", entry.syncId},
                      {"title", entry.title},
                      {"width", entry.width},
                      {"height", entry.height},
                      {"color_count", entry.colorCount},
                      {"size_bytes", entry.sizeBytes},
                      {"content_hash", entry.contentHash},
                      {"cloud_rev", entry.cloudRev},
                      {"folder_sync_id", nullable(entry.folderSyncId)},
                      {"preview_url", nullable(entry.previewUrl)},
                      {"updated_at", entry.updatedAt ? entry.updatedAt->toMSecsSinceEpoch() : 0},
                      {"downloaded", entry.downloaded},
                      {"local_doc_id", nullable(entry.localDocId)},
                      {"cached_at", QDateTime::currentMSecsSinceEpoch()}});
}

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

void replaceCatalogWithPage(Connection &connection, const QList<CloudCatalogEntry> &page)
{
    connection.transaction([&] {
        const auto entries = withLocalCopies(connection, page);
        connection.execute("DELETE FROM sync_cloud_catalog");
        for (const CloudCatalogEntry &entry : entries)
            storeCatalogEntry(connection, entry);
    });
}

void mergeCatalogPage(Connection &connection, const QList<CloudCatalogEntry> &page, const QStringList &deletedSyncIds)
{
    connection.transaction([&] {
        for (const QString &syncId : deletedSyncIds)
            deleteCatalogEntry(connection, syncId);
        for (const CloudCatalogEntry &entry : withLocalCopies(connection, page))
            storeCatalogEntry(connection, entry);
    });
}

void markCatalogDownloaded(Connection &connection, const QHash<QString, QString> &localIds)
{
    connection.transaction([&] {
        for (auto [syncId, localId] : localIds.asKeyValueRange())
            connection.execute("UPDATE sync_cloud_catalog SET downloaded = 1, local_doc_id = ? WHERE sync_id = ?",
                               {localId, syncId});
    });
}
