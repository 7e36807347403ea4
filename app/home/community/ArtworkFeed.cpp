/*
 * Fetches pages of artworks for the community, the plain list of works and the followed people.
 * The three public methods differ in path and query and share fetch(), which also guards against a
 * change of user during the request. queryOf() turns a search into parameters.
 */
#include "ArtworkFeed.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/session/AuthNotifier.h"

#include <QPointer>

static Query queryOf(const FeedSearch &search)
{
    // A value that equals its type's default, such as 0 or an empty text, counts as not given and
    // becomes an invalid QVariant.
    const auto given = [](const auto &value) { return value == decltype(value){} ? QVariant() : QVariant(value); };
    return {{"tag", given(search.tag)},
            {"keyword", given(search.keyword)},
            {"sort", search.sort},
            {"widthMin", given(search.width)},
            {"widthMax", given(search.width)},
            {"heightMin", given(search.height)},
            {"heightMax", given(search.height)},
            {"colorMin", given(search.colorMin)},
            {"colorMax", given(search.colorMax)}};
}

QCoro::Task<ListPage<ArtworkSummary>> ArtworkFeed::fetch(RequestPath path, int page, int pageSize, Query query)
{
    const QPointer auth(&m_auth);
    // Empty for nobody signed in, and also when the notifier is gone after the wait.
    const auto viewer = [&] { return auth && auth->state().user ? auth->state().user->userUuid : QString(); };
    const QString asking = viewer();
    auto answer = co_await fetchPage<ArtworkSummary>(m_client, path, page, pageSize, query);
    // The marks belong to whoever asked. If somebody else is signed in by now, the works stay but
    // their marks are dropped.
    if (viewer() != asking) {
        for (ArtworkSummary &work : answer.items)
            work.forgetMarks();
    }
    co_return answer;
}

QCoro::Task<ListPage<ArtworkSummary>> ArtworkFeed::fetchPosts(int page, int pageSize, FeedSearch search)
{
    try {
        // The co_await inside co_return matters: without it a failure would not be caught here.
        // The second request stands behind the handler because C++ allows no co_await within one.
        co_return co_await fetch(ApiPath::feedList, page, pageSize, Query{{"postType", 1}} + queryOf(search));
    } catch (const Failure &) { // the list of works is served by others
    }
    co_return co_await fetchWorks(page, pageSize, search);
}

QCoro::Task<ListPage<ArtworkSummary>> ArtworkFeed::fetchWorks(int page, int pageSize, FeedSearch search)
{
    return fetch(ApiPath::artworkList, page, pageSize, queryOf(search));
}

QCoro::Task<ListPage<ArtworkSummary>> ArtworkFeed::fetchFollowed(int page, int pageSize)
{
    return fetch(ApiPath::artworkFollowingList, page, pageSize);
}
