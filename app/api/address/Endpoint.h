#pragma once

#include <QVariant>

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

/// A path of the server that requests go to. A star stands for an id: "/api/artwork/*/like".
struct Endpoint {
    const char *path;
    Authentication authentication = Authentication::required;

    /// Puts an id in the place of each star, so that none can lead to another path.
    RequestPath of(const QVariantList &ids) const;
    operator RequestPath() const { return {path, authentication}; }
};
