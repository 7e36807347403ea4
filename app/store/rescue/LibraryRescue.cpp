#include "LibraryRescue.h"

#include "store/database/DatabaseError.h"
#include "store/rescue/DamagedFile.h"
#include "store/schema/Schema.h"

#include <QDir>
#include <QFileInfo>

/// The name of the new library from when it is complete until it is in place.
static QString rescuedFile(const QString &file) { return file + "-rescued"; }

static void move(const QString &from, const QString &to)
{
    if (QFile::exists(from) && !QFile::rename(from, to))
        throw Failure("cannot move " + from + " to " + to, "databaseNotWritable");
}

static QString placeOfDamaged(const QString &file)
{
    // The same after an interruption.
    const QDateTime time = QFileInfo(rescuedFile(file)).lastModified();
    const QFileInfo library(file);
    return library.dir().filePath(library.completeBaseName() + time.toString(" 'damaged' yyyy-MM-dd HH.mm.ss.")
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

static RescuedLibrary copyLibrary(Connection &connection, const QString &file)
{
    // Rows are copied one by one where it must be, and an unfinished copy is worth nothing.
    connection.execute("PRAGMA page_size = 32768");
    connection.execute("PRAGMA journal_mode = MEMORY");
    connection.execute("PRAGMA synchronous = OFF");
    // Without this SQLite refuses a file that was cut off.
    connection.execute("PRAGMA writable_schema = ON");

    RescuedLibrary rescued;
    int version = 0;
    DamagedFile::allows([&] {
        connection.execute("ATTACH ? AS damaged", {file});
        version = connection.value("PRAGMA damaged.user_version").toInt();
        DamagedFile damaged(connection, "damaged");
        for (const QString &table : damaged.copySchema())
            rescued.lostParts += damaged.copyRows(table, "main");
        rescued.patterns = connection.value("SELECT count(*) FROM main.documents").toInt();
    });
    // This last change brings all of them to the disk.
    connection.execute("PRAGMA synchronous = FULL");
    // With an older version the opening adds the tables that could not be read.
    connection.execute("PRAGMA main.user_version = " + QString::number(std::min(version, presentVersion - 1)));
    return rescued;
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
    move(unfinished, rescuedFile(file));
    rescued.damagedFile = QDir::toNativeSeparators(placeOfDamaged(file));
    finishRescue(file);
    return rescued;
}
