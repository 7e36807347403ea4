/*
 * Reads and changes the folders of the library. Each change by the user builds a fresh FolderIndex
 * inside its transaction, checks the wish against it and throws a Failure before anything is
 * written. Additions, renames and moves end in saveFolder, which marks the folder for the server;
 * storeFolder alone writes without a mark. Deleting a folder takes its documents and inner folders
 * along.
 */
#include "LibraryFolders.h"

#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncEntityStates.h"

#include <chrono>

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

FolderIndex folderIndex(Connection &connection)
{
    QHash<QString, int> documentCounts;
    connection.visit("SELECT category, count(*) AS count FROM documents GROUP BY category", {},
                     [&](const Row &row) { documentCounts.insert(row["category"].toString(), row["count"].toInt()); });
    return FolderIndex(libraryFolders(connection), documentCounts);
}

static void checkName(const FolderIndex &tree, const QString &name, const QString &parentId,
                      const QString &renamedId = {})
{
    if (const QString problem = tree.nameProblem(name, parentId, renamedId); !problem.isEmpty())
        throw Failure("a folder cannot be called " + name, problem);
}

static LibraryFolder presentFolder(const FolderIndex &tree, const QString &id)
{
    if (!tree.has(id))
        throw Failure("no folder " + id, "libraryFolderGone");
    return tree.folder(id);
}

static QString freeFolderId(const FolderIndex &tree)
{
    QString id;
    // The clock is read anew on each turn, and later tries also get a number: if "cat_500" is
    // taken, the next may be "cat_501_1".
    for (int number = 0; id.isEmpty() || tree.has(id); ++number) {
        const auto now = std::chrono::system_clock::now().time_since_epoch();
        id = "cat_" + QString::number(std::chrono::duration_cast<std::chrono::microseconds>(now).count());
        if (number > 0)
            id += '_' + QString::number(number);
    }
    return id;
}

QString addFolder(Connection &connection, const QString &parentId, const QString &name)
{
    return connection.transaction([&] {
        const FolderIndex tree = folderIndex(connection);
        // An empty id means the library itself, which is not in the index and would be reported as
        // gone.
        if (!parentId.isEmpty())
            presentFolder(tree, parentId);
        if (!tree.canAddTo(parentId))
            throw Failure("too many folders in each other", "libraryFolderDepthLimit");
        checkName(tree, name, parentId);
        LibraryFolder folder;
        folder.id = freeFolderId(tree);
        folder.name = name.trimmed();
        folder.icon = "folder";
        // Puts the folder last: beside three folders numbered 0 to 2 it gets 3.
        folder.order = int(tree.children(parentId).size());
        // May be empty here; tidied() makes that absent when the folder is stored.
        folder.parentId = parentId;
        saveFolder(connection, folder);
        return folder.id;
    });
}

void renameFolder(Connection &connection, const QString &id, const QString &name)
{
    connection.transaction([&] {
        const FolderIndex tree = folderIndex(connection);
        LibraryFolder folder = presentFolder(tree, id);
        // Asks the tree for the parent instead of using the stored parentId, so a folder whose
        // parent is gone is compared with those at the top, where the user sees it.
        checkName(tree, name, tree.parentOf(id), id);
        folder.name = name.trimmed();
        saveFolder(connection, folder);
    });
}

void moveFolder(Connection &connection, const QString &id, const QString &parentId)
{
    connection.transaction([&] {
        const FolderIndex tree = folderIndex(connection);
        LibraryFolder folder = presentFolder(tree, id);
        if (!parentId.isEmpty())
            presentFolder(tree, parentId);
        if (!tree.canMove(id, parentId))
            throw Failure("a folder cannot lie there", "libraryCannotMoveIntoSelf");
        // Without this, moving a folder to where it already lies would send it behind its
        // siblings. It also means that the count below never includes the folder itself.
        if (tree.parentOf(id) == parentId)
            return;
        folder.order = int(tree.children(parentId).size());
        folder.parentId = parentId;
        saveFolder(connection, folder);
    });
}

void saveFolder(Connection &connection, const LibraryFolder &folder)
{
    connection.transaction([&] {
        // Both sides are tidied, so differences that storing would remove anyway cause no upload.
        // A new folder has no stored counterpart, compares as different and is saved.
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

/// A folder and those inside it, as the user sees them: damaged folders that lie in each other stand apart.
static QStringList foldersInTree(Connection &connection, const QString &id)
{
    const FolderIndex tree = folderIndex(connection);
    // subtree() answers even for ids that are not in the index, and for an empty one with the
    // whole library. This check keeps deleteFolderTree from deleting everything when it gets an
    // empty id.
    return tree.has(id) ? tree.subtree(id) : QStringList();
}

static QStringList documentsIn(Connection &connection, const QStringList &folders)
{
    QStringList documents;
    for (const QString &folder : folders)
        documents += connection.list("SELECT id FROM documents WHERE category = ?", {folder}, readId);
    return documents;
}

QStringList documentsInTree(Connection &connection, const QString &id)
{
    return documentsIn(connection, foldersInTree(connection, id));
}

QStringList deleteFolderTree(Connection &connection, const QString &id)
{
    return connection.transaction([&] {
        // The ids are gathered before the first deletion, since the tree and the documents in it
        // are found through the rows that are about to go.
        const QStringList folders = foldersInTree(connection, id);
        for (const QString &document : documentsIn(connection, folders))
            deleteDocument(connection, document);
        // Each inner folder gets its own removal record, not just the topmost one.
        for (const QString &folder : folders) {
            connection.execute("DELETE FROM categories WHERE id = ?", {folder});
            recordRemoval(connection, SyncEntity::folder, folder);
        }
        return folders;
    });
}
