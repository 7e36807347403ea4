/*
 * Keeps small facts about the exchange as texts in the table sync_meta, by key; numbers are parsed
 * from these texts on reading.
 */
#include "SyncMeta.h"

#include "patterns/document/DocumentIds.h"

std::optional<QString> syncMeta(Connection &connection, const QString &key)
{
    const QVariant value = connection.value("SELECT value FROM sync_meta WHERE key = ?", {key});
    return value.isNull() ? std::nullopt : std::optional(value.toString());
}

qint64 syncMetaNumber(Connection &connection, const QString &key)
{
    // A missing key and a text that is no number both give 0.
    return syncMeta(connection, key).value_or(QString()).toLongLong();
}

void setSyncMeta(Connection &connection, const QString &key, const QString &value)
{
    connection.store("sync_meta", {{"key", key}, {"value", value}});
}

QString syncDeviceId(Connection &connection, const QString &trackedId)
{
    // A tracked id wins and is not stored, so an id made here earlier stays in the table and
    // counts again once there is no tracked one.
    if (!trackedId.isEmpty())
        return trackedId;
    QString id = syncMeta(connection, "device_id").value_or(QString());
    if (id.isEmpty()) {
        id = newId();
        setSyncMeta(connection, "device_id", id);
    }
    return id;
}

void removeSyncMeta(Connection &connection, const QStringList &keys)
{
    connection.execute("DELETE FROM sync_meta WHERE key IN (SELECT value FROM json_each(?))", {idList(keys)});
}
