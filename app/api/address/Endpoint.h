#pragma once

#include <QVariant>
#include <algorithm>
#include <stdexcept>
#include <string_view>

/// How a request deals with the session.
enum class Authentication {
    required, ///< sends the token; when the server refuses it, renews it and tries again
    optional, ///< the same, but works signed out as well
    none,
};

/// Where a request goes.
struct RequestPath {
    QString path;
    Authentication authentication = Authentication::required;
};

/// Puts an id in the place of each star, so that none can lead to another path.
QString pathWithIds(const QString &path, const QVariantList &ids);

/// A path of the server that requests go to. A star stands for an id, and their number behind the name:
/// `constexpr Endpoint<2> like{"/api/artwork/*/comments/*/like"}`. A wrong number does not compile.
template <std::size_t idCount = 0> struct Endpoint {
    constexpr Endpoint(const char *path, Authentication authentication = Authentication::required)
        : path(path)
        , authentication(authentication)
    {
        if (std::ranges::count(std::string_view(path), '*') != idCount)
            throw std::logic_error("an endpoint has another number of ids than it says");
    }

    /// With its ids: `like.of({artworkId, commentId})`.
    template <std::size_t count> RequestPath of(const QVariant (&ids)[count]) const
    {
        static_assert(count == idCount, "the endpoint has another number of ids");
        return {pathWithIds(path, QVariantList(std::begin(ids), std::end(ids))), authentication};
    }
    operator RequestPath() const
    {
        static_assert(idCount == 0, "the endpoint needs its ids");
        return {path, authentication};
    }

    const char *path;
    Authentication authentication;
};
