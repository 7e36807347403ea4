/*
 * Takes what can still be read from an attached damaged database over into "main". The schema
 * comes first, and the table names it yields are what rows are then copied by. Rows go over in one
 * statement if possible; otherwise their rowids are gathered and each is tried alone. Every step
 * runs through one guard, which turns damage into a false answer and lets other errors through.
 */
#include "DamagedFile.h"

#include "store/database/DatabaseError.h"

/// Names go into statements as they are, so others than ours are left out.
static const QString isPlainName = QStringLiteral(" name NOT GLOB '*[^a-zA-Z0-9_]*' ");

// What the work gathered before the damage stays, so callers keep their results in variables
// outside it.
bool DamagedFile::allows(const std::function<void()> &work)
{
    try {
        work();
        return true;
    } catch (const DatabaseError &error) {
        // What is read from broken pages can also offend the rules of its table.
        if (!error.isDamage() && error.textKey() != "databaseFailed")
            throw;
        return false;
    }
}

QStringList DamagedFile::copySchema()
{
    QStringList tables;
    QStringList statements;
    allows([&] {
        // "table" sorts after "index", so the descending order creates tables before the indexes
        // that need them.
        m_connection.visit("SELECT type, name, sql FROM " + m_name + ".sqlite_master WHERE type IN ('table', 'index')"
                               + " AND sql NOT NULL AND name NOT LIKE 'sqlite_%' AND" + isPlainName
                               + "ORDER BY type DESC, rowid",
                           {}, [&](const Row &row) {
                               statements += row["sql"].toString();
                               if (row["type"] == "table")
                                   tables += row["name"].toString();
                           });
    });
    // Each statement is guarded by itself, so one that fails does not keep the others from
    // running.
    for (const QString &statement : statements)
        allows([&] { m_connection.execute(statement); });
    return tables;
}

/// Where the rows lie. A damaged page ends each way through them, so the table is read from both ends, and its indexes
/// may know the rest.
std::set<qint64> DamagedFile::placesOf(const QString &table, const QString &condition, const QVariantList &values)
{
    const QString from = "SELECT rowid AS place FROM " + m_name + '.' + table;
    const QString where = " WHERE " + condition;
    // With rows 1 to 100 and a bad page holding 40 to 50, the first way finds 1 to 39 and the
    // second 100 down to 51.
    QStringList ways{from + " NOT INDEXED" + where + " ORDER BY rowid",
                     from + " NOT INDEXED" + where + " ORDER BY rowid DESC"};
    allows([&] {
        const QStringList indexes =
            m_connection.list("SELECT name FROM pragma_index_list(?, ?) WHERE" + isPlainName, {table, m_name},
                              [](const Row &row) { return row["name"].toString(); });
        for (const QString &index : indexes)
            ways += from + " INDEXED BY " + index + where;
    });
    // Ways overlap, and the set keeps each rowid once, so no row is tried or counted twice.
    std::set<qint64> places;
    for (const QString &way : ways) {
        allows([&] {
            m_connection.visit(way, values, [&](const Row &row) { places.insert(row["place"].toLongLong()); });
        });
    }
    return places;
}

int DamagedFile::copyRows(const QString &table, const QString &condition, const QVariantList &values)
{
    const auto copies = [&](const QString &condition, const QVariantList &values) {
        return allows([&] {
            // OR IGNORE passes over a row whose key "main" already has, which does not count as
            // lost.
            m_connection.execute(
                QString("INSERT OR IGNORE INTO main.%2 SELECT * FROM %1.%2 WHERE %3").arg(m_name, table, condition),
                values);
        });
    };
    if (copies(condition, values))
        return 0;
    int lost = 0;
    for (const qint64 place : placesOf(table, condition, values))
        lost += !copies("rowid = ?", {place});
    return lost;
}
