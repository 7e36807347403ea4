#pragma once

#include "beads/restock/RestockItems.h"
#include "store/database/StoredSubject.h"

/// The beads that the user wants to buy: co_await restockList.read(restockItems).
class RestockList : public StoredSubject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    explicit RestockList(Database &database, QObject *parent = nullptr)
        : StoredSubject(database, {"restock_items"}, parent)
    {
    }
};
