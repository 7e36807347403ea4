#include "ReplacedLibrary.h"

#include "backup/file/BackupSections.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"
#include "sync/catalog/SyncAccounts.h"

#include <QDir>
#include <QFileInfo>

/// Names the file. It changes with the library itself, so they always fit.
static constexpr auto fileKey = "replaced_library";

static const QString nameOfTime = QStringLiteral("'before restore' yyyy-MM-dd HH.mm.ss.zzz'.db'");

/// Removes what an earlier restore replaced, or a run left that was killed.
static void removeOthers(Connection &connection, const QString &libraryFile)
{
    const QString kept = syncMeta(connection, fileKey).value_or(QString());
    QDir folder = QFileInfo(libraryFile).dir();
    for (const QString &name : folder.entryList({"before restore *"}, QDir::Files)) {
        if (name != kept)
            folder.remove(name);
    }
}

/// What was published since would else be published anew.
static void keepPublications(Connection &connection, const QList<DocumentSummary> &published)
{
    for (const DocumentSummary &before : published) {
        for (const DocumentSummary &now : summariesOf(connection, {before.id})) {
            const auto known = DocumentPublication::of(now);
            const auto joined = known.mergedWith(DocumentPublication::of(before), {});
            if (joined == known)
                continue;
            storePublication(connection, now, joined, DocumentVersion::of(before).isOf(now));
            const auto state = syncState(connection, SyncEntity::document, now.id);
            if (state && state->cloudRev > 0) // so that the other computers hear of it, too
                markPending(connection, SyncEntity::document, now.id);
        }
    }
}

void replaceLibrary(Connection &connection, const QString &libraryFile, const std::function<void()> &replace)
{
    removeOthers(connection, libraryFile);
    const QString name = QDateTime::currentDateTime().toString(nameOfTime);
    const QString file = QFileInfo(libraryFile).dir().filePath(name);
    try {
        connection.transaction([&] {
            // Nobody can save anything from here on that would be neither in the copy nor in the library. SQLite copies
            // only outside of a transaction, thus by another connection.
            Connection(libraryFile).execute("VACUUM INTO ?", {file});
            // A change is what brings the whole file to the disk.
            Connection(file).execute("PRAGMA user_version = " + connection.value("PRAGMA user_version").toString());
            const QList<DocumentSummary> published = publishedDocuments(connection);
            replace();
            keepPublications(connection, published);
            setSyncMeta(connection, fileKey, name);
        });
    } catch (...) {
        QFile::remove(file);
        throw;
    }
    removeOthers(connection, libraryFile);
    try {
        connection.execute("PRAGMA wal_checkpoint(TRUNCATE)"); // the log has become as long as the library
    } catch (const DatabaseError &error) {
        qInfo("The log stays long: %s", error.what()); // all is stored nevertheless
    }
}

std::optional<ReplacedLibrary> replacedLibrary(Connection &connection, const QString &libraryFile)
{
    const QString name = syncMeta(connection, fileKey).value_or(QString());
    const QString file = QFileInfo(libraryFile).dir().filePath(name);
    if (name.isEmpty() || !QFile::exists(file))
        return std::nullopt;
    return ReplacedLibrary{file, QDateTime::fromString(name, nameOfTime)};
}

static QStringList columnNames(Connection &connection, const QString &pragma)
{
    return connection.list(pragma, {}, [](const Row &row) { return row["name"].toString(); });
}

static void copyTable(Connection &connection, const QString &table)
{
    // An older version may have kept the file.
    QStringList columns = columnNames(connection, "PRAGMA main.table_info(" + table + ')');
    const QStringList kept = columnNames(connection, "PRAGMA kept.table_info(" + table + ')');
    columns.removeIf([&](const QString &column) { return !kept.contains(column); });
    const QString names = columns.join(',');
    connection.execute("DELETE FROM " + table);
    if (!columns.isEmpty())
        connection.execute("INSERT INTO " + table + " (" + names + ") SELECT " + names + " FROM kept." + table
                           + " ORDER BY rowid");
}

void bringBackReplacedLibrary(Connection &connection, const QString &libraryFile)
{
    const auto replaced = replacedLibrary(connection, libraryFile);
    if (!replaced)
        throw Failure("nothing was replaced", "backupRecordMissing");
    connection.execute("ATTACH ? AS kept", {replaced->file});
    try {
        replaceLibrary(connection, libraryFile, [&] {
            const auto user = syncMeta(connection, "catalog_user");
            const bool isSignedIn = user && hasLibrary(connection, *user);
            for (const BackupSection &section : backupSections())
                copyTable(connection, section.table);
            for (const char *table : {"sync_tombstone", "sync_meta", "sync_cloud_catalog"})
                copyTable(connection, table);
            if (user)
                takeLibrary(connection, *user); // then it may have been somebody else's
            if (user && !isSignedIn)
                leaveLibrary(connection, *user); // what a guest deletes stays in his cloud
            noteRestored(connection);
        });
    } catch (...) {
        connection.execute("DETACH kept");
        throw;
    }
    connection.execute("DETACH kept");
    removeOthers(connection, libraryFile); // Windows keeps it as long as it is open
}
