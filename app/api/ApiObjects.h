#pragma once

#include "api/account/AccountCreator.h"
#include "api/albums/Albums.h"
#include "api/artworks/ArtworkFeed.h"
#include "api/artworks/Artworks.h"
#include "api/challenges/Challenges.h"
#include "api/client/HttpClient.h"
#include "api/collections/Collections.h"
#include "api/comments/Comments.h"
#include "api/configuration/ConfigService.h"
#include "api/credits/Credits.h"
#include "api/credits/Rewards.h"
#include "api/homework/Homeworks.h"
#include "api/notifications/Notifications.h"
#include "api/palettes/SharedPalettes.h"
#include "api/people/People.h"
#include "api/reports/Reports.h"
#include "api/secrets/SecretStore.h"
#include "api/secrets/UserSecrets.h"
#include "api/session/AuthNotifier.h"
#include "api/session/NetworkImageAuth.h"
#include "api/session/Session.h"
#include "api/suggestions/Suggestions.h"
#include "api/tags/Tags.h"
#include "api/telemetry/BehaviorLog.h"
#include "api/telemetry/TaskEventReporter.h"
#include "api/telemetry/TrackService.h"
#include "api/tips/Tips.h"
#include "api/topics/Topics.h"

struct CoreObjects;

struct ApiObjects {
    ApiObjects(CoreObjects &core, std::unique_ptr<SecretStore> secrets);

    void shareWith(QQmlEngine &engine);

    const std::unique_ptr<SecretStore> secrets;
    UserSecrets userSecrets;
    Session session;
    HttpClient client;
    NetworkImageAuth imageAuth;
    AccountApi accounts;
    AuthNotifier auth;
    TrackService tracking;
    AccountCreator accountCreator;
    BehaviorLog behaviorLog;
    TaskEventReporter taskEvents;
    Credits credits;
    Rewards rewards;
    Switches switches;
    People people;
    Artworks artworks;
    ArtworkFeed artworkFeed;
    Challenges challenges;
    Homeworks homeworks;
    Albums albums;
    Topics topics;
    Comments comments;
    Reports reports;
    Collections collections;
    Tags tags;
    Tips tips;
    Notifications notifications;
    Suggestions suggestions;
    SharedPalettes sharedPalettes;
    ConfigService configService;

private:
    void reportUse();
    [[nodiscard]] QCoro::Task<> reportEndOfUse();
};
