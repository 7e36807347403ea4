/*
 * Passes on the database's changed signal when it names one of this subject's tables, or no table
 * at all.
 */
#include "StoredSubject.h"

StoredSubject::StoredSubject(Database &database, const QSet<QString> &tables, QObject *parent)
    : QObject(parent)
    , m_database(database)
{
    connect(&database, &Database::changed, this, [this, tables](const QSet<QString> &others) {
        if (others.isEmpty() || others.intersects(tables))
            emit changed();
    });
}
