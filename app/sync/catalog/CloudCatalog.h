#pragma once

#include "store/database/Connection.h"
#include "sync/catalog/CloudCatalogEntry.h"

// The server's list of the user's documents, as last seen. What is known here of their local copies outlives every
// refresh.

std::optional<CloudCatalogEntry> catalogEntry(Connection &connection, const QString &syncId);
void storeCatalogEntry(Connection &connection, const CloudCatalogEntry &entry);
void deleteCatalogEntry(Connection &connection, const QString &syncId);

/// Begins to read the whole list of this user. What is known of it stays until the end; another user's is forgotten.
/// Answers the mark of this reading.
qint64 beginCatalog(Connection &connection, const QString &userUuid);
/// Takes a page of the whole list, or of what has changed.
void mergeCatalogPage(Connection &connection, const QList<CloudCatalogEntry> &page, const QStringList &deletedSyncIds,
                      qint64 mark = 0);
/// Forgets all that the pages of this reading did not name.
void finishCatalog(Connection &connection, qint64 mark);

/// A version that the cloud has now. Sizes and the like count only when there is no entry yet.
void noteCloudVersion(Connection &connection, CloudCatalogEntry entry);
/// Takes the ids of local copies by their sync ids.
void markCatalogDownloaded(Connection &connection, const QHash<QString, QString> &localIds);
