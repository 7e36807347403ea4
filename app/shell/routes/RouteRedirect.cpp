#include "RouteRedirect.h"

#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "components/navigation/Location.h"

static const QStringList signInOnlyPaths = {"/login", "/register"};

static const QStringList signInGuardedPaths = {
    "/notifications",        "/profile/edit",  "/profile/title",  "/profile/history",
    "/profile/credits",      "/tasks",         "/profile/invite", "/profile/deactivate",
    "/profile/blocked-list", "/topics/create", "/projects/trash", "/palettes/shared",
};

/// Signed out, one sees none of it, but what an administrator is writing there waits for him.
static bool belongsToAdministrators(const QString &path)
{
    return path == "/administration" || path.startsWith("/administration/");
}

QString routeRedirect(const Location &location, const AuthNotifier &auth, const Session &session)
{
    if (location.path == "/" || location.path == "/community")
        return "/home";

    const AuthState &state = auth.state();
    if (state.status == AuthStatus::unknown || state.sessionExpired)
        return {};
    if (state.user && state.user->role != UserRole::admin && belongsToAdministrators(location.path))
        return "/home";
    if (auth.isRegisteredUser()) {
        if (!signInOnlyPaths.contains(location.path))
            return {};
        const QString target = location.query.queryItemValue("redirect", QUrl::FullyDecoded);
        return target.isEmpty() ? "/profile" : target;
    }
    // A stored token that is still being confirmed does not send its owner to the login page.
    const bool isGuest = state.user && state.user->isGuest;
    const bool pending = !session.accessToken().isEmpty() && !isGuest;
    if (pending || !signInGuardedPaths.contains(location.path))
        return {};
    return "/login?redirect=" + QString::fromUtf8(QUrl::toPercentEncoding(location.text()));
}
