#pragma once

/// How a request deals with the session.
enum class Authentication {
    required, ///< sends the token; when the server refuses it, renews it and tries again
    optional, ///< the same, but works signed out as well
    none,
};

/// A path of the server that requests go to.
struct Endpoint {
    const char *path;
    Authentication authentication = Authentication::required;
};
