/*
 * Gives credits to a user and checks above all that no sum is given twice when it is unclear
 * whether the first one arrived. The program keeps a note of an unanswered grant in its
 * preferences, under the user's id, and asks about it until somebody says that it has arrived or
 * wants it given again. The tests lose, delay or refuse requests, damage the note, or change the
 * balance from elsewhere. They then compare the sums shown with the server's balance and the
 * number of grants sent.
 */
#include "console/ConsoleTest.h"
#include "core/settings/Preferences.h"

namespace {

// Each test starts with the dialog open and a balance of 120, which the sums below build on.
class CreditGrantTest : public ConsoleTest {
protected:
    CreditGrantTest()
    {
        program.open("/administration/users/" + ana.uuid() + "/credits?nickname=Ana");
        program.press("Give credits");
    }

    /// What has been asked for by the program.
    qsizetype sent() const { return server.requestsTo(grants).size(); }

    const QString grants = "/api/credit/manage/grant";
};

} // namespace

TEST_F(CreditGrantTest, TellsBeforeWhatTheUserWillHave)
{
    // The last one is too large for 64 bits and must be refused like the others, not wrapped or
    // cut. The count of 1 at the end shows that none of the five was sent.
    for (const char *wrong : {"", "0", "-5", "12a", "99999999999999999999"}) {
        fill("amount", wrong);
        program.answer("Give");
        EXPECT_TRUE(program.shows("Enter a whole number above 0")) << wrong;
        EXPECT_TRUE(program.shows("120")) << wrong;
    }
    fill("amount", " 5000 ");
    EXPECT_TRUE(program.shows("120 → 5,120"));
    program.answer("Give");
    EXPECT_EQ(program.toast(), "The credits have arrived. There are 5,120 now.");
    EXPECT_TRUE(program.shows("5,120")) << "on the page, too";
    // Compared as a whole, so an empty remark must be left out and not sent as an empty text.
    const QJsonObject expected{{"user_uuid", ana.uuid()}, {"amount", 5000}};
    EXPECT_EQ(server.requestsTo(grants).first().json(), expected);
    EXPECT_EQ(sent(), 1);
}

TEST_F(CreditGrantTest, AsksWhetherALostOneHasArrived)
{
    fill("amount", "5000");
    server.disturb(grants, {.losesAnswer = true});
    program.answer("Give");
    ASSERT_TRUE(
        program.shows("5,000 credits were given, but the server didn't answer. Nobody knows yet whether they have "
                      "arrived. Before: 120. Now: 5,120."));
    EXPECT_TRUE(program.shows("+5,000"));

    // The question has to outlive the program, so the note must be on disk and not just in memory.
    program.restart();
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(administrator.username, administrator.password)));
    program.open("/administration/users/" + ana.uuid() + "/credits");
    program.press("Give credits");
    program.answer("They have arrived");
    ASSERT_TRUE(program.hides("They have arrived"));
    program.press("Give credits");
    EXPECT_TRUE(program.shows("How many")) << "it is settled";
    // 120 and 5,000 once. Settling the question must not send the grant again, which would make
    // 10,120.
    EXPECT_EQ(ana.credits(), 5120);
}

TEST_F(CreditGrantTest, AsksAlsoWhenItsNoteIsDamaged)
{
    fill("amount", "5000");
    server.disturb(grants, {.losesAnswer = true});
    program.answer("Give");
    ASSERT_TRUE(program.shows("They have arrived"));
    program.closeLayers();
    // Broken off in the middle, so no sum can be read from it. It must still count as an open
    // question: taking it for no note at all would allow a second grant.
    program.shared<Preferences>().storeOrThrow("unanswered_grant_" + ana.uuid(), "{\"amount");
    program.press("Give credits");
    EXPECT_TRUE(program.shows("They have arrived"));
}

TEST_F(CreditGrantTest, KnowsWhatAnotherWindowHasSent)
{
    // A second object on the same file stands for the other window. Its note appears after this
    // dialog was opened, so “Give” has to read the file again before it sends.
    Preferences other(program.shared<Preferences>().file()->path);
    const QString note = "unanswered_grant_" + ana.uuid();
    fill("amount", "5000");
    other.storeOrThrow(note, R"({"amount": 5000})");
    program.answer("Give");
    EXPECT_TRUE(program.offers("Give them again"));
    EXPECT_EQ(sent(), 0);
    // The question on the screen is about 5,000, but the note is now about 300. The answer must
    // not settle a grant that he wasn't asked about, so the new question comes up. This note has
    // no earlier balance, which is shown as 0.
    other.storeOrThrow(note, R"({"amount": 300})"); // after the first one was settled there
    program.answer("They have arrived");
    EXPECT_TRUE(program.shows("300 credits were given, but the server didn't answer. Nobody knows yet whether they "
                              "have arrived. Before: 0. Now: 120."));
}

TEST_F(CreditGrantTest, FillsInAgainWhatHasNotArrived)
{
    fill("amount", "5000");
    fill("remark", "For the contest");
    server.disturb(grants, {.comesLate = true});
    program.answer("Give");
    ASSERT_TRUE(program.shows("Nothing has come since. It may take a moment, so look again before you give them once "
                              "more."));
    program.answer("Give them again");
    ASSERT_TRUE(program.shows("120 → 5,120"));
    // The first grant arrives only now, after the form was filled in again for a balance of 120.
    // “Give” finds 5,120 and holds back, so a single request is counted.
    server.deliverLate();
    program.answer("Give");
    EXPECT_TRUE(program.shows("5,120 → 10,120")) << "and nothing was sent";
    EXPECT_EQ(sent(), 1);
    EXPECT_EQ(ana.credits(), 5120);
}

TEST_F(CreditGrantTest, ShowsOnThePageWhatHasComeLate)
{
    fill("amount", "5000");
    server.disturb(grants, {.comesLate = true});
    program.answer("Give");
    ASSERT_TRUE(program.shows("Give them again"));
    server.deliverLate();
    program.answer("Refresh");
    ASSERT_TRUE(program.shows("+5,000"));
    program.answer("They have arrived");
    ASSERT_TRUE(program.hides("They have arrived"));
    EXPECT_TRUE(program.shows("5,120"));
}

TEST_F(CreditGrantTest, SeesWhatAColleagueHasGiven)
{
    fill("amount", "5000");
    // The same sum from somebody else, while the dialog still reckons with 120. It isn't among the
    // requests counted by sent().
    server.ask(colleague, "POST", grants, {{"user_uuid", ana.uuid()}, {"amount", 5000}});
    program.answer("Give");
    EXPECT_TRUE(program.shows("These credits have just changed, so nothing was sent. Look at the new sum, then press "
                              "again."));
    EXPECT_TRUE(program.shows("5,120 → 10,120"));
    EXPECT_EQ(sent(), 0);

    server.disturb(grants, {.code = 62002});
    program.answer("Give");
    // Lets the refused request go out before the next press. The end is 10,120: the colleague's
    // 5,000 and one of the program's, as the refused one added nothing.
    EXPECT_TRUE(QTest::qWaitFor([&] { return sent() == 1; }));
    program.answer("Give"); // it was refused, so nothing is uncertain
    EXPECT_EQ(program.toast(), "The credits have arrived. There are 10,120 now.");
}

TEST_F(CreditGrantTest, AsksTheNextAdministratorHere)
{
    fill("amount", "5000");
    server.disturb(grants, {.disconnects = true});
    program.answer("Give");
    ASSERT_TRUE(program.shows("Give them again"));
    // The grant got lost on the way, and its note belongs to the user, not to the administrator
    // who gave it. So the next one to sign in here is asked as well.
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(colleague.username, colleague.password)));
    ASSERT_TRUE(program.hides("Give them again")) << "his colleague was asked";
    program.press("Give credits");
    program.answer("Give them again");
    program.answer("Give");
    EXPECT_EQ(program.toast(), "The credits have arrived. There are 5,120 now.");
}

TEST_F(CreditGrantTest, LeavesNoOldBalanceBehind)
{
    program.closeLayers();
    // Loads the user's page first, with 120 on it, and goes to the credits from there. Going back
    // returns to that page, which must not show the old sum any more.
    program.open("/administration/users/" + ana.uuid());
    program.press("Credits");
    program.press("Give credits");
    fill("amount", "5000");
    program.answer("Give");
    ASSERT_TRUE(program.shows("+5,000"));
    program.press("Back");
    EXPECT_TRUE(program.shows("5,120")) << "or it would be given once more";
}
