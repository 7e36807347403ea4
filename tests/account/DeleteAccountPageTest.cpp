/*
 * Takes a signed-in user through the deletion of the account, from consent over the waiting time
 * to the sign-out. wait() has to come before confirm(), because the delete button is missing until
 * the countdown has ended.
 */
#include "account/AccountTest.h"
#include "api/session/AuthNotifier.h"
#include "support/Await.h"

class DeleteAccountPageTest : public AccountTest {
protected:
    DeleteAccountPageTest()
    {
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("meimei", "secret1")));
        program.open("/profile/deactivate");
    }

    /// As long as the user has to think.
    void wait() const
    {
        // Two seconds more than the 15 that the page counts down.
        EXPECT_TRUE(QTest::qWaitFor([&] { return !program.controlsNamed("Delete account").isEmpty(); }, 17000));
    }
    void confirm()
    {
        // This button only asks; the next one, in the question, sends the request.
        press("Delete account");
        press("Delete it");
    }
};

TEST_F(DeleteAccountPageTest, SignsOutOnceTheServerAgrees)
{
    press("I understand, and want my account to be deleted.");
    EXPECT_TRUE(shows("Wait 15 s"));
    EXPECT_TRUE(program.controlsNamed("Wait 15 s").isEmpty());
    wait();

    // A refusal must leave the user signed in, and the page ready for another try.
    program.server.disturb("/api/user/deactivate", {.code = 10019});
    confirm();
    EXPECT_TRUE(shows("You have already asked us to delete your account."));
    EXPECT_TRUE(program.shared<AuthNotifier>().isRegisteredUser());

    // Keeps the answer back until the page has been left.
    program.server.disturb("/api/user/deactivate", {.delay = std::chrono::milliseconds(100)});
    confirm();
    program.open("/about");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.shared<AuthNotifier>().isRegisteredUser(); }))
        << "the account is gone, also for those who did not wait";
    EXPECT_EQ(program.shared<Router>().location(), "/about");
}
