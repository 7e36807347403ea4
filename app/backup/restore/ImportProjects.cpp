/*
 * Adds patterns and folders from outside to a library and leaves the rest of it in place.
 * importProjects() walks the backup in one transaction: each pattern goes through importProject()
 * at once, while folder rows are only collected and merged when the reading is over, because their
 * order can be settled only against the library's own. importProject() has a transaction of its
 * own, so it also works alone.
 */
#include "ImportProjects.h"

#include "backup/file/RestoredRows.h"
#include "patterns/document/DocumentIds.h"
#include "store/documents/DocumentList.h"
#include "store/documents/DocumentPublication.h"
#include "store/documents/StoredDocuments.h"
#include "store/folders/LibraryFolders.h"

ImportedProjects importProject(Connection &connection, const PatternDocument &document, BackupConflict conflict)
{
    return connection.transaction([&] {
        const QList<DocumentSummary> present = summariesOf(connection, {document.id});
        const bool replaces = !present.isEmpty() && conflict == BackupConflict::replace;
        // Only a replacement keeps the document's id. One that the library lacks gets a new id,
        // just as a second copy does.
        PatternDocument imported = rekeyDocument(document, replaces ? document.id : newId());
        imported.createdAt = imported.updatedAt = QDateTime::currentDateTime();
        imported.category.clear();
        imported.docType = "local";
        imported.artworkId.reset();
        if (replaces) { // it stays the same work
            const DocumentSummary &mine = present.first();
            imported.createdAt = mine.createdAt;
            imported.revision = mine.revision + 1; // an editor may have it open
            imported.category = mine.category;
            imported.designStage = mine.designStage;
            // Takes the revision set above, so it must come after that line: with 7 stored, the
            // publication is carried over for revision 8.
            DocumentPublication::of(mine).before(imported.revision, {}).applyTo(imported);
        } else if (!present.isEmpty()) {
            imported.name += " (Imported)";
        }
        saveDocument(connection, imported);
        // A replacement counts in both numbers, {1, 1}; any other import gives {1, 0}.
        return ImportedProjects{1, int(replaces)};
    });
}

/// Those of the library stay as they are, but all get numbers in one order.
static void mergeFolders(Connection &connection, const QList<LibraryFolder> &imported)
{
    if (imported.isEmpty())
        return;
    QList<LibraryFolder> folders = libraryFolders(connection);
    for (const LibraryFolder &folder : imported) {
        // This also searches the folders just added, so of two imported ones with the same id only
        // the first gets in.
        if (std::ranges::none_of(folders, [&](const LibraryFolder &other) { return other.id == folder.id; }))
            folders += folder;
    }
    // The library's own folders stand first in the list, and a stable sort keeps them ahead at
    // equal order: own A0 and B1 with an imported C0 become A0, C1, B2.
    std::ranges::stable_sort(folders, {}, &LibraryFolder::order);
    for (int i = 0; i < folders.size(); ++i) {
        folders[i].order = i;
        saveFolder(connection, folders[i]);
    }
}

ImportedProjects importProjects(Connection &connection, const QString &path, BackupConflict conflict,
                                const Progress &progress)
{
    return connection.transaction([&] {
        const RestoredRows rows(connection);
        QList<LibraryFolder> folders;
        ImportedProjects sum;
        // Entries of other places are passed over.
        const auto take = [&](const BackupEntry &entry) {
            if (entry.place == "categories") {
                rows.visit(entry, [&](const BackupSection &, const QVariantMap &row) {
                    folders += readRow<LibraryFolder>(row);
                });
            } else if (entry.place == BackupPlace::documents) {
                const auto [imported, replaced] = importProject(connection, RestoredRows::readProject(entry), conflict);
                sum.imported += imported;
                sum.replaced += replaced;
            }
        };
        readBackupEntries(path, take, progress);
        mergeFolders(connection, folders);
        return sum;
    });
}
