#pragma once

#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"
#include "publishing/sending/Publisher.h"
#include "store/StoreObjects.h"

struct PublishingObjects {
    PublishingObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store, ComponentObjects &components)
        : publisher(api.artworks, api.albums, store.documents, core.preferences, components.layers, components.language)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, publisher); }

    Publisher publisher;
};
