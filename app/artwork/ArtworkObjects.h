/*
 * Builds the objects behind what a user can do with a published artwork, and registers a handler
 * for each action by name with the community's ArtworkActions. Making handlers pass the artwork on
 * to ArtworkMaking, while tipping and posters open their dialogs directly. The handlers keep
 * references into this struct and to the components, so both must stay in place for as long as an
 * action can be called.
 */
#pragma once

#include "artwork/homework/FinishedPieces.h"
#include "artwork/making/ArtworkMaking.h"
#include "artwork/tips/Tips.h"
#include "beads/BeadObjects.h"
#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"
#include "store/StoreObjects.h"
#include "sync/SyncObjects.h"

struct ArtworkObjects {
    ArtworkObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store, ComponentObjects &components,
                   AccountObjects &account, BeadObjects &beads, CommunityObjects &community, SyncObjects &sync)
        : making(api, components, store.documents, sync.cloudDocuments, beads, community.artworkPrices,
                 community.artworkImport, account.loginPrompt)
        , finishedPieces(store.database)
        , tips(api.client, api.auth, api.credits, core.preferences)
    {
        ArtworkActions &actions = community.artworkActions;
        /* Captures this, so a copied or moved struct would leave the handlers pointing at the old
           one. */
        actions.provide("download", [this](const ArtworkSummary &artwork) { making.offerDownload(artwork); });
        actions.provide("use", [this](const ArtworkSummary &artwork) { making.use(artwork); });
        actions.provide("beadTask", [this](const ArtworkSummary &artwork) { making.makeTask(artwork); });
        actions.provide("patternSheet", [this](const ArtworkSummary &artwork) { making.openSheet(artwork); });
        actions.provide("viewBeads", [this](const ArtworkSummary &artwork) { making.viewBeads(artwork); });
        actions.provide("tip", [&components](const ArtworkSummary &artwork) {
            components.layers.open("Tessellane.Artwork/TipDialog",
                                   {{"artworkId", artwork.id}, {"work", artwork.title.trimmed()}});
        });
        actions.provide("sharePoster", [&components](const ArtworkSummary &artwork) {
            /* A poster needs the preview picture: without an address, or with an empty one, the
               user gets a message instead of the dialog. */
            if (artwork.previewUrl.value_or("").isEmpty())
                components.layers.tell("artworkPosterNoImage");
            else
                components.layers.open("Tessellane.Artwork/ArtworkPosterDialog",
                                       {{"artwork", QVariant::fromValue(artwork)}});
        });
    }

    /* ArtworkMaking is not shared with QML here; the actions registered above lead to it. */
    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, finishedPieces);
        SharedObjects::share(engine, tips);
    }

    ArtworkMaking making;
    FinishedPieces finishedPieces;
    Tips tips;
};
