/*
 * Follows an invitation from the inviter's page to the friend's sign-up and back to the credits of
 * both. The fixture holds the server and the inviter, and the programs started on it share its
 * accounts, which is how one program sees what happened in another. Replies are altered or made to
 * fail in order to test incomplete records and a page that cannot load.
 */
#include "account/signup/AccountCreator.h"
#include "community/CommunityProgram.h"
#include "components/texts/Clipboard.h"

namespace {

class InvitationTest : public testing::Test {
protected:
    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
};

} // namespace

TEST_F(InvitationTest, LeadsAFriendToTheSignUpAndBringsCreditsToBoth)
{
    CommunityProgram program(server, mei);
    program.open("/profile/invite");
    EXPECT_TRUE(program.shows("Nobody has come yet"));
    EXPECT_TRUE(program.shows(mei.inviteCode()));
    program.press("Copy the link");
    const QString link = Clipboard().text();
    const QString start = server.address() + "/app";
    ASSERT_TRUE(link.startsWith(start));

    TestProgram other({800, 900}, server);
    // Without the server address and "/app" the link is a place within the program, which the
    // friend's program can open directly.
    other.open(link.mid(start.size()));
    auto &accounts = other.shared<AccountCreator>();
    // The account below is created with the code taken from here, so the code from the link must
    // have arrived first.
    ASSERT_TRUE(QTest::qWaitFor([&] { return accounts.inviteCode() == mei.inviteCode(); }));
    ASSERT_TRUE(await(accounts.create(
        {.username = "anabeads", .password = "secret12", .nickname = "Ana", .inviteCode = accounts.inviteCode()})));
    EXPECT_EQ(server.accounts.named("anabeads")->credits(), 150);

    // The page was loaded before Ana signed up, so the program leaves it and comes back before
    // looking for her.
    program.open("/home");
    program.open("/profile/invite");
    EXPECT_TRUE(program.shows("Ana") && program.shows("+30"));
    program.open("/profile/credits");
    EXPECT_TRUE(program.shows("150") && program.shows("Friend invited"));
}

TEST_F(InvitationTest, ShowsEveryoneWhoCameAlsoWithoutAnAccount)
{
    for (int number = 0; number < 4; ++number)
        server.accounts.invited(server.accounts.add("friend" + QString::number(number), "secret"), mei.inviteCode());
    for (int row : {1, 2})
        server.invitations.invitations[row].time = QDateTime::currentDateTimeUtc().addDays(-row);
    // The reply is changed on its way: two of the four invited friends lose their public number
    // and their name, as if their accounts were gone.
    server.disturb("/api/user/invite/records", {.change = [](QJsonObject &data) {
                       QJsonArray list = data["list"].toArray();
                       for (int row : {1, 2}) {
                           QJsonObject invitee = list[row].toObject();
                           invitee["inviteePublicId"] = QJsonValue();
                           invitee["inviteeNickname"] = "";
                           list[row] = invitee;
                       }
                       data["list"] = list;
                   }});
    TestProgram program({800, 1000}, server);
    await(program.shared<AuthNotifier>().login("mei", "secret"));
    program.open("/profile/invite");
    EXPECT_TRUE(program.shows("friend3"));
    // Each nameless friend still has a row, marked "--". The next check makes sure that these
    // marks cannot be pressed.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.words().count("--") == 2; }));
    EXPECT_TRUE(program.controlsNamed("--").isEmpty()) << "they have no homepage any more";
}

TEST_F(InvitationTest, TellsWhenItCannotBeLoaded)
{
    // Each disturbance spoils one request, which is why "Try again" succeeds below without
    // anything being put right.
    server.disturb("/api/user/invite/records", {.code = 500});
    server.disturb("/api/user/invite/stats", {.code = 500});
    CommunityProgram program(server, mei);
    program.open("/profile/invite");
    // The user's own code remains visible although both requests have failed, and the figures read
    // "--" instead of a misleading 0.
    EXPECT_TRUE(program.offers("Try again") && program.shows(mei.inviteCode()));
    EXPECT_EQ(program.words().count("--"), 3) << "nobody knows how many have come";
    program.press("Try again");
    EXPECT_TRUE(program.hides("--"));
    EXPECT_TRUE(program.shows("Nobody has come yet"));
}
