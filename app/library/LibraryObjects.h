#pragma once

#include "beads/BeadObjects.h"
#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"
#include "library/actions/LibraryActions.h"
#include "library/works/WorkLooks.h"
#include "store/StoreObjects.h"
#include "sync/SyncObjects.h"

struct LibraryObjects {
    LibraryObjects(StoreObjects &store, ComponentObjects &components, BeadObjects &beads, CommunityObjects &community,
                   SyncObjects &sync)
        : libraryActions(sync.cloudDocuments, sync.syncStatus, community.artworkImport, beads.brandAdaptation,
                         store.documents, components.router, components.layers, components.language)
        , workLooks(store.database)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, libraryActions);
        SharedObjects::share(engine, workLooks);
    }

    LibraryActions libraryActions;
    WorkLooks workLooks;
};
