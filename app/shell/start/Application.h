#pragma once

#include "account/AccountObjects.h"
#include "ai/AiObjects.h"
#include "api/ApiObjects.h"
#include "artwork/ArtworkObjects.h"
#include "backup/BackupObjects.h"
#include "beads/BeadObjects.h"
#include "canvas/CanvasObjects.h"
#include "coloring/ColoringObjects.h"
#include "community/CommunityObjects.h"
#include "creation/CreationObjects.h"
#include "editor/EditorObjects.h"
#include "exports/ExportObjects.h"
#include "forum/ForumObjects.h"
#include "gallery/GalleryObjects.h"
#include "home/HomeObjects.h"
#include "library/LibraryObjects.h"
#include "people/PeopleObjects.h"
#include "promotion/PromotionObjects.h"
#include "publishing/PublishingObjects.h"
#include "settings/SettingsObjects.h"
#include "shell/prompts/RootPrompts.h"
#include "shell/start/StartUp.h"
#include "sync/SyncObjects.h"
#include "tasks/TaskObjects.h"

/// Every object that the program has once, room by room: application.auth, application.theme …
/// A test builds its own with a folder of its own.
class Application : public CoreObjects,
                    public ApiObjects,
                    public StoreObjects,
                    public CanvasObjects,
                    public ComponentObjects,
                    public AccountObjects,
                    public BeadObjects,
                    public SyncObjects,
                    public AiObjects,
                    public CommunityObjects,
                    public ColoringObjects,
                    public PublishingObjects,
                    public ArtworkObjects,
                    public ForumObjects,
                    public PeopleObjects,
                    public GalleryObjects,
                    public EditorObjects,
                    public ExportObjects,
                    public PromotionObjects,
                    public CreationObjects,
                    public LibraryObjects,
                    public TaskObjects,
                    public BackupObjects,
                    public SettingsObjects,
                    public HomeObjects {
public:
    Application(const QDir &profile, const QDir &cache, std::unique_ptr<SecretStore> secrets);
    /// Leaves nothing outside of this folder.
    explicit Application(const QDir &profile);
    ~Application();

    void shareWith(QQmlEngine &engine);

    StartUp startUp;
    RootPrompts prompts;
};
