/*
 * Plays the review of conflicts and cloud changes through the program's own pages, while a second
 * computer, other, works with the same cloud. Each test makes the two differ, presses the banner
 * or the work, and answers the questions. The results are read from the toasts, the names here and
 * the cells that the other computer gets at its next run.
 */
#include "components/navigation/Router.h"
#include "sync/TwoComputers.h"

namespace {

class SyncReviewTest : public TwoComputers {
protected:
    SyncReviewTest()
    {
        signIn();
        program.open("/projects");
    }
};

} // namespace

TEST_F(SyncReviewTest, AsksBeforeAVersionOfAConflictIsLost)
{
    // Afterwards the cat has the cells 13 here and 15 in the cloud, which is how the tests tell
    // the versions apart.
    disagreeAboutTheCat();
    program.press("A pattern changed in two places. Choose a version");
    program.answer("Keep the one here");
    EXPECT_TRUE(program.shows("Replace the cloud's version?"));
    program.answer("Cancel");
    program.answer("Keep the cloud's");
    EXPECT_TRUE(program.shows("Undo your change?"));
    program.answer("Cancel");
    EXPECT_TRUE(program.offers("Keep both")) << "nothing is settled";

    // The first answer opens the question and the second, with the same words, confirms it.
    program.answer("Keep the one here");
    program.answer("Keep the one here");
    EXPECT_TRUE(program.shows("Nothing to sync"));
    program.closeLayers();
    // The other computer had 15, so 13 proves that the version from here has replaced it.
    other.run();
    EXPECT_EQ(other.cells("Cat"), "13");
}

TEST_F(SyncReviewTest, LosesNoVersionThatCameWhileTheUserWasAsked)
{
    disagreeAboutTheCat();
    program.press("A pattern changed in two places. Choose a version");
    EXPECT_TRUE(program.shows("The drawings differ."));
    // Four rounds: both answers, each with and without a look into the cloud between the question
    // and its confirmation. Without that look, only the confirmed step itself can find the newer
    // version.
    for (const bool isNoticed : {true, false}) {
        for (const char *answer : {"Keep the one here", "Keep the cloud's"}) {
            program.answer(answer);
            // The number grows with the cells: 15 has two, so 6 is drawn and gives 156, then 7
            // gives 1567. After four rounds it is 156789, which still starts with 156.
            other.draw("Cat", other.cells("Cat").size() + 4);
            other.run();
            if (isNoticed) {
                comeBack();
                QTest::qWait(500);
            }
            program.answer(answer);
            EXPECT_EQ(program.toast(), "This has changed in the meantime. Please look at it again.");
            EXPECT_TRUE(program.offers("Keep both"));
            other.run();
            // Its own run must not have brought it an older drawing.
            EXPECT_TRUE(other.cells("Cat").startsWith("156"));
        }
    }
    program.answer("Keep both");
    EXPECT_EQ(program.toast(), "Both are here now. The version from this computer is called “Cat copy”.");
}

TEST_F(SyncReviewTest, KeepsBothVersions)
{
    disagreeAboutTheCat();
    program.press("A pattern changed in two places. Choose a version");
    program.answer("Cat");
    program.answer("Keep both");
    EXPECT_EQ(program.toast(), "Both are here now. The version from this computer is called “Cat copy”.");
    // The copy is new and only on this computer, so it takes another sync before the other one can
    // get it.
    program.answer("Sync now");
    EXPECT_EQ(program.toast(), "All synced");
    other.run();
    other.open("Cat copy");
    // The cloud's version keeps the name, and the one from here lives on as the copy.
    EXPECT_EQ(other.cells("Cat"), "15");
    EXPECT_EQ(other.cells("Cat copy"), "13");
}

TEST_F(SyncReviewTest, LeavesNoCopyWhenBothCannotBeKept)
{
    disagreeAboutTheCat();
    program.press("A pattern changed in two places. Choose a version");
    const QString file = "/api/sync/documents/" + other.state("Cat").syncId;
    // The connection breaks often enough that repeated requests would fail too. So the cloud's
    // version cannot be fetched.
    program.server.disturb(file, {.times = 9, .disconnects = true});
    program.answer("Keep both");
    // Some message has to appear, whatever its words.
    EXPECT_NE(program.toast(), "no toast");
    EXPECT_TRUE(program.offers("Keep both"));
    // A copy made before the failure would show up here as a second name.
    EXPECT_EQ(namesHere(), QStringList("Cat"));
}

TEST_F(SyncReviewTest, TellsWhatWillBeDeletedHere)
{
    other.draw("Dog", 1);
    other.run();
    comeBack();
    // The dog has to be here first, or its deletion in the cloud would take nothing away from this
    // computer.
    sync("Your cloud has a pattern. Fetch it here");
    other.remove("Dog");
    other.run();
    comeBack();
    program.press("One change in the cloud");
    EXPECT_TRUE(
        program.shows("One change comes here from the cloud.\nOne pattern was deleted from the cloud, and leaves "
                      "this computer, too. You can bring it back from the recycle bin."));
    program.answer("Sync now");
    EXPECT_EQ(program.toast(), "All synced");
    EXPECT_EQ(namesHere(), QStringList());

    program.open("/projects/trash");
    program.press("Bring back");
    // Bringing it back changes only the cloud, so the work is here again after the next sync and
    // not before.
    EXPECT_EQ(program.toast(), "It's back in the cloud. Sync to have it here");
    EXPECT_TRUE(program.shows("The recycle bin is empty"));
    program.open("/projects");
    sync("Your cloud has a pattern. Fetch it here");
    EXPECT_EQ(namesHere(), QStringList("Dog"));
}

TEST_F(SyncReviewTest, ComesBackFromTheRecycleBin)
{
    other.draw("Cat", 1);
    other.draw("Dog", 1);
    other.run();
    other.remove("Dog");
    other.run();
    comeBack();
    // The banner counts the cat alone, since the dog is already in the recycle bin. Once it is
    // brought back, the same review fetches both.
    program.press("Your cloud has a pattern. Fetch it here");
    program.answer("Cloud recycle bin");
    program.press("Bring back");
    EXPECT_EQ(program.toast(), "It's back in the cloud. Sync to have it here");
    program.press("Back");
    program.answer("Sync now");
    EXPECT_EQ(program.toast(), "All synced");
    EXPECT_EQ(namesHere(), QStringList({"Cat", "Dog"}));

    draw("Bird", 1);
    program.press("One change isn't in the cloud yet");
    program.answer("Cloud recycle bin");
    EXPECT_TRUE(program.shows("The recycle bin is empty"));
    // The page changes while the recycle bin is still open. The review it was opened from must not
    // appear over the new page.
    program.shared<Router>().goTo("/home");
    QTest::qWait(100);
    EXPECT_FALSE(program.words().contains("Sync now")) << "the user has gone elsewhere";
}

TEST_F(SyncReviewTest, SettlesAConflictBeforeItsWorkOpens)
{
    disagreeAboutTheCat();
    const QString editor = "/editor/doc/" + QUrl::toPercentEncoding(idOf("Cat"));
    program.press("Cat");
    program.answer("Close");
    // Gives a wrong step into the editor the time to happen.
    QTest::qWait(100);
    EXPECT_EQ(program.shared<Router>().location(), "/projects") << "nothing was chosen";
    program.press("Cat");
    program.answer("Keep both");
    EXPECT_TRUE(program.shows("Nothing to sync"));
    // The same button that left the user on the projects page before now leads on to the editor,
    // because the conflict is settled.
    program.answer("Close");
    EXPECT_TRUE(program.comesTo(editor));
}

TEST_F(SyncReviewTest, OpensAWorkInConflictWithoutItsCloud)
{
    disagreeAboutTheCat();
    // Without an account there is no cloud version to choose, so the conflict must not keep the
    // work from opening.
    await(program.shared<AuthNotifier>().logout());
    program.press("Cat");
    EXPECT_TRUE(program.comesTo("/editor/doc/" + QUrl::toPercentEncoding(idOf("Cat"))));
}
