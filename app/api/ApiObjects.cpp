/*
 * Builds the objects that talk to the server, shares them with QML and reports when the program is
 * in use. The constructor wires them together and then calls reportUse, whose connections start a
 * session when the application becomes active and end it when it is suspended or its last window
 * closes.
 */
#include "ApiObjects.h"

#include "core/CoreObjects.h"
#include "core/tasks/RunAlone.h"

#include <QEventLoopLocker>
#include <QGuiApplication>

// The parameter hides the member of the same name and is empty once moved from, which is why
// userSecrets is given *this->secrets. The members are built in the order of the header, whatever
// the order here.
ApiObjects::ApiObjects(CoreObjects &core, std::unique_ptr<SecretStore> secrets)
    : secrets(std::move(secrets))
    , userSecrets(*this->secrets, core.preferences)
    , session(userSecrets)
    , client(session, core.deployment)
    , accounts(client, session, userSecrets)
    , auth(session, client, accounts)
    , tracking(client, core.preferences)
    , behaviorLog(client, session)
    , taskEvents(client, session, auth)
    , credits(client, auth)
    , switches(client, session)
    , people(client, switches)
    , artworks(client, switches, auth)
    , homeworks(client, switches, artworks)
    , albums(client)
    , topics(client, switches, auth)
    , comments(client, switches, artworks, topics, auth)
    , collections(client)
    , tags(client)
    , suggestions(client, switches, auth)
    , sharedPalettes(client, switches, auth, people)
    , configService(client)
{
    reportUse();
}

// The secrets, tracking and switches are left out: the other objects use them, QML does not get
// them from here.
void ApiObjects::shareWith(QQmlEngine &engine)
{
    SharedObjects::share(engine, session);
    SharedObjects::share(engine, client);
    SharedObjects::share(engine, accounts);
    SharedObjects::share(engine, auth);
    SharedObjects::share(engine, behaviorLog);
    SharedObjects::share(engine, taskEvents);
    SharedObjects::share(engine, credits);
    SharedObjects::share(engine, people);
    SharedObjects::share(engine, artworks);
    SharedObjects::share(engine, homeworks);
    SharedObjects::share(engine, albums);
    SharedObjects::share(engine, topics);
    SharedObjects::share(engine, comments);
    SharedObjects::share(engine, collections);
    SharedObjects::share(engine, tags);
    SharedObjects::share(engine, suggestions);
    SharedObjects::share(engine, sharedPalettes);
    SharedObjects::share(engine, configService);
}

void ApiObjects::reportUse()
{
    // With tracking as the context, the connections end when it is destroyed, and no lambda runs
    // on a tracking that is gone.
    QObject::connect(&auth, &AuthNotifier::signedIn, &tracking, [this] { runAlone(tracking.bindDevice()); });
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &tracking, [this](Qt::ApplicationState state) {
        if (state == Qt::ApplicationActive) {
            runAlone(tracking.startSession());
            auth.catchUp();
        } else if (state == Qt::ApplicationSuspended) {
            runAlone(reportEndOfUse());
        }
    });
    // The report needs a running event loop, so the last window does not end everything at once.
    // After two seconds the program quits, whether the server has answered or not.
    QObject::connect(qGuiApp, &QGuiApplication::lastWindowClosed, &tracking, [this] {
        runAlone(reportEndOfUse());
        // A slow server has to do without.
        QTimer::singleShot(std::chrono::seconds(2), qGuiApp, &QCoreApplication::quit);
    });
}

QCoro::Task<> ApiObjects::reportEndOfUse()
{
    const QEventLoopLocker running; // the program ends no sooner
    // A QCoro task starts as soon as it is called, so both requests are under way before the first
    // is awaited. One after the other, they could take longer than the two seconds.
    const QCoro::Task<> ended = tracking.endSession();
    const QCoro::Task<> flushed = behaviorLog.flush();
    co_await ended;
    co_await flushed;
}
