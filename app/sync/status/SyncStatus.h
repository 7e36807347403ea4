#pragma once

#include "core/sharing/SharedObjects.h"
#include "sync/CloudSync.h"

#include <QTimer>

class AuthNotifier;
class DocumentLibrary;

/// What is known of the differences between this computer and the cloud, and how an exchange goes on. It learns by
/// itself what the cloud has: after the start and a sign-in, when the user comes back to the program or to his library,
/// and, unless he has turned that off, when he has changed something. Nothing is sent or brought here before he says
/// so.
class SyncStatus : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(SyncStatus)

    /// False until the server has told what this user has there.
    Q_PROPERTY(bool isKnown READ isKnown NOTIFY changed)
    Q_PROPERTY(int localChanges READ localChanges NOTIFY changed)
    Q_PROPERTY(int cloudChanges READ cloudChanges NOTIFY changed)
    Q_PROPERTY(int conflicts READ conflicts NOTIFY changed)
    /// An exchange is under way, and has read so many entries of the cloud's list.
    Q_PROPERTY(bool running READ isRunning NOTIFY changed)
    Q_PROPERTY(int progress READ progress NOTIFY changed)
    /// The key of the text that tells why the last look into the cloud or the last exchange failed, or nothing.
    Q_PROPERTY(QString error READ error NOTIFY changed)

public:
    SyncStatus(CloudSync &sync, const DocumentLibrary &library, AuthNotifier &auth, QObject *parent = nullptr);

    const SyncComparison &comparison() const { return m_comparison; }
    int localChanges() const { return m_comparison.localChangeCount(); }
    int cloudChanges() const { return m_comparison.cloudChangeCount(); }
    int conflicts() const { return int(m_comparison.conflicts.size()); }
    int localWorks() const { return m_comparison.localDocumentCount; }
    bool isKnown() const { return m_isKnown; }
    bool isRunning() const { return m_isRunning; }
    int progress() const { return m_progress; }
    QString error() const { return m_error; }

    /// Asks what the cloud has now. Does nothing while an exchange is under way, and never fails.
    [[nodiscard]] QCoro::Task<> refresh();
    Q_INVOKABLE void look();
    /// Exchanges everything.
    [[nodiscard]] QCoro::Task<SyncRunResult> run();

    /// Until it looks into the cloud after a change here.
    std::chrono::milliseconds pauseAfterChange = std::chrono::seconds(10);

signals:
    void changed();
    void refreshed();

private:
    [[nodiscard]] QCoro::Task<> compare();
    [[nodiscard]] QCoro::Task<> refreshAfterChange();
    void followUser();
    void noteFailure(const QString &user, const SyncRunResult &result);

    CloudSync &m_sync;
    AuthNotifier &m_auth;
    /// Nobody while no account is signed in.
    QString m_user;
    SyncComparison m_comparison;
    bool m_isKnown = false;
    bool m_isRefreshing = false;
    /// Somebody wanted to know what the cloud has while the last look was under way, which may have missed it.
    bool m_isOutdated = false;
    bool m_isRunning = false;
    int m_progress = 0;
    QString m_error;
    QTimer m_comparing;
    QTimer m_afterChange;
};
