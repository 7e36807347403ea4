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

QCoro::Task<bool> People::isMarked(QString uuid, QString mark)
{
    const auto id = co_await findPublicId(uuid);
    const QJsonObject answer = co_await m_client.getApi(homepage.of({id.value_or(0)}));
    co_return answer[mark].toBool();
}

QCoro::Task<bool> People::toggleFollow(QString uuid, bool isFollowed)
{
    const auto ask = [=, this] { return isMarked(uuid, "is_followed"); };
    return m_switches.turn({ApiPath::userFollow, {{"uuid", uuid}}, "followed", true, ask}, isFollowed,
                           [=, this](bool isNow) {
                               tellChange(uuid, {{"is_followed", isNow}});
                           });
}

QCoro::Task<bool> People::toggleBlock(QString uuid, bool isBlocked)
{
    const auto ask = [=, this] { return isMarked(uuid, "is_blocked"); };
    return m_switches.turn({ApiPath::userBlock, {{"uuid", uuid}}, "blocked", true, ask}, isBlocked,
                           [=, this](bool isNow) {
                               // Nobody follows whom he has blocked.
                               tellChange(uuid,
                                          isNow ? QJsonObject{{"is_blocked", true}, {"is_followed", false}}
                                                : QJsonObject{{"is_blocked", false}});
                           });
}

QCoro::Task<bool> People::toggleLike(qint64 publicId, UserHomepage homepage)
{
    const auto ask = [=, this]() -> QCoro::Task<bool> {
        const UserHomepage present = co_await fetchHomepage(publicId);
        co_return present.isLiked;
    };
    return m_switches.turn({liking.of({publicId}), {}, "is_liked", false, ask}, homepage.isLiked,
                           [uuid = homepage.user.uuid, this](bool isNow) {
                               tellChange(uuid, {{"is_liked", isNow}});
                           });
}
