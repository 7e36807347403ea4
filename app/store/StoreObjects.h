#pragma once

#include "core/CoreObjects.h"
#include "store/beadtasks/ActiveBeadTasks.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"

struct StoreObjects {
    explicit StoreObjects(CoreObjects &core)
        : database(core.profile)
        , documents(database, core.preferences)
        , activeBeadTasks(database)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, database);
        SharedObjects::share(engine, documents);
        SharedObjects::share(engine, activeBeadTasks);
    }

    Database database;
    DocumentLibrary documents;
    ActiveBeadTasks activeBeadTasks;
};
