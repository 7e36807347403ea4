#pragma once

#include "api/ApiObjects.h"
#include "beads/BeadObjects.h"
#include "components/ComponentObjects.h"
#include "library/actions/LibraryActions.h"
#include "library/cloud/ArtworkImport.h"
#include "library/cloud/CloudDocuments.h"
#include "library/works/WorkLooks.h"
#include "store/StoreObjects.h"

struct LibraryObjects {
    LibraryObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store, ComponentObjects &components,
                   BeadObjects &beads)
        : cloudDocuments(api.client, api.session, core.deployment, store.documents)
        , artworkImport(api.artworks, api.session, core.deployment)
        , libraryActions(cloudDocuments, artworkImport, beads.brandAdaptation, store.documents, components.router,
                         components.layers, components.language)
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
    ArtworkImport artworkImport;
    LibraryActions libraryActions;
    WorkLooks workLooks;
};
