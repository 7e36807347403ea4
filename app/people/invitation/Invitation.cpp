/*
 * Gets the invite code, the stats and the invitees for the page. Refreshing the list refreshes the
 * other two along with it, and a change of user drops all three.
 */
#include "Invitation.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/session/AuthNotifier.h"
#include "core/record/SentDay.h"

void Invitation::componentComplete()
{
    m_invitees.alsoRefresh([this]() -> QCoro::Task<> {
        m_code.refresh();
        co_await m_stats.load();
    });
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, this, [this] {
        m_code.forget();
        m_stats.forget();
        m_invitees.startOver();
    });
}

QCoro::Task<QString> Invitation::fetchCode() const
{
    // The signed-in state may know the code already, which spares a request.
    const QString known = shared<AuthNotifier>().state().inviteCode.value_or(QString());
    if (!known.isEmpty())
        co_return known;
    co_return (co_await shared<HttpClient>().getApi(ApiPath::inviteCode))["inviteCode"].toString();
}

QCoro::Task<InviteStats> Invitation::fetchStats() const
{
    co_return readRecord<InviteStats>(co_await shared<HttpClient>().getApi(ApiPath::inviteStats));
}

QCoro::Task<ListPage<Invitee>> Invitation::fetchInvitees(int page, int pageSize) const
{
    return fetchPage<Invitee>(shared<HttpClient>(), ApiPath::inviteRecords, page, pageSize);
}

QString Invitation::dayOf(const Invitee &invitee)
{
    // A time that cannot be parsed is shown as the server sent it.
    const auto time = parseDateTime(invitee.createdAt);
    return time ? sentDay(time) : invitee.createdAt;
}
