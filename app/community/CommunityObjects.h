#pragma once

#include "api/ApiObjects.h"
#include "community/artworks/ArtworkActions.h"
#include "community/artworks/ArtworkImport.h"
#include "core/CoreObjects.h"

struct CommunityObjects {
    CommunityObjects(CoreObjects &core, ApiObjects &api)
        : artworkImport(api.artworks, api.session, core.deployment)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, artworkImport);
        SharedObjects::share(engine, artworkActions);
    }

    ArtworkImport artworkImport;
    ArtworkActions artworkActions{nullptr};
};
