#pragma once

#include "store/database/Connection.h"

#include <functional>
#include <set>

/// A damaged file, attached to a connection, from which everything is taken that can still be read. Each of these
/// throws a DatabaseError only when it is not the damage that hinders, but a full disk for example.
class DamagedFile {
public:
    DamagedFile(Connection &connection, const QString &name)
        : m_connection(connection)
        , m_name(name)
    {
    }

    /// Gives the file "main" the same tables and indexes. Answers with the names of the tables.
    QStringList copySchema();

    /// Copies the rows that meet a condition to the same table of "main". Gives the number of those that cannot be
    /// read.
    int copyRows(const QString &table, const QString &condition = "true", const QVariantList &values = {});

    /// Answers false when the damage ends the work.
    static bool allows(const std::function<void()> &work);

private:
    std::set<qint64> placesOf(const QString &table, const QString &condition, const QVariantList &values);

    Connection &m_connection;
    const QString m_name;
};
