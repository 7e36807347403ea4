/*
 * Records who invited whom, books the credits for it and answers the requests about codes, numbers
 * and records. The accounts call the invited hook with a new account and the code it gave, which
 * fills the list. The other requests then read that list by way of of().
 */
#include "Invitations.h"

#include "standin/server/Pages.h"

namespace standin {

Invitations::Invitations(PathServer &server, Accounts &accounts)
    : m_accounts(accounts)
{
    accounts.invited = [this](Account &account, const QString &inviteCode) {
        Account *inviter = m_accounts.withInviteCode(inviteCode);
        // A code that belongs to nobody leaves no record and brings no credits to either side.
        if (!inviter)
            return;
        invitations.prepend({inviter->uuid(), account.uuid(), QDateTime::currentDateTimeUtc()});
        Credits::book(*inviter, reward, CreditKind::earned, "invite_reward", account.uuid());
        Credits::book(account, reward, CreditKind::gift, "invite_welcome", inviter->uuid());
    };
    server.answer("GET /api/user/invite/code", [this](const Request &request) {
        return QJsonObject{{"inviteCode", m_accounts.of(request).inviteCode()}};
    });
    server.answer("GET /api/user/invite/stats", [this](const Request &request) {
        const QList<Invitation> own = of(m_accounts.of(request));
        // Times are kept in UTC but the day is the local one. At UTC+8, an invitation at 23:30 UTC
        // counts for the next day.
        const auto today = std::ranges::count_if(own, [](const Invitation &invitation) {
            return invitation.time.toLocalTime().date() == QDate::currentDate();
        });
        // The total is worked out from the number of invitations, not from the booked credits:
        // four of them give 120.
        return QJsonObject{{"inviterReward", reward},
                           {"inviteeReward", reward},
                           {"totalInvites", own.size()},
                           {"todayInvites", qint64(today)},
                           {"totalCredits", reward * own.size()}};
    });
    server.answer("GET /api/user/invite/records", [this](const Request &request) {
        return pageOf(of(m_accounts.of(request)), request, [this](const Invitation &invitation) {
            // The nickname and avatar are read at the time of the request, so later changes to the
            // profile show up.
            const QJsonObject invitee = m_accounts.withUuid(invitation.invitee)->profile;
            return QJsonObject{{"inviteeNickname", invitee["nickname"]},
                               {"inviteeAvatar", invitee["avatar"]},
                               {"inviteePublicId", invitee["public_id"]},
                               {"createdAt", invitation.time.toString(Qt::ISODateWithMs)},
                               {"inviterReward", reward}};
        });
    });
}

// Keeps the order of the list, so the latest come first here too.
QList<Invitations::Invitation> Invitations::of(const Account &inviter) const
{
    QList<Invitation> own;
    std::ranges::copy_if(invitations, std::back_inserter(own),
                         [&](const Invitation &invitation) { return invitation.inviter == inviter.uuid(); });
    return own;
}

} // namespace standin
