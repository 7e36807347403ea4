#include "Application.h"

#include "api/address/SiteAddresses.h"
#include "shell/routes/RouteRedirect.h"
#include "shell/routes/RouteTable.h"

/// What of the session decides which pages the user may see.
static auto signInState(const AuthState &state)
{
    return std::tuple(state.status, state.isRegisteredUser(), state.isGuestSession(), state.sessionExpired);
}

Application::Application(const QDir &profile, std::unique_ptr<SecretStore> secrets)
    : preferences(profile.filePath("preferences.ini"))
    , secrets(std::move(secrets))
    , session(*this->secrets, preferences)
    , auth(session)
    , database(profile)
    , activeBeadTasks(database)
    , language(preferences)
    , theme(preferences)
    , colors(theme)
    , pictures(apiBaseUrl(deployment), profile.filePath("pictures"))
    , quickSettings(theme, language, layers)
    , router(sectionRoutes(), pageRoutes())
    , startUp(database, language, session, auth, activeBeadTasks)
{
    preferences.notStored = [this] { layers.showToast(language.translate("settingsNotStored")); };
    session.currentLanguageTag = [this] { return language.currentLanguageTag(); };
    router.setRedirect([this](const Location &location) { return routeRedirect(location, auth, session, metrics); });
    QObject::connect(&router, &Router::replaced, &layers, &Layers::closeAll);
    QObject::connect(&auth, &AuthNotifier::changed, &router, [this, before = signInState(auth.state())]() mutable {
        if (const auto now = signInState(auth.state()); std::exchange(before, now) != now)
            router.refresh();
    });
}

void Application::shareWith(QQmlEngine &engine)
{
    engine.addImportPath("qrc:/qt/qml");
    SharedObjects::share(engine, activeBeadTasks);
    SharedObjects::share(engine, auth);
    SharedObjects::share(engine, language);
    SharedObjects::share(engine, theme);
    SharedObjects::share(engine, colors);
    SharedObjects::share(engine, metrics);
    SharedObjects::share(engine, motion);
    SharedObjects::share(engine, pictures);
    SharedObjects::share(engine, layers);
    SharedObjects::share(engine, quickSettings);
    SharedObjects::share(engine, router);
    SharedObjects::share(engine, startUp);
}
