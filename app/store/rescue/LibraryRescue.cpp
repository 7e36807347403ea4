#include "LibraryRescue.h"

#include "core/files/SafeFile.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DocumentList.h"
#include "store/rescue/DamagedFile.h"
#include "store/schema/Schema.h"
#include "store/sync/SyncEntityStates.h"
#include "store/sync/SyncMeta.h"

#include <QDir>
#include <QFileInfo>
#include <QHash>

/// The name of the new library from when it is complete until it is in place.
static QString rescuedFile(const QString &file) { return file + "-rescued"; }

static void move(const QString &from, const QString &to)
{
    if (QFile::exists(from) && !insist([&] { return QFile::rename(from, to); }))
        throw Failure("cannot move " + from + " to " + to, "databaseNotWritable");
}

static QString placeOfDamaged(const QString &file)
{
    // The same after an interruption.
    const QDateTime time = QFileInfo(rescuedFile(file)).lastModified();
    const QFileInfo library(file);
    return library.dir().filePath(library.completeBaseName() + time.toString(" 'damaged' yyyy-MM-dd HH.mm.ss.zzz.")
                                  + library.suffix());
}

void finishRescue(const QString &file)
{
    if (!QFile::exists(rescuedFile(file)))
        return;
    const QString damaged = placeOfDamaged(file);
    // The log of the damaged file must never meet the new one.
    for (const char *suffix : {"-wal", "-shm", ""})
        move(file + suffix, damaged + suffix);
    move(rescuedFile(file), file);
}

/// A single page holds the frames of many patterns, which would all come over empty without it. But the indexes of the
/// table know which layers belong to which pattern, too. Gives the number of frames that were saved so.
static int restoreFrames(Connection &connection)
{
    const auto read = [&](const QString &column, const QString &index) {
        QHash<qint64, QString> values;
        DamagedFile::allows([&] {
            connection.visit(
                "SELECT rowid AS place, " + column + " AS value FROM damaged.animation_frames INDEXED BY " + index
                    + " WHERE " + column + " NOT NULL",
                {}, [&](const Row &row) { values.insert(row["place"].toLongLong(), row["value"].toString()); });
        });
        return values;
    };
    const auto ids = read("id", "sqlite_autoindex_animation_frames_1");
    const auto documents = read("doc_id", "idx_animation_frames_doc_id");
    int restored = 0;
    for (const auto &[place, id] : ids.asKeyValueRange()) {
        connection.execute("INSERT OR IGNORE INTO main.animation_frames (id, doc_id, name, order_index, created_at)"
                           " SELECT ?, id, '', ?, created_at FROM main.documents WHERE id = ?",
                           {id, place, documents.value(place)});
        restored += connection.value("SELECT changes()").toInt();
    }
    return restored;
}

static RescuedLibrary copyLibrary(Connection &connection, const QString &file)
{
    // Rows are copied one by one where it must be, and an unfinished copy is worth nothing.
    connection.execute("PRAGMA page_size = 32768");
    connection.execute("PRAGMA journal_mode = MEMORY");
    connection.execute("PRAGMA synchronous = OFF");
    // Without this SQLite refuses a file that was cut off.
    connection.execute("PRAGMA writable_schema = ON");
    // Another program that has the library open would go on in the file that is moved away.
    connection.execute("PRAGMA locking_mode = EXCLUSIVE");

    RescuedLibrary rescued;
    int version = 0;
    DamagedFile::allows([&] {
        connection.execute("ATTACH ? AS damaged", {file});
        version = connection.value("PRAGMA damaged.user_version").toInt();
        DamagedFile damaged(connection, "damaged");
        for (const QString &table : damaged.copySchema())
            rescued.lostParts += damaged.copyRows(table);
        rescued.lostParts = std::max(0, rescued.lostParts - restoreFrames(connection));
        rescued.patterns = connection.value("SELECT count(*) FROM main.documents").toInt();
    });
    // This last change brings all of them to the disk.
    connection.execute("PRAGMA synchronous = FULL");
    // With an older version the opening adds the tables that could not be read.
    connection.execute("PRAGMA main.user_version = " + QString::number(std::min(version, presentVersion - 1)));
    return rescued;
}

/// The cloud may still have what is lost here. Older files know no cloud.
static void letCloudHelp(const QString &file)
{
    Connection connection(file);
    DamagedFile::allows([&] {
        removeSyncMeta(connection, {"cursor"}); // what is known of its list may have gaps as well
        noteDamaged(connection, documentIds(connection, false));
    });
}

RescuedLibrary rescueLibrary(const QString &file)
{
    const QString unfinished = file + "-unfinished";
    QFile::remove(unfinished);
    RescuedLibrary rescued;
    {
        Connection connection(unfinished);
        rescued = copyLibrary(connection, file);
    }
    if (rescued.lostParts > 0)
        letCloudHelp(unfinished);
    move(unfinished, rescuedFile(file));
    rescued.damagedFile = QDir::toNativeSeparators(placeOfDamaged(file));
    finishRescue(file);
    return rescued;
}
