#include "Application.h"

#include "shell/routes/RouteRedirect.h"
#include "shell/routes/RouteTable.h"

/// What of the session decides which pages the user may see.
static auto signInState(const AuthState &state)
{
    return std::tuple(state.status, state.isRegisteredUser(), state.isGuestSession(), state.sessionExpired,
                      state.user && state.user->role == UserRole::admin);
}

Application::Application(const QDir &profile, const QDir &cache, std::unique_ptr<SecretStore> secrets)
    : CoreObjects(profile, cache)
    , ApiObjects(core(), std::move(secrets))
    , StoreObjects(core())
    , CanvasObjects(core())
    , ComponentObjects(core(), *this, sectionRoutes(), pageRoutes())
    , AccountObjects(core(), *this, *this)
    , BeadObjects(core(), *this, *this)
    , SyncObjects(core(), *this, *this)
    , AiObjects(core(), *this)
    , CommunityObjects(core(), *this, *this, *this)
    , ColoringObjects(database, *this, *this, *this, *this)
    , PublishingObjects(core(), *this, *this, *this, *this, *this)
    , ArtworkObjects(core(), *this, *this, *this, *this, *this, *this, *this)
    , ForumObjects(client, auth)
    , PeopleObjects(client, auth, credits)
    , GalleryObjects(core(), *this)
    , EditorObjects(core(), *this, *this, *this, *this)
    , ExportObjects(core(), *this, *this)
    , PromotionObjects(core(), *this, *this, *this, *this)
    , CreationObjects(aiJobs)
    , LibraryObjects(*this, *this, *this, *this, *this, *this, *this)
    , TaskObjects(database, *this, *this, *this)
    , BackupObjects(core(), *this)
    , SettingsObjects(core(), *this, *this)
    , HomeObjects(client, auth)
    , startUp(*this)
    , prompts(*this)
{
    session.currentLanguageTag = [this] { return language.currentLanguageTag(); };
    router.setRedirect([this](const Location &location) { return routeRedirect(location, auth, session); });
    QObject::connect(
        &documents, &DocumentLibrary::foundDamaged, &layers, [this](const QString &name, const QString &copy) {
            layers.open("Tessellane.Components/BackupSavedDialog",
                        {{"title", language.translate("patternDamagedTitle")},
                         {"message",
                          language.translate(copy.isEmpty() ? "patternDamagedNotKept" : "patternDamagedMessage",
                                             {{"name", name}})},
                         {"locationText", QDir::toNativeSeparators(copy)}});
        });
    QObject::connect(&auth, &AuthNotifier::changed, &router, [this, before = signInState(auth.state())]() mutable {
        if (const auto now = signInState(auth.state()); std::exchange(before, now) != now)
            router.refresh();
    });
}

Application::Application(const QDir &profile)
    : Application(profile, profile, std::make_unique<MemorySecretStore>())
{
}

Application::~Application() = default;

void Application::shareWith(QQmlEngine &engine)
{
    engine.addImportPath("qrc:/qt/qml");
    CoreObjects::shareWith(engine);
    ApiObjects::shareWith(engine);
    StoreObjects::shareWith(engine);
    CanvasObjects::shareWith(engine);
    ComponentObjects::shareWith(engine);
    AccountObjects::shareWith(engine);
    BeadObjects::shareWith(engine);
    SyncObjects::shareWith(engine);
    AiObjects::shareWith(engine);
    CommunityObjects::shareWith(engine);
    ColoringObjects::shareWith(engine);
    PublishingObjects::shareWith(engine);
    ArtworkObjects::shareWith(engine);
    ForumObjects::shareWith(engine);
    PeopleObjects::shareWith(engine);
    GalleryObjects::shareWith(engine);
    EditorObjects::shareWith(engine);
    ExportObjects::shareWith(engine);
    PromotionObjects::shareWith(engine);
    CreationObjects::shareWith(engine);
    LibraryObjects::shareWith(engine);
    TaskObjects::shareWith(engine);
    BackupObjects::shareWith(engine);
    SettingsObjects::shareWith(engine);
    HomeObjects::shareWith(engine);
    SharedObjects::share(engine, startUp);
}
