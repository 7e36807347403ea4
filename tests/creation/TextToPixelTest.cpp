/*
 * Plays the way from typed words to a finished pattern through the program's window, with a test
 * server behind it that can be told to fail, stall or lose an answer on a given path. The fixture
 * signs in with 100 credits and opens the page, so a test begins with the keyboard in the field.
 * Asking for designs costs 1 credit and drawing the chosen one 3 more, which the tests compare
 * with the server's account.
 */
#include "creation/CreationTest.h"

#include "api/session/AuthNotifier.h"
#include "beads/inventory/InventoryController.h"
#include "support/Await.h"

namespace {

using namespace std::chrono_literals;

const QString drawThis = "Draw this one (3 credits)";

/// A signed-in user who wishes for a pattern.
class TextToPixelTest : public testing::Test {
protected:
    TextToPixelTest()
    {
        // Has to be booked before the sign-in and stay at 100, because paid() counts down from
        // that number.
        account.ledger = {{.amount = 100}};
        signIn();
        open();
    }

    void signIn() { EXPECT_TRUE(await(program.shared<AuthNotifier>().login(account.username, account.password))); }
    // open() only presses a button, so the page that has it must be reached by its route first
    // after a restart.
    void startAgain()
    {
        program.restart();
        signIn();
        program.open("/create-canvas");
        open();
    }

    qint64 paid() const { return 100 - account.credits(); }
    auto timesAsked(const QString &path) const { return program.server.requestsTo(path).size(); }

    void open()
    {
        program.press("Words to pattern");
        ASSERT_TRUE(program.offers("Make a pattern"));
    }
    /// What has the keyboard on this page.
    QQuickItem *field() const { return program.window().activeFocusItem(); }
    // Writes into whatever has the focus, so the field must have the keyboard when this is called.
    void wish(const QString &words)
    {
        field()->setProperty("text", words);
        program.press("Make a pattern");
    }

    CreationProgram program;
    // Stands below program because members are initialised in the order of their declaration and
    // this one refers to the server inside it.
    Account &account = program.server.accounts.add("mei", "secret");
    const QString describing = "/api/voziruro/optimize-prompt";
    const QString submitting = "/api/voziruro/text-to-pixel";
};

} // namespace

TEST_F(TextToPixelTest, LeadsFromWordsToTheEditor)
{
    program.press("48 × 48");
    // The outer spaces don't count: the title expected below, "a blue h", is the first eight
    // characters of the trimmed words.
    wish("  a blue house ");
    program.answer(drawThis);
    ASSERT_TRUE(program.shows("Your pattern is ready"));
    EXPECT_EQ(paid(), 1 + 3);
    program.press("Use this pattern");
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isInEditor(); }));
    const PatternDocument pattern = program.opened();
    EXPECT_EQ(QSize(pattern.width, pattern.height), QSize(48, 48));
    EXPECT_EQ(pattern.beadBrandKey, "mard");
    EXPECT_EQ(pattern.name, "a blue h") << "the server's title";

    startAgain();
    EXPECT_EQ(field()->property("text"), "") << "this wish has come true";
}

TEST_F(TextToPixelTest, LosesNothingThatIsTypedOrPaid)
{
    program.server.disturb(describing, {.code = 61015}); // it tries once more
    wish("a cat");
    program.answer("Close");
    program.press("Make a pattern");
    ASSERT_TRUE(program.offers(drawThis));
    // Closing the sheet and pressing again brings back the designs for the 1 credit already paid.
    EXPECT_EQ(paid(), 1);

    startAgain();
    EXPECT_EQ(field()->property("text"), "a cat");
    program.press("Earlier designs");
    program.answer("a cat");
    program.answer("a cat, retro game sprite, strong contrast");
    program.answer(drawThis);
    ASSERT_TRUE(program.shows("Your pattern is ready"));
    EXPECT_EQ(paid(), 1 + 3);
    EXPECT_TRUE(program.server.requestsTo(submitting).last().text("description").contains("retro"));
}

TEST_F(TextToPixelTest, ThinksOfOtherDesignsWhileTheFirstOnesStay)
{
    wish("a cat");
    ASSERT_TRUE(program.offers(drawThis));
    // The delay leaves a moment in which the sheet is open but has nothing to choose from.
    program.server.disturb(describing, {.delay = std::chrono::milliseconds(400)});
    program.answer("Think of others");
    EXPECT_TRUE(program.controlsNamed(drawThis).isEmpty()) << "they would change under his hand";
    EXPECT_FALSE(program.controlsInLayers().isEmpty());
    EXPECT_TRUE(program.offers(drawThis));
    EXPECT_EQ(timesAsked(describing), 2);
    program.open("/home"); // which takes the sheet along
}

TEST_F(TextToPixelTest, AsksNobodyWhoIsElsewhereToChooseADesign)
{
    program.server.disturb(describing, {.delay = 300ms});
    wish("a cat");
    program.press("AI job history");
    ASSERT_TRUE(QTest::qWaitFor([&] { return account.credits() < 100; }));
    // Gives a sheet that wanted to open time to do so after the credit has been taken.
    QTest::qWait(500);
    EXPECT_TRUE(program.controlsInLayers().isEmpty());
    program.press("Back");
    program.press("Make a pattern");
    EXPECT_TRUE(program.offers(drawThis));
    EXPECT_EQ(paid(), 1);
}

TEST_F(TextToPixelTest, KeepsWhatSomebodyTypesFromTheNextUser)
{
    program.server.accounts.add("ana", "secret");
    field()->setProperty("text", "a cat for my wife");
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login("ana", "secret")));
    EXPECT_EQ(field()->property("text"), "");
    signIn();
    EXPECT_EQ(field()->property("text"), "a cat for my wife");

    await(program.shared<AuthNotifier>().logout());
    EXPECT_EQ(field()->property("text"), "");
    field()->setProperty("text", "a dog");
    // Words typed while signed out replace the user's older draft at the sign-in, here "a cat for
    // my wife".
    signIn();
    EXPECT_EQ(field()->property("text"), "a dog") << "that is what he signs in for";
    await(program.shared<AuthNotifier>().logout());
    EXPECT_EQ(field()->property("text"), "") << "it has gone along";
}

TEST_F(TextToPixelTest, PaysForNoDesignsTwiceByItself)
{
    // The server gets the request and may have charged for it, so repeating it unasked could cost
    // a second credit.
    program.server.disturb(describing, {.losesAnswer = true});
    wish("a cat");
    EXPECT_NE(program.toast(), "");
    QTest::qWait(1000);
    EXPECT_EQ(timesAsked(describing), 1);
}

TEST_F(TextToPixelTest, TakesNothingFromWhoeverHasNoBeads)
{
    await(program.shared<InventoryController>().switchBrand(customBrand("1", "Empty"), {}, {}));
    wish("a cat");
    EXPECT_EQ(program.toast(), "Choose a colour system with colours in it first.");
    EXPECT_EQ(timesAsked(describing), 0);
}

TEST_F(TextToPixelTest, GivesUpWithoutATrace)
{
    // Lets the user stop while the submission may still be on its way; the job that the server
    // then creates has to end as canceled all the same.
    program.server.disturb(submitting, {.delay = 300ms});
    program.server.aiJobs.runningTime = 10s;
    wish("a cat");
    program.answer(drawThis);
    program.press("Stop drawing");
    program.answer("Stop drawing");
    ASSERT_TRUE(program.offers("Make a pattern"));
    ASSERT_TRUE(QTest::qWaitFor([&] {
        return !program.server.aiJobs.jobs.isEmpty()
            && program.server.aiJobs.jobs.first().status == standin::AiJobs::canceled;
    }));
    EXPECT_EQ(field()->property("text"), "a cat");

    program.server.aiJobs.runningTime = 0s;
    program.press("Make a pattern");
    program.answer(drawThis);
    EXPECT_TRUE(program.shows("Your pattern is ready"));
}

TEST_F(TextToPixelTest, LeadsToCreditsWhoeverHasTooFew)
{
    // The account still has its credits, so it is the refusal by the server that must bring up the
    // message.
    program.server.disturb(submitting, {.code = 61003});
    wish("a cat");
    program.answer(drawThis);
    ASSERT_TRUE(program.shows("You don't have enough credits."));
    program.answer("Earn credits");
    EXPECT_TRUE(program.comesTo("/profile/credits"));
    program.shared<Router>().back();
    EXPECT_TRUE(program.offers("Make a pattern"));
}

TEST_F(TextToPixelTest, LetsTheUserReportWhatTheAiHasDrawn)
{
    wish("a cat");
    program.answer(drawThis);
    program.press("Report AI content");
    ASSERT_TRUE(program.offers("Spam or advertising"));
    program.answer("Report");
    const auto &reports = program.server.reports.reports;
    ASSERT_TRUE(QTest::qWaitFor([&] { return !reports.isEmpty(); }));
    EXPECT_EQ(timesAsked("/api/upload"), 1) << "the picture goes along";
}

TEST_F(TextToPixelTest, OffersIdeasThatCostNothing)
{
    // The fixture has already opened the page, so it is left and opened anew once the request for
    // ideas is set to fail.
    program.shared<Router>().back();
    ASSERT_TRUE(program.hides("Make a pattern"));
    program.server.disturb("/api/voziruro/recommend-ideas", {.code = 61099});
    open();
    QQuickItem *words = field();
    // insert() leaves a step to undo, which the check below needs to get these words back.
    QMetaObject::invokeMethod(words, "insert", Q_ARG(int, 0), Q_ARG(QString, "my own idea"));
    program.press("Strawberry cake");
    EXPECT_EQ(words->property("text"), "Strawberry cake");
    // Taking an idea needs two steps to undo, after which the user's own words are back.
    for (int step = 0; step < 2; ++step)
        QMetaObject::invokeMethod(words, "undo");
    EXPECT_EQ(words->property("text"), "my own idea");
    EXPECT_EQ(timesAsked(describing), 0);
    program.press("Show others");
    EXPECT_TRUE(program.hides("Strawberry cake"));
    EXPECT_EQ(paid(), 0);
}
