#pragma once

#include "store/database/Connection.h"

// What the exchange with the server remembers. Its keys: "cursor" and "tree_rev" (how much of the server's list is
// known), "last_sync_at", "auto_sync" ("0" when off), "device_id", "user_uuid", "restored" ("1" after a backup was
// restored: until the server's list is read whole, its copies may replace or delete nothing here).

std::optional<QString> syncMeta(Connection &connection, const QString &key);
/// 0 when there is none.
qint64 syncMetaNumber(Connection &connection, const QString &key);
void setSyncMeta(Connection &connection, const QString &key, const QString &value);

/// The name of this installation: the one under which its use is reported, if there is one, else one made once.
QString syncDeviceId(Connection &connection, const QString &trackedId);

/// Call it before every exchange with the registered user who is signed in. When that is another one than before, or
/// nobody knows who was before, all that is known of copies on the server is forgotten: no document is taken for
/// deleted there or sent over one of the new user's. Every document that has content stays.
void beginSyncOfUser(Connection &connection, const QString &userUuid);
