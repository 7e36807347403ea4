#pragma once

#include "patterns/document/PatternDocument.h"
#include "store/sync/KnownVersions.h"
#include "store/sync/SentVersions.h"
#include "store/sync/SyncEntityState.h"
#include "sync/catalog/CloudCatalogEntry.h"

#include <QJsonObject>

/// A document with all that is sent with it.
struct PushSource {
    SyncEntityState state;
    PatternDocument document;
    std::optional<QString> folderSyncId;
};

/// A document on its way into the cloud.
struct PushItem {
    /// As the server takes it. Without the content if that is so large that it goes first, as a file.
    QJsonObject json;
    QByteArray largeContent;
    qint64 size = 0;
    SentVersion sent;
    KnownVersion version;
    /// It went before, and no answer came.
    bool wasSent = false;
    /// What the cloud will list. The server answers its revision and hash.
    CloudCatalogEntry entry;
};

PushItem makePushItem(const PushSource &source);

/// What the server made of it.
struct PushResult {
    Q_GADGET
    FIELD(QString, syncId)
    FIELD(bool, ok)
    FIELD(qint64, rev)
    FIELD(QString, contentHash)
    FIELD(QString, reason)
};

/// The version that the server has instead.
struct ServerVersion {
    Q_GADGET
    FIELD(qint64, rev)
    FIELD(QString, contentHash)
    FIELD(bool, deleted)
};
