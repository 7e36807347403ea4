#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "core/record/ListPage.h"

#include <QCoro/QCoroTask>

class AuthNotifier;
class HttpClient;
struct RequestPath;

/// What somebody looks for among the works of all.
struct FeedSearch {
    Q_GADGET
    FIELD(QString, tag)
    FIELD(QString, keyword)
    /// "latest", "hot" or "recommended"
    FIELD(QString, sort, "latest")
    /// In cells; 0 for any.
    FIELD(int, width)
    FIELD(int, height)
    /// How many colours a work has at least and at most; 0 for any.
    FIELD(int, colorMin)
    FIELD(int, colorMax)

    bool operator==(const FeedSearch &) const = default;
};

/// The works that everybody may look through, page by page.
class ArtworkFeed {
public:
    ArtworkFeed(HttpClient &client, const AuthNotifier &auth)
        : m_client(client)
        , m_auth(auth)
    {
    }

    /// What the community has published.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchPosts(int page, int pageSize, FeedSearch search);
    /// Only the works of it.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchWorks(int page, int pageSize, FeedSearch search);
    /// The works of those whom the user follows.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchFollowed(int page, int pageSize);

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetch(RequestPath path, int page, int pageSize,
                                                              QList<std::pair<QString, QVariant>> query = {});

    HttpClient &m_client;
    const AuthNotifier &m_auth;
};
