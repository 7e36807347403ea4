/*
 * Builds the objects for publishing and for what authors do with their works, and ties them to the
 * artwork actions by name. A call of an action thus reaches the album choice, the author actions,
 * the saving of previews or the router. QML gets the publisher and the album choice directly,
 * while the other two are reached here through their actions.
 */
#pragma once

#include "community/CommunityObjects.h"
#include "components/ComponentObjects.h"
#include "publishing/actions/AuthorActions.h"
#include "publishing/actions/PreviewSaving.h"
#include "publishing/albums/AlbumChoice.h"
#include "publishing/sending/Publisher.h"
#include "store/StoreObjects.h"
#include "sync/SyncObjects.h"

struct PublishingObjects {
    PublishingObjects(CoreObjects &core, ApiObjects &api, StoreObjects &store, ComponentObjects &components,
                      CommunityObjects &community, SyncObjects &sync)
        : publisher(api.artworks, community.artworkImport, api.albums, api.auth, sync.cloudDocuments, store.documents,
                    store.database, core.preferences, components.layers)
        , albumChoice(api.albums, components.router, components.layers)
        , authorActions(api.artworks, components.layers)
        , previewSaving(api.session, core.deployment, components.files, components.layers)
    {
        using Artwork = const ArtworkSummary &;
        /* In the handlers below, Artwork is the alias from the line above, a reference to a
           summary, and not the full record of that name. The members are already built when this
           body runs, so the handlers may use them, but they keep a bare this: the struct must not
           move while the actions can be called. */
        ArtworkActions &actions = community.artworkActions;
        actions.provide("chooseAlbum", [this](Artwork artwork) { albumChoice.chooseFor(artwork); });
        actions.provide("quickEdit", [this](Artwork artwork) { authorActions.editQuickly(artwork); });
        /* Both directions go through one method, and the flag tells whether the work becomes
           private. */
        actions.provide("setPrivate", [this](Artwork artwork) { authorActions.setPrivate(artwork, true); });
        actions.provide("setPublic", [this](Artwork artwork) { authorActions.setPrivate(artwork, false); });
        actions.provide("remove", [this](Artwork artwork) { authorActions.remove(artwork); });
        actions.provide("savePreview", [this](Artwork artwork) { previewSaving.savePreview(artwork); });
        /* Needs no member of this struct, so it holds the router alone, which must outlive the
           action. */
        actions.provide("versionHistory", [&router = components.router](Artwork artwork) {
            router.push("artworkVersionHistory", {{"artworkId", artwork.id}});
        });
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, publisher);
        SharedObjects::share(engine, albumChoice);
    }

    Publisher publisher;
    AlbumChoice albumChoice;
    AuthorActions authorActions;
    PreviewSaving previewSaving;
};
