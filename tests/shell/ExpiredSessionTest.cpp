#include "account/AccountTest.h"
#include "api/session/AuthNotifier.h"
#include "support/Await.h"

class ExpiredSessionTest : public AccountTest {
protected:
    AuthNotifier &auth = program.shared<AuthNotifier>();
    PageStack &pages = *program.shared<Router>().pages();

    void expire(const QString &answer)
    {
        program.server.accounts.expireSessions();
        const auto asked = auth.refreshBootstrap();
        ASSERT_TRUE(shows("Please sign in again"));
        program.answer(answer);
    }
};

TEST_F(ExpiredSessionTest, LeadsBackToTheWorkOfWhoeverSignsInAgain)
{
    const struct {
        QString location;
        bool isOfAccount; ///< nobody else may see the page
    } cases[] = {{"/home", false}, {"/create-canvas", false}, {"/tasks", true}};
    for (const auto &[location, isOfAccount] : cases) {
        ASSERT_TRUE(await(auth.login("meimei", "secret1")));
        program.open(location);
        const int page = pages.topId();
        const int depth = pages.depth();
        expire("Cancel");
        EXPECT_TRUE(auth.isRegisteredUser());
        EXPECT_FALSE(auth.state().sessionExpired);

        expire("Sign in");
        EXPECT_EQ(auth.state().status, AuthStatus::unauthenticated);
        ASSERT_TRUE(shows("Welcome back"));
        EXPECT_EQ(pages.depth(), isOfAccount ? depth : depth + 1);
        press("Agree");
        type("User name", "meimei");
        type("Password", "secret1");
        press("Sign in");
        EXPECT_TRUE(QTest::qWaitFor([&] { return auth.isRegisteredUser() && pages.depth() == depth; }));
        EXPECT_EQ(program.shared<Router>().location(), location);
        EXPECT_EQ(pages.topId() == page, !isOfAccount);
    }
}
