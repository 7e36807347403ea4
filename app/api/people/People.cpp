/*
 * Fetches lists of users and their homepages, and switches the marks for following, blocking and
 * liking. Each toggle hands Switches the state as shown, a request and a way to ask the server for
 * the present state, and tells the outcome under the user's uuid. Homepages are requested by
 * public id instead, so asking about a user known by uuid first has to find that number.
 */
#include "People.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

static constexpr Endpoint<1> homepage{"/api/user-homepage/*", Authentication::optional};
static constexpr Endpoint<1> liking{"/api/user-homepage/*/like"};

People::People(HttpClient &client, Switches &switches, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_switches(switches)
{
}

QCoro::Task<ListPage<UserSummary>> People::fetchFollowers(QString uuid, int page, int pageSize)
{
    return fetchPage<UserSummary>(m_client, ApiPath::userFollowers, page, pageSize, {{"uuid", uuid}});
}

QCoro::Task<ListPage<UserSummary>> People::fetchFollowings(QString uuid, int page, int pageSize)
{
    return fetchPage<UserSummary>(m_client, ApiPath::userFollowings, page, pageSize, {{"uuid", uuid}});
}

QCoro::Task<ListPage<UserSummary>> People::fetchBlocked(int page, int pageSize)
{
    auto people = co_await fetchPage<UserSummary>(m_client, ApiPath::userBlockedList, page, pageSize);
    for (UserSummary &person : people.items)
        person.isBlocked = true; // the server does not repeat it
    co_return people;
}

QCoro::Task<UserHomepage> People::fetchHomepage(qint64 publicId)
{
    const QPointer self(this);
    const qsizetype then = timesTold();
    // The request goes by public id but changes are told by uuid, which is known only from the
    // answer. Hence the count is taken before the request and the lookup follows it.
    auto found = readRecord<UserHomepage>(foundIn(co_await m_client.getApi(homepage.of({publicId}))));
    if (self)
        found.update(toldSince(then, found.user.uuid));
    co_return found;
}

QCoro::Task<std::optional<qint64>> People::findPublicId(QString uuid)
{
    const QJsonObject answer = co_await m_client.getApi(ApiPath::publicProfile, {{"uuid", uuid}});
    co_return readRecord<UserSummary>(answer["user"].toObject()).publicId;
}

QCoro::Task<std::optional<Switches::State>> People::askFor(QString uuid, Mark UserSummary::*mark)
{
    // This takes two requests, one from uuid to public id and one for the homepage that carries
    // the marks.
    const auto id = co_await findPublicId(uuid);
    // Without a homepage there is nowhere to read the mark, so a default state is answered. That
    // differs from the nullopt below, which stands for the reader himself.
    if (!id)
        co_return Switches::State();
    const auto found = readRecord<UserHomepage>(co_await m_client.getApi(homepage.of({*id})));
    // The member pointer picks the mark, so following and blocking share this way of asking.
    co_return found.isMe ? std::nullopt : std::optional(Switches::State{found.user.*mark});
}

QCoro::Task<bool> People::toggleFollow(UserSummary person)
{
    // The person is captured by value, as the question may be asked after this function has
    // returned.
    const auto ask = [=, this] { return askFor(person.uuid, &UserSummary::isFollowed); };
    return m_switches.turn(
        {.path = ApiPath::userFollow, .body = {{"uuid", person.uuid}}, .answerKey = "followed", .ask = ask},
        {person.isFollowed}, tellMark(person.uuid, "is_followed"));
}

QCoro::Task<bool> People::toggleBlock(UserSummary person)
{
    const QPointer self(this);
    const auto ask = [=, this] { return askFor(person.uuid, &UserSummary::isBlocked); };
    // Awaited here rather than returned, unlike in toggleFollow, because a block has a second
    // effect to tell.
    const bool isBlocked = co_await m_switches.turn(
        {.path = ApiPath::userBlock, .body = {{"uuid", person.uuid}}, .answerKey = "blocked", .ask = ask},
        {person.isBlocked}, tellMark(person.uuid, "is_blocked"));
    // Someone followed and then blocked is told as blocked and as not followed. Unblocking tells
    // nothing about following, so the old mark does not come back.
    if (self && isBlocked) // nobody follows whom he has blocked
        tellChange(person.uuid, {{"is_followed", false}});
    co_return isBlocked;
}

QCoro::Task<bool> People::toggleLike(qint64 publicId, UserHomepage shown)
{
    // Used for the homepage as shown and for a fresh one, so that both states pair the same mark
    // with the same count.
    const auto stateOf = [](const UserHomepage &homepage) {
        return Switches::State{homepage.isLiked, homepage.stats.profileLikeCount};
    };
    const auto ask = [=, this]() -> QCoro::Task<std::optional<Switches::State>> {
        co_return stateOf(readRecord<UserHomepage>(co_await m_client.getApi(homepage.of({publicId}))));
    };
    // The request names the public id, but the change is told under the uuid, where fetchHomepage
    // looks for it.
    return m_switches.turn({.path = liking.of({publicId}), .answerKey = "is_liked", .ask = ask}, stateOf(shown),
                           tellMark(shown.user.uuid, "is_liked", "profile_like_count"));
}
