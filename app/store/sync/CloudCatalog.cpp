/*
 * Keeps a local copy of the server's document list in the table sync_cloud_catalog. Pages from the
 * server pass through withLocalCopies, which carries over what the stored rows know of local
 * copies, and then reach storeCatalogEntry, which stamps the time of caching. Taking a page and
 * marking downloads each run in one transaction, so a failure midway doesn't leave half a list.
 */
#include "CloudCatalog.h"

QList<CloudCatalogEntry> cloudCatalog(Connection &connection)
{
    return connection.list<CloudCatalogEntry>("SELECT * FROM sync_cloud_catalog");
}

std::optional<CloudCatalogEntry> catalogEntry(Connection &connection, const QString &syncId)
{
    return connection.first<CloudCatalogEntry>("SELECT * FROM sync_cloud_catalog WHERE sync_id = ?", {syncId});
}

void storeCatalogEntry(Connection &connection, const CloudCatalogEntry &entry)
{
    QVariantMap row = writeRow(entry);
    row["cached_at"] = QDateTime::currentMSecsSinceEpoch();
    connection.store("sync_cloud_catalog", row);
}

void deleteCatalogEntry(Connection &connection, const QString &syncId)
{
    connection.execute("DELETE FROM sync_cloud_catalog WHERE sync_id = ?", {syncId});
}

/// The server's news together with what is known here.
static QList<CloudCatalogEntry> withLocalCopies(Connection &connection, QList<CloudCatalogEntry> page)
{
    // An entry without a stored row keeps what the page says. For the others, the stored preview
    // only fills a gap, while the stored download mark replaces whatever the page carries.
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
        // The old rows must be read before the DELETE below: afterwards catalogEntry would find
        // none, and the links to local copies would be lost.
        const auto entries = withLocalCopies(connection, page);
        connection.execute("DELETE FROM sync_cloud_catalog");
        for (const CloudCatalogEntry &entry : entries)
            storeCatalogEntry(connection, entry);
    });
}

void mergeCatalogPage(Connection &connection, const QList<CloudCatalogEntry> &page, const QStringList &deletedSyncIds)
{
    connection.transaction([&] {
        // Deletions go first. A sync id that is in both lists therefore ends up stored, but
        // without the local copy that its old row named.
        for (const QString &syncId : deletedSyncIds)
            deleteCatalogEntry(connection, syncId);
        for (const CloudCatalogEntry &entry : withLocalCopies(connection, page))
            storeCatalogEntry(connection, entry);
    });
}

void markCatalogDownloaded(Connection &connection, const QHash<QString, QString> &localIds)
{
    connection.transaction([&] {
        // An UPDATE makes no rows, so a sync id that the catalog doesn't hold is passed over.
        for (auto [syncId, localId] : localIds.asKeyValueRange())
            connection.execute("UPDATE sync_cloud_catalog SET downloaded = 1, local_doc_id = ? WHERE sync_id = ?",
                               {localId, syncId});
    });
}
