/*
 * Owns the one ArtworkFeed, built on the given client and session, and shares it with a QML
 * engine.
 */
#pragma once

#include "core/sharing/SharedObjects.h"
#include "home/community/ArtworkFeed.h"

struct HomeObjects {
    HomeObjects(HttpClient &client, const AuthNotifier &auth)
        : artworkFeed(client, auth)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, artworkFeed); }

    ArtworkFeed artworkFeed;
};
