#pragma once

#include "account/AccountObjects.h"
#include "api/ApiObjects.h"
#include "community/artworks/ArtworkActions.h"
#include "community/artworks/ArtworkImport.h"
#include "community/artworks/PromotionCheck.h"
#include "core/CoreObjects.h"

struct CommunityObjects {
    CommunityObjects(CoreObjects &core, ApiObjects &api, ComponentObjects &components, AccountObjects &account)
        : artworkImport(api.artworks, api.session, core.deployment)
        , promotionCheck(core.preferences, api.credits, account.loginPrompt, components)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, artworkImport);
        SharedObjects::share(engine, artworkActions);
        SharedObjects::share(engine, promotionCheck);
    }

    ArtworkImport artworkImport;
    ArtworkActions artworkActions{nullptr};
    PromotionCheck promotionCheck;
};
