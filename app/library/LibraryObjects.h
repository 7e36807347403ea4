#pragma once

#include "api/ApiObjects.h"
#include "beads/BeadObjects.h"
#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"
#include "library/actions/LibraryActions.h"
#include "library/cloud/CloudDocuments.h"
#include "library/works/WorkLooks.h"
#include "store/StoreObjects.h"

struct LibraryObjects {
    LibraryObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store, ComponentObjects &components,
                   BeadObjects &beads, CommunityObjects &community)
        : cloudDocuments(api.client, api.session, core.deployment, store.documents)
        , libraryActions(cloudDocuments, community.artworkImport, beads.brandAdaptation, store.documents,
                         components.router, components.layers, components.language)
        , workLooks(store.database)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, cloudDocuments);
        SharedObjects::share(engine, artworkImport);
        SharedObjects::share(engine, libraryActions);
        SharedObjects::share(engine, workLooks);
    }

    CloudDocuments cloudDocuments;
    LibraryActions libraryActions;
    WorkLooks workLooks;
};
