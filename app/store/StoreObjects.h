#pragma once

#include "core/CoreObjects.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"

struct StoreObjects {
    explicit StoreObjects(CoreObjects &core)
        : database(core.profile)
        , documents(database, core.preferences)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, database);
        SharedObjects::share(engine, documents);
    }

    Database database;
    DocumentLibrary documents;
};
