/*
 * Tests where the router ends up when a location is wanted by users in different session states. A
 * helper puts an Application into one of these states, and the tests then navigate and compare the
 * location reached. The second test changes the state while pages are open, to show that redirects
 * also follow the session and not just navigation.
 */
#include "shell/start/Application.h"
#include "support/Await.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

enum class Who { undecided, nobody, confirming, guest, user, administrator, expired };

void become(Who who, Application &application)
{
    // The stored token is all that tells confirming from nobody, since both get the status
    // unauthenticated below. It is saved first, so that it is there when the state changes.
    if (who == Who::confirming)
        await(application.session.saveTokens("token"));
    application.auth.change([&](AuthState &state) {
        state.status = who == Who::undecided               ? AuthStatus::unknown
            : who == Who::nobody || who == Who::confirming ? AuthStatus::unauthenticated
                                                           : AuthStatus::authenticated;
        if (who == Who::guest || who == Who::user || who == Who::administrator || who == Who::expired)
            state.user = UserProfile{.isGuest = who == Who::guest};
        // This must follow the assignment above, which replaces the whole profile and gives the
        // optional user a value to write the role into.
        if (who == Who::administrator)
            state.user->role = UserRole::admin;
        state.sessionExpired = who == Who::expired;
    });
}

} // namespace

TEST(RouteRedirect, SendsUsersWhereTheyMayGo)
{
    // The wanted location travels percent-encoded in the redirect: "/tasks?tab=1" becomes
    // "%2Ftasks%3Ftab%3D1", so its own query does not mix with that of the login page. The last
    // case goes the other way and decodes it.
    const struct {
        Who who;
        QString wanted, reached;
    } cases[] = {
        {Who::nobody, "/", "/home"},
        {Who::nobody, "/community", "/home"},
        {Who::nobody, "/tasks?tab=1", "/login?redirect=%2Ftasks%3Ftab%3D1"},
        {Who::guest, "/notifications", "/login?redirect=%2Fnotifications"},
        {Who::undecided, "/tasks", "/tasks"},
        {Who::confirming, "/tasks", "/tasks"},
        {Who::expired, "/login", "/login"},
        {Who::guest, "/administration", "/home"},
        {Who::user, "/administration/comments", "/home"},
        {Who::administrator, "/administration/comments", "/administration/comments"},
        {Who::user, "/tasks", "/tasks"},
        {Who::user, "/login", "/profile"},
        {Who::user, "/register?redirect=%2Ftasks%3Ftab%3D1", "/tasks?tab=1"},
    };
    for (const auto &[who, wanted, reached] : cases) {
        // Each case gets its own profile folder, so a token saved for confirming cannot reach the
        // cases after it.
        const QTemporaryDir profile;
        Application application(QDir(profile.path()));
        become(who, application);
        application.router.goTo(wanted);
        EXPECT_EQ(application.router.location(), reached) << wanted.toStdString() << " for user " << int(who);
    }
}

TEST(RouteRedirect, FollowsTheSession)
{
    const QTemporaryDir profile;
    Application application(QDir(profile.path()));
    become(Who::user, application);
    application.router.goTo("/tasks");
    application.router.push("about");

    // Nobody may stay on /about, so the location does not change yet. The page below it needs a
    // user, which shows as soon as it is reached by going back; signing in then follows the
    // redirect to /tasks.
    become(Who::nobody, application);
    EXPECT_EQ(application.router.location(), "/about");
    application.router.back();
    EXPECT_EQ(application.router.location(), "/login?redirect=%2Ftasks");

    become(Who::user, application);
    EXPECT_EQ(application.router.location(), "/tasks");
}
