#include "account/signup/AccountCreator.h"
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"
#include "api/telemetry/TrackService.h"

class AccountCreatorTest : public ServerTest {
protected:
    AuthNotifier auth{session, client, accounts};
    TrackService tracking{client, preferences};
    AccountCreator creator{auth, tracking, preferences};
    const QString invitation = "cached_invite_code";
};

TEST_F(AccountCreatorTest, SignsInWithWhatWasTypedAndForgetsTheInvitation)
{
    preferences.store(invitation, "BEAD7");
    await(tracking.initAndStartTracking());
    // The expected request shows what becomes of the blanks: " lin " is sent as "lin" and "Lin\t"
    // as "Lin", the password keeps its spaces, and an e-mail address of one space is left out
    // altogether.
    const Registration typed{
        .username = " lin ", .password = " secret ", .nickname = "Lin\t", .email = " ", .inviteCode = " BEAD7"};
    // Held without awaiting it, so that it is still under way when the second call comes. That
    // call has to yield false without sending a second request.
    auto first = creator.create(typed);
    EXPECT_FALSE(await(creator.create(typed))) << "pressed twice";
    EXPECT_TRUE(await(std::move(first)));
    EXPECT_EQ(auth.state().user->nickname, "Lin");
    EXPECT_EQ(preferences.text(invitation), std::nullopt);

    const QList<Request> sent = server.requestsTo("/api/user/register");
    ASSERT_EQ(sent.size(), 1);
    EXPECT_EQ(sent[0].json(),
              (QJsonObject{{"username", "lin"},
                           {"password", " secret "},
                           {"nickname", "Lin"},
                           {"inviteCode", "BEAD7"},
                           {"deviceId", tracking.deviceId()}}));
}

TEST_F(AccountCreatorTest, KeepsTheInvitationForTheNextAttempt)
{
    preferences.store(invitation, "BEAD7");
    EXPECT_FALSE(await(creator.create({.username = "mei", .password = "secret"})));
    EXPECT_EQ(auth.state().errorMessage, "apiUsernameExists");
    EXPECT_EQ(preferences.text(invitation), "BEAD7");
}

TEST_F(AccountCreatorTest, SignsInWithAnAccountThatAnEarlierTryHasMade)
{
    const Registration typed{.username = "linlin", .password = "secret", .nickname = "Lin"};
    // The account gets made, but the sign-in after it loses its connection. The next try meets a
    // name that is taken by the user's own account and must still succeed.
    server.disturb("/api/user/login", {.disconnects = true});
    EXPECT_FALSE(await(creator.create(typed)));
    EXPECT_EQ(auth.state().errorMessage, "apiNetworkError");
    EXPECT_TRUE(await(creator.create(typed)));

    server.disturb("/api/user/register", {.disconnects = true});
    // In the first round the registration itself is cut off. In the second the name turns out to
    // be taken, and the password doesn't fit that account, so the creator must report the name and
    // not sign in.
    for (const QString expected : {"apiNetworkError", "apiUsernameExists"}) {
        EXPECT_FALSE(await(creator.create({.username = "mei", .password = "another", .nickname = "Mei"})));
        EXPECT_EQ(auth.state().errorMessage, expected) << "it belongs to somebody else";
    }
}
