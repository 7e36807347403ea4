/*
 * Checks that a QML binding on Auth follows a change of the session state, going from the status
 * to the nickname without the view being rebuilt.
 */
#include "api/session/AuthNotifier.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

TEST(Auth, ShowsViewsWhoIsSignedIn)
{
    TestView view(R"(import Tessellane.Api
        Item { objectName: Auth.isRegisteredUser ? Auth.state.user.nickname : Auth.state.status })");
    EXPECT_EQ(view.root()->objectName(), "unknown");

    view.shared<AuthNotifier>().change([](AuthState &state) {
        state.status = AuthStatus::authenticated;
        state.user = UserProfile{.nickname = "Ann"};
    });
    EXPECT_EQ(view.root()->objectName(), "Ann");
}
