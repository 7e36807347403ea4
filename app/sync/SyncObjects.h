/*
 * Builds the objects of the cloud exchange from those of the core, the server access and the
 * store, and shares them with the QML engine.
 */
#pragma once

#include "api/ApiObjects.h"
#include "core/CoreObjects.h"
#include "store/StoreObjects.h"
#include "sync/CloudSync.h"
#include "sync/documents/CloudDocuments.h"
#include "sync/pictures/PreviewLinks.h"
#include "sync/status/SyncStatus.h"

struct SyncObjects {
    SyncObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store)
        : cloudSync(api.client, api.session, core.deployment, api.tracking, store.database)
        , cloudDocuments(api.client, api.session, core.deployment, cloudSync, store.documents)
        , syncStatus(cloudSync, store.documents, api.auth)
        , previewLinks([this, &auth = api.auth](const QStringList &syncIds) {
            /* Fails before any request is sent while the token counts as refused. */
            if (auth.isRefused())
                throw Failure("the server refuses the user's token");
            return cloudSync.previewAddresses(syncIds);
        })
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, cloudDocuments);
        SharedObjects::share(engine, cloudSync);
        SharedObjects::share(engine, syncStatus);
        SharedObjects::share(engine, previewLinks);
    }

    /* Members are built in this order and destroyed in reverse: cloudSync must stay first, as the
       others are given it or call it. */
    CloudSync cloudSync;
    CloudDocuments cloudDocuments;
    SyncStatus syncStatus;
    PreviewLinks previewLinks;
};
