#include "DatabaseError.h"

#include <QSqlError>

static QString textKeyFor(int sqliteCode)
{
    if (sqliteCode == 4874) // IOERR_SHMSIZE: no room for the small file that lies beside an open library
        return "databaseDiskFull";
    switch (sqliteCode & 0xFF) { // the higher bits only refine the reason
    case 3: // PERM
    case 8: // READONLY
    case 14: // CANTOPEN
        return "databaseNotWritable";
    case 5: // BUSY
    case 6: // LOCKED
        return "databaseLocked";
    case 11: // CORRUPT
    case 26: // NOTADB
        return DatabaseError::damaged;
    case 13: // FULL
        return "databaseDiskFull";
    default:
        return "databaseFailed";
    }
}

DatabaseError::DatabaseError(const QString &message, const QString &textKey)
    : Failure(message, textKey)
{
}

DatabaseError::DatabaseError(const QSqlError &error, const QString &statement)
    : Failure(error.databaseText() + ", in: " + statement, textKeyFor(error.nativeErrorCode().toInt()))
{
}
