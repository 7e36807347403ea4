#pragma once

#include "api/ApiObjects.h"
#include "components/ComponentObjects.h"
#include "library/actions/LibraryActions.h"
#include "library/cloud/CloudDocuments.h"
#include "library/works/WorkLooks.h"
#include "store/StoreObjects.h"

struct LibraryObjects {
    LibraryObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store, ComponentObjects &components)
        : cloudDocuments(api.client, api.session, core.deployment, store.documents)
        , libraryActions(cloudDocuments, store.documents, components.router, components.layers, components.language)
        , workLooks(store.database)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, libraryActions);
        SharedObjects::share(engine, workLooks);
    }

    CloudDocuments cloudDocuments;
    LibraryActions libraryActions;
    WorkLooks workLooks;
};
