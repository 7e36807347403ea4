#pragma once

#include "store/database/Connection.h"

/// A version of a document on its way to the server. It is noted before it goes, and until an answer comes: without
/// one, the server may have it or not.
struct SentVersion {
    Q_GADGET
    FIELD(QString, syncId)
    FIELD(qint64, localRev)
    /// Of the text that was sent. The server may have written it anew.
    FIELD(QString, hash)
    /// Of what the text says.
    FIELD(QString, fingerprint)
};

void noteSent(Connection &connection, const SentVersion &version);
/// The last one with this hash or fingerprint, if it was sent from here.
std::optional<SentVersion> sentVersion(Connection &connection, const QString &syncId, const QString &hash,
                                       const QString &fingerprint = {});
bool mayBeOnServer(Connection &connection, const QString &syncId);
void forgetSent(Connection &connection, const QString &syncId);
