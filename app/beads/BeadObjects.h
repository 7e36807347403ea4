#pragma once

#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadInventoryRepository.h"
#include "core/CoreObjects.h"
#include "store/StoreObjects.h"

struct BeadObjects {
    BeadObjects(CoreObjects &core, StoreObjects &store)
        : customColorSystems(core.preferences)
        , colorSystems(customColorSystems)
        , beadInventory(store.database)
        , inventory(beadInventory, colorSystems, core.preferences)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, customColorSystems);
        SharedObjects::share(engine, colorSystems);
        SharedObjects::share(engine, beadInventory);
        SharedObjects::share(engine, inventory);
    }

    CustomColorSystems customColorSystems;
    ColorSystems colorSystems;
    BeadInventoryRepository beadInventory;
    InventoryController inventory;
};
