/*
 * Posts task events in the background while there is an access token and the sign-in is not
 * refused; a failure only reaches the log.
 */
#include "RewardEvents.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "core/tasks/RunAlone.h"

void RewardEvents::reportTaskEvent(const QString &event)
{
    if (!m_session.accessToken().isEmpty() && !m_auth.isRefused())
        runAlone(send(event));
}

// Takes the event by value, because the coroutine may outlive the caller's string.
QCoro::Task<> RewardEvents::send(QString event)
{
    try {
        co_await m_client.postApi(ApiPath::taskEvent, {{"event", event}});
    } catch (const Failure &failure) {
        qInfo("The event %s is not reported: %s", qPrintable(event), failure.what());
    }
}
