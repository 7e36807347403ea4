/*
 * Reviews three palettes through the administration page: one test has a colleague's decision and
 * a lost answer come in between, one moves a palette through recommending, taking down and putting
 * back, and one opens a palette with unreadable colours. The fixture opens the page before each
 * test starts, so whatever a test then changes on the server is news to the page.
 */
#include "console/ConsoleTest.h"

using standin::Palettes;

namespace {

class PaletteReviewTest : public ConsoleTest {
protected:
    PaletteReviewTest()
    {
        server.fillQueues(ana, 3);
        program.open("/administration/palettes");
        EXPECT_TRUE(program.shows("Palette 3"));
    }

    // Gives the server's own entry, so that a test can change it as a colleague would. The number
    // must be that of an existing palette, here 1 to 3.
    Palettes::Palette &palette(int number)
    {
        return *std::ranges::find(server.palettes.palettes, QString("Palette %1").arg(number),
                                  &Palettes::Palette::name);
    }
};

} // namespace

TEST_F(PaletteReviewTest, NeverTakesADecisionOfOthersForItsOwn)
{
    const QString approving = "/api/color-group/manage/review/approve";
    palette(3).reviewStage = Palettes::reviewed; // a colleague has rejected it
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(server.requestsTo(approving).isEmpty());

    server.disturb(approving, {.losesAnswer = true});
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Palette 2” is approved") << "though the answer was lost";
    EXPECT_TRUE(palette(2).isShared);
    // One request in all: the program found out the outcome without sending the decision a second
    // time.
    EXPECT_EQ(server.requestsTo(approving).size(), 1);
}

TEST_F(PaletteReviewTest, TakesDownAndRecommendsAtOnce)
{
    program.press("All");
    ASSERT_TRUE(program.offers("Recommend"));
    program.press("Recommend");
    EXPECT_TRUE(program.shows("Recommended"));
    EXPECT_TRUE(program.offers("Stop recommending"));
    program.press("Shared");
    ASSERT_TRUE(program.offers("Take down"));
    program.press("Stop recommending");
    EXPECT_TRUE(program.hides("Recommended"));
    EXPECT_TRUE(program.shows("Palette 3")) << "it belongs here still";
    program.press("Take down");
    EXPECT_TRUE(program.hides("Palette 3"));

    program.press("Taken down");
    program.press("Put back");
    EXPECT_TRUE(program.shows("No palettes"));
    EXPECT_TRUE(std::ranges::none_of(server.palettes.palettes, &Palettes::Palette::isTakenDown));
}

TEST_F(PaletteReviewTest, ShowsDamagedColoursToo)
{
    palette(3).colors = {{"A1", "#1a2b3c"}, {"A2", ""}, {"A3", "#GGGGGG"}};
    program.press("Palette 3");
    EXPECT_TRUE(program.shows("A1: #1a2b3c"));
    EXPECT_TRUE(program.shows("A3: #GGGGGG"));
    // The empty colour of A2 still counts as one of the three.
    EXPECT_TRUE(program.shows("Colours (3)"));
}
