#pragma once

#include "api/secrets/SecretStore.h"
#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "components/layers/Layers.h"
#include "components/metrics/Metrics.h"
#include "components/motion/Motion.h"
#include "components/navigation/Router.h"
#include "components/pictures/PictureLoader.h"
#include "components/texts/LanguageController.h"
#include "components/theme/AppColors.h"
#include "components/theme/Theme.h"
#include "core/settings/Deployment.h"
#include "core/settings/Preferences.h"
#include "shell/settings/QuickSettings.h"
#include "shell/start/StartUp.h"
#include "store/beadtasks/ActiveBeadTasks.h"
#include "store/database/Database.h"

#include <QDir>

/// Every object that the program has once, built in the order in which they need each other.
/// A test builds its own with a folder of its own.
class Application {
public:
    /// Only the program itself hands over the secret store of the system.
    explicit Application(const QDir &profile,
                         std::unique_ptr<SecretStore> secrets = std::make_unique<MemorySecretStore>());

    void shareWith(QQmlEngine &engine);

    Deployment deployment = builtInDeployment();
    Preferences preferences;
    const std::unique_ptr<SecretStore> secrets;
    Session session;
    AuthNotifier auth;
    Database database;
    ActiveBeadTasks activeBeadTasks;
    LanguageController language;
    Theme theme;
    AppColors colors;
    Metrics metrics{nullptr};
    Motion motion{nullptr};
    PictureLoader pictures;
    Layers layers{nullptr};
    QuickSettings quickSettings;
    Router router;
    StartUp startUp;
};
