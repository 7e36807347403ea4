#include "People.h"

#include "standin/server/Pages.h"

namespace standin {

People::People(PathServer &server, Accounts &accounts, Notifications &notifications)
    : m_accounts(accounts)
{
    accounts.countings += [this](const QString &uuid, QJsonObject &profile) {
        profile["fans_count"] = std::ranges::count(follows, uuid, &Pairs::value_type::second);
        profile["follow_count"] = std::ranges::count(follows, uuid, &Pairs::value_type::first);
    };
    notifications.details += [this](const Account &receiver, QJsonObject &record) {
        if (QJsonObject sender = record["sender"].toObject(); !sender.isEmpty()) {
            sender["is_follower"] = follows.contains({sender["user_uuid"].toString(), receiver.uuid()});
            record["sender"] = sender;
        }
    };
    const auto pairOf = [this](const Request &request) {
        const QString own = m_accounts.of(request).uuid();
        const QString other = request.text("uuid");
        if (own == other || !m_accounts.withUuid(other))
            throw Refusal{10003};
        return std::pair(own, other);
    };
    server.answer("POST /api/user/follow", [=, this, &notifications](const Request &request) {
        const auto pair = pairOf(request);
        const bool isFollowed = toggle(follows, pair);
        if (isFollowed)
            notifications.tell(pair.second, Notifications::userFollowed, {}, m_accounts.withUuid(pair.first));
        return QJsonObject{{"followed", isFollowed}};
    });
    server.answer("POST /api/user/block", [=, this](const Request &request) {
        const auto pair = pairOf(request);
        const bool isBlocked = toggle(blocks, pair);
        if (isBlocked)
            follows.remove(pair);
        return QJsonObject{{"blocked", isBlocked}};
    });
    server.answer("GET /api/user/public-profile", [this](const Request &request) {
        const Account *account = m_accounts.withUuid(request.query.queryItemValue("uuid"));
        if (!account)
            throw Refusal{10003};
        return QJsonObject{{"user", summaryOf(*account, m_accounts.ofOptional(request))}};
    });
    server.answer("GET /api/user-homepage/*", [this](const Request &request) {
        const Account *account = m_accounts.withPublicId(request.ids.first().toLongLong());
        if (!account)
            throw Refusal{40001};
        const QJsonObject user = summaryOf(*account, m_accounts.ofOptional(request));
        return QJsonObject{{"user", user}, {"is_followed", user["is_followed"]}, {"is_blocked", user["is_blocked"]}};
    });
    server.answer("GET /api/user/followers", [this](const Request &request) { return followsOf(request, true); });
    server.answer("GET /api/user/followings", [this](const Request &request) { return followsOf(request, false); });
}

QJsonObject People::followsOf(const Request &request, bool areFollowers) const
{
    const QString uuid = request.query.queryItemValue("uuid");
    QJsonArray found;
    for (const auto &[follower, followed] : follows) {
        if ((areFollowers ? followed : follower) == uuid)
            found +=
                summaryOf(*m_accounts.withUuid(areFollowers ? follower : followed), m_accounts.ofOptional(request));
    }
    return pageOf(found, request);
}

QJsonObject People::summaryOf(const Account &account, const Account *viewer) const
{
    QJsonObject summary;
    for (const char *key : {"user_uuid", "public_id", "username", "nickname", "avatar", "current_title"})
        summary[QLatin1String(key)] = account.profile[QLatin1String(key)];
    const auto pair = std::pair(viewer ? viewer->uuid() : QString(), account.uuid());
    summary["is_followed"] = follows.contains(pair);
    summary["is_blocked"] = blocks.contains(pair);
    return summary;
}

} // namespace standin
