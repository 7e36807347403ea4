#pragma once

#include "store/database/Connection.h"
#include "store/sync/CloudCatalogEntry.h"

// The server's list of the user's documents, as last seen. What is known here of their local copies outlives every
// refresh.

QList<CloudCatalogEntry> cloudCatalog(Connection &connection);
std::optional<CloudCatalogEntry> catalogEntry(Connection &connection, const QString &syncId);
void storeCatalogEntry(Connection &connection, const CloudCatalogEntry &entry);
void deleteCatalogEntry(Connection &connection, const QString &syncId);

/// Takes the first page of the whole list: all else is forgotten.
void replaceCatalogWithPage(Connection &connection, const QList<CloudCatalogEntry> &page);
/// Takes a later page, or one of changes.
void mergeCatalogPage(Connection &connection, const QList<CloudCatalogEntry> &page, const QStringList &deletedSyncIds);
/// Takes the ids of local copies by their sync ids.
void markCatalogDownloaded(Connection &connection, const QHash<QString, QString> &localIds);
