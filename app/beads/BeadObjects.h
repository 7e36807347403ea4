/*
 * Builds the objects for bead stock, colour systems and brand adaptation, and shares them with a
 * QML engine. They are chained: the custom systems go into colorSystems, these and the stock into
 * the inventory, and the inventory into brandAdaptation.
 */
#pragma once

#include "beads/adaptation/BrandAdaptation.h"
#include "beads/files/TableFiles.h"
#include "beads/inventory/InventoryController.h"
#include "beads/restock/RestockList.h"
#include "beads/stock/BeadStock.h"
#include "components/ComponentObjects.h"
#include "core/CoreObjects.h"
#include "store/StoreObjects.h"

struct BeadObjects {
    BeadObjects(CoreObjects &core, StoreObjects &store, ComponentObjects &components)
        : restockList(store.database)
        , customColorSystems(store.database, core.preferences)
        , colorSystems(customColorSystems)
        , stock(store.database)
        , inventory(stock, colorSystems, core.preferences)
        , brandAdaptation(inventory, components.router)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, tableFiles);
        SharedObjects::share(engine, restockList);
        SharedObjects::share(engine, customColorSystems);
        SharedObjects::share(engine, colorSystems);
        SharedObjects::share(engine, stock);
        SharedObjects::share(engine, inventory);
        SharedObjects::share(engine, brandAdaptation);
    }

    /* C++ builds members in the order in which they stand here, whatever the initializer list
       says. Each must stay below those that its constructor takes, or it would get one that is not
       built yet. */
    TableFiles tableFiles;
    RestockList restockList;
    CustomColorSystems customColorSystems;
    ColorSystems colorSystems;
    BeadStock stock;
    InventoryController inventory;
    BrandAdaptation brandAdaptation;
};
