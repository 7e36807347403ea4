/*
 * Queues what a signed-in user does and posts it in batches, once ten entries have gathered or
 * when a pause of thirty seconds ends. The queue belongs to one session number and is thrown away
 * when another session logs something. One batch is under way at a time, and a failed one goes
 * back in front of what has come meanwhile. A refused token stops both logging and sending until
 * the session has another one.
 */
#include "BehaviorLog.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/session/Session.h"
#include "core/tasks/RunAlone.h"

#include <QCoreApplication>
#include <QDateTime>
#include <QPointer>

static constexpr int batchSize = 10;
static constexpr int mostKept = 50;

BehaviorLog::BehaviorLog(HttpClient &client, const Session &session, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_session(session)
{
    m_pause.setSingleShot(true);
    m_pause.setInterval(std::chrono::seconds(30));
    connect(&m_pause, &QTimer::timeout, this, [this] { runAlone(flush()); });
    connect(&client, &HttpClient::unauthorized, this, [this] { m_refusedToken = m_session.accessToken(); });
}

bool BehaviorLog::canSend() const
{
    const QString token = m_session.accessToken();
    return !token.isEmpty() && token != m_refusedToken;
}

void BehaviorLog::logUserBehavior(const QString &action, const QString &target, int seconds)
{
    if (!canSend())
        return;
    // exchange stores the present number and hands back the former one, so entries of an earlier
    // session are dropped before the new one is added.
    if (std::exchange(m_user, m_session.number()) != m_session.number())
        m_queue = {};
    QJsonObject entry{{"action", action},
                      {"duration", std::max(seconds, 0)},
                      {"platform", "windows"},
                      {"app_version", QCoreApplication::applicationVersion()},
                      {"created_at", QDateTime::currentDateTime().toString(Qt::ISODateWithMs)}};
    if (!target.isEmpty())
        entry["target"] = target;
    m_queue += entry;
    // While a batch is under way, flush returns at once and the queue may grow past ten.
    if (m_queue.size() >= batchSize)
        runAlone(flush());
    waitForMore();
}

void BehaviorLog::waitForMore()
{
    if (!m_queue.isEmpty() && !m_pause.isActive())
        m_pause.start();
}

QCoro::Task<> BehaviorLog::flush()
{
    if (m_isFlushing || m_queue.isEmpty() || m_user != m_session.number() || !canSend())
        co_return;
    const QPointer<BehaviorLog> self = this;
    const int user = m_user;
    m_isFlushing = true;
    // Emptied before the request, so that entries logged meanwhile gather in a fresh queue.
    QJsonArray batch = std::exchange(m_queue, {});
    bool isSent = true;
    try {
        co_await m_client.postApi(ApiPath::userBehaviorBatch, {{"logs", batch}});
    } catch (const Failure &) {
        isSent = false;
    }
    if (!self)
        co_return;
    m_isFlushing = false;
    // A failed batch is kept only if the same session is still there.
    if (!isSent && user == m_session.number()) {
        for (const QJsonValue entry : m_queue)
            batch += entry;
        // The oldest stand in front and go first: 10 unsent and 45 newer entries make 55, of which
        // the first 5 are lost.
        while (batch.size() > mostKept)
            batch.removeFirst();
        m_queue = batch;
    }
    waitForMore();
}
