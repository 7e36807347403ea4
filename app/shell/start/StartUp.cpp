#include "StartUp.h"

#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "api/telemetry/TrackService.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"
#include "core/tasks/RunAlone.h"
#include "store/beadtasks/ActiveBeadTasks.h"
#include "store/migrations/StartupMigrations.h"

#include <QPointer>

StartUp::StartUp(Database &database, LanguageController &language, Session &session, AuthNotifier &auth,
                 TrackService &tracking, ActiveBeadTasks &activeBeadTasks, QObject *parent)
    : QObject(parent)
    , m_database(database)
    , m_language(language)
    , m_session(session)
    , m_auth(auth)
    , m_tracking(tracking)
    , m_activeBeadTasks(activeBeadTasks)
{
}

void StartUp::start() { runAlone(prepareFirstView()); }

QCoro::Task<> StartUp::prepareFirstView()
{
    const QPointer self(this);
    report(false, {});
    // The database opens beside the other two.
    QCoro::Task<> databaseOpened = runStartupMigrations(m_database);
    m_language.initLanguage(systemLocaleTag());
    co_await m_session.restoreSession();
    try {
        co_await databaseOpened;
        if (self)
            report(true, {});
    } catch (const Failure &error) {
        qWarning("The database cannot be opened: %s", error.what());
        if (self)
            report(false, error.textKey());
    }
}

void StartUp::continueAfterFirstFrame()
{
    if (m_continued)
        return;
    m_continued = true;
    qInfo("The first frame is drawn");
    runAlone(m_tracking.initAndStartTracking());
    runAlone(m_auth.bootstrapSession());
    runAlone(m_activeBeadTasks.refresh());
}

void StartUp::report(bool ready, const QString &failure)
{
    m_ready = ready;
    m_failure = failure;
    emit changed();
}
