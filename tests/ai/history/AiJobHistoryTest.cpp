#include "ai/jobs/AiJobs.h"
#include "ai/results/PendingPicture.h"
#include "api/session/AuthNotifier.h"
#include "components/navigation/Router.h"
#include "patterns/document/PatternDocument.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QQmlProperty>
#include <QTest>
#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace {

class AiJobHistoryTest : public testing::Test {
protected:
    AiJobHistoryTest()
    {
        // A job costs 3 of these credits, which the test of cancelling counts on.
        account.ledger = {{.amount = 100}};
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login(account.username, account.password)));
    }

    // The size of 40 by 32 returns in the captions and in the checks of the finished pictures.
    // Jobs with the same words and size differ only in their id.
    QString submit(const QString &words, const std::optional<AiPlace> &place = {})
    {
        AiRequest request = requestFor(TextToPixel{.description = words, .size = {40, 32}});
        request.place = place;
        return await(program.shared<AiJobs>().submit(request, [] { return true; }))->jobId;
    }
    void open() { program.open("/tools/voziruro/history"); }
    // The number is read from what the chip tells a screen reader. That is an attached property,
    // which can be found only with the QML context of the chip.
    QString countOf(const QString &part) const
    {
        QQuickItem *chip = program.control(part);
        return QQmlProperty(chip, "Accessible.description", qmlContext(chip)).read().toString();
    }

    TestProgram program{{720, 900}};
    standin::AiJobs &jobs = program.server.aiJobs;
    Account &account = program.server.accounts.add("mei", "secret");
};

} // namespace

TEST_F(AiJobHistoryTest, OpensAPictureAndPlacesItOnAnOpenCanvas)
{
    const QString cat = submit("a cat");
    open();
    program.press("Open");
    Router &router = program.shared<Router>();
    ASSERT_TRUE(QTest::qWaitFor([&] { return router.location().startsWith("/editor/doc/"); }));
    // The canvas takes its size from the picture, one bead for each pixel.
    const auto pattern = router.pages()->top()->properties["document"].value<PatternDocument>();
    EXPECT_EQ(QSize(pattern.width, pattern.height), QSize(40, 32));
    EXPECT_EQ(pattern.beadBrandKey, "mard");
    EXPECT_EQ(router.pages()->depth(), 2) << "the next picture is close by";
    // The same request must start a new job now. Getting the old id would mean that the opened
    // picture is still taken for one the user has yet to receive.
    EXPECT_NE(submit("a cat"), cat) << "he has that one";

    router.push("voziruroHistory", {}, true); // as the editor does
    // Opened from a canvas, the list offers to place the picture, where it offered to open it
    // before.
    program.press("Place it");
    EXPECT_TRUE(program.shows("This is how it looks in beads"));
}

TEST_F(AiJobHistoryTest, HandsAPictureToTheCanvasWithItsPlace)
{
    // The region has the size of the picture, 40 by 32. The place travels with the job and has to
    // come back unchanged.
    const AiPlace place{.documentId = "rose", .region = {3, 4, 40, 32}};
    const QString cat = submit("a cat", place);
    program.open("/about");
    program.shared<Router>().push("voziruroHistory", {}, true);
    program.press("Place it");
    ASSERT_TRUE(program.comesTo("/about"));
    // The list leaves the picture here and goes back to the page below, which is expected to take
    // it.
    const std::optional<AiPicture> picture = program.shared<PendingPicture>().take();
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->place, place);
    EXPECT_EQ(QImage::fromData(picture->png).size(), QSize(40, 32));
    EXPECT_NE(submit("a cat"), cat) << "he has that one";
}

TEST_F(AiJobHistoryTest, FollowsAndCancelsWhatGoesOn)
{
    // Far longer than the test runs, so both jobs wait until the test moves or cancels them.
    jobs.waitingTime = 1min;
    const QString cat = submit("a cat");
    const QString dog = submit("a dog");
    // At this pace the 300 ms below have room for several requests, so their absence means
    // something.
    program.shared<AiJobs>().pauseBetweenLists = 50ms;
    open();
    ASSERT_TRUE(QTest::qWaitFor([&] { return countOf("In progress") == "2"; }));
    program.press("In progress");

    program.window().hide();
    // Lets requests that were already under way finish before the record is cleared.
    QTest::qWait(200);
    program.server.requests.clear();
    QTest::qWait(300);
    EXPECT_TRUE(program.server.requests.isEmpty()) << "nobody sees them";
    program.window().show();

    jobs.advance(dog, standin::AiJobs::success);
    ASSERT_TRUE(QTest::qWaitFor([&] { return countOf("Ready") == "1"; }));
    // Both jobs have the same caption. One match shows that the finished dog has left this
    // selection, and that "Cancel" can only mean the cat.
    EXPECT_EQ(program.controlsNamed("From words · 40×32").size(), 1) << "the other one belongs elsewhere now";

    program.press("Cancel");
    EXPECT_TRUE(program.shows("The AI job was stopped. Your credit history shows whether the credits came back."));
    EXPECT_TRUE(program.shows("Nothing here"));
    // Two jobs at 3 credits leave 94 of 100, and the stopped one gives its 3 back.
    EXPECT_EQ(account.credits(), 97);
}

TEST_F(AiJobHistoryTest, CountsAlsoWhatIsNotLoadedYet)
{
    submit("a cat");
    // Adds 22 copies to the one real job, which makes 23. Each copy gets its own id before it is
    // appended.
    for (int i = 1; i < 23; ++i) {
        standin::AiJobs::Job older = jobs.jobs.first();
        older.id = QString("older%1").arg(i);
        jobs.jobs += older;
    }
    open();
    EXPECT_TRUE(program.shows("23 jobs"));
    // Removed through the program and not on the page, whose total has to follow nevertheless.
    await(program.shared<AiJobs>().remove(jobs.jobs.first().id));
    EXPECT_TRUE(program.shows("22 jobs"));
    // The total belongs to the selection, so it must not stay when another one is shown.
    program.press("No picture");
    EXPECT_TRUE(program.hides("22 jobs"));
}

TEST_F(AiJobHistoryTest, ShowsAPictureAmongTheReadyOnesOnceItIsThere)
{
    jobs.waitingTime = 1min;
    const QString cat = submit("a cat");
    submit("a dog");
    open();
    ASSERT_TRUE(QTest::qWaitFor([&] { return countOf("In progress") == "2"; }));
    program.press("Ready");
    ASSERT_TRUE(program.shows("Nothing here"));
    // Nothing is pressed after this. The open selection was empty and must take in the new picture
    // by itself.
    jobs.advance(cat, standin::AiJobs::success);
    EXPECT_TRUE(program.offers("Open"));
}

TEST_F(AiJobHistoryTest, TellsWhenItIsTooLateToCancel)
{
    // Keeps the job in the drawing phase, past the waiting.
    jobs.runningTime = 1min;
    const QString cat = submit("a cat");
    open();
    ASSERT_TRUE(program.shows("Drawing"));
    program.press("Cancel");
    const auto looks = [this] { return program.server.requestsTo("/api/voziruro/jobs").size(); };
    // Waits for a fresh request for the list, because the next one is then a whole pause away. In
    // that gap the job can finish without the page knowing. The capture takes the count once,
    // before the waiting starts.
    ASSERT_TRUE(QTest::qWaitFor([&, before = looks()] { return looks() > before; }));
    jobs.advance(cat, standin::AiJobs::success); // before the next look
    // The question is still open, though the server has finished the job. The refusal must lead to
    // the picture and not to a dead end.
    program.answer("Stop drawing");
    EXPECT_TRUE(program.shows("It's too late to stop this AI job."));
    EXPECT_TRUE(program.offers("Open"));
}

TEST_F(AiJobHistoryTest, AsksNoLongerOnceThePictureIsThere)
{
    jobs.runningTime = 1min;
    const QString cat = submit("a cat");
    open();
    ASSERT_TRUE(program.shows("Drawing"));
    program.press("Cancel");
    ASSERT_TRUE(program.shows("Keep waiting"));
    // Here nobody answers the question. The page hears of the picture first and has to close the
    // question itself.
    jobs.advance(cat, standin::AiJobs::success);
    EXPECT_TRUE(program.hides("Keep waiting"));
    EXPECT_TRUE(program.offers("Open"));
}

TEST_F(AiJobHistoryTest, ReportsAndDeletesAPicture)
{
    submit("a cat");
    open();
    // The caption opens what can be done with the picture, and the same press starts the deletion
    // below.
    program.press("From words · 40×32");
    program.answer("Report AI content");
    ASSERT_TRUE(program.offers("Spam or advertising"));
    program.answer("Report");
    // The report is sent in the background, so the test waits until the server has it before
    // reading it.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.server.requestsTo("/api/report").isEmpty(); }));
    const QJsonArray evidence = program.server.requestsTo("/api/report")[0].json()["evidence_images"].toArray();
    // The report has to name the picture by the address in the server's own record, and nothing
    // besides.
    EXPECT_EQ(evidence, QJsonArray{jobs.recordOf(jobs.jobs[0])["imageUrl"]});
    program.closeLayers();

    program.press("From words · 40×32");
    // The first "Delete" chooses the action, the second confirms it.
    program.answer("Delete");
    program.answer("Delete");
    EXPECT_TRUE(program.shows("Done"));
    EXPECT_TRUE(program.shows("What the AI draws for you appears here"));
    // The job must be gone from the server too, not just from the list.
    EXPECT_TRUE(jobs.jobs.isEmpty());
}

TEST_F(AiJobHistoryTest, ShowsNobodyTheJobsOfAnother)
{
    submit("a cat");
    open();
    // The picture has to be seen first. Otherwise the text for an empty list could come from a
    // page that had not loaded yet.
    ASSERT_TRUE(program.offers("Open"));
    const Account &ana = program.server.accounts.add("ana", "secret");
    // Changes the user without a logout, while the page stays open.
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    EXPECT_TRUE(program.shows("What the AI draws for you appears here"));
}
