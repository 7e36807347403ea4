/*
 * Holds the objects for the server as plain members, so that they live and die together. Their
 * order is part of the design: C++ builds members from top to bottom and destroys them in reverse,
 * and many keep to those above them.
 */
#pragma once

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/client/HttpClient.h"
#include "api/collections/Collections.h"
#include "api/comments/Comments.h"
#include "api/configuration/ConfigService.h"
#include "api/credits/Credits.h"
#include "api/homework/Homeworks.h"
#include "api/palettes/SharedPalettes.h"
#include "api/people/People.h"
#include "api/secrets/SecretStore.h"
#include "api/secrets/UserSecrets.h"
#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "api/suggestions/Suggestions.h"
#include "api/tags/Tags.h"
#include "api/telemetry/BehaviorLog.h"
#include "api/telemetry/RewardEvents.h"
#include "api/telemetry/TrackService.h"
#include "api/topics/Topics.h"

struct CoreObjects;

struct ApiObjects {
    ApiObjects(CoreObjects &core, std::unique_ptr<SecretStore> secrets);

    void shareWith(QQmlEngine &engine);

    /* First, because userSecrets works on it and has to be gone before it is. */
    const std::unique_ptr<SecretStore> secrets;
    UserSecrets userSecrets;
    Session session;
    HttpClient client;
    AccountApi accounts;
    AuthNotifier auth;
    TrackService tracking;
    BehaviorLog behaviorLog;
    RewardEvents taskEvents;
    Credits credits;
    /* Has to stay above people, artworks and the others that are given it. */
    Switches switches;
    People people;
    /* Above homeworks and comments, which are built with it. In the same way topics comes before
       comments, and people before sharedPalettes. */
    Artworks artworks;
    Homeworks homeworks;
    Albums albums;
    Topics topics;
    Comments comments;
    Collections collections;
    Tags tags;
    Suggestions suggestions;
    SharedPalettes sharedPalettes;
    ConfigService configService;

private:
    void reportUse();
    [[nodiscard]] QCoro::Task<> reportEndOfUse();
};
