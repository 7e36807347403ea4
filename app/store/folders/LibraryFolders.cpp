#include "LibraryFolders.h"

#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncStates.h"

static LibraryFolder readFolder(const Row &row)
{
    LibraryFolder folder;
    folder.id = row["id"].toString();
    folder.name = row["name"].toString();
    folder.icon = row["icon"].toString();
    folder.order = row["sort_order"].toInt();
    folder.parentId = row.optional<QString>("parent_id");
    return folder.tidied();
}

QList<LibraryFolder> libraryFolders(Connection &connection)
{
    return connection.list("SELECT * FROM categories ORDER BY sort_order, name", {}, readFolder);
}

std::optional<LibraryFolder> libraryFolder(Connection &connection, const QString &id)
{
    return connection.first("SELECT * FROM categories WHERE id = ?", {id}, readFolder);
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
    const LibraryFolder tidy = folder.tidied();
    connection.store("categories",
                     {{"id", tidy.id},
                      {"name", tidy.name},
                      {"icon", tidy.icon},
                      {"sort_order", tidy.order},
                      {"parent_id", nullable(tidy.parentId)}});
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
