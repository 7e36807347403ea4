#pragma once

#include "account/AccountObjects.h"
#include "beads/BeadObjects.h"
#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"
#include "library/actions/LibraryActions.h"
#include "library/published/ArtworkDocuments.h"
#include "library/works/WorkLooks.h"
#include "store/StoreObjects.h"
#include "sync/SyncObjects.h"

struct LibraryObjects {
    LibraryObjects(ApiObjects &api, StoreObjects &store, ComponentObjects &components, AccountObjects &account,
                   BeadObjects &beads, CommunityObjects &community, SyncObjects &sync)
        : libraryActions(sync.cloudDocuments, sync.syncStatus, account.loginPrompt, store.documents, components.router,
                         components.layers)
        , artworkDocuments(api.auth, account.loginPrompt, libraryActions, community.artworkImport,
                           beads.brandAdaptation, sync.cloudDocuments, store.documents, components.router,
                           components.layers)
        , workLooks(store.database)
    {
        store.documents.haveContent = [this](const QStringList &ids) { return libraryActions.haveContent(ids); };
        community.artworkActions.provide("editAndUpdate",
                                         [this](const ArtworkSummary &artwork) { artworkDocuments.edit(artwork); });
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, libraryActions);
        SharedObjects::share(engine, artworkDocuments);
        SharedObjects::share(engine, workLooks);
    }

    LibraryActions libraryActions;
    ArtworkDocuments artworkDocuments;
    WorkLooks workLooks;
};
