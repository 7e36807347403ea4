/*
 * Ties the local and the cloud backups to the core and API objects they work with, and shares both
 * with a QML engine through one call.
 */
#pragma once

#include "api/ApiObjects.h"
#include "backup/history/LocalBackups.h"
#include "backup/server/CloudBackups.h"
#include "core/CoreObjects.h"

struct BackupObjects {
    BackupObjects(CoreObjects &core, ApiObjects &api)
        : localBackups(core.profile, core.preferences)
        , cloudBackups(api.client, api.session, core.deployment)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, localBackups);
        SharedObjects::share(engine, cloudBackups);
    }

    LocalBackups localBackups;
    CloudBackups cloudBackups;
};
