#include "Application.h"

Application::Application(const QDir &profile)
    : preferences(profile.filePath("preferences.ini"))
    , language(preferences)
    , theme(preferences)
    , colors(theme)
{
}

void Application::shareWith(QQmlEngine &engine)
{
    engine.addImportPath("qrc:/qt/qml");
    SharedObjects::share(engine, language);
    SharedObjects::share(engine, theme);
    SharedObjects::share(engine, colors);
    SharedObjects::share(engine, metrics);
}
