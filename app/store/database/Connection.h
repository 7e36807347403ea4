#pragma once

#include "core/record/Record.h"

#include <QHash>
#include <QScopedValueRollback>
#include <QSet>
#include <QSqlDatabase>
#include <QSqlQuery>
#include <QVariant>
#include <optional>

/// One row of a result, handed to a function that makes a record of it.
class Row {
public:
    /// The value of a column, which must be part of the result.
    QVariant operator[](const QString &column) const;

    /// The whole row, by the names of its columns.
    QVariantMap values() const;

    /// The record whose fields are the columns.
    template <Record Type> Type record() const
    {
        Type record;
        fieldsOf<Type>().readRow([this](const QString &column) { return (*this)[column]; }, &record);
        return record;
    }

private:
    friend class Connection;

    explicit Row(QSqlQuery query);
    bool next();

    QSqlQuery m_query;
    QHash<QString, int> m_columns;
};

/// For results that hold nothing but ids.
inline QString readId(const Row &row) { return row["id"].toString(); }
/// Any number of ids as the one value of "id IN (SELECT value FROM json_each(?))".
QString idList(const QStringList &ids);

/// Runs SQL on one open file. Rows come and go as records:
///
///     connection.store("categories", folder);
///     connection.list<LibraryFolder>("SELECT * FROM categories WHERE parent_id = ?", {id});
///
/// Values are always bound to the "?" of a statement, never written into it: a null text is stored as an empty one, an
/// invalid QVariant as NULL. Every failure is thrown as DatabaseError.
class Connection {
public:
    explicit Connection(const QString &file);
    ~Connection();
    Connection(const Connection &) = delete;
    Connection &operator=(const Connection &) = delete;

    void execute(const QString &statement, const QVariantList &values = {});

    /// Writes a row, in place of one that has the same key. Texts may also come as QByteArray, which spares long ones
    /// a conversion.
    void store(const QString &table, const QVariantMap &row);
    template <Record Type> void store(const QString &table, const Type &record) { store(table, writeRow(record)); }
    /// Writes a row unless there is one with its key. Without an id it gets one.
    void add(const QString &table, const QVariantMap &row);
    template <Record Type> void add(const QString &table, const Type &record) { add(table, writeRow(record)); }
    /// Changes these columns in all rows that meet the condition. Gives the number of the rows.
    int update(const QString &table, const QVariantMap &columns, const QString &condition, const QVariantList &values);

    /// The first value of the first row; invalid when there is no row.
    QVariant value(const QString &statement, const QVariantList &values = {});

    /// What read(const Row &) makes of the first row, if there is one.
    template <class Read>
    std::optional<std::invoke_result_t<Read, const Row &>> first(const QString &statement, const QVariantList &values,
                                                                 Read read)
    {
        Row row(run(statement, values));
        if (!row.next())
            return std::nullopt;
        return read(row);
    }

    template <Record Type> std::optional<Type> first(const QString &statement, const QVariantList &values)
    {
        return first(statement, values, std::mem_fn(&Row::record<Type>));
    }

    /// Calls visit(const Row &) for every row.
    template <class Visit> void visit(const QString &statement, const QVariantList &values, Visit visit)
    {
        Row row(run(statement, values));
        while (row.next())
            visit(row);
    }

    /// What read(const Row &) makes of every row.
    template <class Read>
    QList<std::invoke_result_t<Read, const Row &>> list(const QString &statement, const QVariantList &values, Read read)
    {
        QList<std::invoke_result_t<Read, const Row &>> records;
        visit(statement, values, [&](const Row &row) { records.append(read(row)); });
        return records;
    }
    template <Record Type> QList<Type> list(const QString &statement, const QVariantList &values = {})
    {
        return list(statement, values, std::mem_fn(&Row::record<Type>));
    }

    /// Keeps all changes that work() makes, or none when it throws. Within another transaction it is a part of that.
    template <class Work> std::invoke_result_t<Work &> transaction(Work work)
    {
        if (m_isInTransaction)
            return work();
        const QScopedValueRollback inTransaction(m_isInTransaction, true);
        execute("BEGIN IMMEDIATE");
        try {
            if constexpr (std::is_void_v<std::invoke_result_t<Work &>>) {
                work();
                execute("COMMIT");
            } else {
                auto result = work();
                execute("COMMIT");
                return result;
            }
        } catch (...) {
            rollBack();
            throw;
        }
    }

    /// The tables whose rows were changed since the last call.
    QSet<QString> takeChangedTables() { return std::exchange(m_changedTables, {}); }

private:
    QSqlQuery run(const QString &statement, const QVariantList &values);
    void rollBack();

    QSqlDatabase m_database;
    bool m_isInTransaction = false;
    QSet<QString> m_changedTables;
};
