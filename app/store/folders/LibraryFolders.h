#pragma once

#include "store/database/Connection.h"
#include "store/folders/LibraryFolder.h"

// The folders of the library: co_await database.run(libraryFolders).

/// In the order of their places.
QList<LibraryFolder> libraryFolders(Connection &connection);
std::optional<LibraryFolder> libraryFolder(Connection &connection, const QString &id);

/// Stores a new or changed folder and marks it for the server.
void saveFolder(Connection &connection, const LibraryFolder &folder);
/// The same for a folder that comes from the server or a backup, without the mark.
void storeFolder(Connection &connection, const LibraryFolder &folder);

/// Deletes a folder with all folders and documents in it. Gives the ids of the deleted folders.
QStringList deleteFolderTree(Connection &connection, const QString &id);
