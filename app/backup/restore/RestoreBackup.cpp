#include "RestoreBackup.h"

#include "backup/file/RestoredRows.h"
#include "backup/restore/ReplacedLibrary.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/SyncEntityStates.h"

/// The user wants the document on no server. The backup may be from before he said so.
static bool isKeptHere(Connection &connection, const QString &documentId)
{
    return connection
        .value("SELECT 1 FROM sync_entity_state WHERE entity_type = 'document' AND entity_id = ?"
               " AND state = 'synced' AND cloud_rev = 0",
               {documentId})
        .isValid();
}

/// Answers the ids of the documents that came with their state on the server.
static QStringList takeEntries(Connection &connection, const QString &path, const Progress &progress)
{
    const RestoredRows rows(connection);
    QSet<QByteArray> replaced;
    QStringList synced;
    const auto store = [&](const BackupSection &section, const QVariantMap &row) {
        if (section.kind == BackupSection::Optional && !replaced.contains(section.place)) {
            connection.execute("DELETE FROM " + section.table);
            replaced.insert(section.place);
        }
        connection.store(section.table, row);
    };
    const auto take = [&](const BackupEntry &entry) {
        if (!entry.isRow())
            return;
        if (entry.place != BackupPlace::sync) {
            rows.visit(entry, store);
            return;
        }
        try {
            const QString id = QString::fromUtf8(entry.key);
            if (!isKeptHere(connection, id))
                rows.visit(entry, store);
            synced += id;
        } catch (const RecordError &) {
            // Without its state on the server a pattern is still all there.
        }
    };
    readBackupEntries(path, take, progress);
    return synced;
}

/// The ids of the folders that are others than before.
static QStringList changedFolders(Connection &connection, const QList<LibraryFolder> &before)
{
    QStringList ids;
    for (const LibraryFolder &folder : libraryFolders(connection)) {
        if (!before.contains(folder))
            ids += folder.id;
    }
    return ids;
}

/// The server's copies may be newer now, or gone.
static void prepareNextSync(Connection &connection, const QStringList &synced, const QStringList &changedFolders)
{
    connection.execute("DELETE FROM sync_cloud_catalog");
    // Nobody knows whose copies the backup speaks of.
    connection.execute("DELETE FROM sync_meta WHERE key IN ('user_uuid', 'cursor', 'tree_rev')");
    // What came back must not be deleted on the server.
    connection.execute("DELETE FROM sync_tombstone WHERE (entity_type = 'document' AND local_id IN (SELECT id FROM"
                       " documents)) OR (entity_type = 'folder' AND local_id IN (SELECT id FROM categories))"
                       " OR (entity_type, sync_id) IN (SELECT entity_type, sync_id FROM sync_entity_state)");
    noteRestored(connection);
    // The states that the library had before speak of another content.
    connection.execute("UPDATE sync_entity_state SET local_rev = local_rev + 1, state = 'pending'"
                       " WHERE NOT (state = 'synced' AND cloud_rev = 0) AND (entity_type, entity_id) IN"
                       " (SELECT 'folder', value FROM json_each(?) UNION ALL SELECT 'document', id FROM documents"
                       "  WHERE id NOT IN (SELECT value FROM json_each(?)))",
                       {idList(changedFolders), idList(synced)});
}

BackupCounts restoreBackup(Connection &connection, const QString &libraryFile, const QString &path,
                           const Progress &progress)
{
    replaceLibrary(connection, libraryFile, [&] {
        const QList<LibraryFolder> folders = libraryFolders(connection);
        for (const BackupSection &section : backupSections()) {
            if (section.kind != BackupSection::Optional && section.place != BackupPlace::sync)
                connection.execute("DELETE FROM " + section.table);
        }
        const QStringList synced = takeEntries(connection, path, progress);
        connection.execute("UPDATE documents SET category = ''"
                           " WHERE category != '' AND category NOT IN (SELECT id FROM categories)");
        connection.execute("DELETE FROM bead_task_colors WHERE task_id NOT IN (SELECT id FROM bead_tasks)");
        prepareNextSync(connection, synced, changedFolders(connection, folders));
    });
    return countForBackup(connection);
}
