/*
 * Builds the community's long-lived objects, wires them together and hands them to a QML engine.
 * The constructor passes them references to objects of the other groups, which must therefore
 * outlive this one. It also provides two artwork actions, so they are in place before shareWith
 * makes them reachable from QML.
 */
#pragma once

#include "account/AccountObjects.h"
#include "api/ApiObjects.h"
#include "community/artworks/ArtworkActions.h"
#include "community/artworks/ArtworkImport.h"
#include "community/artworks/ArtworkPrices.h"
#include "community/comments/CommentDrafts.h"
#include "community/comments/CommentPanels.h"
#include "community/people/PeopleActions.h"
#include "community/reports/Reports.h"
#include "components/layers/FailureToast.h"
#include "core/CoreObjects.h"

struct CommunityObjects {
    CommunityObjects(CoreObjects &core, ApiObjects &api, ComponentObjects &components, AccountObjects &account)
        : artworkPrices(core.preferences, api.auth, api.artworks, components)
        , artworkImport(api.artworks, api.auth, api.credits, artworkPrices, api.session, core.deployment)
        , peopleActions(api.people, api.auth, components.layers, components.router)
        , commentDrafts(api, components)
        , commentPanels(api.auth, components.layers, account.loginPrompt)
        , reports(api.client)
    {
        /* commentPanels is the context, so the connection ends with it. */
        QObject::connect(&api.switches, &Switches::failed, &commentPanels,
                         [&](const QString &textKey) { tellFailure(components.layers, textKey); });
        artworkActions.provide("report", [&components](const ArtworkSummary &artwork) {
            components.layers.open("Tessellane.Community/ReportDialog",
                                   {{"targetType", "artwork"}, {"targetId", artwork.id}});
        });
        /* The action holds this, so the struct must stay at its address once built. */
        artworkActions.provide("blockAuthor", [this](const ArtworkSummary &artwork) {
            /* The author may be missing; the work's own userUuid and isBlocked are enough to tell
               whom to block or unblock. */
            UserSummary author = artwork.author.value_or(UserSummary());
            author.uuid = artwork.userUuid;
            author.isBlocked = artwork.isBlocked;
            peopleActions.toggleBlock(author);
        });
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, artworkPrices);
        SharedObjects::share(engine, artworkImport);
        SharedObjects::share(engine, artworkActions);
        SharedObjects::share(engine, peopleActions);
        SharedObjects::share(engine, commentDrafts);
        SharedObjects::share(engine, commentPanels);
        SharedObjects::share(engine, reports);
    }

    /* Members are built in the order of declaration, whatever the initializer list says:
       artworkPrices must stand before artworkImport, which gets a reference to it. */
    ArtworkPrices artworkPrices;
    ArtworkImport artworkImport;
    ArtworkActions artworkActions{nullptr};
    PeopleActions peopleActions;
    CommentDrafts commentDrafts;
    CommentPanels commentPanels;
    Reports reports;
};
