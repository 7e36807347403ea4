/*
 * Checks that a change of title reaches both the notifier's state and the server's profile, and
 * that a refused one leaves the state as it was.
 */
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"

TEST_F(ServerTest, ShowsTheTitleThatItsUserWears)
{
    AuthNotifier auth(session, client, accounts);
    signIn();
    await(auth.bootstrapSession());
    const QList<OwnedTitle> titles = await(accounts.titles());
    ASSERT_EQ(titles.size(), 2);
    const UserTitle rare = titles[1].title;
    // Were this title worn already, the checks after wearing it would prove nothing.
    ASSERT_NE(auth.state().currentTitle, rare);

    await(auth.wearTitle(rare));
    EXPECT_EQ(auth.state().currentTitle, rare);
    EXPECT_EQ(auth.state().user->currentTitleId, rare.id);
    EXPECT_EQ(account.profile["current_title_id"], rare.id);

    const AuthState before = auth.state();
    EXPECT_THROW(await(auth.wearTitle({.id = 99})), ApiException);
    // Refuses only the first removal; the one further down succeeds.
    server.disturb("/api/user/titles/remove", {.code = 10101});
    EXPECT_THROW(await(auth.removeTitle()), ApiException);
    EXPECT_EQ(auth.state(), before);

    await(auth.removeTitle());
    EXPECT_EQ(auth.state().currentTitle, std::nullopt);
    EXPECT_EQ(auth.state().user->currentTitleId, std::nullopt);
    EXPECT_TRUE(account.profile["current_title_id"].isNull());
}
