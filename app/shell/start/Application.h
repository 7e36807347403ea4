#pragma once

#include "api/ApiObjects.h"
#include "beads/BeadObjects.h"
#include "canvas/CanvasObjects.h"
#include "editor/EditorObjects.h"
#include "shell/settings/QuickSettings.h"
#include "shell/start/StartUp.h"

/// Every object that the program has once, room by room: application.auth, application.theme …
/// A test builds its own with a folder of its own.
class Application : public CoreObjects,
                    public ApiObjects,
                    public StoreObjects,
                    public CanvasObjects,
                    public ComponentObjects,
                    public BeadObjects,
                    public EditorObjects {
public:
    /// Only the program itself hands over the secret store of the system.
    explicit Application(const QDir &profile,
                         std::unique_ptr<SecretStore> secrets = std::make_unique<MemorySecretStore>());

    void shareWith(QQmlEngine &engine);

    QuickSettings quickSettings;
    StartUp startUp;
};
