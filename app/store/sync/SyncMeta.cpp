#include "SyncMeta.h"

#include "patterns/document/DocumentIds.h"

std::optional<QString> syncMeta(Connection &connection, const QString &key)
{
    const QVariant value = connection.value("SELECT value FROM sync_meta WHERE key = ?", {key});
    return value.isNull() ? std::nullopt : std::optional(value.toString());
}

qint64 syncMetaNumber(Connection &connection, const QString &key)
{
    return syncMeta(connection, key).value_or(QString()).toLongLong();
}

void setSyncMeta(Connection &connection, const QString &key, const QString &value)
{
    connection.store("sync_meta", {{"key", key}, {"value", value}});
}

QString syncDeviceId(Connection &connection, const QString &trackedId)
{
    if (!trackedId.isEmpty())
        return trackedId;
    QString id = syncMeta(connection, "device_id").value_or(QString());
    if (id.isEmpty()) {
        id = newId();
        setSyncMeta(connection, "device_id", id);
    }
    return id;
}

void beginSyncOfUser(Connection &connection, const QString &userUuid)
{
    if (syncMeta(connection, "user_uuid") == userUuid)
        return;
    connection.transaction([&] {
        connection.execute("DELETE FROM sync_meta WHERE key IN ('cursor', 'tree_rev', 'last_sync_at')");
        connection.execute("DELETE FROM sync_cloud_catalog");
        connection.execute("DELETE FROM sync_tombstone");
        connection.execute("DELETE FROM sync_entity_state");
        // Documents of which only the server has the content.
        connection.execute("DELETE FROM documents WHERE doc_type = 'cloud'"
                           " AND id NOT IN (SELECT doc_id FROM animation_frames)");
        connection.execute("UPDATE documents SET doc_type = 'local' WHERE doc_type = 'cloud'");
        setSyncMeta(connection, "user_uuid", userUuid);
    });
}
