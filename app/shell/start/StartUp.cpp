#include "StartUp.h"

#include "core/failure/Failure.h"
#include "core/tasks/RunAlone.h"
#include "shell/start/Application.h"
#include "store/database/DatabaseError.h"
#include "store/migrations/StartupMigrations.h"
#include "tasks/progress/TaskTimer.h"

#include <QDir>
#include <QPointer>

StartUp::StartUp(Application &application, QObject *parent)
    : QObject(parent)
    , m_application(application)
{
}

void StartUp::start() { runAlone(prepareFirstView()); }

QCoro::Task<> StartUp::prepareFirstView()
{
    const QPointer self(this);
    m_rescued.clear();
    report(false, {});
    // The database opens beside the other two.
    QCoro::Task<> databaseOpened = runStartupMigrations(m_application.database);
    m_application.language.initLanguage(systemLocaleTag());
    co_await m_application.session.restoreSession();
    try {
        co_await databaseOpened;
        if (self)
            co_await m_application.cloudSync.takeLibrary();
        if (self) {
            runAlone(m_application.tasks.change(clearLostTimers));
            co_await loadColorSystems();
        }
        if (self)
            report(true, {});
    } catch (const Failure &error) {
        qWarning("The database cannot be opened: %s", error.what());
        if (self)
            report(false, error.textKey());
    }
}

QCoro::Task<> StartUp::loadColorSystems()
{
    try {
        co_await m_application.customColorSystems.load();
    } catch (const Failure &error) {
        qWarning("The user's colour systems cannot be loaded: %s", error.what());
    }
}

static const QString consent = "privacy_consent_accepted_v1";

bool StartUp::hasConsent() const { return m_application.preferences.flag(consent); }

void StartUp::giveConsent()
{
    m_application.preferences.store(consent, true);
    emit changed();
}

void StartUp::rescueLibrary() { runAlone(rescue()); }

QCoro::Task<> StartUp::rescue()
{
    if (m_isRescuing)
        co_return;
    const QPointer self(this);
    m_isRescuing = true;
    emit changed();
    QVariant rescued;
    QString failure;
    try {
        rescued = QVariant::fromValue(co_await m_application.database.rescue());
    } catch (const Failure &error) {
        qWarning("The library cannot be rescued: %s", error.what());
        failure = error.textKey();
    }
    if (!self)
        co_return;
    m_isRescuing = false;
    m_rescued = rescued;
    report(false, failure.isEmpty() ? m_failure : failure);
}

bool StartUp::isLibraryDamaged() const { return m_failure == DatabaseError::damaged; }

QString StartUp::libraryFile() const { return QDir::toNativeSeparators(m_application.database.file()); }

void StartUp::continueAfterFirstFrame()
{
    if (m_continued)
        return;
    m_continued = true;
    qInfo("The first frame is drawn");
    runAlone(m_application.tracking.initAndStartTracking());
    runAlone(m_application.auth.bootstrapSession());
    runAlone(m_application.recoveryCopies.bringBack());
    runAlone(m_application.taskCreation.takeOverOldTasks());
    runAlone(m_application.inventory.prepareStock());
    runAlone(m_application.documents.forgetOldColors());
    m_application.watermark.removeOldPhotos();
    if (!m_file.isEmpty())
        m_application.projectFiles.open(m_file);
}

void StartUp::report(bool ready, const QString &failure)
{
    m_ready = ready;
    m_failure = failure;
    emit changed();
}
