/*
 * Fetches notifications, marks or removes them on the server and keeps the unread count in the
 * AuthState. Requests that alter the count pass through change(), which tracks how many are
 * running and how many have ended. countUnread() uses both numbers to drop an answer that a change
 * may have overtaken. countDown() lowers the count at once, without asking the server again.
 */
#include "Notifications.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/session/AuthNotifier.h"
#include "core/tasks/Attempt.h"

#include <QGuiApplication>
#include <QScopeGuard>

static constexpr Endpoint<1> single{"/api/notification/*"};
static constexpr Endpoint<1> reading{"/api/notification/*/read"};

Notifications::Notifications(HttpClient &client, AuthNotifier &auth, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_auth(auth)
{
    // A count that is still on its way belongs to the earlier user, so it must become outdated.
    connect(&auth, &AuthNotifier::userChanged, this, [this] { ++m_changes; });
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [this](Qt::ApplicationState state) {
        if (state == Qt::ApplicationActive && !m_auth.isRefused())
            runAlone(attempt(countUnread()));
    });
}

QCoro::Task<ListPage<Notification>> Notifications::fetch(int page, int pageSize)
{
    return fetchPage<Notification>(m_client, ApiPath::notificationList, page, pageSize);
}

QCoro::Task<> Notifications::countUnread()
{
    const QPointer self(this);
    while (self && m_auth.isRegisteredUser()) {
        const int changes = m_changes;
        const QJsonObject answer = co_await m_client.getApi(ApiPath::notificationUnreadCount);
        if (!self)
            co_return;
        m_isCountWanted = m_changesUnderWay > 0; // the last of them counts again
        if (m_isCountWanted)
            co_return;
        // A change that began and ended during the request shows only here: if m_changes was 4 and
        // is now 5, the answer is dropped and the loop asks again.
        if (changes == m_changes) {
            m_auth.change([&](AuthState &state) { state.unreadCount = valueIn<qint64>(answer, "count"); });
            co_return;
        }
    }
}

QCoro::Task<> Notifications::change(QCoro::Task<QJsonObject> request)
{
    const QPointer self(this);
    ++m_changesUnderWay;
    // Runs also when the request throws, so the number under way falls again and a count that was
    // put off still takes place.
    const auto ended = qScopeGuard([&] {
        if (!self)
            return;
        ++m_changes;
        if (--m_changesUnderWay == 0 && std::exchange(m_isCountWanted, false))
            runAlone(attempt(countUnread()));
    });
    co_await request;
}

void Notifications::countDown(qint64 id)
{
    // Marking a notification read and then removing it with wasRead still false lowers 3 to 2, not
    // to 1.
    if (m_countedDown.contains(id))
        return;
    m_countedDown.insert(id);
    m_auth.change([](AuthState &state) { state.unreadCount = std::max<qint64>(0, state.unreadCount.value_or(0) - 1); });
}

QCoro::Task<> Notifications::markRead(qint64 id)
{
    const QPointer self(this);
    co_await change(m_client.putApi(reading.of({id})));
    if (!self)
        co_return;
    countDown(id);
    tellChange(id, {{"is_read", true}});
}

QCoro::Task<> Notifications::markAllRead()
{
    const QPointer self(this);
    co_await change(m_client.putApi(ApiPath::notificationReadAll));
    if (!self)
        co_return;
    // Told before the recount, so that listeners neither wait for it nor miss the news when it
    // fails.
    emit allRead();
    co_await countUnread();
}

QCoro::Task<> Notifications::remove(qint64 id, bool wasRead)
{
    const QPointer self(this);
    co_await change(m_client.remove(single.of({id})));
    if (!self)
        co_return;
    if (!wasRead)
        countDown(id);
    emit removed(id);
}
