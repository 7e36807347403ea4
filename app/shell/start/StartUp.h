#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class ActiveBeadTasks;
class AuthNotifier;
class Database;
class LanguageController;
class Session;
class TrackService;

/// Brings the program up: what the first view needs, then that view, then what may take longer.
class StartUp : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(StartUp)

    /// Whether the root view can be shown.
    Q_PROPERTY(bool ready READ ready NOTIFY changed)
    /// The key of the text that tells why it cannot, or nothing.
    Q_PROPERTY(QString failure READ failure NOTIFY changed)

public:
    StartUp(Database &database, LanguageController &language, Session &session, AuthNotifier &auth,
            TrackService &tracking, ActiveBeadTasks &activeBeadTasks, QObject *parent = nullptr);

    bool ready() const { return m_ready; }
    QString failure() const { return m_failure; }

    /// May be called again after a failure.
    Q_INVOKABLE void start();
    /// Called by the root view once it has been drawn; later calls do nothing.
    Q_INVOKABLE void continueAfterFirstFrame();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> prepareFirstView();
    void report(bool ready, const QString &failure);

    Database &m_database;
    LanguageController &m_language;
    Session &m_session;
    AuthNotifier &m_auth;
    TrackService &m_tracking;
    ActiveBeadTasks &m_activeBeadTasks;
    bool m_ready = false;
    bool m_continued = false;
    QString m_failure;
};
