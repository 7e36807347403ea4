#pragma once

#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"
#include "publishing/albums/AlbumChoice.h"
#include "publishing/sending/Publisher.h"
#include "store/StoreObjects.h"

struct PublishingObjects {
    PublishingObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store, ComponentObjects &components,
                      CommunityObjects &community)
        : publisher(api.artworks, api.albums, store.documents, core.preferences, components.layers, components.language)
        , albumChoice(api.albums, components.router, components.layers, components.language)
    {
        community.artworkActions.provide("chooseAlbum",
                                         [this](const ArtworkSummary &artwork) { albumChoice.chooseFor(artwork); });
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, publisher);
        SharedObjects::share(engine, albumChoice);
    }

    Publisher publisher;
    AlbumChoice albumChoice;
};
