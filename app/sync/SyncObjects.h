#pragma once

#include "api/ApiObjects.h"
#include "core/CoreObjects.h"
#include "store/StoreObjects.h"
#include "sync/CloudSync.h"
#include "sync/documents/CloudDocuments.h"

struct SyncObjects {
    SyncObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store)
        : cloudDocuments(api.client, api.session, core.deployment, store.documents)
        , cloudSync(api.client, api.session, core.deployment, api.tracking, store.database)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, cloudDocuments);
        SharedObjects::share(engine, cloudSync);
    }

    CloudDocuments cloudDocuments;
    CloudSync cloudSync;
};
