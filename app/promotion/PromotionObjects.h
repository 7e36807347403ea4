/*
 * Builds the texts, patterns and kits of promotion, hangs "promote" onto the artwork actions so
 * that it opens a kit, and hands the three objects to a QML engine.
 */
#pragma once

#include "community/CommunityObjects.h"
#include "promotion/kit/PromotionKits.h"
#include "promotion/pictures/PromotionPattern.h"
#include "promotion/post/PromoCopies.h"

struct PromotionObjects {
    PromotionObjects(CoreObjects &core, ApiObjects &api, ComponentObjects &components, AccountObjects &account,
                     CommunityObjects &community)
        : promoCopies(api.client, api.credits, core.preferences, components.layers)
        , promotionPattern(community.artworkImport, api.session, core.deployment)
        , promotionKits(api, components, account.loginPrompt, community.artworkPrices, promoCopies)
    {
        /* The handler keeps a bare this, so this struct must stay at its address for as long as
           the action can be called. */
        community.artworkActions.provide("promote",
                                         [this](const ArtworkSummary &artwork) { promotionKits.open(artwork); });
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, promoCopies);
        SharedObjects::share(engine, promotionPattern);
        SharedObjects::share(engine, promotionKits);
    }

    /* Stands before promotionKits, since members are built in the order of declaration and the
       kits take a reference to it. */
    PromoCopies promoCopies;
    PromotionPattern promotionPattern;
    PromotionKits promotionKits;
};
