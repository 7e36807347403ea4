#include "LibraryFolders.h"

#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncStates.h"

QList<LibraryFolder> libraryFolders(Connection &connection)
{
    auto folders = connection.list<LibraryFolder>("SELECT * FROM categories ORDER BY sort_order, name");
    for (LibraryFolder &folder : folders)
        folder = folder.tidied();
    return folders;
}

std::optional<LibraryFolder> libraryFolder(Connection &connection, const QString &id)
{
    const auto folder = connection.first<LibraryFolder>("SELECT * FROM categories WHERE id = ?", {id});
    return folder ? std::optional(folder->tidied()) : std::nullopt;
}

void saveFolder(Connection &connection, const LibraryFolder &folder)
{
    connection.transaction([&] {
        if (libraryFolder(connection, folder.id) == folder.tidied())
            return;
        storeFolder(connection, folder);
        markPending(connection, SyncEntity::folder, folder.id);
    });
}

void storeFolder(Connection &connection, const LibraryFolder &folder)
{
    connection.store("categories", folder.tidied());
}

QStringList deleteFolderTree(Connection &connection, const QString &id)
{
    return connection.transaction([&] {
        // UNION leaves out what was found before, so folders that lie in each other come to an end.
        const QStringList folders =
            connection.list("WITH RECURSIVE tree (id) AS (SELECT id FROM categories WHERE id = ? UNION"
                            " SELECT categories.id FROM categories JOIN tree ON trim(parent_id) = tree.id)"
                            " SELECT id FROM tree",
                            {id}, readId);
        for (const QString &folder : folders) {
            for (const QString &document :
                 connection.list("SELECT id FROM documents WHERE category = ?", {folder}, readId))
                deleteDocument(connection, document);
            connection.execute("DELETE FROM categories WHERE id = ?", {folder});
            recordRemoval(connection, SyncEntity::folder, folder);
        }
        return folders;
    });
}
