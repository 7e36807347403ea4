#pragma once

#include "core/settings/Deployment.h"
#include "core/settings/Preferences.h"
#include "core/sharing/SharedObjects.h"

#include <QDir>

/// What this room has once in the program. The other rooms have such a set as well; together they are the Application.
struct CoreObjects {
    CoreObjects(const QDir &profile, const QDir &cache)
        : profile(profile)
        , cache(cache)
        , deployment(deploymentFor(profile))
        , preferences(profile.filePath("preferences.ini"))
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, deployment);
        SharedObjects::share(engine, preferences);
    }

    /// For an Application that hands this part of itself to the other sets.
    CoreObjects &core() { return *this; }

    /// The folder with the data of the user.
    const QDir profile;
    /// The folder with what can be loaded again.
    const QDir cache;
    const Deployment deployment;
    Preferences preferences;
};
