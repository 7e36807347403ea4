#include "Tags.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "core/record/ListPage.h"

static QList<ArtworkTag> tagsIn(const QJsonObject &answer)
{
    return readIntactRecords<ArtworkTag>(answer["list"].toArray());
}

QCoro::Task<QList<ArtworkTag>> Tags::search(int limit, QString keyword, QString sortBy)
{
    const Query query{
        {"keyword", keyword.isEmpty() ? QVariant() : QVariant(keyword)}, {"limit", limit}, {"sortBy", sortBy}};
    co_return tagsIn(co_await m_client.getApi(ApiPath::artworkTags, query));
}

QCoro::Task<QList<ArtworkTag>> Tags::fetchHomePreset()
{
    co_return tagsIn(co_await m_client.getApi(ApiPath::artworkTagsPreset, {{"home", 1}}));
}
