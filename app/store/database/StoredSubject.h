#pragma once

#include "store/database/Database.h"

#include <QQmlEngine>

/// Something that the user keeps in some tables of the library, such as the stock of beads. changed() tells of every
/// change, whoever made it: this class, work on another subject that also wrote to these tables, or another program.
///
///     class BeadStock : public StoredSubject {
///         explicit BeadStock(Database &database)
///             : StoredSubject(database, {"bead_items", "bead_stock_logs"})
///
///     co_await stock.change(addBeadItems, items);
///     m_list.follow(stock);
class StoredSubject : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    StoredSubject(Database &database, const QSet<QString> &tables, QObject *parent = nullptr);

    /// Runs work that only looks something up, as Database::run does.
    template <WithoutCaptures Work, class... Values>
    [[nodiscard]] QCoro::Task<std::invoke_result_t<Work, Connection &, Values...>> read(Work work, Values... values)
    {
        return m_database.run(work, std::move(values)...);
    }
    /// Runs work that changes something, completely or not at all.
    template <WithoutCaptures Work, class... Values>
    [[nodiscard]] QCoro::Task<std::invoke_result_t<Work, Connection &, Values...>> change(Work work, Values... values)
    {
        return m_database.transaction(work, std::move(values)...);
    }

signals:
    void changed();

protected:
    Database &database() const { return m_database; }

private:
    Database &m_database;
};
