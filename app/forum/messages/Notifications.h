#pragma once

#include "api/changes/ServerRecords.h"
#include "core/record/ListPage.h"
#include "core/sharing/SharedObjects.h"
#include "forum/messages/Notification.h"

#include <QCoro/QCoroTask>
#include <QSet>

class AuthNotifier;
class HttpClient;

/// What whoever is signed in hears of others, and how much of it is unread: that stands in the AuthState. It is counted
/// anew whenever the user comes back to the program.
class Notifications : public ServerRecords {
    Q_OBJECT

public:
    Notifications(HttpClient &client, AuthNotifier &auth, QObject *parent = nullptr);

    [[nodiscard]] QCoro::Task<ListPage<Notification>> fetch(int page, int pageSize);
    [[nodiscard]] QCoro::Task<> countUnread();

    [[nodiscard]] QCoro::Task<> markRead(qint64 id);
    [[nodiscard]] QCoro::Task<> markAllRead();
    [[nodiscard]] QCoro::Task<> remove(qint64 id, bool wasRead);

signals:
    void allRead();

private:
    /// Waits for a request that changes how many are unread.
    [[nodiscard]] QCoro::Task<> change(QCoro::Task<QJsonObject> request);
    /// Each counts down only once, whatever happens to it.
    void countDown(qint64 id);

    HttpClient &m_client;
    AuthNotifier &m_auth;
    /// A count from before one of these is no longer true.
    int m_changes = 0;
    int m_changesUnderWay = 0;
    bool m_isCountWanted = false;
    QSet<qint64> m_countedDown;
};
