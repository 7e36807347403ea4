#include "Artworks.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/session/AuthNotifier.h"

static constexpr Endpoint<1> importFile{"/api/artwork/*/import"};

Artworks::Artworks(HttpClient &client, AuthNotifier &auth, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_auth(auth)
    , m_myCounts([this] { return fetchMyCounts(); })
{
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        m_myCounts.forget();
        emit myWorksChanged();
    });
}

QCoro::Task<ListPage<ArtworkSummary>> Artworks::fetchMyWorks(int page, int pageSize, ArtworkVisibility visibility)
{
    const bool isPart = visibility != ArtworkVisibility::all;
    const Query query{{"visibility", isPart ? QVariant(nameOf(visibility)) : QVariant()}, {"sort", "latest"}};
    return fetchPage<ArtworkSummary>(m_client, ApiPath::artworkMine, page, pageSize, query);
}

QCoro::Task<ArtworkCounts> Artworks::fetchMyCounts()
{
    if (!m_auth.state().user)
        co_return {};
    // They are under way at the same time.
    const auto all = fetchMyWorks(1, 1);
    const auto publicWorks = fetchMyWorks(1, 1, ArtworkVisibility::public_);
    const auto privateWorks = fetchMyWorks(1, 1, ArtworkVisibility::private_);
    ArtworkCounts counts;
    counts.all = (co_await all).total.value_or(0);
    counts.publicWorks = (co_await publicWorks).total.value_or(0);
    counts.privateWorks = (co_await privateWorks).total.value_or(0);
    co_return counts;
}

QCoro::Task<ArtworkFileRef> Artworks::fetchArtworkImportFile(qint64 id)
{
    co_return readRecord<ArtworkFileRef>(co_await m_client.getApi(importFile.of({id})));
}
