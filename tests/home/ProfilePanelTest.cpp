/*
 * Checks the profile panel for a visitor, a guest and a registered user. The sign-in is written
 * straight into the AuthNotifier, and the panel is then opened with "My profile" and read.
 */
#include "home/HomeTest.h"

#include "api/session/AuthNotifier.h"

// Changes the state without asking the server. Guests get the same credit balance as others, so
// what a guest sees differs through isGuest alone.
static void signIn(HomeProgram &program, const UserProfile &user)
{
    program.shared<AuthNotifier>().change([&](AuthState &state) {
        state.status = AuthStatus::authenticated;
        state.user = user;
        state.creditBalance = 1234567;
    });
}

TEST(ProfilePanel, ShowsWhoIsSignedIn)
{
    HomeProgram program({1280, 800});
    program.press("Sign in");
    EXPECT_TRUE(program.comesTo("/login?redirect=%2Fhome"));
    program.shared<Router>().goHome();

    UserProfile guest;
    guest.isGuest = true;
    signIn(program, guest);
    program.press("My profile");
    EXPECT_TRUE(program.shows("--"));
    EXPECT_TRUE(program.hides("Sign out"));
    program.closeLayers();

    UserProfile amber;
    amber.username = "amber";
    // A nickname of blanks counts as none, so the letter and the name shown come from the
    // username: "A" and "amber".
    amber.nickname = "  ";
    amber.publicId = 4711;
    signIn(program, amber);
    EXPECT_TRUE(program.shows("A"));
    program.press("My profile");
    for (const QString text : {"amber", "ID 4711", "1,234,567", "Sign out"})
        EXPECT_TRUE(program.shows(text)) << text.toStdString();
    program.press("Task centre");
    EXPECT_TRUE(program.comesTo("/tasks"));
}

TEST(ProfilePanel, SignsOutOnlyAfterAYes)
{
    HomeProgram program({1280, 800});
    signIn(program, {});
    const auto &auth = program.shared<AuthNotifier>();
    // Cancel comes first: the check at the top of the second round proves that it left the user
    // signed in. Only the second answer may sign out.
    for (const QString answer : {"Cancel", "Sign out"}) {
        EXPECT_TRUE(auth.isRegisteredUser());
        program.press("My profile");
        program.press("Sign out");
        program.answer(answer);
        program.closeLayers();
    }
    EXPECT_TRUE(QTest::qWaitFor([&] { return !auth.isRegisteredUser(); }));
}
