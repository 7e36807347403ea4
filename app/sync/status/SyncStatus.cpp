/*
 * Keeps the last comparison between here and the cloud and decides when to renew it. Timers, the
 * application's state and the signed-in user lead to refresh(), which pulls the cloud's list and
 * then calls compare(). run() does the full exchange. The flags m_isRunning and m_isRefreshing
 * keep the two from overlapping.
 */
#include "SyncStatus.h"

#include "api/session/AuthNotifier.h"
#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"
#include "store/sync/SyncMeta.h"

#include <QCoro/QCoroSignal>
#include <QGuiApplication>
#include <QPointer>

using namespace std::chrono_literals;

SyncStatus::SyncStatus(CloudSync &sync, const DocumentLibrary &library, AuthNotifier &auth, QObject *parent)
    : QObject(parent)
    , m_sync(sync)
    , m_auth(auth)
{
    // Several changes in a row count as one.
    m_comparing.setSingleShot(true);
    m_comparing.setInterval(300ms);
    connect(&m_comparing, &QTimer::timeout, this, [this] { runAlone(compare()); });
    // Each signal starts the timer anew: changes at 0, 200 and 400 ms lead to one comparison at
    // 700 ms.
    connect(&sync, &CloudSync::changed, &m_comparing, qOverload<>(&QTimer::start));

    m_afterChange.setSingleShot(true);
    connect(&m_afterChange, &QTimer::timeout, this, [this] { runAlone(refreshAfterChange()); });
    connect(&library, &DocumentLibrary::changed, this, [this] { m_afterChange.start(pauseAfterChange); });

    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [this](Qt::ApplicationState state) {
        if (state == Qt::ApplicationActive)
            runAlone(refresh());
    });
    connect(&auth, &AuthNotifier::changed, this, &SyncStatus::followUser);
}

void SyncStatus::followUser()
{
    const QString user = m_auth.isRegisteredUser() ? m_auth.state().user->userUuid : QString();
    // Stores the new user and compares the previous one, so a signal that leaves the user the same
    // does not discard the comparison.
    if (std::exchange(m_user, user) == user)
        return;
    m_isKnown = false;
    m_error.clear();
    m_comparison = {}; // it was another user's cloud
    emit changed();
    runAlone(refresh());
}

QCoro::Task<> SyncStatus::refreshAfterChange()
{
    const QPointer self(this);
    // Only a stored "0" turns this off. self is checked last, after the setting has been awaited.
    if (!m_user.isEmpty() && co_await m_sync.read(syncMeta, QString("auto_sync")) != "0" && self)
        co_await refresh();
}

QCoro::Task<> SyncStatus::refresh()
{
    const QPointer self(this);
    if (m_isRunning || m_user.isEmpty() || m_auth.isRefused())
        co_return;
    // If a look is under way, this marks it as outdated and the call ends below; that look then
    // starts another one when it is done. Otherwise it clears the mark.
    m_isOutdated = m_isRefreshing;
    if (std::exchange(m_isRefreshing, true))
        co_return;
    const QString user = m_user;
    const SyncRunResult result = co_await m_sync.pullMetadata();
    if (!self)
        co_return;
    // Must be reset before the signal, which wakes a waiting run(), and before refresh() is called
    // again below.
    m_isRefreshing = false;
    emit refreshed();
    if (result.error)
        qInfo("What the cloud has is not known: %s", qPrintable(*result.error));
    else if (user == m_user)
        m_isKnown = true;
    noteFailure(user, result);
    if (user != m_user || m_isOutdated)
        co_await refresh();
    else
        co_await compare();
}

void SyncStatus::noteFailure(const QString &user, const SyncRunResult &result)
{
    // While another exchange goes on, nothing has failed.
    if (user == m_user && result.error != "syncAlreadyRunning")
        m_error = result.error.value_or(QString());
}

void SyncStatus::look() { runAlone(refresh()); }

QCoro::Task<> SyncStatus::compare()
{
    const QPointer self(this);
    if (m_isRunning || m_isRefreshing) // which ends with a comparison of its own, once conflicts have been looked at
        co_return;
    const SyncComparison comparison = co_await m_sync.compare();
    if (!self)
        co_return;
    m_comparison = comparison;
    emit changed();
}

QCoro::Task<SyncRunResult> SyncStatus::run()
{
    const QPointer self(this);
    if (m_isRunning) {
        SyncRunResult refused;
        refused.error = "syncAlreadyRunning";
        co_return refused;
    }
    // Set before waiting for the look under way, so that a second run() is refused and no further
    // look begins.
    m_isRunning = true;
    m_progress = 0;
    emit changed();
    const QString user = m_user;
    if (m_isRefreshing) // which has its turn
        co_await qCoro(this, &SyncStatus::refreshed);
    if (!self)
        co_return {};
    const auto report = [self](int count) {
        if (self) {
            self->m_progress = count;
            emit self->changed();
        }
    };
    const SyncRunResult result = co_await m_sync.runFull(report);
    if (!self)
        co_return result;
    // Must be reset before compare(), which would otherwise return at once and keep the old
    // comparison.
    m_isRunning = false;
    noteFailure(user, result);
    co_await compare();
    if (self && !m_isKnown) // somebody else has signed in meanwhile
        runAlone(refresh());
    co_return result;
}
