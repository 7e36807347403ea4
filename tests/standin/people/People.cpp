/*
 * Keeps who follows, blocks, likes and visits whom as sets of directed pairs: the first uuid acts
 * and the second is acted upon. Counts, marks and lists are worked out from these sets on each
 * request, so there are no totals to keep in step. The constructor also hooks into Accounts and
 * Notifications, to add follower counts to profiles and to tell in a message whether its sender
 * follows the receiver. These hooks and the handlers hold on to this object, so it has to outlive
 * their use.
 */
#include "People.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

People::People(PathServer &server, Accounts &accounts, Notifications &notifications)
    : m_accounts(accounts)
{
    accounts.countings += [this](const QString &uuid, QJsonObject &profile) {
        // With the pairs (a, b) and (c, b), b has two fans and a follows one.
        profile["fans_count"] = std::ranges::count(follows, uuid, &Pairs::value_type::second);
        profile["follow_count"] = std::ranges::count(follows, uuid, &Pairs::value_type::first);
    };
    notifications.details += [this](const Account &receiver, QJsonObject &record) {
        if (QJsonObject sender = record["sender"].toObject(); !sender.isEmpty()) {
            sender["is_follower"] = follows.contains({sender["user_uuid"].toString(), receiver.uuid()});
            // toObject() gives a copy, so the changed sender has to be put back.
            record["sender"] = sender;
        }
    };
    // Refuses accounts that do not exist and users who name themselves. So both ends of each
    // follow or block made here are real and different.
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
        // Only a new follow is told; taking it back is silent.
        if (isFollowed)
            notifications.tell(pair.second, Notifications::userFollowed, {}, m_accounts.withUuid(pair.first));
        return QJsonObject{{"followed", isFollowed}};
    });
    server.answer("POST /api/user/block", [=, this](const Request &request) {
        const auto pair = pairOf(request);
        const bool isBlocked = toggle(blocks, pair);
        // Blocking ends the follow of the one who blocks, but not one in the other direction.
        // Unblocking does not bring it back.
        if (isBlocked)
            follows.remove(pair);
        return QJsonObject{{"blocked", isBlocked}};
    });
    server.answer("GET /api/user/public-profile", [this](const Request &request) {
        const Account *account = m_accounts.withUuid(request.query.queryItemValue("uuid"));
        if (!account)
            throw Refusal{10003};
        return QJsonObject{{"user", summaryOf(*account)}};
    });
    server.answer("GET /api/user/followers", [this](const Request &request) { return followsOf(request, true); });
    server.answer("GET /api/user/followings", [this](const Request &request) { return followsOf(request, false); });
    answerHomepages(server);
}

// Says with areFirst which end of the pairs is wanted; the uuid is matched against the other end.
// For b, the pairs (a, b) and (c, b) give a and c when it is true, and nothing when it is false.
QJsonArray People::othersOf(const Pairs &pairs, const QString &uuid, bool areFirst, const Account *viewer) const
{
    QMap<qint64, QJsonObject> found;
    for (const auto &[first, second] : pairs) {
        if ((areFirst ? second : first) == uuid) {
            const Account &other = *m_accounts.withUuid(areFirst ? first : second);
            QJsonObject entry = listed(other, viewer);
            entry.remove("public_id");
            entry.remove("current_title");
            // A QSet has no order of its own, so the map sorts by account id. Negative keys put
            // the highest id first: 9 comes before 5, as -9 is less than -5.
            found[-other.profile["id"].toInteger()] = entry;
        }
    }
    QJsonArray list;
    for (const QJsonObject &summary : std::as_const(found))
        list += summary;
    return list;
}

QJsonObject People::followsOf(const Request &request, bool areFollowers) const
{
    const QString uuid = request.query.queryItemValue("uuid");
    // Followers are the first in their pairs and the followed are the second, so the flag can be
    // passed on as it is.
    return pageOf(othersOf(follows, uuid, areFollowers, m_accounts.ofOptional(request)), request);
}

Account &People::ofHomepage(const Request &request) const
{
    Account *account = m_accounts.withPublicId(request.ids.first().toLongLong());
    if (!account)
        throw Refusal{40001};
    return *account;
}

QJsonObject People::homepageFor(const Account &account, const Account *viewer) const
{
    const QString viewerUuid = viewer ? viewer->uuid() : QString();
    const QJsonObject profile = m_accounts.profileOf(account);
    QJsonObject user = summaryOf(account);
    // take() moves the title out of the user, so that it appears only beside him and under another
    // key.
    const QJsonObject marks{{"currentTitle", user.take("current_title")},
                            {"is_followed", follows.contains({viewerUuid, account.uuid()})},
                            {"is_blocked", blocks.contains({viewerUuid, account.uuid()})},
                            {"is_liked", homepageLikes.contains({viewerUuid, account.uuid()})},
                            {"is_me", viewerUuid == account.uuid()}};
    change(user, partOf(profile, "bg_image signature user_level"));
    QJsonObject stats = partOf(profile, "follow_count fans_count like_count favorite_count work_count");
    // Each pair is in the set once, so these two numbers count people and not clicks.
    stats["profile_like_count"] = std::ranges::count(homepageLikes, account.uuid(), &Pairs::value_type::second);
    stats["profile_view_count"] = std::ranges::count(homepageVisits, account.uuid(), &Pairs::value_type::second);
    QJsonObject homepage = marks;
    homepage["user"] = user;
    homepage["stats"] = stats;
    return homepage;
}

void People::answerHomepages(PathServer &server)
{
    server.answer("GET /api/user-homepage/*", [this](const Request &request) {
        const Account &account = ofHomepage(request);
        const Account *viewer = m_accounts.ofOptional(request);
        // Visits by nobody or by the owner do not count. The visit goes in before the answer is
        // made, so the view count includes it.
        if (viewer && viewer != &account)
            homepageVisits.insert({viewer->uuid(), account.uuid()});
        return homepageFor(account, viewer);
    });
    server.answer("POST /api/user-homepage/*/like", [this](const Request &request) {
        const std::pair pair(m_accounts.of(request).uuid(), ofHomepage(request).uuid());
        return QJsonObject{{"is_liked", toggle(homepageLikes, pair)}};
    });
    server.answer("GET /api/user/blocked-list", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        // The account is the first in its pairs, and the blocked are at the second end. As it is
        // the viewer too, each entry has "is_blocked" set.
        return pageOf(othersOf(blocks, account.uuid(), false, &account), request);
    });
}

QJsonObject People::summaryOf(const Account &account) const
{
    return partOf(account.profile, "user_uuid public_id username nickname avatar current_title");
}

QJsonObject People::listed(const Account &account, const Account *viewer) const
{
    QJsonObject entry = summaryOf(account);
    // Tells whether the viewer has blocked the account, not the other way round.
    entry["is_blocked"] = viewer && blocks.contains({viewer->uuid(), account.uuid()});
    return entry;
}

} // namespace standin
