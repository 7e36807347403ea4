#include "Connection.h"

#include "core/json/JsonText.h"
#include "store/database/DatabaseError.h"

#include <QRegularExpression>
#include <QSqlError>
#include <QSqlRecord>
#include <QUuid>

QString idList(const QStringList &ids) { return QString::fromUtf8(writeJson(QJsonArray::fromStringList(ids))); }

Row::Row(QSqlQuery query)
    : m_query(std::move(query))
{
    const QSqlRecord columns = m_query.record();
    for (int index = 0; index < columns.count(); ++index)
        m_columns.insert(columns.fieldName(index), index);
}

QVariant Row::operator[](const QString &column) const
{
    const auto index = m_columns.constFind(column);
    if (index == m_columns.cend())
        throw DatabaseError("no column " + column + " in: " + m_query.lastQuery());
    return m_query.value(*index);
}

QVariantMap Row::values() const
{
    QVariantMap values;
    for (auto [column, index] : m_columns.asKeyValueRange())
        values.insert(column, m_query.value(index));
    return values;
}

bool Row::next()
{
    if (m_query.next())
        return true;
    // A damaged page must not pass for the end of the list.
    if (m_query.lastError().isValid())
        throw DatabaseError(m_query.lastError(), m_query.lastQuery());
    return false;
}

Connection::Connection(const QString &file)
    : m_database(QSqlDatabase::addDatabase("QSQLITE", QUuid::createUuid().toString()))
{
    m_database.setDatabaseName(file);
    if (!m_database.open())
        throw DatabaseError(m_database.lastError(), file);
}

Connection::~Connection()
{
    const QString name = m_database.connectionName();
    m_database = {};
    QSqlDatabase::removeDatabase(name);
}

void Connection::execute(const QString &statement, const QVariantList &values) { run(statement, values); }

static QString placeFor(const QVariant &value)
{
    return value.typeId() == QMetaType::QByteArray ? "CAST(? AS TEXT)" : "?";
}

static QString into(const QString &table, const QVariantMap &row)
{
    QStringList places;
    for (const QVariant &value : row)
        places += placeFor(value);
    return QString(" INTO %1 (%2) VALUES (%3)").arg(table, row.keys().join(','), places.join(','));
}

void Connection::store(const QString &table, const QVariantMap &row)
{
    execute("INSERT OR REPLACE" + into(table, row), row.values());
}

void Connection::add(const QString &table, const QVariantMap &row)
{
    execute("INSERT" + into(table, row) + " ON CONFLICT DO NOTHING", row.values());
}

int Connection::update(const QString &table, const QVariantMap &columns, const QString &condition,
                       const QVariantList &values)
{
    if (columns.isEmpty())
        return 0;
    QStringList changes;
    for (const auto &[column, value] : columns.asKeyValueRange())
        changes += column + " = " + placeFor(value);
    return run("UPDATE " + table + " SET " + changes.join(',') + " WHERE " + condition, columns.values() + values)
        .numRowsAffected();
}

QVariant Connection::value(const QString &statement, const QVariantList &values)
{
    Row row(run(statement, values));
    return row.next() ? row.m_query.value(0) : QVariant();
}

/// The table whose rows a statement changes, or nothing.
static QString changedTable(const QString &statement)
{
    static const QRegularExpression change(R"(^(?:INSERT(?: OR \w+)? INTO|UPDATE|DELETE FROM) (\w+))");
    return change.match(statement).captured(1);
}

QSqlQuery Connection::run(const QString &statement, const QVariantList &values)
{
    QSqlQuery query(m_database);
    query.setForwardOnly(true);
    if (!query.prepare(statement))
        throw DatabaseError(query.lastError(), statement);
    for (const QVariant &value : values) {
        const bool isNullText = value.typeId() == QMetaType::QString && value.toString().isNull();
        query.addBindValue(isNullText ? QVariant("") : value);
    }
    if (!query.exec())
        throw DatabaseError(query.lastError(), statement);
    if (const QString table = changedTable(statement); !table.isEmpty() && query.numRowsAffected() > 0)
        m_changedTables.insert(table);
    return query;
}

void Connection::rollBack()
{
    // Fails when SQLite itself has undone everything, as on a full disk.
    QSqlQuery(m_database).exec("ROLLBACK");
}
