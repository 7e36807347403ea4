#pragma once

#include "api/account/AccountCreator.h"
#include "api/client/HttpClient.h"
#include "api/configuration/ConfigService.h"
#include "api/credits/Credits.h"
#include "api/secrets/SecretStore.h"
#include "api/secrets/UserSecrets.h"
#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "api/telemetry/BehaviorLog.h"
#include "api/telemetry/TaskEventReporter.h"
#include "api/telemetry/TrackService.h"
#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadInventoryRepository.h"
#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolBox.h"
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
#include "editor/colors/ColorFilter.h"
#include "editor/screen/EditorPanels.h"
#include "editor/start/CanvasCreator.h"
#include "shell/settings/QuickSettings.h"
#include "shell/start/StartUp.h"
#include "store/beadtasks/ActiveBeadTasks.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"

#include <QDir>

/// Every object that the program has once, built in the order in which they need each other.
/// A test builds its own with a folder of its own.
class Application {
public:
    /// Only the program itself hands over the secret store of the system.
    explicit Application(const QDir &profile,
                         std::unique_ptr<SecretStore> secrets = std::make_unique<MemorySecretStore>());

    void shareWith(QQmlEngine &engine);

    const Deployment deployment;
    Preferences preferences;
    const std::unique_ptr<SecretStore> secrets;
    UserSecrets userSecrets;
    Session session;
    HttpClient client;
    AccountApi accounts;
    AuthNotifier auth;
    TrackService tracking;
    AccountCreator accountCreator;
    BehaviorLog behaviorLog;
    TaskEventReporter taskEvents;
    Credits credits;
    ConfigService configService;
    Database database;
    DocumentLibrary documents;
    ActiveBeadTasks activeBeadTasks;
    CustomColorSystems customColorSystems;
    ColorSystems colorSystems;
    BeadInventoryRepository beadInventory;
    InventoryController inventory;
    LanguageController language;
    Theme theme;
    AppColors colors;
    Metrics metrics{nullptr};
    Motion motion{nullptr};
    PictureLoader pictures;
    Layers layers{nullptr};
    ToolBox tools;
    CanvasDisplay canvasDisplay;
    EditorPanels editorPanels;
    ColorFilter colorFilter{nullptr};
    QuickSettings quickSettings;
    Router router;
    CanvasCreator canvasCreator;
    StartUp startUp;

private:
    void reportUse();
    [[nodiscard]] QCoro::Task<> reportEndOfUse();
};
