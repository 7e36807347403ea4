#pragma once

#include "sync/catalog/CloudCatalogEntry.h"

/// A folder as the server describes it.
struct CloudFolderEntry {
    Q_GADGET
    FIELD(QString, syncId)
    FIELD(std::optional<QString>, parentSyncId)
    FIELD(QString, name)
    FIELD(QString, icon, "folder")
    FIELD(qint64, sortOrder)
    FIELD(qint64, rev, 1)
};

/// One page of the list of everything that the server keeps for the user, or of what changed there.
struct ManifestPage {
    Q_GADGET
    FIELD(QList<CloudCatalogEntry>, documents)
    /// The sync ids of deleted documents.
    FIELD(QStringList, deleted)
    FIELD(qint64, cursor)
    FIELD(qint64, treeRev)
    FIELD(bool, hasMore)

    /// It only tells what changed.
    bool isDelta = false;

    /// A page without its list must not pass for an empty one: the user's documents would count as deleted on the
    /// server.
    void finishReading(const QJsonObject &json)
    {
        const QJsonValue listed = findValue(json, "documents");
        if (!listed.isArray() || listed.toArray().size() != documents.size())
            throw RecordError("ManifestPage.documents: not a list of documents");
        isDelta = json.contains("deleted") && json.contains("hasMore");
        deleted.removeAll(QString());
    }
};
