#pragma once

#include "store/database/Connection.h"
#include "store/folders/FolderIndex.h"

// The folders of the library: co_await database.run(libraryFolders).

/// In the order of their places.
QList<LibraryFolder> libraryFolders(Connection &connection);
std::optional<LibraryFolder> libraryFolder(Connection &connection, const QString &id);
/// With the documents that lie in them counted.
FolderIndex folderIndex(Connection &connection);
/// The ids of all documents in a folder and those inside it.
QStringList documentsInTree(Connection &connection, const QString &id);

// What the user does with them. Each throws a Failure that tells why it cannot be, and changes nothing then.

/// Makes the last folder in another one, or at the top. Gives its id.
QString addFolder(Connection &connection, const QString &parentId, const QString &name);
void renameFolder(Connection &connection, const QString &id, const QString &name);
void moveFolder(Connection &connection, const QString &id, const QString &parentId);

/// Stores a new or changed folder and marks it for the server.
void saveFolder(Connection &connection, const LibraryFolder &folder);
/// Stores a folder that comes from the server or a backup, without the mark.
void storeFolder(Connection &connection, const LibraryFolder &folder);

/// Deletes a folder with all folders and documents in it. Gives the ids of the deleted folders.
QStringList deleteFolderTree(Connection &connection, const QString &id);
