#pragma once

#include "store/database/Connection.h"

// What the exchange with the server remembers. Its keys:
// "user_uuid": in whose cloud the sync states stand.
// "catalog_user": who has signed in last. The library is his, and the catalogue the list of his cloud.
// "signed_out": "1" once he has signed out.
// "cursor": how far the list is known. Without it the catalogue may lack something.
// "farthest_cursor UUID": how far the list of this user was known to go, whoever has signed in since.
// "restored": "1" when this library or the cloud went back to an earlier time. Until the list is read whole, the
// cloud's copies may replace or delete nothing here.
// "tree_rev": there once the whole list was read.
// "last_sync_at", "device_id", and "auto_sync", which is "0" when off.

std::optional<QString> syncMeta(Connection &connection, const QString &key);
/// 0 when there is none.
qint64 syncMetaNumber(Connection &connection, const QString &key);
void setSyncMeta(Connection &connection, const QString &key, const QString &value);
void removeSyncMeta(Connection &connection, const QStringList &keys);

/// The name of this installation: the one under which its use is reported, if there is one, else one made once.
QString syncDeviceId(Connection &connection, const QString &trackedId);
