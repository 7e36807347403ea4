#pragma once

#include "beads/stock/BeadItem.h"

#include <QCoro/QCoroTask>

class Database;

/// The user's stock of beads, by brand.
class BeadInventoryRepository {
public:
    explicit BeadInventoryRepository(Database &database)
        : m_database(database)
    {
    }

    /// Those that are not deleted, in their order within the brand.
    [[nodiscard]] QCoro::Task<QList<BeadItem>> listBeadItems(QString brandKey);
    [[nodiscard]] QCoro::Task<std::optional<BeadItem>> findBeadItem(QString brandKey, QString code);

    /// Leaves the row of a colour that the brand has already.
    [[nodiscard]] QCoro::Task<> insertBeadItems(QList<BeadItem> items);

    /// Changes the stored quantity, which may have moved on meanwhile, and notes the change in the ledger.
    [[nodiscard]] QCoro::Task<> changeBeadStock(qint64 itemId, StockChange change);

private:
    Database &m_database;
};
