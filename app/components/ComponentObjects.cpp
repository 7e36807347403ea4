/*
 * Builds the objects behind the user interface, connects them with each other and hands them to
 * the QML engine. The constructor passes on what the core and the API offer, then wires up the
 * signals; shareWith makes the finished objects known to QML.
 */
#include "ComponentObjects.h"

#include "api/ApiObjects.h"
#include "api/address/SiteAddresses.h"
#include "components/fonts/LanguageFont.h"
#include "components/layers/FailureToast.h"
#include "core/CoreObjects.h"

ComponentObjects::ComponentObjects(CoreObjects &core, ApiObjects &api, const QList<Route> &sections,
                                   const QList<Route> &pages)
    : language(core.preferences)
    , theme(core.preferences)
    , colors(theme)
    , blockColors(theme)
    , imageAuth(api.session, apiBaseUrl(core.deployment))
    , pictures(imageAuth, HostGuard(core.deployment), core.cache.filePath("pictures"))
    , pixelFonts(api.client, core.cache)
    , files(fileDialogs, core.preferences)
    , webPages(core.deployment, language)
    , router(sections, pages)
    , shortcuts(core.preferences)
{
    QObject::connect(&language, &LanguageController::changed, &language, [this] { useFontOf(language.code()); });
    // This callback and the lambdas below refer to members through this, so the struct has to stay
    // where it was built.
    core.preferences.notStored = [this] { tellFailure(layers, "settingsNotStored"); };
    // The lambda keeps the uuid from the previous signal. It starts out invalid, so the first
    // userChanged forgets nothing; a later one clears the pictures if there was a valid uuid
    // before it, so that those of one user don't stay for the next.
    QObject::connect(&api.auth, &AuthNotifier::userChanged, &pictures, [this, &api, user = QVariant()]() mutable {
        if (std::exchange(user, api.auth.uuid()).isValid())
            pictures.forgetAll();
    });
    QObject::connect(&router, &Router::replaced, &layers, &Layers::closeAll);
    layers.makeRoomFor(*router.pages());
    const auto handOverBossKey = [this] {
        if (!bossKey.setBinding(shortcuts.everywhere()->binding("toggleBossMode")))
            tellFailure(layers, "shortcutBossKeyTaken");
    };
    // The signal only tells of later changes, so the binding that exists already is handed over by
    // the direct call below.
    QObject::connect(shortcuts.everywhere(), &ShortcutList::changed, &bossKey, handOverBossKey);
    handOverBossKey();
}

void ComponentObjects::shareWith(QQmlEngine &engine)
{
    // Only imageAuth is not shared; pictures got it in the constructor.
    SharedObjects::share(engine, language);
    SharedObjects::share(engine, theme);
    SharedObjects::share(engine, colors);
    SharedObjects::share(engine, blockColors);
    SharedObjects::share(engine, metrics);
    SharedObjects::share(engine, motion);
    SharedObjects::share(engine, pictures);
    SharedObjects::share(engine, pixelFonts);
    SharedObjects::share(engine, layers);
    SharedObjects::share(engine, fileDialogs);
    SharedObjects::share(engine, files);
    SharedObjects::share(engine, images);
    SharedObjects::share(engine, webPages);
    SharedObjects::share(engine, router);
    SharedObjects::share(engine, shortcuts);
    SharedObjects::share(engine, bossKey);
}
