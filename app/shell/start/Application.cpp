#include "Application.h"

#include "api/address/SiteAddresses.h"
#include "core/tasks/RunAlone.h"
#include "shell/routes/RouteRedirect.h"
#include "shell/routes/RouteTable.h"

#include <QEventLoopLocker>
#include <QGuiApplication>

/// What of the session decides which pages the user may see.
static auto signInState(const AuthState &state)
{
    return std::tuple(state.status, state.isRegisteredUser(), state.isGuestSession(), state.sessionExpired);
}

Application::Application(const QDir &profile, std::unique_ptr<SecretStore> secrets)
    : deployment(deploymentFor(profile))
    , preferences(profile.filePath("preferences.ini"))
    , secrets(std::move(secrets))
    , userSecrets(*this->secrets, preferences)
    , session(userSecrets)
    , client(session, deployment)
    , accounts(client, session, userSecrets)
    , auth(session, client, accounts)
    , tracking(client, preferences)
    , accountCreator(auth, tracking, preferences)
    , behaviorLog(client, session)
    , taskEvents(client, session)
    , credits(client, auth)
    , configService(client)
    , database(profile)
    , documents(database, preferences)
    , activeBeadTasks(database)
    , customColorSystems(preferences)
    , colorSystems(customColorSystems)
    , beadInventory(database)
    , inventory(beadInventory, colorSystems, preferences)
    , language(preferences)
    , theme(preferences)
    , colors(theme)
    , pictures(apiBaseUrl(deployment), profile.filePath("pictures"))
    , tools(preferences)
    , canvasDisplay(preferences)
    , editorPanels(preferences)
    , quickSettings(theme, language, layers)
    , router(sectionRoutes(), pageRoutes())
    , canvasCreator(preferences, inventory, language, router)
    , startUp(database, language, session, auth, tracking, activeBeadTasks)
{
    preferences.notStored = [this] { layers.showToast(language.translate("settingsNotStored")); };
    session.currentLanguageTag = [this] { return language.currentLanguageTag(); };
    router.setRedirect([this](const Location &location) { return routeRedirect(location, auth, session, metrics); });
    QObject::connect(&router, &Router::replaced, &layers, &Layers::closeAll);
    QObject::connect(&auth, &AuthNotifier::changed, &router, [this, before = signInState(auth.state())]() mutable {
        if (const auto now = signInState(auth.state()); std::exchange(before, now) != now)
            router.refresh();
    });
    reportUse();
}

void Application::shareWith(QQmlEngine &engine)
{
    engine.addImportPath("qrc:/qt/qml");
    SharedObjects::share(engine, documents);
    SharedObjects::share(engine, activeBeadTasks);
    SharedObjects::share(engine, customColorSystems);
    SharedObjects::share(engine, colorSystems);
    SharedObjects::share(engine, inventory);
    SharedObjects::share(engine, auth);
    SharedObjects::share(engine, credits);
    SharedObjects::share(engine, configService);
    SharedObjects::share(engine, language);
    SharedObjects::share(engine, theme);
    SharedObjects::share(engine, colors);
    SharedObjects::share(engine, metrics);
    SharedObjects::share(engine, motion);
    SharedObjects::share(engine, pictures);
    SharedObjects::share(engine, layers);
    SharedObjects::share(engine, tools);
    SharedObjects::share(engine, canvasDisplay);
    SharedObjects::share(engine, editorPanels);
    SharedObjects::share(engine, colorFilter);
    SharedObjects::share(engine, quickSettings);
    SharedObjects::share(engine, router);
    SharedObjects::share(engine, canvasCreator);
    SharedObjects::share(engine, startUp);
}

void Application::reportUse()
{
    QObject::connect(&auth, &AuthNotifier::signedIn, &tracking, [this] { runAlone(tracking.bindDevice()); });
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &tracking, [this](Qt::ApplicationState state) {
        if (state == Qt::ApplicationActive)
            runAlone(tracking.startSession());
        else if (state == Qt::ApplicationSuspended)
            runAlone(reportEndOfUse());
    });
    QObject::connect(qGuiApp, &QGuiApplication::lastWindowClosed, &tracking, [this] {
        runAlone(reportEndOfUse());
        // A slow server has to do without.
        QTimer::singleShot(std::chrono::seconds(2), qGuiApp, &QCoreApplication::quit);
    });
}

QCoro::Task<> Application::reportEndOfUse()
{
    const QEventLoopLocker running; // the program ends no sooner
    const QCoro::Task<> ended = tracking.endSession();
    const QCoro::Task<> flushed = behaviorLog.flush();
    co_await ended;
    co_await flushed;
}
