/*
 * Notes in sync_sent which versions have been sent, so that one coming back from the server can be
 * recognised as sent from here.
 */
#include "SentVersions.h"

void noteSent(Connection &connection, const SentVersion &version) { connection.store("sync_sent", version); }

std::optional<SentVersion> sentVersion(Connection &connection, const QString &syncId, const QString &hash,
                                       const QString &fingerprint)
{
    // The hash fails to match when the server has rewritten the text; the fingerprint can still
    // match then. Of several matches, the highest local revision wins.
    return connection.first<SentVersion>("SELECT * FROM sync_sent WHERE sync_id = ? AND (hash = ? OR fingerprint = ?)"
                                         " ORDER BY local_rev DESC LIMIT 1",
                                         {syncId, hash, fingerprint});
}

bool mayBeOnServer(Connection &connection, const QString &syncId)
{
    // What counts is that a row exists, whichever version it notes.
    return connection.value("SELECT 1 FROM sync_sent WHERE sync_id = ?", {syncId}).isValid();
}

void forgetSent(Connection &connection, const QString &syncId)
{
    connection.execute("DELETE FROM sync_sent WHERE sync_id = ?", {syncId});
}
