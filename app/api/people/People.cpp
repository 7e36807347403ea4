#include "People.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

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

QCoro::Task<std::optional<qint64>> People::findPublicId(QString uuid)
{
    const QJsonObject answer = co_await m_client.getApi(ApiPath::publicProfile, {{"uuid", uuid}});
    co_return readRecord<UserSummary>(answer["user"].toObject()).publicId;
}

QCoro::Task<bool> People::toggleFollow(QString uuid, bool isFollowed)
{
    return m_switches.turn({ApiPath::userFollow, {{"uuid", uuid}}, "followed"}, isFollowed, [=, this](bool isNow) {
        tellChange(uuid, {{"is_followed", isNow}});
    });
}

QCoro::Task<bool> People::toggleBlock(QString uuid, bool isBlocked)
{
    return m_switches.turn({ApiPath::userBlock, {{"uuid", uuid}}, "blocked"}, isBlocked, [=, this](bool isNow) {
        // Nobody follows whom he has blocked.
        tellChange(uuid,
                   isNow ? QJsonObject{{"is_blocked", true}, {"is_followed", false}}
                         : QJsonObject{{"is_blocked", false}});
    });
}
