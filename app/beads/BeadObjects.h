#pragma once

#include "beads/inventory/InventoryController.h"
#include "core/CoreObjects.h"
#include "store/StoreObjects.h"

struct BeadObjects {
    BeadObjects(CoreObjects &core, StoreObjects &store)
        : customColorSystems(store.database, core.preferences)
        , colorSystems(customColorSystems)
        , inventory(store.database, colorSystems, core.preferences)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, customColorSystems);
        SharedObjects::share(engine, colorSystems);
        SharedObjects::share(engine, inventory);
    }

    CustomColorSystems customColorSystems;
    ColorSystems colorSystems;
    InventoryController inventory;
};
