/*
 * Builds the rewards from the three objects given to it, owns them and shares them with a QML
 * engine.
 */
#pragma once

#include "people/rewards/Rewards.h"

struct PeopleObjects {
    PeopleObjects(HttpClient &client, AuthNotifier &auth, Credits &credits)
        : rewards(client, auth, credits)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, rewards); }

    Rewards rewards;
};
